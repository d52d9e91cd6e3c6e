/*
 * Checks the tower's window, its rules of admission and the text for the time left. Open sets the
 * record of the normal tower and shows the window, which picks page and floor from it; Seen and
 * Floors read the page back from where the slots stand. The chosen floor is shared through
 * TrialTower::m_CurTrialTowerData. Floors count from zero in the code and from one on the doors,
 * so a record of 12 leads to the door marked 13.
 */
#include "battle/Stage.h"
#include "content/OpenContent.h"
#include "modes/CpUI_TrialTower.h"
#include "net/protocol/Explore.h"
#include "party/Party.h"
#include "player/User.h"
#include "practice/Enter.h"
#include "support/GameTest.h"
#include "support/WindowTest.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/TimeLeft.h"
#include "ui/commands/Commands.h"

namespace {

using TrialTower::eTrialTowerLevel;

class TrialTowerTest : public GameTest {
protected:
    TrialTowerTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        EnterAsSamplePlayer();
        User::m_TrialTower.byTrialtower_NCnt = 3;
    }
    static CpUI_TrialTower& Open(int nRecord) {
        User::m_TrialTower.wTrialtower_normal = nRecord;
        UIMgr::Show(eUI::TrialTower);
        return *CpUI_TrialTower::m_This;
    }
    // The floors on the screen, from below.
    static List<CpUI_TrialTower_Slot*> Seen() {
        List<CpUI_TrialTower_Slot*> seen;
        for (const auto& slot : CpUI_TrialTower::m_This->m_CpUI_TrialTower_Slot) {
            // Pages move with the parent, so a slot's own height doesn't tell whether it can be
            // seen. Both are added.
            float y = slot->Owner().Position().y + slot->Owner().Parent()->Position().y;
            if (slot->Owner().IsActive() && std::abs(y) < 350) seen.push_back(slot.Get());
        }
        return seen;
    }
    static std::string Floors() {
        std::string floors;
        for (const CpUI_TrialTower_Slot* slot : Seen()) floors += slot->m_ulFloorIdx->Text() + " ";
        return floors;
    }
};

}

TEST_F(TrialTowerTest, OpensWhereThePlayerMayGoOn) {
    struct {
        int nRecord;
        // A door's digit is the last of its picture's name: 0 closed, 2 open, 3 cleared, and 4
        // more for a boss, as on 5, 15, 25 and 50. With a record of 12 the page reads 33204: 11
        // and 12 cleared, 13 open, 14 closed, 15 a closed boss.
        std::string_view strFloors, strDoors; // closed, open, cleared; those of bosses after them
        int nChosen;
        bool bCleared;
    } cases[] = {
        {0, "1 2 3 4 5 ", "20004", 0, false},        {12, "11 12 13 14 15 ", "33204", 12, false},
        {24, "21 22 23 24 25 ", "33336", 24, false}, {50, "46 47 48 49 50 ", "33337", 49, true},
        {60, "46 47 48 49 50 ", "33337", 49, true},
    };
    for (const auto& c : cases) {
        CpUI_TrialTower& window = Open(c.nRecord);
        EXPECT_EQ(Floors(), c.strFloors);
        std::string doors, arrows;
        for (const CpUI_TrialTower_Slot* slot : Seen()) {
            doors += slot->m_usFloorClear->PictureName().back();
            if (slot->m_usSelect->IsActive()) arrows += slot->m_ulFloorIdx->Text();
        }
        EXPECT_EQ(doors, c.strDoors);
        EXPECT_EQ(arrows, std::to_string(c.nChosen + 1));
        EXPECT_EQ(window.m_utClear->IsActive(), c.bCleared);
        EXPECT_EQ(window.m_usButton->PictureName(), c.bCleared ? "ButtonGray" : "Button");
    }
}

TEST_F(TrialTowerTest, PagesTurnHoweverFastTheyAreTurned) {
    Open(12);
    for (float fPause : {1.0f, 0.1f}) {
        for (int i = 0; i < 3; ++i, AdvanceFor(fPause)) Cmd_TrialTowerUp();
        AdvanceFor(1);
        EXPECT_EQ(Floors(), "26 27 28 29 30 ");
        // Five turns lead from 26 back to 1, and the other four must do nothing. The two turns up
        // afterwards restore the page of 11 for the round with the short pause.
        for (int i = 0; i < 9; ++i, AdvanceFor(fPause)) Cmd_TrialTowerDown(); // the ground is nearer
        AdvanceFor(1);
        EXPECT_EQ(Floors(), "1 2 3 4 5 ");
        for (int i = 0; i < 2; ++i, AdvanceFor(fPause)) Cmd_TrialTowerUp();
        AdvanceFor(1);
    }
    Windows::Press(eCmd::TrialTowerSelect, 0);
    EXPECT_EQ(TrialTower::FloorOf(*TrialTower::m_CurTrialTowerData), 10);
}

TEST_F(TrialTowerTest, ASwipeTurnsThePage) {
    Open(12);
    struct {
        float fWay;
        int nFrames;
        std::string_view strFloors;
    } cases[] = {{-99, 8, "11 12 13 14 15 "},
                 {-150, 80, "11 12 13 14 15 "},
                 {-150, 8, "16 17 18 19 20 "},
                 {150, 8, "11 12 13 14 15 "}};
    // A turn needs both way and speed: -99 falls short, and -150 over 80 frames is too slow. Seen
    // is asked anew each time because the page may have changed.
    for (const auto& c : cases) {
        Drag(&Seen()[2]->Owner(), {0, c.fWay}, c.nFrames); // from a door
        AdvanceFor(1);
        EXPECT_EQ(Floors(), c.strFloors) << c.fWay;
    }
    EXPECT_EQ(TrialTower::FloorOf(*TrialTower::m_CurTrialTowerData), 12);
}

TEST_F(TrialTowerTest, OnlyTheNextFloorIsEntered) {
    Open(12);
    struct {
        int nPlace, nEntries;
        std::string_view strWhy;
    } cases[] = {
        {1, 3, "STR_MSG_TRIALTOWER01"}, {3, 3, "STR_MESSAGE_54"}, {2, 0, "STR_MSG_WANTED01"}, {2, 1, ""}};
    // On the page from 11, place 1 is a cleared floor, 3 one still closed, and 2 the next, first
    // without entries and then with one. The case that succeeds must stay last, as the loop ends
    // there.
    for (const auto& c : cases) {
        User::m_TrialTower.byTrialtower_NCnt = c.nEntries;
        Windows::Press(eCmd::TrialTowerSelect, c.nPlace);
        Windows::Press(eCmd::PT_OpenTrialTower);
        ASSERT_EQ(MsgBox::bShow(), !c.strWhy.empty());
        if (!MsgBox::bShow()) break;
        EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get(c.strWhy));
        EXPECT_FALSE(Stage::m_Stage);
        MsgBox::Close(true);
    }
    EXPECT_EQ(Stage::m_Stage->tbl->Code, "TowerN012");
    EXPECT_TRUE(CpUI_Connecting::IsShow());
}

TEST_F(TrialTowerTest, EachLevelHasItsOwnTower) {
    Open(12);
    User::m_TrialTower.wTrialtower_extreme = 7;
    Windows::Press(eCmd::TrialModeSelect, 0);
    Windows::Press(eCmd::TrialModeSelect, 3);
    EXPECT_EQ(Floors(), "6 7 8 9 10 ");
    EXPECT_EQ(TrialTower::m_CurTrialTowerData->Code, "TowerE007");
    EXPECT_FALSE(CpUI_TrialTower::m_This->m_goModeSelect->IsActive());
}

TEST_F(TrialTowerTest, FloorsSayWhomTheyAdmit) {
    CurLanguage = eLanguage::EN;
    CUnitData defender{.classType = eClassType::Defencer, .attribute = eAttribute::Water},
        attacker{.classType = eClassType::Attacker, .attribute = eAttribute::Fire};
    struct {
        // -1 sets no condition. A number the rule doesn't know, such as the 8 and the 10 here, is
        // neither told nor enforced.
        Array<int, 8> aRate;
        std::string_view strText;
        bool bDefender, bAttacker, bBoth;
    } cases[] = {
        {{-1, -1, -1, -1, -1, -1}, "nothing special", true, true, true},
        {{3, -1, 4, -1, -1, 1}, "a party of 3, only defenders, no heroes of the flame", true, false, false},
        {{2, -1, 1, -1, -1, -1}, "a party of 2, no attackers", true, false, false},
        {{2, -1, 8, -1, -1, 10}, "a party of 2", true, true, true},
        {{-1, 2, -1, -1, -1, 9}, "no monsters, only heroes of the tide", true, false, false},
        {{-1, 0, -1, 1, 1, -1}, "no humans, no women, no ranged fighters", false, false, false},
    };
    for (const auto& c : cases) {
        // The text is made from the chosen floor, so the pointer is set to this local one. It is
        // cleared after the loop, for the floor is gone with its round.
        CStageData floor{.aEventRate = c.aRate};
        TrialTower::m_CurTrialTowerData = &floor;
        EXPECT_EQ(TrialTower::TrialConditionString(), c.strText);
        EXPECT_EQ(TrialTower::Admits(floor, defender), c.bDefender) << c.strText;
        EXPECT_EQ(TrialTower::Admits(floor, attacker), c.bAttacker) << c.strText;
        // In the check after this one a nullptr stands for the friend's hero. He counts towards
        // the party, so two suffice for a party of 2 but not for one of 3.
        EXPECT_EQ(TrialTower::Admits(floor, List<Row<CUnitData>>{&defender, &attacker}), c.bBoth)
            << c.strText;
        // A friend's hero
        EXPECT_EQ(TrialTower::Admits(floor, List<Row<CUnitData>>{&defender, nullptr}),
                  c.bDefender && c.aRate[0] != 3);
    }
    TrialTower::m_CurTrialTowerData = nullptr;
}

TEST_F(TrialTowerTest, EveryFloorHasAPartyThatMayEnter) {
    constexpr int Heroes = 1000; // monsters come after them
    for (std::string_view strFirst : {"TowerN000", "TowerH000", "TowerE000"})
        for (int i = 0; i < TrialTower::Floors; ++i) {
            auto nFloor = static_cast<std::uint16_t>(StageTbl::GetData(strFirst)->wIdx + i);
            const CStageData& floor = *StageTbl::GetData(nFloor);
            std::set<std::string_view> admitted;
            for (std::uint16_t n = 1; n < Heroes; ++n)
                if (Row<CUnitData> hero = UnitTbl::GetData(n); hero && TrialTower::Admits(floor, *hero))
                    if (hero->unitDataType != eUnitDataType::Pet) admitted.insert(hero->strPartyBaseCode);
            // Heroes who share a party code count once. Where the floor sets no size, with -1,
            // three are still asked for.
            EXPECT_GE(std::ssize(admitted), std::max(floor.aEventRate[0], 3)) << floor.Code;
        }
}

TEST_F(TrialTowerTest, TimeLeftEndsAtNothing) {
    CurLanguage = eLanguage::EN;
    // Two units at most are told: 90061 seconds are 1 d 1 h 1 min 1 s, and the last two are
    // dropped.
    for (auto [nSeconds, strText] :
         {std::pair(90'061, "1 d 1 h"), {3661, "1 h 1 min"}, {3599, "59 min 59 s"}, {5, "5 s"}, {-20, "0 s"}})
        EXPECT_EQ(TimeLeft(nSeconds), strText);
}
