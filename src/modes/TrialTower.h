#pragma once

// The trial tower.

namespace TrialTower {

inline std::int64_t m_tTrialTime = 0; // running time at which the entries come back, 0 for never

void Show(bool bShow);

}
