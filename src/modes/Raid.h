#pragma once

#include "net/protocol/Raid.h"

// The raid that players fight one after the other.

namespace Raid {

void RecvRaidSchedule(const RAID_INFO_RES_S_TO_C& recv);

}
