/*
 * Asks the server for the connect reward and tells the player what came of it. The server decides;
 * here its time and count are kept in User::data, and from them comes the text on how long to wait
 * and how many gifts are left. RecvServerTimeRes has to have set a sensible m_tFlowTime, for with
 * a negative one the reply to a request ends in an error message.
 */
#include "lobby/ConnectReward.h"

#include "core/resources/SoundMgr.h"
#include "data/tables/ItemTbl.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "platform/base/Durations.h"
#include "player/User.h"
#include "ui/MsgBox.h"

namespace {

using enum NET_RESULT;

// Both leave a box alone that is open already.
void Say(std::string_view strMsg) {
    if (!MsgBox::bShow()) MsgBox::Open(eMsgBoxType::OneButton, strMsg, KW::Get("STR_CONNECT_REWARD_00"));
}
void Fail(std::string_view strWhat) {
    if (!MsgBox::bShow()) MsgBox::Fail(strWhat);
}
void ShowReward(Row<CItemData> item, int nCount, std::string_view strMsg) {
    if (MsgBox::bShow()) return;
    MsgBox::Open(eMsgBoxType::ConfirmItem, strMsg, KW::Get("STR_CONNECT_REWARD_00"), eCmd::CloseMsgBox,
                 eCmd::CloseMsgBox, "default", "default", "default", nCount, -1, item->iconResCode,
                 static_cast<eGrade>(item->nGrade));
}

std::string NextReward(std::string_view strItem) {
    constexpr int Most = ConnectReward::MostADay;
    std::int64_t tWaited = User::SecondsBetween(User::data.tLastConnectReward, User::ServerTime());
    // Never below zero, even when the gift has been due for a while.
    std::int64_t tLeft = std::max<std::int64_t>(ConnectReward::Interval - tWaited, 0);
    int nLeft = Most - User::data.nConnectRewardCnt;
    // Less than a minute is told in seconds alone. Otherwise 754 seconds become 12 minutes and 34
    // seconds.
    if (tLeft < Minute) return Format(KW::Get("STR_CONNECT_REWARD_02"), tLeft, nLeft, Most, strItem);
    return Format(KW::Get("STR_CONNECT_REWARD_01"), tLeft / Minute, tLeft % Minute, nLeft, Most, strItem);
}

}

void ConnectReward::SendConnectRewardTakeReq() {
    // When the day's gifts are used up the answer is known, and the server isn't asked.
    if (User::data.nConnectRewardCnt >= MostADay) return Say(KW::Get("STR_CONNECT_REWARD_04"));
    Net::SendOnce(CONNECTREWARD_TAKE_REQ_C_TO_S());
}

void ConnectReward::RecvServerTimeRes(const SERVER_TIME_RES_S_TO_C&) {
    // A last gift that lies after the server's time gives a negative span. However large, it
    // becomes -1, the mark for times that make no sense.
    m_tFlowTime = std::max<std::int64_t>(
        User::SecondsBetween(User::data.tLastConnectReward, User::m_tCurServerTime), -1);
    CpUI_TrayUserInfo::UpdateUI_Alram();
}

void ConnectReward::RecvConnectRewardTakeRes(const CONNECTREWARD_TAKE_RES_S_TO_C& recv) {
    // Other refusals don't say how many gifts there were.
    bool bKnows = recv.nResult == 0 || (recv.nResult >= static_cast<int>(RES_CONNECTREWARD_TIME_FAILED) &&
                                        recv.nResult <= static_cast<int>(RES_CONNECTREWARD_TABLE_FAILED2));
    if (!bKnows) return;
    // Stored before anything is shown: the count has to be right even if nobody waits for the
    // reply, and NextReward reads both values further down.
    User::data.tLastConnectReward = recv.tLastConnectRewardTime;
    User::data.nConnectRewardCnt = recv.nCoinnectRewardCnt;
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    if (!Net::IsAwaited()) return;
    if (m_tFlowTime < 0) return Fail("Server Time Error");

    switch (static_cast<NET_RESULT>(recv.nResult)) {
    case RES_CONNECTREWARD_RECEIVE_MAX: return Say(KW::Get("STR_CONNECT_REWARD_04"));
    case RES_CONNECTREWARD_TABLE_FAILED: return Fail("Server Reward Data Error");
    case RES_CONNECTREWARD_TABLE_FAILED2: return Fail("Server Item Data Error");
    // Success and a gift that isn't due yet both go on, since each of them shows the item.
    default: break;
    }
    Row<CItemData> item = ItemTbl::GetData(ToText(recv.szRewardCode));
    if (!item) return Fail("Client Item Data Error");
    std::string_view strItem = item->aName[CurLanguage];
    // Not due yet: the box shows the coming gift and the time left. The sound and the text for a
    // received gift are kept for result 0.
    if (recv.nResult != 0) return ShowReward(item, recv.nRewardCnt, NextReward(strItem));
    SoundMgr::PlayUIEffectSound("Shop_Buy");
    ShowReward(item, recv.nRewardCnt, Format(KW::Get("STR_CONNECT_REWARD_03"), strItem, recv.nRewardCnt));
}
