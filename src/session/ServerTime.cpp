#include "guild/CpUI_Guild_Raid.h"
#include "lobby/ConnectReward.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/GoldTree.h"
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "net/Handler.h"
#include "net/protocol/User.h"
#include "player/ServerDate.h"
#include "player/User.h"
#include "session/Lines.h"
#include "store/CpUI_Store.h"
#include "world/CpUI_BattleInfo.h"

// The server's clock, and all that goes by it.

namespace Net {

static void RecvServerTime(const SERVER_TIME_RES_S_TO_C& recv) {
    // A new day has changed what the player may do and has to do, and what waits for him.
    if (DayOf(User::m_tLoginServerTime) != DayOf(recv.tCurServerTime)) LoadAgain();
    CpUI_Store::UpdateList();
    GoldTree::RecvServerTimeStateRes(recv);
    CpUI_Area_EndlessDungeon::ApplyTimeAndTimeText();
    CpUI_BattleInfo::ApplyTimeAndTimeText();
    CpUI_Guild_Raid::UpdateUI_Info();
    ConnectReward::RecvServerTimeRes(recv);
    std::ranges::copy(recv.byEvent, CpUI_Lobby::m_byEvent.begin());
    CpUI_Lobby::UpdateHottimeUI();
}

static const Handlers serverTime{
    On<SERVER_TIME_RES_S_TO_C>("Net_ServerTimeRes", RecvServerTime),
};

}
