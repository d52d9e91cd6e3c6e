#pragma once

#include "data/tables/UnitTbl.h"
#include "net/protocol/Unit.h"

// A hero takes over the strength of another.

namespace UnitSuccession {

void Show(bool bShow, int nState, bool bDestroyImmediately);

inline std::int64_t m_lBaseUnit = 0; // the chosen one, by its serial
inline eUnitDataType m_eUnit = eUnitDataType::Human;

void RecvUnitSuccesionRes(const SUCCESSION_UNIT_RES_S_TO_C& recv);

}
