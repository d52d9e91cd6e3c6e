#pragma once

#include "net/protocol/Raid.h"

// The raid that players fight one after the other.

namespace Raid {

inline int m_byCurrPartyIdx = 0; // who fights

void RecvRaidSchedule(const RAID_INFO_RES_S_TO_C& recv);

}
