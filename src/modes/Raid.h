#pragma once

#include "net/protocol/Raid.h"

// The raid that players fight one after the other.

namespace Raid {

inline int m_byCurrPartyIdx = 0; // who fights

// When the server opens and closes it.
struct RaidSchedule {
    int tm_wday = 0; // from Sunday, which is 0
    int tm_hour = 0, tm_min = 0;

    bool IsValid() const { return tm_wday <= 6 && tm_hour <= 23 && tm_min <= 59; }
};
inline RaidSchedule m_StartTime, m_EndTime;
inline bool m_bActive = false;

void RecvRaidSchedule(const RAID_INFO_RES_S_TO_C& recv);

}
