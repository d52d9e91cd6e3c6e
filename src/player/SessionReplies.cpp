#include "data/tables/ExpTbl.h"
#include "lobby/ConnectReward.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/GoldTree.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "player/Replies.h"
#include "social/Gift.h"
#include "store/CpUI_Store.h"
#include "world/CpUI_BattleInfo.h"

namespace User {

void RecvUserInfo(const USERINFO_RES_S_TO_C& recv) {
    m_chNationCode = recv.chNationCode;
    // The identity is that of the login.
    USER_DATA before = std::exchange(data, recv.u);
    data.byDID = before.byDID;
    data.nID_Umbrick = before.nID_Umbrick;
    data.nSessionKey = before.nSessionKey;
    BattleArenaData.byArenaClass = recv.u.byBattleArena_Class;
    if (Row<CUserExpData> level = UserExpTbl::GetData(data.byLevel)) {
        data.nSpMax = level->nSp;
        data.nApMax = level->nAp;
        data.byFriendMax = level->nFriend;
    }
    m_tLoginServerTime = m_tCurServerTime = recv.tCurSeverTime;
    m_tLoginClientTime = RunningTime();
}

void ServerTimeRes(const SERVER_TIME_RES_S_TO_C& recv) {
    m_tCurServerTime = recv.tCurServerTime;
    CpUI_Store::UpdateList();
    BattleRecord::m_fCanSummonAccumTime = 0;
    GoldTree::RecvServerTimeStateRes(recv);
    CpUI_Area_EndlessDungeon::ApplyTimeAndTimeText();
    CpUI_BattleInfo::ApplyTimeAndTimeText();
    Gift::m_tPlayTime = RunningTime();
    ConnectReward::RecvServerTimeRes(recv);
    std::ranges::copy(recv.byEvent, CpUI_Lobby::m_byEvent.begin());
    CpUI_Lobby::UpdateHottimeUI();
}

}
