/*
 * Follows the hints on where an item is found to the screens they lead to. An item row with a kind
 * of place and some stage codes stands in for the table; pressing a row, GoToPlace or MoveToStage
 * then changes the screen or tells the player why it cannot.
 */
#include "tooltips/TooltipExplore.h"
#include "battle/Stage.h"
#include "guild/Guild.h"
#include "heroes/UnitProfile.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "support/AnsweredTest.h"
#include "world/WorldMap.h"

namespace {

class TooltipExploreTest : public AnsweredTest {
protected:
    static CItemData FoundIn(eQuestNaviType type, std::initializer_list<std::string_view> stages = {}) {
        CItemData item;
        item.eNaviType = type;
        // The places after the given ones stay empty; there must be no more codes than strArea has
        // room for.
        std::ranges::copy(stages, item.strArea.begin());
        return item;
    }
};

}

TEST_F(TooltipExploreTest, PressLeadsToThePlaceThatTheRowShows) {
    // "-1" is no stage and gets no row. Stage1003 is second in strArea but first in the list, and
    // the press below counts the rows that are shown.
    CItemData item = FoundIn(eQuestNaviType::Stage, {"-1", "Stage1003"});
    EXPECT_EQ(TooltipExplore::PlacesOf(item), List<std::string_view>{"Stage1003"});
    TooltipExplore::Show(true, &item);
    TooltipExplore::Show(true, &item); // there is only one of them
    Press(eCmd::TE_ToStageInfo, 0);
    ASSERT_TRUE(Stage::m_Stage);
    EXPECT_EQ(Stage::m_Stage->code, "Stage1003");
    EXPECT_EQ(UIMgr::CurUIState(), eUI::World);
    AdvanceFor(1);
    // A second window from the repeated Show would still be found here.
    EXPECT_FALSE(Windows::Find(eCmd::TE_ToStageInfo));
}

TEST_F(TooltipExploreTest, ClosedStageAndGuildsSayWhy) {
    WorldMap::FindStage("Stage1003").stage->bUnlock = false;
    TooltipExplore::GoToPlace(FoundIn(eQuestNaviType::Stage, {"Stage1003"}), 0);
    EXPECT_EQ(Told(), "You can't go there yet. Win what comes before it first.");

    const struct {
        eQuestNaviType type;
        bool bMember;
        std::string_view strTold;
    } cases[] = {
        {eQuestNaviType::GuildRaid, false, "Join a guild first."},
        {eQuestNaviType::GuildMgr_Ask, false, "Join a guild first."},
        {eQuestNaviType::Guild_Register, true, "You are in a guild already."},
        {eQuestNaviType::Make, true, ""},
    };
    for (const auto& [type, bMember, strTold] : cases) {
        // Becomes 1 or 0, and any number but 0 means that the player is in a guild.
        Guild::m_Guild.nSeq = bMember;
        TooltipExplore::MoveToStage(type);
        EXPECT_EQ(Told(), strTold) << int(type);
    }
}

TEST_F(TooltipExploreTest, LeaderOfThePartyStandsForWhoHasChosenNobody) {
    // 0 means that no leader has been chosen, so the profile falls back on the leader of the
    // normal party.
    User::m_GuildInfo.m_nLeaderUnitSerial = 0;
    TooltipExplore::MoveToStage(eQuestNaviType::TooltipUnit);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::UnitProfile);
    EXPECT_EQ(UnitProfile::m_UnitInfo, User::GetCurPartyLeader(eParty::Normal));
}
