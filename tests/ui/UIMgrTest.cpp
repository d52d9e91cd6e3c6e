/*
 * Checks how screens follow one another and how windows are sized and moved. Show remembers the
 * way the player took and Return goes back along it, leaving out what makes no sense to return to;
 * those tests play a row of Show calls and compare CurUIState. The others check that a popup ends
 * with its screen, that windows follow the screen's width and that parts slide into place.
 */
#include "ui/UIMgr.h"

#include "heroes/UnitProfile.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "inventory/InvenItem.h"
#include "party/CpUI_Party.h"
#include "platform/render/Canvas.h"
#include "platform/ui/Panel.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "support/WindowTest.h"
#include "ui/PutAside.h"

using UIMgrTest = WindowTest;

TEST_F(UIMgrTest, BackLeadsToTheLastScreenThatMakesSense) {
    using enum eUI;
    struct Shown {
        eUI state;
        SubState sub = 0;
    };
    using Bag = InvenItem::eUISubState;
    // Each case shows its screens in turn and names the one where a single Return must end.
    // Nothing is reset between cases, so a case starts from the screen where the one before it
    // ended.
    const struct {
        const char* what;
        List<Shown> shown;
        eUI then;
    } cases[] = {
        {"plain", {{CharBoard}, {VipInfo}}, CharBoard},
        {"other tabs of a store are no screens",
         {{CharBoard}, {Store, 1}, {Store, 2}, {Store, 3}},
         CharBoard},
        {"nor is a tab of the bag when leaving another",
         {{CharBoard}, {Inven_Item, Bag::Item}, {Inven_Item, Bag::Card}},
         CharBoard},
        {"the items in the bag end the way",
         {{CharBoard}, {Inven_Item, Bag::Card}, {Inven_Item, Bag::Item}},
         Lobby},
        {"growth is one screen", {{CharBoard}, {UnitUpgrade}, {UnitEvolution}, {UnitEnchant}}, CharBoard},
        {"not into a raid's waiting room", {{CharBoard}, {RealRaidWating}, {VipInfo}}, CharBoard},
        {"from the map not into a battle", {{CharBoard}, {Battle}, {World}}, CharBoard},
        {"nor from elsewhere in town", {{CharBoard}, {Battle}, {VipInfo}}, CharBoard},
        {"the ranking of a raid ends it, too", {{SelectRaid}, {BattleInfo}}, Lobby},
        {"raid of the guild", {{Guild}, {CharBoard}, {GuildRaid}}, Guild},
        {"the lobby ends the way", {{Lobby}, {VipInfo}}, Lobby},
        {"nothing leads from the title", {{CharBoard}, {Patch}}, Patch},
    };
    // Without a hero the way back skips screens that need one, as the next test shows, so one is
    // set before the cases run. The row is static so that the pointer kept in the static
    // m_UnitInfo stays valid after the test's body ends.
    UnitProfile::m_UnitInfo = Shared<CUnitInfo>::Make();
    static const CUnitData hero;
    UnitProfile::m_UnitInfo->tbl = &hero;
    SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, true, 0);
    AdvanceFrames(3);
    for (const auto& each : cases) {
        for (const Shown& shown : each.shown) UIMgr::Show(shown.state, shown.sub);
        UIMgr::Return();
        EXPECT_EQ(UIMgr::CurUIState(), each.then) << each.what;
    }
}

TEST_F(UIMgrTest, WithoutAHeroTheWayBackSkipsTheScreenThatShowedOneAndNoOther) {
    SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, true, 0);
    AdvanceFrames(3);
    // No hero is set, so UnitProfile is passed over and a single Return from UnitUpgrade ends at
    // CharBoard.
    for (eUI state : {eUI::CharBoard, eUI::UnitProfile, eUI::UnitUpgrade}) UIMgr::Show(state);
    UIMgr::Return();
    EXPECT_EQ(UIMgr::CurUIState(), eUI::CharBoard);
    // The screen before UnitUpgrade is now World, which does without a hero and so must not be
    // skipped.
    for (eUI state : {eUI::Battle, eUI::World, eUI::UnitUpgrade}) UIMgr::Show(state);
    UIMgr::Return();
    EXPECT_EQ(UIMgr::CurUIState(), eUI::World);
}

TEST_F(UIMgrTest, RemembersFiftyScreens) {
    UIMgr::Show(eUI::VipInfo);
    // Even rounds show UserProfile and odd ones CharBoard, so the last round, i = 50, ends on
    // UserProfile. Going back then gives CharBoard and after it UserProfile. With VipInfo 52
    // screens are shown, more than the fifty to be remembered.
    for (int i = 0; i < 51; ++i) UIMgr::Show(i % 2 ? eUI::CharBoard : eUI::UserProfile);
    // Set so that the check below can tell that Return switches it off.
    User::bAutoReplay = true;
    UIMgr::Return();
    EXPECT_EQ(UIMgr::CurUIState(), eUI::CharBoard);
    EXPECT_FALSE(User::bAutoReplay);
    UIMgr::Return();
    EXPECT_EQ(UIMgr::CurUIState(), eUI::UserProfile);
}

TEST_F(UIMgrTest, ChoiceOfAHeroEndsWithItsScreen) {
    using enum CpUI_InvenUnitPopUp::eUIState;
    UIMgr::Show(eUI::UserProfile);
    CpUI_InvenUnitPopUp::Show(true, LeaderUnitSelect);
    ASSERT_TRUE(CpUI_InvenUnitPopUp::IsShow());
    UIMgr::Show(eUI::CharBoard);
    EXPECT_FALSE(CpUI_InvenUnitPopUp::IsShow());
}

TEST_F(UIMgrTest, ManyTabsLeaveAWayBack) {
    SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, true, 0);
    AdvanceFrames(3);
    User::m_NetState = eNetState::UserInfoRecvComplete;
    using enum InvenItem::eUISubState;
    // If every change of tab took a place of its own, sixty of them would push the Lobby out of a
    // memory of fifty screens, and Return would end in the bag.
    for (int i = 0; i < 60; ++i) UIMgr::Show(eUI::Inven_Item, i % 2 ? Card : Essence);
    UIMgr::Return();
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
}

TEST_F(UIMgrTest, WindowsAreAsWideAsTheScreen) {
    Ref<Object> plain = Make(R"(<Panel/>)");
    // A window tagged ui_clipping keeps its own scale of 1. Its parts named "scale" are widened
    // instead, and the clip region grows with them: 800 becomes 900 at a width of 1440.
    Ref<Object> clipped = Make(R"(<Panel tag="ui_clipping">
        <Object name="scale"/>
        <Panel name="panel_clipping_list" clip="0 0 800 400"><Object name="scale"/></Panel>
    </Panel>)");
    UIMgr::AdjustUISize(plain);
    UIMgr::AdjustUISize(clipped);
    Ref<Object> aside = Make(R"(<Panel/>)");
    PutAside::At(aside, {-600, 10, -50});
    // Also a hidden window, and while it is open.
    plain->SetActive(false);
    // The rate is the width divided by 1280, so 1440 gives 1.125 and 960 gives 0.75. Several
    // widths in a row show that sizes are worked out from the first values; rates multiplied onto
    // each other would give 0.84375 at the second step.
    for (auto [nWidth, fRate] : {std::pair(1440, 1.125f), std::pair(960, 0.75f), std::pair(1280, 1.0f)}) {
        Screen::SetSize(nWidth, 720);
        Advance();
        EXPECT_EQ(UIMgr::fResRate(), fRate);
        EXPECT_EQ(UIMgr::UINormal()->Scale().x, fRate);
        EXPECT_EQ(plain->Scale().x, fRate);
        EXPECT_EQ(clipped->Scale().x, 1);
        // Only x follows the rate: -600 becomes -675 at 1440 and -450 at 960, while height and
        // depth stay.
        EXPECT_EQ(aside->Position(), Vec3(-600 * fRate, 10, -50));
        EXPECT_EQ(clipped->Find("scale")->Scale().x, fRate);
        EXPECT_EQ(clipped->Find("panel_clipping_list/scale")->Scale().x, fRate);
        EXPECT_EQ(clipped->Find("panel_clipping_list")->Get<Panel>()->ClipRegion(),
                  Vec4(0, 0, 800 * fRate, 400));
    }
}

TEST_F(UIMgrTest, PartsOfWindowsSlideIn) {
    Ref<Object> part = Object::Make("part", UIMgr::UINormal());
    part->SetPosition({100, 50, -5});
    UIMgr::seSlideFromBottom(part, true, 0, 0.3f);
    // The part stands at its starting place as soon as the call returns. Its old x and y are given
    // up, and the depth of -5 is kept through both slides.
    EXPECT_EQ(part->Position(), Vec3(0, -360, -5));
    AdvanceFor(0.4f);
    EXPECT_EQ(part->Position(), Vec3(0, 0, -5));
    // With false the part slides out, here to the left by the 1280 that is passed in.
    UIMgr::seSlideFromLeft(part, false, 1280, 0.3f);
    AdvanceFor(0.4f);
    EXPECT_EQ(part->Position(), Vec3(-1280, 0, -5));
}
