/*
 * Two wars are played from the guild's hall. In one the opponent is found at once and the war is
 * over before the player returns; in the other he waits for the match, wins a battle and looks at
 * the log. The client learns of a new state when the war window is opened again, so both tests go
 * back to the lobby and call OpenWar anew. What they check stands in Guild, which the replies
 * fill.
 */
#include "guild/CpUI_Guild_War.h"
#include "guild/CpUI_Guild_War_Info.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/CpUI_Guild_War_Preview.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/GuildWar.h"
#include "lobby/CpUI_Lobby.h"
#include "net/protocol/NetResult.h"
#include "practice/StageTrip.h"
#include "practice/answers/Guild.h"
#include "practice/answers/GuildWar.h"

using enum CpUI_Guild_War::eGuildWar;
using Guild::eGuildWarState;

// A war against the practice server, by touch alone.
class GuildWarTripTest : public StageTripTest {
protected:
    // An opponent is there at once, and seven hours are over.
    static void ServeWhoComesTooLate() {
        // Answers the request for a match in place of the usual handler, by a war that began long
        // ago. The object must live while Serve runs, so it is made first and stays in scope.
        Answers hasty{[](const GUILD_WAR_MATCHING_REQ_C_TO_S&) {
            constexpr int All = 105;
            BeginWar(All);
            return GUILD_WAR_MATCHING_RES_S_TO_C{{I32(NET_RESULT::RES_GUILD_WAR_MATCHING_SUCCESS)},
                                                 I64(Now())};
        }};
        Serve();
    }

    void EnterHall() {
        CpUI_Lobby::UpdatePanel_Pos(CpUI_Lobby::eOpenIcon::Store); // the guild's neighbour
        AdvanceFor(1);
        Press(eCmd::GD_Open);
        ASSERT_TRUE(AdvanceUntil(CpUI_LobbyGuild::IsShow));
        AdvanceFor(0.5f);
    }
    void OpenWar() {
        EnterHall();
        // The way to the war lies further along the hall, so the view is dragged to the left
        // before the touch.
        Playing::Drag({900, 300}, {-500, 0}, 8);
        AdvanceFor(1);
        Press(eCmd::GD_Request_War);
        ASSERT_TRUE(AdvanceUntil(CpUI_Guild_War::IsShow));
        AdvanceFor(0.5f);
    }
    static bool IsIn(eGuildWarState state) { return Guild::m_Guild.byWarState == int(state); }
    // Looked up by name at each call, so the same member can be asked about before and after a
    // battle.
    static int FlagsOf(const GUILD_MEMBER_DATA& member) {
        return Guild::FindWarGuildUserFlag(ToText(member.szName));
    }
};

TEST_F(GuildWarTripTest, WarEndsAndStandsAmongTheOthers) {
    Program server(ServeWhoComesTooLate);
    Start(Way::NewPlayer);
    OpenWar();
    Press(eCmd::GD_Enter_War);
    // The guild is still asking here, although its opponent is already there. He has to leave and
    // come back to hear of it.
    ASSERT_TRUE(AdvanceUntil([] { return IsIn(eGuildWarState::Ask); }));
    Press(eCmd::Return);
    Press(eCmd::Return);
    ASSERT_TRUE(AdvanceUntil(CpUI_Lobby::IsShow));
    OpenWar();
    Press(eCmd::GD_Open_War, WarInfo);
    // The war that has just ended is the fourth beside the three that the other test finds.
    EXPECT_TRUE(AdvanceUntil([] { return Guild::m_aGuildWarLogData.size() == 4; }));
    EXPECT_TRUE(IsIn(eGuildWarState::Normal));
}

TEST_F(GuildWarTripTest, GuildIsMatchedFightsAndIsRewarded) {
    Program server(ServeQuickly);
    Start(Way::NewPlayer);
    OpenWar();
    EXPECT_FALSE(Guild::m_aGuildRankData.empty());

    // Noted before the reward is asked for, since the gems may arrive with the reply.
    int nGems = User::data.nGem;
    Press(eCmd::GD_War_Reward);
    ASSERT_TRUE(AdvanceUntil([] { return RewardSys::m_eType == RewardSys::eType::Reward; }));
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGem > nGems; }));
    AdvanceFor(3);
    Press(eCmd::Return);
    Press(eCmd::GD_Open_War, WarInfo);
    EXPECT_TRUE(AdvanceUntil([] { return Guild::m_aGuildWarLogData.size() == 3; }));

    Press(eCmd::GD_Enter_War);
    ASSERT_TRUE(AdvanceUntil([] { return IsIn(eGuildWarState::Ask); }));
    // The guild hears of its opponent when its master comes by again.
    ASSERT_TRUE(AdvanceUntil([this] {
        AdvanceFor(1);
        Press(eCmd::Return);
        Press(eCmd::Return);
        EXPECT_TRUE(AdvanceUntil(CpUI_Lobby::IsShow));
        OpenWar();
        return IsIn(eGuildWarState::Fight);
    }));
    Press(eCmd::GD_Enter_War);
    ASSERT_TRUE(AdvanceUntil(CpUI_Guild_War_Info::IsShow));
    EXPECT_GT(Guild::GetWarTime(), 0);

    // The first row in view is the best who still has flags.
    const GUILD_MEMBER_DATA enemy = *Guild::m_WarMemberList[0];
    int nFlag = FlagsOf(enemy);
    // Row 2 is the first in view and shows the member at index 0 of the list.
    Press(eCmd::GD_Enter_War_Battle, 2);
    ASSERT_TRUE(AdvanceUntil([] { return bool(CpUI_Guild_War_Preview::m_This); }));
    EXPECT_EQ(Guild::m_WarEnemyParty->strName, enemy.szName);
    Press(eCmd::GD_Start_Guild_War);
    ASSERT_TRUE(ArriveAt(Stage::eState::Battle));
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::GuildWar_Win);
    EXPECT_EQ(Stage::m_SetMatch.nAllyWinSetCnt, 3);

    AdvanceFor(5);
    Press(eCmd::GD_Enter_War);
    ASSERT_TRUE(ArriveAt(eUI::GuildWarInfo));
    // Checks the number from before the battle: had he been without flags from the start, the 0
    // below would prove nothing.
    EXPECT_GT(nFlag, 0);
    EXPECT_EQ(FlagsOf(enemy), 0);
    EXPECT_EQ(Guild::GetMyGuildInfo()->byWarCnt, 1);
    AdvanceFor(2);
    Press(eCmd::GD_Log_Request);
    ASSERT_TRUE(AdvanceUntil(CpUI_Guild_War_Log::IsShow));
    // The newest attack stands first in the log, and it is the player's own.
    EXPECT_EQ(Guild::m_aGuildWarLogData[0].szAttackName, "Mira");
}
