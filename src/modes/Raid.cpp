/*
 * Takes over the raid's opening times and whether it is active; times above the range are logged
 * but still kept.
 */
#include "modes/Raid.h"

#include "core/debug/CpDebug.h"

void Raid::RecvRaidSchedule(const RAID_INFO_RES_S_TO_C& recv) {
    m_bActive = recv.byActive != 0;
    m_StartTime = {recv.Start_Daily, recv.Start_Hour, recv.Start_Min};
    m_EndTime = {recv.End_Daily, recv.End_Hour, recv.End_Min};
    if (!m_StartTime.IsValid() || !m_EndTime.IsValid()) CpDebug::Log("RecvRaidSchedule: no such time");
}
