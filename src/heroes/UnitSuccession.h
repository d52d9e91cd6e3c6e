#pragma once

#include "data/tables/UnitTbl.h"

// A hero takes over the strength of another.

namespace UnitSuccession {

void Show(bool bShow, int nState, bool bDestroyImmediately);

inline std::int64_t m_lBaseUnit = 0; // the chosen one, by its serial
inline eUnitDataType m_eUnit = eUnitDataType::Human;

}
