/*
 * Passes on the replies about buffs in the real-time raid, about its entries, and about the raid
 * and the endless dungeon. The buff handlers turn the actor's and target's indices into units of
 * RealTimeRaid before Stage gets them. The others store the new data first and redraw or
 * reschedule afterwards.
 */
#include "battle/stage/ActionReplies.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "modes/CpUI_RealTimeRaid.h"
#include "modes/Raid.h"
#include "modes/RealTimeRaid.h"
#include "net/replies/Replies.h"
#include "player/Replies.h"
#include "ui/MsgBox.h"

namespace Net {

void Net_ActBuffAddRes(const ACT_BUFF_ADD_RES_S_TO_C& recv) {
    constexpr float Millisecond = 0.001f;
    // The reply is const, so the time is converted in a copy: 1500 milliseconds go on as 1.5
    // seconds.
    ACT_BUFF_ADD_RES_S_TO_C buff = recv;
    buff.fTime = recv.fTime * Millisecond;
    Stage::RecvActBuffAddRes(buff, RealTimeRaid::GetUnitByIdx(recv.byActorIdx),
                             RealTimeRaid::GetUnitByIdx(recv.byTargetIdx));
}
void Net_ActBuffRemoveRes(const ACT_BUFF_REMOVE_RES_S_TO_C& recv) {
    Stage::RecvActBuffRemoveRes(recv, RealTimeRaid::GetUnitByIdx(recv.byActorIdx),
                                RealTimeRaid::GetUnitByIdx(recv.byTargetIdx));
}

// The player has bought more entries.
void Net_InDunUpdateCountRes(const INDUN_UPDATE_COUNT_RES_S_TO_C& recv) {
    User::data.byRealRaidCnt = recv.byRealRaidCnt;
    User::data.nGem = recv.nGem;
    MsgBox::Close();
    CpUI_RealTimeRaid::Show(true, false);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void Net_RaidInfoRes(const RAID_INFO_RES_S_TO_C& recv) {
    User::RecvRaidData(recv);
    Raid::RecvRaidSchedule(recv);
}

void Net_EndlessDungeonInfoRes(const ENDLESS_DUNGEON_INFO_RES_S_TO_C& recv) {
    User::RecvEndlessDungeonData(recv);
    CpUI_Area_EndlessDungeon::UpdateUI();
}

}
