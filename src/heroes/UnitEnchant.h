#pragma once

// Heroes are strengthened with pieces.

namespace UnitEnchant {

void Show(bool bShow, int nState, bool bDestroyImmediately);

inline std::int64_t m_lBaseUnit = 0; // the chosen one, by its serial

}
