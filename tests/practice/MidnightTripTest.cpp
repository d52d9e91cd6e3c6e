/*
 * The clock is moved over midnight while the player stands in the town, waits before a guild boss
 * or fights, and the tests check what the new day resets, pays or closes. The fixture starts an
 * hour before midnight, so the server and the login still belong to the old day. PlayOnAt moves
 * the clock and waits until the game has noticed; tests that set the clock directly wait for a
 * visible effect instead.
 */
#include "data/KW.h"
#include "guild/CpUI_Guild_Raid.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/GuildRaid.h"
#include "lobby/ConnectReward.h"
#include "party/CpUI_Party.h"
#include "platform/base/Durations.h"
#include "player/model/CGift.h"
#include "practice/StageTrip.h"
#include "quests/CpUI_Attendance.h"
#include "quests/Quest.h"
#include "ui/MsgBox.h"

// Somebody plays on while the day changes for all players.
class MidnightTripTest : public StageTripTest {
protected:
    // m_tMidnight is ready here although it is declared further down, as members are initialised
    // before the body runs. It comes from the clock as it was: at 15:00 on day 100 it is the start
    // of day 101, and the clock then shows 23:00 on day 100.
    MidnightTripTest() { Clock::SetUtcSeconds(m_tMidnight - Hour); }

    // The game asks for the time once in a minute.
    void PlayOnAt(std::int64_t time) {
        Clock::SetUtcSeconds(time);
        AdvanceFor(Minute);
        // At least, not exactly, because the clock runs on during the minute before.
        ASSERT_TRUE(AdvanceUntil([=] { return User::m_tCurServerTime >= time; }));
    }

    const std::int64_t m_tMidnight = BeginOf(DayOf(Now()) + 1);
};

// He only stands in the town.
TEST_F(MidnightTripTest, NewDayBeginsAnewAndWhatWasEarnedBeforeComesByMail) {
    Program server(Serve);
    Start(Way::NewPlayer);
    auto count = [](eGiftType type) {
        return std::ranges::count(User::GiftList, type, [](auto& gift) { return gift->giftType; });
    };
    // Every reward with a code counts by itself, since each is expected as its own gift: a
    // finished quest with two of them adds 2.
    int nEarned = 0;
    for (const Shared<CQuest>& quest : User::QuestInfo[eQuestType::Daily])
        if (Quest::StateOf(*quest) == eQuestState::Reward)
            nEarned += static_cast<int>(std::ranges::count_if(
                quest->m_Tbl->aReward, [](auto& reward) { return IsCode(reward.Code); }));
    ASSERT_GT(nEarned, 0);
    // All three are set as if used up. The new day has to raise the two entry counts above 0 and
    // bring the connect rewards back to 0, which would show nothing if they stood there already.
    User::data.byWantedCnt = 0;
    User::data.nConnectRewardCnt = ConnectReward::MostADay;
    User::m_TrialTower.byTrialtower_NCnt = 0;

    auto nVisits = count(eGiftType::Attendance);

    Clock::SetUtcSeconds(m_tMidnight);
    // The quest gifts are the sign that the new day has arrived. The other gifts are counted
    // without a further wait, so they have to come no later.
    ASSERT_TRUE(AdvanceUntil([&] { return count(eGiftType::Quest) > 0; }));
    EXPECT_EQ(count(eGiftType::Attendance), nVisits + 1);
    EXPECT_TRUE(AdvanceUntil(CpUI_Attendance::IsShow));
    EXPECT_EQ(count(eGiftType::Quest), nEarned);
    EXPECT_EQ(count(eGiftType::BattleArenaDaily), 1);
    EXPECT_EQ(count(eGiftType::Dummy_ArenaDaily), 1);
    for (const Shared<CQuest>& quest : User::QuestInfo[eQuestType::Daily])
        EXPECT_EQ(Quest::StateOf(*quest), eQuestState::Play) << quest->m_Tbl->Name[eLanguage::EN];
    EXPECT_GT(User::data.byWantedCnt, 0);
    EXPECT_EQ(User::data.nConnectRewardCnt, 0);
    EXPECT_GT(User::m_TrialTower.byTrialtower_NCnt, 0);
}

TEST_F(MidnightTripTest, WhoeverStandsBeforeYesterdaysGuildBossIsLedToTodays) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Press(eCmd::GD_Open);
    ASSERT_TRUE(AdvanceUntil(CpUI_LobbyGuild::IsShow));
    AdvanceFor(1);
    Press(eCmd::GD_Request_RaidRank);
    ASSERT_TRUE(AdvanceUntil(CpUI_Guild_Raid::IsShow));
    Press(eCmd::GD_Enter_Raid);
    ASSERT_TRUE(AdvanceUntil([] { return CpUI_Party::IsShow(); }));
    // Kept as a number, because Stage::m_Stage will point to today's boss after the message.
    int nYesterday = Stage::m_Stage->tbl->wIdx;

    Clock::SetUtcSeconds(m_tMidnight);
    // The party window still belongs to yesterday's boss, so this press must bring the message.
    // Its middle button leads to the new one, and the next press enters the battle.
    Press(eCmd::PT_EnterBattle);
    ASSERT_TRUE(AdvanceUntil(MsgBox::bShow));
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_GUILDRAID_MSG06"));
    AdvanceFor(0.5f);
    Tap(MsgBox::Getbutton(MsgBox::eButton::Middle));
    ASSERT_TRUE(AdvanceUntil([=] { return Stage::m_Stage->tbl->wIdx != nYesterday; }));
    AdvanceFor(2);
    Press(eCmd::PT_EnterBattle);
    // Some damage must be done before his allies fall, so that there are points to compare at the
    // end.
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle && Stage::m_nAllyAccuDamage > 0; }));

    // Another day begins while he fights.
    PlayOnAt(m_tMidnight + Day);
    ASSERT_EQ(Finish(eUnitType::Ally), RewardSys::eType::GuildRaid);
    Press(eCmd::SC_ButtonCombine, 7);
    ASSERT_TRUE(ArriveAt(eUI::GuildRaid));
    EXPECT_TRUE(
        AdvanceUntil([] { return Guild::m_MyGuildRaidRankData.nPoint == Guild::m_Guild.nRaidPoint; }));
}

TEST_F(MidnightTripTest, BattleIsWonAndTheClosedRankingIsCountedBeforeItPays) {
    Program server(Serve);
    Start(Way::NewPlayer);
    ASSERT_TRUE(EnterBattle("Stage1000"));
    PlayOnAt(m_tMidnight);
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
    Touch(eCmd::SC_ButtonCombine, 2);
    ASSERT_TRUE(ArriveAt(eUI::Lobby));

    UIMgr::Show(eUI::BattleInfo);
    int nGems = User::data.nGem;
    Press(eCmd::ReceiveRaidReward);
    // Checked without waiting: the refusal has to be there right after the press. Half an hour
    // after midnight the same press has to pay.
    ASSERT_TRUE(MsgBox::bShow());
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_CHECK000"));
    MsgBox::Close(true);

    PlayOnAt(m_tMidnight + 30 * Minute);
    Press(eCmd::ReceiveRaidReward);
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGem > nGems; }));
}
