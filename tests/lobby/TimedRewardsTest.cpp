/*
 * Checks the two rewards that come with time, the gold of the tree and the hourly gift. The tests
 * set the time that has passed, hand in replies as the server would send them, and read the
 * message box that follows. BoxSays() also closes the box, so each case begins without one.
 */
#include "core/Language.h"
#include "data/KW.h"
#include "lobby/ConnectReward.h"
#include "lobby/GoldTree.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "support/Packets.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

namespace {

using enum GoldTree::eGoldTreeState;
constexpr int Minute = 60, Hour = 60 * Minute;

class TimedRewardsTest : public PlayerWindowTest {
protected:
    // The expected texts are English, with commas in large numbers.
    TimedRewardsTest() { CurLanguage = eLanguage::EN; }

    // What the open box says; empty without one. Closes it.
    static std::string BoxSays() {
        if (!MsgBox::bShow()) return {};
        // Copied before the box is closed, since the label belongs to it.
        std::string text = MsgBox::m_This->m_Msg->Text();
        MsgBox::Close(true);
        return text;
    }
};

}

TEST_F(TimedRewardsTest, GoldTreeFillsInFourHoursFromTheLastHarvest) {
    AdvanceFor(100); // of the login, in which nothing grows
    // Each bound belongs to the greater state: 59 seconds are None and 60 are Mini, 3599 are Mini
    // and 3600 are Some. A time below zero counts as nothing grown.
    std::pair<int, GoldTree::eGoldTreeState> cases[] = {{-5, None},       {59, None},   {60, Mini},
                                                        {Hour - 1, Mini}, {Hour, Some}, {4 * Hour - 1, Many},
                                                        {4 * Hour, Full}};
    for (auto [seconds, state] : cases) {
        GoldTree::SetTakeFlow(seconds);
        GoldTree::ChangeClientTimeState();
        EXPECT_EQ(GoldTree::m_GoldTreeState, state) << seconds;
    }
    // 3570 seconds and the 31 that pass make 3601, so the tree grows past the hour without word
    // from the server.
    GoldTree::SetTakeFlow(Hour - 30);
    AdvanceFor(31);
    GoldTree::ChangeClientTimeState();
    EXPECT_EQ(GoldTree::m_GoldTreeState, Some);
}

TEST_F(TimedRewardsTest, OnlyAHarvestEmptiesTheTree) {
    User::SetMoney(eMoneyType::Gold, 500);
    GoldTree::SetTakeFlow(2 * Hour);
    // The amounts are left unset, so a client that took them from a refusal would lose the 500
    // gold.
    GOLDTREE_TAKE_RES_S_TO_C recv;
    for (NET_RESULT refusal : {NET_RESULT::RES_ERROR, NET_RESULT::RES_CONNECTREWARD_TIME_FAILED}) {
        recv.nResult = static_cast<int>(refusal);
        Come(recv);
        EXPECT_EQ(GoldTree::m_tTakeFlow, 2 * Hour);
        EXPECT_EQ(User::data.nMoney, 500);
        EXPECT_EQ(BoxSays(), KW::Get("STR_REFUSED"));
    }

    // The gold becomes the total of the reply, here 500 and the 1200 picked.
    ComeAwaited(GOLDTREE_TAKE_RES_S_TO_C{.nMoney = I32(1200), .nTotalMoney = I32(1700)});
    EXPECT_EQ(User::data.nMoney, 1700);
    EXPECT_EQ(BoxSays(), "You have picked 1,200 gold.");
    // The tree is empty after the harvest, and the player is told so without a reply.
    GoldTree::SendGoldTreeTakeReq();
    EXPECT_EQ(BoxSays(), KW::Get("STR_MSG_CONNECTINGREWARD00"));
}

TEST_F(TimedRewardsTest, HourlyGiftSaysWhenTheNextOneComes) {
    LoadTable("ItemData", "wIdx\tcode\taName[EN]\n900\tSpPotion0\tStamina Tonic\n");
    User::m_tCurServerTime = 100 * Hour;
    CONNECTREWARD_TAKE_RES_S_TO_C recv{
        .nCoinnectRewardCnt = I32(3), .nRewardCnt = I32(1), .szRewardCode = Text<10>("SpPotion0")};
    struct {
        int tLeft;
        std::string_view text;
    } cases[] = {
        {30, "The next gift is Stamina Tonic, in 30 s.\nGifts left today: 2 of 5"},
        {60, "The next gift is Stamina Tonic, in 1 min 0 s.\nGifts left today: 2 of 5"},
        // The servers' clocks differ a little.
        {Hour + 50, "The next gift is Stamina Tonic, in 60 min 50 s.\nGifts left today: 2 of 5"},
    };
    recv.nResult = static_cast<int>(NET_RESULT::RES_CONNECTREWARD_TIME_FAILED);
    for (const auto& [tLeft, text] : cases) {
        // The next gift is due an hour after the last. With 30 left the last came 3570 seconds
        // ago; with an hour and 50 it lies 50 seconds ahead of our time, and the minutes go on
        // past 59.
        recv.tLastConnectRewardTime = User::m_tCurServerTime - Hour + tLeft;
        ComeAwaited(recv);
        EXPECT_EQ(BoxSays(), text);
    }
    recv.nResult = 0;
    ComeAwaited(recv);
    EXPECT_EQ(BoxSays(), "For your company: Stamina Tonic x1\nIt is waiting in your mailbox.");

    // Five is the whole day's number. The box of this reply is read away first, so that the next
    // text can only come from the new request.
    recv.nCoinnectRewardCnt = 5;
    Come(recv);
    BoxSays();
    ConnectReward::SendConnectRewardTakeReq();
    EXPECT_EQ(BoxSays(), KW::Get("STR_CONNECT_REWARD_04"));
}
