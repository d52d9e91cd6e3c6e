/*
 * Moves gifts between the server's replies, User::GiftList and the windows that show them. Taking
 * a gift sends its serial, and the gift stays in the list until the reply names it. Taking all is
 * answered in several replies, which add to the counts of GiftMsgBox until the last one opens it.
 * Replies bring the list up to date whether or not the player waits for them; most messages about
 * taking are only for one who does.
 */
#include "social/Gift.h"

#include "data/KW.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "social/CpUI_GiftNoteBox.h"
#include "social/GiftMsgBox.h"
#include "store/CpUI_SelectGacha.h"
#include "ui/CenterBox.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/commands/Commands.h"

// Everything but a unit is looked up as an item by wIndex, even when the gift's own type says gold
// or gems.
ShownReward Gift::RewardOf(const CGift& gift) {
    eRewardType type = gift.rewardtype == eRewardType::Unit ? eRewardType::Unit : eRewardType::Item;
    return ShownReward::Of({.byType = U8(type), .wIdx = U16(gift.wIndex), .nOverlapedCnt = I32(gift.nCount)});
}

// Sorts first, so that the window is drawn from the list in its final order.
static void ShowChange() {
    User::SortingGift();
    CpUI_GiftNoteBox::UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void Gift::TellItWaits() { News::Tell(KW::Get("STR_MESSAGE_84")); }

// How long they wait

std::optional<std::int64_t> Gift::TimeLeft(const CGift& gift) {
    constexpr std::int64_t ForEver = -1;
    if (gift.tTimeLift == ForEver) return {};
    // The end is the gift's date plus its time. With a date of 1000 and a time of 600, 100 seconds
    // are left at 1500, and at 1700 the result is -100.
    return User::SecondsBetween(User::ServerTime(), SumOf(gift.date, gift.tTimeLift));
}

// A gift that waits for ever has no time left to compare and counts as 0, which is not over.
// Neither is one in its very last second.
static bool IsOver(const Shared<CGift>& gift) { return Gift::TimeLeft(*gift).value_or(0) < 0; }
void Gift::GiftTimeCheckRemove() { std::erase_if(User::GiftList, IsOver); }

// To friends, and from them

void Gift::SendGiftReq(std::string_view strFriend, Row<CStoreData> goods) {
    // Stops for an article that was not found and for those priced in Cash.
    if (!goods || goods->emoney == eMoneyType::Cash) return;
    SEND_GIFT_REQ_C_TO_S req;
    req.szFriendName = strFriend;
    req.wStoreIdx = goods->nIdx;
    req.nCount = static_cast<int>(goods->fValue);
    Net::SendOnce(req);
}

void Cmd_GI_SendGift(int, int nGoods, const std::string& strFriend) {
    Gift::SendGiftReq(strFriend, StoreTbl::GetData(nGoods));
}

// To the sender it says that his gift is on its way, to others that they have got some.
void Gift::RecvSendGiftRes(const SEND_GIFT_RES_S_TO_C& recv) {
    constexpr int Sent = -1;
    if (recv.nResult != NET_RESULT::RES_SUCCESS) return;
    for (const GIFT_DATA& gift : Valid(recv.data, recv.nCount)) {
        // The sender gets a record back with -1 as serial and count, under his own name. It is a
        // receipt and no gift, so it must not get into his list, and the reply ends here.
        if (gift.nSerial == Sent && gift.nCount == Sent && gift.szSender == User::data.chName)
            return News::Tell(Format(KW::Get("STR_MESSAGE_1"), std::string(gift.szName)));
        User::GiftList.push_back(Shared<CGift>::Make(gift));
    }
    ShowChange();
    if (SceneMgr::CurScene() == eScene::Lobby) CenterBox::Open(KW::Get("STR_MESSAGE_27_3"));
}

void Gift::AddGiftRes(const ADD_GIFT_RES_S_TO_C& recv) {
    if (recv.nResult != NET_RESULT::RES_SUCCESS) return;
    // Behind all others, so that nothing moves below the player's finger.
    User::GiftList.push_back(Shared<CGift>::Make(recv.GiftData));
    // ShowChange is left out on purpose, for it would sort the new gift in among the others.
    CpUI_GiftNoteBox::UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_Alram();
}

void Cmd_GI_RefreshGift() {
    constexpr float MostWait = 1;
    Connecting::Show(true, MostWait);
    Net::Send(REFRESH_GIFT_REQ_C_TO_S());
}

// Taking one

static void ChooseFrom(const CGift& gift, Row<CItemData> box) {
    // RecvReceiveGiftRes compares this serial with the reply's to know that the choice is settled
    // and the window can close.
    CpUI_SelectGacha::Serial = gift.Serial;
    CpUI_SelectGacha::m_CItemData = box;
    CpUI_SelectGacha::Show(true);
}

void Cmd_GI_ReceiveGift(int nRow) {
    Shared<CGift> gift = CpUI_GiftNoteBox::GiftAt(nRow);
    if (!gift) return;
    ShownReward reward = Gift::RewardOf(*gift);
    // A box with a choice sends nothing yet; the player first picks from what it offers.
    if (reward.item && reward.item->m_Tbl->itemType == eItemType::QuadRuple)
        return ChooseFrom(*gift, reward.item->m_Tbl);
    RECEIVE_GIFT_REQ_C_TO_S req;
    // The arena's reward of the day lies in the box without being a gift.
    req.byDummy = gift->giftType == eGiftType::Dummy_ArenaDaily;
    req.Serial = gift->Serial;
    Net::SendOnce(req);
}

// Placeholders have no serial, and there is one at a time.
static Shared<CGift> TakeOut(std::int64_t nSerial) {
    auto gift = std::ranges::find(User::GiftList, nSerial, [](auto& each) { return each->Serial; });
    if (gift == User::GiftList.end()) return {};
    Shared<CGift> taken = *gift;
    User::GiftList.erase(gift);
    return taken;
}

void Gift::RecvReceiveGiftRes(const RECEIVE_GIFT_RES_S_TO_C& recv) {
    // The placeholder has 0 as its serial in the list, whatever the reply carries.
    Shared<CGift> gift = TakeOut(recv.byDummy ? 0 : std::int64_t(recv.Serial));
    ShowChange();
    // Must be noted before the window closes, as IsShow would no longer tell afterwards.
    bool bChosen = CpUI_SelectGacha::IsShow() && CpUI_SelectGacha::Serial == recv.Serial;
    if (bChosen) CpUI_SelectGacha::Show(false);
    // The list and the windows are up to date by now. What follows are messages, and only a player
    // who waits for the reply gets them.
    if (!Net::IsAwaited()) return;
    if (recv.nResult == NET_RESULT::RES_GIFT_TIME_OVER) return MsgBox::Notice(KW::Get("STR_MSG_TIMEGIFT00"));
    if (!gift || bChosen) return;
    ShownReward reward = RewardOf(*gift);
    bool bRibbon = reward.item && reward.item->m_Tbl->itemType == eItemType::GiftTicket;
    if (reward && !bRibbon) reward.Announce(KW::Get("STR_MSG_GIFT_00"), gift->nCount);
}

// Taking all

void Cmd_GI_ReceiveGifts() { Net::SendOnce(RECEIVE_ALL_GIFTS_REQ_C_TO_S()); }

// What had no room for everything. The server adds up the numbers of all that are full.
static std::string_view WhatIsFull(int nWarning) {
    // The order must stay descending. Each number is larger than all below it together (10 against
    // 5 + 3 + 1), so a sum can be split in one way only. The last match wins: 8 leaves 3 after the
    // 5 and 0 after the 3, and the text for 3 is returned.
    constexpr std::pair<int, std::string_view> places[] = {
        {10, "STR_PIECE_03"}, {5, "HT_STORE_12_2"}, {3, "HT_STORE_12_3"}, {1, "HT_STORE_12_1"}};
    std::string_view strText;
    for (auto [nPlace, strKey] : places) {
        if (nWarning < nPlace) continue;
        nWarning -= nPlace;
        strText = strKey;
    }
    return strText;
}

void Gift::RecvReceiveAllGiftsRes(const RECEIVE_ALL_GIFTS_RES_S_TO_C& recv) {
    for (std::int64_t nSerial : recv.aGift) {
        // A serial of 0 is skipped, for it would take out the placeholder.
        Shared<CGift> gift = nSerial != 0 ? TakeOut(nSerial) : nullptr;
        // A gift whose time is over leaves the list like the others but is not counted as
        // received.
        if (gift && !IsOver(gift)) GiftMsgBox::Set_GiftMsg(*gift);
    }
    // More replies follow, so the wait goes on for the same message, and nothing is drawn before
    // the last.
    if (recv.byEnd != 1) {
        if (Net::IsAwaited()) CpUI_Connecting::WaitFor(::MessageOf<RECEIVE_ALL_GIFTS_RES_S_TO_C>());
        return;
    }
    ShowChange();
    if (!Net::IsAwaited()) return; // the next ones tell of these, too
    std::string_view strFull = WhatIsFull(recv.byWarning);
    // The warning comes first, and its button opens the box with the counts through
    // GI_GiftMsgBoxOpen.
    if (!strFull.empty())
        return MsgBox::Open(eMsgBoxType::OneButton, KW::Get(strFull), "default", eCmd::GI_GiftMsgBoxOpen);
    GiftMsgBox::Show(true);
    // Boxes with a choice stay, and so does the arena's reward.
    if (User::GiftList.empty()) return;
    (GiftMsgBox::IsShow() ? CenterBox::Open : MsgBox::Notice)(KW::Get("STR_MSG_GIFT_11"));
}
