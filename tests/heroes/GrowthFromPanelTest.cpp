/*
 * Opens the growth screens from the unit panel and checks who is proposed as material, or why the
 * screen stays closed. A test adds units with chosen levels, shows one of them in the panel and
 * runs the panel's command, which works on the unit shown there. The proposal is then read from
 * UnitTranscendence.
 */
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "player/User.h"
#include "support/PlayerWindowTest.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

class GrowthFromPanelTest : public PlayerWindowTest {
protected:
    static UNIT_DATA With(UNIT_DATA unit, int nLevel, int nUpgrade = 0) {
        unit.byLevel = nLevel;
        unit.byUpgrade = nUpgrade;
        return unit;
    }
    static void Look(const Shared<CUnitInfo>& unit) {
        TooltipUnit::Show(true, unit, TooltipUnit::eState::Default);
    }
    // Who would go for the first one; 0 for nobody.
    static std::int64_t MaterialFor(const Shared<CUnitInfo>& unit) {
        Look(unit);
        Cmd_TU_OpenHeroTranscendence(0);
        // Taken out and set to 0 at once, so that one call's proposal can't be mistaken for the
        // next one's.
        return std::exchange(UnitTranscendence::m_MaterialUnit, 0);
    }
};

}

TEST_F(GrowthFromPanelTest, OnlyAnotherOneOfHisKindGoesForHim) {
    User::AddUnit(MakeUnit(Wizard, 1), false);
    Shared<CUnitInfo> hero = User::GetUnit(1);
    EXPECT_EQ(MaterialFor(hero), 0);
    User::AddUnit(MakeUnit(Knight, 2), false);
    User::AddUnit(With(MakeUnit(Wizard, 3), 1, 1), false); // has transcended
    EXPECT_EQ(MaterialFor(hero), 0);
    User::AddUnit(MakeUnit(Wizard, 4), false);
    EXPECT_EQ(MaterialFor(hero), 4);
    // The only fitting wizard now stands for the player in the guild, and nobody is proposed any
    // more.
    User::m_GuildInfo.m_nLeaderUnitSerial = 4;
    EXPECT_EQ(MaterialFor(hero), 0);
}

TEST_F(GrowthFromPanelTest, WeakestPetGoesForAnother) {
    for (auto [serial, nLevel] : {std::pair{1, 70}, {2, 10}, {3, 5}, {4, 6}})
        User::AddPet(With(MakeUnit(Cat, serial), nLevel), false);
    // Pet 3 is the weakest with level 5. It can't go for itself, so in its own case pet 4 with
    // level 6 is next.
    EXPECT_EQ(MaterialFor(User::GetPet(1)), 3);
    EXPECT_EQ(MaterialFor(User::GetPet(3)), 4);
    EXPECT_EQ(UnitUpgrade::Target(), User::GetPet(3)) << "the next tab is about him, too";
}

TEST_F(GrowthFromPanelTest, WhoCannotGrowStaysAndThePlayerIsToldWhy) {
    // Level 80 and five transcendences leave him no way to grow, so both commands must answer with
    // a message and leave the player in the lobby.
    User::AddUnit(With(MakeUnit(Wizard, 1), 80, 5), false);
    Look(User::GetUnit(1));
    Cmd_TU_OpenHeroTranscendence(0);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_TRANSCENDENCE_09"));
    MsgBox::Close(true);
    Cmd_TU_OpenHeroPromotion(0);
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_MSG_UNITUPGRADE_08")) << "he is a legend already";
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
}
