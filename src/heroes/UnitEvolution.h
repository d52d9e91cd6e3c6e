#pragma once

#include "data/tables/UnitTbl.h"
#include "net/protocol/Unit.h"

// Heroes and pets reach the next grade.

namespace UnitEvolution {

void Show(bool bShow, int nState, bool bDestroyImmediately);

inline std::int64_t m_lBaseUnit = 0; // the chosen one, by its serial
inline eUnitDataType m_eUnit = eUnitDataType::Human;

void RecvUnitEvolutionRes(const EVOLUTION_UNIT_RES_S_TO_C& recv);

}
