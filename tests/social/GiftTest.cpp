/*
 * Sends gifts, shows them in the mailbox and takes them out, with the test giving the server's
 * replies. Show puts a single gift into User::GiftList and opens CpUI_GiftNoteBox over it; presses
 * then send requests, and the replies decide whether the gift leaves that list and what the player
 * is told. Replies find gifts by serial number, so the numbers in a reply have to match those
 * given to Show. How long a gift lasts is counted from its date by the server's clock.
 */
#include "social/Gift.h"
#include "core/Language.h"
#include "data/KW.h"
#include "player/User.h"
#include "social/CpUI_GiftNoteBox.h"
#include "social/GiftMsgBox.h"
#include "store/CpUI_SelectGacha.h"
#include "support/AnsweredTest.h"
#include "ui/CenterBox.h"

namespace {

constexpr int Hour = 3600;

class GiftTest : public AnsweredTest {
protected:
    // The only gift, in an open mailbox.
    Shared<CGift> Show(eRewardType reward, std::string_view strItem, std::int64_t tLeft = -1,
                       std::int64_t nSerial = 1) {
        auto gift = Shared<CGift>::Make();
        gift->Serial = nSerial;
        gift->giftType = eGiftType::StoreGift;
        gift->rewardtype = reward;
        // The index always comes from the item table, whatever the reward is. The test about boxes
        // uses this to give a unit the index of a box.
        gift->wIndex = ItemTbl::GetData(strItem)->wIdx;
        gift->nCount = 1500;
        gift->date = User::ServerTime() - Hour;
        // The time runs from the date, which lies an hour back, so that hour is added to leave
        // tLeft seconds from now. A negative tLeft sets no time at all.
        if (tLeft >= 0) gift->tTimeLift = Hour + tLeft;
        User::GiftList = {gift};
        CpUI_GiftNoteBox::Show(true, 0);
        AdvanceFor(0.1f);
        return gift;
    }
    static const CpUI_Gift_Item& Row() {
        auto& list = CpUI_GiftNoteBox::m_This->m_ulGiftList;
        // Looked up at each call, because a new Show or an update may put the gift into another
        // row object.
        return *list->Owner().Children()[list->GetListIdx(0)]->Get<CpUI_Gift_Item>();
    }
};

}

TEST_F(GiftTest, SenderIsToldAndReceiverFindsItInHisBox) {
    constexpr int Sent = -1;
    std::size_t nGifts = User::GiftList.size();
    SEND_GIFT_RES_S_TO_C recv{.nCount = I32(1)};
    // -1 as serial and count marks the reply to the sender: he hears the friend's name, and his
    // own box stays as it was.
    recv.data[0] = {.nSerial = I64(Sent),
                    .szName = Text<14>("Anselm"),
                    .szSender = User::data.chName,
                    .nCount = I32(Sent)};
    ComeAwaited(recv);
    EXPECT_EQ(Told(), Format(KW::Get("STR_MESSAGE_1"), "Anselm"));
    EXPECT_EQ(User::GiftList.size(), nGifts);

    // The same message with a real serial brings a gift to the player. Its date is a second ahead
    // of now, later than the others, so it goes to the front.
    recv.data[0] = {.nSerial = I64(9001),
                    .szSender = Text<14>("Anselm"),
                    .nCount = I32(2),
                    .tDate = I64(User::ServerTime() + 1)};
    Come(recv);
    EXPECT_EQ(User::GiftList.front()->Serial, 9001); // the newest one

    // The data is still filled in, but a failed result must add nothing: the count stays one above
    // the start.
    recv.nResult = NET_RESULT::RES_WANT_FOR_GEM;
    Come(recv);
    EXPECT_EQ(Told(), KW::Get("STR_MESSAGE_27_6"));
    EXPECT_EQ(User::GiftList.size(), nGifts + 1);
}

// While the phone sleeps, the game's own clock stands still.
TEST_F(GiftTest, EmptyBoxFillsWhileThePlayerLooks) {
    User::GiftList.clear();
    CpUI_GiftNoteBox::Show(true, 0);
    const CpUI_GiftNoteBox& box = *CpUI_GiftNoteBox::m_This;
    EXPECT_TRUE(box.m_goEmpty->IsActive());
    // The open window has to react by itself: the hint about the empty box goes and the list
    // counts one item, without a new Show.
    Come(ADD_GIFT_RES_S_TO_C{.GiftData = {.nSerial = I64(9002)}});
    EXPECT_FALSE(box.m_goEmpty->IsActive());
    EXPECT_EQ(box.m_ulGiftList->m_nItemCnt, 1);
}

TEST_F(GiftTest, IsDatedByTheServersClock) {
    // Puts the phone into Central European time, where this moment would be 11:46. It is 09:46 UTC
    // and shown nine hours ahead as 18:46, so the phone's own zone has no part in it.
    setenv("TZ", "CET-1CEST,M3.5.0,M10.5.0/3", 1);
    Shared<CGift> gift = Show(eRewardType::Item, "SpPotion0");
    gift->date = 1'720'000'000;
    // The date was changed after Show, so the row has to be written again.
    CpUI_GiftNoteBox::UpdateUI();
    EXPECT_EQ(Row().m_Time->Text(), "2024.07.03 - 18:46");
}

TEST_F(GiftTest, WhatIsOverIsNotOfferedAfterALongSleep) {
    Shared<CGift> gift = Show(eRewardType::Item, "SpPotion0", Hour);
    // The server's time jumps two hours while the game's clock hardly moves. One hour was left, so
    // the result is an hour below zero; TimeLeft doesn't stop at 0.
    Come(SERVER_TIME_RES_S_TO_C{.tCurServerTime = I64(User::ServerTime() + 2 * Hour)});
    EXPECT_EQ(Gift::TimeLeft(*gift), -Hour);
}

TEST_F(GiftTest, PresentGoesToTheFriendWhoWasNamed) {
    Gift::SendGiftReq("Mirela", StoreTbl::GetData("Potion003"));
    auto req = server.Expect<SEND_GIFT_REQ_C_TO_S>();
    // The ten pieces come from the store's entry, as the caller gives just the friend and the
    // entry.
    EXPECT_EQ(std::tuple(ToText(req.szFriendName), int(req.nCount)), std::tuple("Mirela", 10));
    Gift::SendGiftReq("Mirela", StoreTbl::GetData("GemStor00")); // the app market sells it to the buyer alone
    EXPECT_TRUE(server.TakeRest().empty());
}

TEST_F(GiftTest, EveryKindSaysWhatItIsFor) {
    Shared<CGift> gift = Show(eRewardType::Item, "SpPotion0");
    gift->strSender = "Anselm";
    // Runs up to and including CNT, one past the last kind, so that an unknown kind from the
    // server also gets a proper text. A '{' left in the message would be a placeholder that nobody
    // filled.
    for (int nType = 0; nType <= static_cast<int>(eGiftType::CNT); ++nType) {
        gift->giftType = eGiftType(nType);
        std::string strSource = Gift::SourceOf(*gift), strMessage = Gift::MessageOf(*gift);
        EXPECT_FALSE(strSource.empty()) << nType;
        EXPECT_EQ((strSource + strMessage).find("Error"), std::string::npos) << strSource << strMessage;
        EXPECT_EQ(strMessage.find('{'), std::string::npos) << strMessage;
    }
    gift->giftType = eGiftType::GMTool;
    gift->strTitle = "Happy birthday!";
    // A gift of this kind has its own title on a line before the usual sentence. The count is the
    // 1500 from Show, written with a separator.
    EXPECT_EQ(Gift::MessageOf(*gift), "Happy birthday!\nAnselm sends you: Stamina Tonic\u00a0×1,500");
}

TEST_F(GiftTest, TimeRunsOutWhileThePlayerLooks) {
    // The pairs lie on both sides of a change. From a full day on there are days and hours, one
    // second less gives 23 h 59 min with the seconds dropped; 600 seconds are still green and 599
    // red; under a minute seconds stand alone.
    constexpr std::pair<std::int64_t, std::string_view> cases[] = {
        {24 * Hour, "[00FF00]1 d 0 h"},
        {24 * Hour - 1, "[FFFFFF]23 h 59 min"},
        {600, "[00FF00]10 min 0 s"},
        {599, "[FF0000]9 min 59 s"},
        {5, "[FF0000]5 s"},
    };
    for (auto [tLeft, strText] : cases) {
        Show(eRewardType::Item, "SpPotion0", tLeft);
        EXPECT_EQ(Row().m_TimeLift->Text(), strText);
    }
    EXPECT_EQ(Row().m_CpUI_ItemSlot->m_Count->Text(), "1.5K");
    EXPECT_EQ(Row().m_GetBtn->Text(), KW::Get("HT_PRESENT_8_12"));
    // Longer than the five seconds left from the last round. The row stops at 0 instead of
    // counting below it, and its button changes its text.
    AdvanceFor(7);
    EXPECT_EQ(Row().m_TimeLift->Text(), "[FF0000]0 s");
    EXPECT_EQ(Row().m_GetBtn->Text(), KW::Get("HT_MESSAGE_8_7"));

    // A gift that is over can still be pressed. The request goes out, and the server's refusal is
    // what removes it from the list.
    Press(eCmd::GI_ReceiveGift, CpUI_GiftNoteBox::m_This->m_ulGiftList->GetListIdx(0));
    auto req = server.Expect<RECEIVE_GIFT_REQ_C_TO_S>();
    RECEIVE_GIFT_RES_S_TO_C recv{.Serial = req.Serial};
    recv.nResult = NET_RESULT::RES_GIFT_TIME_OVER;
    Come(recv);
    EXPECT_EQ(Told(), KW::Get("STR_MSG_TIMEGIFT00"));
    EXPECT_TRUE(User::GiftList.empty());
}

TEST_F(GiftTest, GiftStaysWhereThereIsNoRoomForIt) {
    Show(eRewardType::Item, "WeapA0002");
    Press(eCmd::GI_ReceiveGift, CpUI_GiftNoteBox::m_This->m_ulGiftList->GetListIdx(0));
    auto req = server.Expect<RECEIVE_GIFT_REQ_C_TO_S>();
    RECEIVE_GIFT_RES_S_TO_C recv{.Serial = req.Serial};
    // Unlike a gift whose time is over, this one is kept after the refusal, so the player can take
    // it once he has room.
    recv.nResult = NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT;
    Come(recv);
    EXPECT_EQ(Told(), KW::Get("STR_MSG_ERRUNEQUIP"));
    EXPECT_EQ(User::GiftList.size(), 1u);
}

// A hero's index means some item, too: it mustn't be opened as that one.
TEST_F(GiftTest, OnlyBoxesLetThePlayerChoose) {
    Show(eRewardType::Unit, "GiftBox00");
    Press(eCmd::GI_ReceiveGift, CpUI_GiftNoteBox::m_This->m_ulGiftList->GetListIdx(0));
    EXPECT_FALSE(CpUI_SelectGacha::IsShow());
    // Ends the first request, and the next line closes its message, so that neither is in the way
    // of the second gift.
    Come(RECEIVE_GIFT_RES_S_TO_C());
    MsgBox::Close(true);
    // The same index as an item does mean the box, and now the choice opens.
    Show(eRewardType::Item, "GiftBox00");
    Press(eCmd::GI_ReceiveGift, CpUI_GiftNoteBox::m_This->m_ulGiftList->GetListIdx(0));
    EXPECT_TRUE(CpUI_SelectGacha::IsShow());
}

TEST_F(GiftTest, WhatWasTakenIsShownUnlessItIsARibbon) {
    for (std::string_view strItem : {"GiftTick0", "SpPotion0"}) {
        Show(eRewardType::Item, strItem);
        // Serial 1 is the one Show gives by default, so the reply finds the gift. Both gifts leave
        // the list, but the ribbon goes without a message.
        ComeAwaited(RECEIVE_GIFT_RES_S_TO_C{.Serial = I64(1)});
        EXPECT_TRUE(User::GiftList.empty());
        EXPECT_EQ(Told(), strItem == "GiftTick0" ? "" : KW::Get("STR_MSG_GIFT_00"));
    }
}

TEST_F(GiftTest, TakingAllAddsUpWhatCameInSeveralReplies) {
    constexpr std::int64_t Placeholder = 0;
    // The calls in the braces run from left to right, and each replaces User::GiftList with its
    // own gift. The whole list is therefore put in place afterwards.
    List<Shared<CGift>> all = {
        Show(eRewardType::Gem, "IGem00000", -1, 1), Show(eRewardType::Gem, "IGem00000", -1, 2),
        Show(eRewardType::Item, "SpPotion0", 0, 3), Show(eRewardType::Gem, "IGem00000", -1, Placeholder)};
    // One second after a date that lies an hour back: long over.
    all[2]->tTimeLift = 1; // over
    User::GiftList = all;
    Press(eCmd::GI_ReceiveAllGifts);
    server.Expect<RECEIVE_ALL_GIFTS_REQ_C_TO_S>();
    EXPECT_TRUE(server.Rest().empty());
    // Without byEnd more replies are to follow, so the gift is counted but nothing is shown yet.
    Come(RECEIVE_ALL_GIFTS_RES_S_TO_C{.aGift = {I64(1)}});
    EXPECT_FALSE(GiftMsgBox::IsShow());
    Come(RECEIVE_ALL_GIFTS_RES_S_TO_C{.byEnd = U8(1), .aGift = {I64(2), I64(3)}});
    ASSERT_TRUE(GiftMsgBox::IsShow());
    // The gems of both replies are added up: 1,500 from gift 1 and 1,500 from gift 2. Gift 3 was
    // over and gets no line, though it leaves the list as well.
    EXPECT_EQ(GiftMsgBox::m_This->m_GiftMsg[0]->m_ultext->Text(), "Gems: 3,000");
    EXPECT_FALSE(GiftMsgBox::m_This->m_GiftMsg[1]->Owner().IsActiveSelf());
    ASSERT_EQ(User::GiftList.size(), 1u);
    // Places of aGift that the replies leave unfilled hold 0, the same as this serial. They must
    // not be taken for it, so this gift remains.
    EXPECT_EQ(User::GiftList[0]->Serial, Placeholder);
    EXPECT_EQ(CenterBox::m_This->m_ulMsg->Text(), KW::Get("STR_MSG_GIFT_11"));
    GiftMsgBox::Show(false);
    // An end without a single gift opens no list of gifts; the player gets a message.
    ComeAwaited(RECEIVE_ALL_GIFTS_RES_S_TO_C{.byEnd = U8(1)});
    EXPECT_EQ(Told(), KW::Get("STR_MSG_GIFT_11"));
}

TEST_F(GiftTest, WhoeverTakesAllHearsWhatIsFull) {
    // Several warnings share a message: 1, 4 and 19 give one, 3 and 18 another, while 15 and 10
    // have their own.
    constexpr std::pair<int, std::string_view> cases[] = {
        {1, "HT_STORE_12_1"},  {4, "HT_STORE_12_1"},  {19, "HT_STORE_12_1"}, {3, "HT_STORE_12_3"},
        {18, "HT_STORE_12_3"}, {15, "HT_STORE_12_2"}, {10, "STR_PIECE_03"},
    };
    for (auto [nWarning, strKey] : cases) {
        ComeAwaited(RECEIVE_ALL_GIFTS_RES_S_TO_C{.byEnd = U8(1), .byWarning = U8(nWarning)});
        EXPECT_EQ(Told(), KW::Get(strKey)) << nWarning;
    }
    // What did come is shown afterwards.
    Show(eRewardType::Gem, "IGem00000");
    ComeAwaited(RECEIVE_ALL_GIFTS_RES_S_TO_C{.byEnd = U8(1), .byWarning = U8(1), .aGift = {I64(1)}});
    EXPECT_FALSE(GiftMsgBox::IsShow());
    // The warning comes first and holds back the list of gifts, which opens when its button is
    // pressed.
    MsgBox::ProcBtnCmd(MsgBox::eButton::Middle, MsgBox::m_This);
    EXPECT_TRUE(GiftMsgBox::IsShow());
}
