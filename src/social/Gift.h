#pragma once

// The gift box.

namespace Gift {

void Init();

inline std::int64_t m_tPlayTime = 0; // running time from which the gifts' remaining time counts

}
