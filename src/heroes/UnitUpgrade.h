#pragma once

#include "net/protocol/Unit.h"

// Heroes and pets grow by what they are fed.

namespace UnitUpgrade {

enum class eUpGradeUnit { Unit, Pet };
inline eUpGradeUnit m_eUpGradeUnit = eUpGradeUnit::Unit;

void Show(bool bShow, int nState, bool bDestroyImmediately);

inline std::int64_t m_lBaseUnit = 0; // the chosen one, by its serial
inline bool m_bUpgrade = false;

// The server's replies
void RecvUpgradeUnit(const UPGRADE_UNIT_RES_S_TO_C& recv);
void RecvUpgradePet(const UPGRADE_UNIT_RES_S_TO_C& recv);

}
