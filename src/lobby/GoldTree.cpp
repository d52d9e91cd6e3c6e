/*
 * Keeps count of the seconds since the last harvest, turns them into a look for the tree, and asks
 * the server for the gold. The server's replies set the count; between them ChangeClientTimeState
 * carries it on by the running time. m_tTakeFlow and tCountedAt belong together, so the count
 * should change through SetTakeFlow only.
 */
#include "lobby/GoldTree.h"

#include "core/Def.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "platform/base/Durations.h"
#include "player/User.h"
#include "ui/MsgBox.h"

namespace {

// From when on the tree looks like this.
constexpr std::pair<int, GoldTree::eGoldTreeState> Stages[] = {
    {Def::GOLDTREE_TAKE_MAX_TIME, GoldTree::eGoldTreeState::Full},
    {Def::GOLDTREE_TAKE_TIME_3, GoldTree::eGoldTreeState::Many},
    {Def::GOLDTREE_TAKE_TIME_2, GoldTree::eGoldTreeState::Mid},
    {Def::GOLDTREE_TAKE_TIME_1, GoldTree::eGoldTreeState::Some},
    {Def::GOLDTREE_TAKE_MIN_TIME, GoldTree::eGoldTreeState::Mini},
};

std::int64_t tCountedAt = 0; // the running time of which m_tTakeFlow speaks

}

void GoldTree::SetTakeFlow(std::int64_t tSeconds) {
    m_tTakeFlow = tSeconds;
    tCountedAt = User::RunningTime();
}

void GoldTree::ChangeClientTimeState() {
    // Moves both the count and its moment, so no second is added twice: 100 set at running time 50
    // becomes 130 at 80, and the next call counts from 80.
    SetTakeFlow(m_tTakeFlow + User::RunningTime() - tCountedAt);
    // The first match wins, so Stages must run from the longest time to the shortest. Below the
    // last one the tree is bare.
    auto stage = std::ranges::find_if(Stages, [](auto& from) { return m_tTakeFlow >= from.first; });
    m_GoldTreeState = stage == std::end(Stages) ? eGoldTreeState::None : stage->second;
}

Task GoldTree::CoUpdate() {
    while (true) {
        co_await Seconds(Minute);
        // Only an unknown look leads to a refresh here. ChangeClientTimeState never gives CNT
        // back, so someone must set it again for this to act.
        if (m_GoldTreeState == eGoldTreeState::CNT && m_tTakeFlow != 0) CpUI_Lobby::UpdateUI_Goldtree();
        co_await NextFrame();
    }
}

void GoldTree::SendGoldTreeTakeReq() {
    // Goes by the seconds as last counted; it doesn't count on first.
    if (m_tTakeFlow < Def::GOLDTREE_TAKE_MIN_TIME)
        return MsgBox::Mention(KW::Get("STR_MSG_CONNECTINGREWARD00"));
    Net::SendOnce(GOLDTREE_TAKE_REQ_C_TO_S());
}

void GoldTree::RecvServerTimeStateRes(const SERVER_TIME_RES_S_TO_C&) {
    SetTakeFlow(User::SecondsBetween(User::data.tLastGoldTree, User::m_tCurServerTime));
    CpUI_Lobby::UpdateUI_Goldtree();
}

void GoldTree::RecvGoldTreeTakeRes(const GOLDTREE_TAKE_RES_S_TO_C& recv) {
    User::data.tLastGoldTree = recv.tCurServerTime;
    User::SetMoney(eMoneyType::Gold, recv.nTotalMoney);
    // Must come before the lobby is refreshed, or it would still find the old count.
    SetTakeFlow(0);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    CpUI_Lobby::UpdateUI_Goldtree();
    // The gold is booked by now in any case; only the message is left out.
    if (MsgBox::bShow() || !Net::IsAwaited()) return;
    constexpr int NoCount = -1; // beside the coin; the text says it
    MsgBox::Open(eMsgBoxType::ConfirmItem, Format(KW::Get("STR_MSG_CONNECTINGREWARD02"), recv.nMoney),
                 KW::Get("STR_MSG_CONNECTINGREWARD01"), eCmd::CloseMsgBox, eCmd::CloseMsgBox, "default",
                 "default", "IGold0000", NoCount, -1, "Icon_IGold0000", eGrade::Normal);
}
