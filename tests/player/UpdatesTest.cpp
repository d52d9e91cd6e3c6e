/*
 * Checks the answers that change a player who is already in the game: rewards, VIP benefits,
 * payments, arena class, the trial tower, raids and the reports to Google Play. A test sets what
 * he has, lets a message come and reads User, or TrialTower for the tower. Several tests send a
 * refused answer first and the accepted one afterwards, to see that a refusal changes nothing. For
 * Google Play the test looks at the recorded service calls instead.
 */
#include "account/Publisher.h"
#include "data/tables/VipTbl.h"
#include "modes/TrialTower.h"
#include "platform/services/ServiceCalls.h"
#include "support/Packets.h"
#include "support/PlayerTest.h"

// What changes while the player plays: balances, rewards, records of the modes.
using UpdatesTest = PlayerTest;

static REWARD MakeReward(eRewardType type, int wIdx, int count) {
    REWARD reward;
    reward.byType = type;
    reward.wIdx = wIdx;
    // A serial that follows from the index, so that a list of serials shows which reward arrived.
    reward.Serial = 50 + wIdx;
    reward.nCnt = count;
    return reward;
}

TEST_F(UpdatesTest, RewardsGoWhereTheyBelong) {
    // Differs from the reward below, to tell a new balance from an addition.
    User::SetMoney(eMoneyType::Gold, 9000);
    // 99 is in no table, and such a reward is dropped.
    for (int hero : {Knight, Cat, 99}) User::AddReward(MakeReward(eRewardType::Unit, hero, 1));
    for (int item : {Sword, Potion, Essence, Piece, Medal, Stone, 99})
        User::AddReward(MakeReward(eRewardType::Item, item, 3));
    User::AddReward(MakeReward(eRewardType::Card, Card, 1));
    User::AddReward(MakeReward(eRewardType::Gold, 1, 5000));
    User::AddReward(MakeReward(eRewardType::Gem, 0, 70)); // no index, no reward
    User::AddReward(MakeReward(eRewardType::VipExp, 1, 70));
    EXPECT_EQ(SerialsIn(User::m_aUnit), Serials{50 + Knight});
    EXPECT_EQ(User::m_aUnit[0]->data.byLevel, 1);
    EXPECT_EQ(SerialsIn(User::m_aPet), Serials{50 + Cat});
    // Essence, piece, medal and stone have lists of their own and must not turn up among the
    // items.
    EXPECT_EQ(SerialsIn(User::Item), (Serials{50 + Sword, 50 + Potion}));
    EXPECT_EQ(SerialsIn(User::Card), Serials{50 + Card});
    EXPECT_EQ(User::GetMedalCnt(ItemTbl::GetData("Medal")), 3);
    // A reward of money carries the new balance: 5000 replaces the 9000 and isn't added to it.
    EXPECT_EQ(User::data.nMoney, 5000);
    EXPECT_EQ(User::data.nGem, 0);
}

TEST_F(UpdatesTest, VipGradesAddUp) {
    // The nines must not be counted: they belong to another kind of contents, another benefit or a
    // grade that isn't reached. The doubled semicolon leaves an empty entry, which is skipped.
    LoadTable("VIPData", "wIdx\taBenefit\n"
                         "1\teVBT_Speed, eVCT_Normal, 0.5; eVBT_Speed, eVCT_Raid, 9\n"
                         "2\teVBT_Count, eVCT_Normal, 9;; eVBT_Speed, eVCT_Normal, 0.25\n"
                         "4\teVBT_Speed, eVCT_Normal, 9\n");
    // Each grade adds to those below it: 0.5 for the first, 0.5 + 0.25 for the second. Grade 3 has
    // no row and the sum ends there, so even an enormous grade stays at 0.75 and never gets to the
    // 9 of grade 4.
    for (auto [grade, benefit] :
         {std::pair(-1, 0.0f), {0, 0.0f}, {1, 0.5f}, {2, 0.75f}, {100000000, 0.75f}}) {
        User::data.nVipGrade = grade;
        EXPECT_EQ(User::GetVipBenefit(eVipBenefitType::eVBT_Speed, eVipContentsType::eVCT_Normal), benefit);
    }
    EXPECT_TRUE(User::IsVipBenefit(eVipBenefitType::eVBT_Speed, eVipContentsType::eVCT_Normal));
    EXPECT_FALSE(User::IsVipBenefit(eVipBenefitType::eVBT_Speed, eVipContentsType::eVCT_GuildWar));
}

TEST_F(UpdatesTest, BoughtSpeedIsPaidWithTheRightCurrency) {
    User::SetMoney(eMoneyType::Gem, 200);
    USER_QUADRUPLE_RES_S_TO_C recv;
    recv.byCostType = eMoneyType::Gem;
    // What is left after paying, not the price: 200 becomes 120 and not 80.
    recv.nCostValue = 120;
    recv.time = 77;
    recv.nResult = 1;
    Come(recv);
    EXPECT_EQ(User::data.nGem, 200);
    recv.nResult = 0;
    Come(recv);
    EXPECT_EQ(User::data.nGem, 120);
    EXPECT_EQ(User::data.tQuadRuple, 77);
}

TEST_F(UpdatesTest, TheArenaRemembersTheClassBefore) {
    User::data.byBattleArena_Class = 2;
    USER_UPDATE_CLASS_UP_S_TO_C recv;
    recv.byArenaClass = 3;
    recv.nResult = 1;
    User::RecvUpdateArenaClass(recv);
    EXPECT_EQ(User::data.byBattleArena_Class, 2);
    recv.nResult = 0;
    User::RecvUpdateArenaClass(recv);
    EXPECT_EQ(User::data.byBattleArena_Class, 3);
    // The arena's own data gets the class he had until now, while the player's record gets the new
    // one.
    EXPECT_EQ(User::BattleArenaData.byArenaClass, 2);
}

TEST_F(UpdatesTest, TheTrialTowerOpensAgain) {
    AdvanceFor(10);
    User::SetServerTime(1000);
    TRIAL_TOWER_INFO_RES_S_TO_C recv;
    // The server's time is turned into the game's clock: 1060 is 60 seconds ahead, and the clock
    // stands at 10, so the tower opens at 70. A time that is now or past gives 0.
    for (auto [day, time] : {std::pair(1060, 70), {1000, 0}, {5, 0}}) {
        recv.tower.tTrialtower_day = day;
        Come(recv);
        EXPECT_EQ(TrialTower::m_tTrialTime, time);
    }
}

TEST_F(UpdatesTest, RaidsOfUnknownKindsAreIgnored) {
    RAID_INFO_RES_S_TO_C recv;
    recv.RaidData.nScore = 5;
    recv.byType = 1;
    User::RecvRaidData(recv);
    // There is no raid of type 2, so neither record may change.
    recv.byType = 2;
    User::RecvRaidData(recv);
    EXPECT_EQ(User::aRaid[1].nScore, 5);
    EXPECT_EQ(User::aRaid[0].nScore, 0);
}

TEST_F(UpdatesTest, TheGamesServiceHearsOfProgress) {
    // Every board and achievement gets a short id, so that the expected calls can be read. The
    // file has to be there before the first report.
    std::string settings;
    for (int i = 1; i <= 3; ++i) settings += fmt::format("GOOGLE_LEADERBOARD_L{0}_ID L{0}\n", i);
    for (int i = 1; i <= 19; ++i) settings += fmt::format("GOOGLE_ACHIEVEMENT_A{0}_ID A{0}\n", i);
    WriteFile("content/buildsettings.txt", settings);
    using enum eGooglePlayType;
    // The counts lie at the edges where it matters: 104 weapons report 0 and 105 report 100. One
    // count may earn several achievements, as level 35 does, and level 9 earns none.
    struct {
        eGooglePlayType type;
        int count;
        List<std::string> calls;
    } cases[] = {
        {eGPT_Leaderboard_Gold, 500, {"Score L2 500"}},
        {eGPT_Leaderboard_Arena, 60, {"Score L3 60", "Achievement A7 100", "Achievement A8 100"}},
        {eGPT_Achievement_Stage, 3, {"Achievement A11 100"}},
        {eGPT_Achievement_Weapon, 104, {"Achievement A2 0"}},
        {eGPT_Achievement_Weapon, 105, {"Achievement A2 100"}},
        {eGPT_Achievement_Level, 35, {"Achievement A16 100", "Achievement A17 100", "Achievement A18 100"}},
        {eGPT_Achievement_Level, 9, {}},
    };
    for (const auto& [type, count, calls] : cases) {
        GOOGLEPLAY_DATA_RES_S_TO_C recv;
        recv.aGoogleData[0].byType = eGPT_Leaderboard_Exp; // comes before the first change
        // Marks where the changes begin.
        recv.aGoogleData[1].bySendState = 1;
        recv.aGoogleData[2].byType = type; // after it, and so reported
        recv.aGoogleData[2].nTotalCount = count;
        Publisher::RecvGoogleData(recv);
        List<std::string> expected;
        for (const std::string& call : calls) expected.push_back("GamesService.Report" + call);
        // The expected list has this round's calls and no older ones, so reports of an earlier
        // case would show up here.
        EXPECT_EQ(ServiceCalls::Read(), expected) << NameOf(type) << count;
    }
}
