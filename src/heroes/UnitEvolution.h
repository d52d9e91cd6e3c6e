#pragma once

#include "data/tables/UnitTbl.h"

// Heroes and pets reach the next grade.

namespace UnitEvolution {

void Show(bool bShow, int nState, bool bDestroyImmediately);

inline std::int64_t m_lBaseUnit = 0; // the chosen one, by its serial
inline eUnitDataType m_eUnit = eUnitDataType::Human;

}
