#pragma once

// Packages on offer.

namespace Package {

inline bool m_bStandby = false;

// Finds out what is on offer today, and tells the server.
void Init_DailyPackage();

}
