/*
 * Two visits to the hall are played here. In the first the player spends his raid entries one by
 * one, and the damage of each fight must reach both his own points and the guild's, until he buys
 * new entries with gems. In the second he writes a post and deletes it again. Both enter by
 * EnterHall and wait for the replies to show in Guild or GuildBoard.
 */
#include "core/Def.h"
#include "guild/CpUI_GuildBoard.h"
#include "guild/CpUI_Guild_Raid.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/Guild.h"
#include "guild/GuildBoard.h"
#include "guild/GuildRaid.h"
#include "party/CpUI_Party.h"
#include "platform/ui/ScrollView.h"
#include "practice/StageTrip.h"

// The guild's boss and its board, by touch alone.

namespace {

class GuildRaidTripTest : public StageTripTest {
protected:
    // Fetched anew at each call, so loops and waits see the latest data. He must belong to a
    // guild.
    static const GUILD_MEMBER_DATA& Player() { return *Guild::GetMyGuildInfo(); }
    // An empty text stands for an empty board, so a wait can tell when the posts have come.
    static std::string FirstPost() {
        return GuildBoard::m_ContentsList.empty() ? "" : ToText(GuildBoard::m_ContentsList[0].szContents);
    }
    void EnterHall() {
        Press(eCmd::GD_Open);
        ASSERT_TRUE(AdvanceUntil([] { return CpUI_LobbyGuild::IsShow(); }));
        AdvanceFor(1);
    }
    // Until everybody lies there, but not before he has done something.
    void FightBoss() {
        // The fight is lost on purpose, but after some damage, or else there would be nothing to
        // add to the points.
        Press(eCmd::GD_Enter_Raid);
        ASSERT_TRUE(AdvanceUntil([] { return CpUI_Party::IsShow(); }));
        Press(eCmd::PT_EnterBattle);
        ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle && Stage::m_nAllyAccuDamage > 0; }));
        ASSERT_EQ(Finish(eUnitType::Ally), RewardSys::eType::GuildRaid);
        Press(eCmd::SC_ButtonCombine, 7);
        ASSERT_TRUE(ArriveAt(eUI::GuildRaid));
    }
};

}

TEST_F(GuildRaidTripTest, DamageCountsForTheGuildUntilNoEntryIsLeft) {
    Program server(Serve);
    Start(Way::NewPlayer);
    EnterHall();
    Press(eCmd::GD_Request_RaidRank);
    ASSERT_TRUE(AdvanceUntil(CpUI_Guild_Raid::IsShow));
    Press(eCmd::GD_Raid_Reward);
    EXPECT_TRUE(AdvanceUntil([] { return Player().byRaidReward == 1; }));

    // Noted before the first fight: the guild's points may already hold those of others, while the
    // player's own are expected to start from nothing.
    int nBefore = Guild::m_Guild.nRaidPoint, nGem = User::data.nGem, nAll = Player().byRaidCnt, nDamage = 0;
    while (Player().byRaidCnt > 0) {
        FightBoss();
        // An ASSERT that fails in FightBoss leaves only that method. Without this check the loop
        // could go on for ever, as the number of entries might not fall.
        ASSERT_FALSE(HasFatalFailure());
        // The sum runs over the fights: 300 and then 200 must give the player 500 points.
        nDamage += Stage::m_nAllyAccuDamage;
        EXPECT_EQ(Player().nRaidPoint, nDamage);
    }
    EXPECT_EQ(Guild::m_Guild.nRaidPoint, nBefore + nDamage);
    Press(eCmd::GD_Enter_Raid);
    Press(eCmd::GD_InitRemainRaidCnt);
    EXPECT_TRUE(AdvanceUntil([=] { return Player().byRaidCnt == nAll; }));
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGem == nGem - Def::GUILD_INIT_RAID_CNT_COST; }));
}

TEST_F(GuildRaidTripTest, PostsComeAndGo) {
    Program server(Serve);
    Start(Way::NewPlayer);
    EnterHall();
    CpUI_LobbyGuild::m_This->m_goDragObj->MoveContent({347, 0, 0}); // he walks there
    AdvanceFor(0.5f);
    Press(eCmd::GB_Open);
    ASSERT_TRUE(AdvanceUntil([] { return !FirstPost().empty(); }));
    std::string strOld = FirstPost();

    Press(eCmd::GB_Writing, 0, "Who wakes the giant?");
    EXPECT_TRUE(AdvanceUntil([] { return FirstPost() == "Who wakes the giant?"; }));
    EXPECT_TRUE(CpUI_GuildBoard::IsShow());
    Press(eCmd::GB_ClickDelete, CpUI_GuildBoard::m_This->m_CpUIList->GetListIdx(0));
    Press(eCmd::GB_Delete);
    // The new post stood at the front, so deleting it brings the former first one back there.
    EXPECT_TRUE(AdvanceUntil([&] { return FirstPost() == strOld; }));
}
