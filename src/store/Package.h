#pragma once

// Packages on offer.

namespace Package {

inline bool m_bStandby = false;

}
