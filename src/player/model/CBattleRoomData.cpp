/*
 * Looks up a room's stage and, through its first mob group, the boss, logging whichever step
 * fails.
 */
#include "player/model/CBattleRoomData.h"

void CBattleRoomData::UpdateData() {
    m_StageTbl = StageTbl::GetData(m_BattleRoomData.wStageIdx);
    // Cleared first, so that a failure leaves no boss of an earlier stage.
    m_BossTbl = nullptr;
    if (!m_StageTbl) return Log::Write("CBattleRoomData::UpdateData m_StageTbl");
    const CMobGenInfo& group = m_StageTbl->aMobInfo[0];
    if (group.nBossCode < 0 || group.nBossCode >= std::ssize(group.aMobCode))
        return Log::Write("CBattleRoomData::UpdateData nBossIndex");
    m_BossTbl = UnitTbl::GetData(group.aMobCode[group.nBossCode]);
    if (!m_BossTbl) Log::Write("CBattleRoomData::UpdateData m_BossTbl");
}
