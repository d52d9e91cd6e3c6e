/*
 * Takes the server's replies about balances, VIP grade, rewards, hero purchases and profiles, and
 * hands each to the code that applies it. The table at the end ties a message type to a name and a
 * receiving function, and for some entries adds options on which results count and what text a
 * refusal shows. The small receivers above it first store the new values in User and then refresh
 * windows that show them. Other entries go straight to GoldTree, ConnectReward, Book and
 * UserProfile. A last static object resets what the lobby remembers.
 */
#include "player/Replies.h"
#include "guild/Guild.h"
#include "lobby/Book.h"
#include "lobby/ConnectReward.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/CpUI_VipInfo.h"
#include "lobby/GoldTree.h"
#include "lobby/NewAlram.h"
#include "lobby/UserProfile.h"
#include "net/Handler.h"
#include "party/CpUI_Party.h"
#include "player/DB.h"
#include "player/Forgets.h"
#include "store/CpUI_Store.h"
#include "ui/MsgBox.h"
#include "ui/UIMgr.h"

namespace Net {

using enum NET_RESULT;

// New balances and counts, which the top bar shows

static void RecvAp(const AP_UPDATE_RES_S_TO_C& recv) { User::data.nAp = recv.nAp; }
static void RecvSp(const SP_UPDATE_RES_S_TO_C& recv) { User::data.nSp = recv.nSp; }
static void RecvGp(const GP_UPDATE_RES_S_TO_C& recv) {
    User::SetMoney(eMoneyType::GP, recv.nGp);
    // Extracting heroes costs GP.
    bool isExtracting =
        UIMgr::CurUIState() == eUI::Party && CpUI_Party::UIState == CpUI_Party::eState::ExtractHero;
    // UIState is static and can be read without a window, but UpdateUI needs one, so the pointer
    // is tested as well.
    if (isExtracting && CpUI_Party::m_This) CpUI_Party::m_This->UpdateUI();
}

// User takes the data before the bar is redrawn. In the other order the bar would be drawn from
// the old values.
static void RecvUserData(const USER_DATA_UPDATE_RES_S_TO_C& recv) {
    User::RecvUserData(recv);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

// A result other than 0 changes nothing and shows no message. On success the user data and the
// guild's raid count are both written before the two windows redraw.
static void RecvVipUpdate(const VIP_UPDATE_RES_S_TO_C& recv) {
    if (recv.nResult != 0) return;
    User::RecvVipUpdateRes(recv);
    // A player without an entry in a guild has no count to update, so a null member is passed
    // over.
    if (Shared<GUILD_MEMBER_DATA> member = Guild::GetMyGuildInfo()) member->byRaidCnt = recv.byGuildRaidCnt;
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    if (CpUI_VipInfo::m_This) CpUI_VipInfo::m_This->UpdateUI();
}

// A refusal ends in a notice, with the time and the balance left as they were.
static void RecvQuadRuple(const USER_QUADRUPLE_RES_S_TO_C& recv) {
    if (recv.nResult != 0) return MsgBox::Notice(KW::Get("STR_QUADRUPLE_REFUSED"));
    User::data.tQuadRuple = recv.time;
    // The server names the currency that was paid with. nCostValue goes to SetMoney just as the
    // new GP total does above, so it is taken as the new balance and not as a price to subtract.
    User::SetMoney(eMoneyType(recv.byCostType), recv.nCostValue);
    // The time is already stored here, so the save, the bar and the store list all come after the
    // change.
    DB::Save_QuadRuple(true);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    CpUI_Store::UpdateList();
    MsgBox::Notice(KW::Get("STR_QUADRUPLE_STARTED"));
}

// Being static, the table is built at program start without a call from anywhere in this code. A
// full hero inventory and a full pet inventory are told to the player with the same text.
static const Handlers lobby{
    On<AP_UPDATE_RES_S_TO_C>("Net_ApUpdate", RecvAp),
    On<SP_UPDATE_RES_S_TO_C>("Net_SpUpdate", RecvSp),
    On<GP_UPDATE_RES_S_TO_C>("Net_GpUpdate", RecvGp),
    On<USER_DATA_UPDATE_RES_S_TO_C>("Net_UserDataUpdate", RecvUserData),
    On<VIP_UPDATE_RES_S_TO_C>("Net_VipUpdateRes", RecvVipUpdate),
    On<USER_QUADRUPLE_RES_S_TO_C>("Net_QuadRupleUpdate", RecvQuadRuple),
    On<VIP_REWARD_RES_S_TO_C>("Net_VipRewardRes", Nothing, OrReason),
    On<GOLDTREE_TAKE_RES_S_TO_C>("Net_GoldTreeTakeRes", GoldTree::RecvGoldTreeTakeRes,
                                 {.only = RES_SUCCESS,
                                  .texts = {{RES_FAILED, "STR_MSG_CONNECTINGREWARD00"}},
                                  .release = NothingWaits}),
    On<CONNECTREWARD_TAKE_RES_S_TO_C>(
        "Net_ConnectRewardTakeRes", ConnectReward::RecvConnectRewardTakeRes,
        {.besides = {RES_CONNECTREWARD_TIME_FAILED, RES_CONNECTREWARD_RECEIVE_MAX,
                     RES_CONNECTREWARD_TABLE_FAILED, RES_CONNECTREWARD_TABLE_FAILED2},
         .release = NothingWaits}),
    On<BUY_UNIT_CAN_RES_S_TO_C>("Net_CanBuyUnit", Book::RecvCanBuyUnit,
                                {.only = RES_SUCCESS,
                                 .texts = {{RES_NEED_MORE_HEROCOIN, "STR_HEROBUYMSG01"},
                                           {RES_UNIT_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERRUNUIT"},
                                           {RES_PET_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERRUNUIT"}},
                                 .release = NothingWaits}),
    On<BUY_UNIT_RES_S_TO_C>("Net_BuyUnit", Book::RecvBuyUnit),
    On<VISIT_USER_RES_S_TO_C>("Net_VisitUserRes", UserProfile::RecvVisitUserRes,
                              {.hide = eHide::Before, .only = RES_SUCCESS, .release = NothingWaits}),
    On<UPDATE_COMMENT_RES_S_TO_C>("Net_UserUpdateComment", UserProfile::RecvUpdateComment, OrReason),
    On<LEADER_UNIT_UPDATE_RES_S_TO_C>("Net_LeaderUnitUpdateRes", UserProfile::RecvUpdateLeaderUnitRes,
                                      {.hide = eHide::Before,
                                       .only = RES_SUCCESS,
                                       .texts = {{RES_FAILED, "STR_error_LeaderHero"}},
                                       .release = TakeBack}),
};

// These values are static and would otherwise last as long as the program. The gold tree goes back
// to CNT, not to one of its named states, and all event flags to their empty value.
static const Forgets forgets{[] {
    CpUI_Lobby::m_bAttendance = false;
    CpUI_Lobby::m_byEvent = {};
    GoldTree::m_GoldTreeState = GoldTree::eGoldTreeState::CNT;
    NewAlram::BattleArena = false;
}};

}
