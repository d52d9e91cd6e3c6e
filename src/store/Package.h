#pragma once

// Packages on offer.

namespace Package {

inline bool m_bStandby = false;
inline List<int> m_PackageQueue; // offers still to be shown

// With each stage that is entered: what its first visit offers.
void Set_StagePackage();

// Finds out what is on offer today, and tells the server.
void Init_DailyPackage();

}
