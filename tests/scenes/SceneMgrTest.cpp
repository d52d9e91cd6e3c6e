/*
 * Checks how SceneMgr::ChangeScene swaps levels behind the loading screen. A change takes several
 * frames, so the tests start it with Go, advance some frames and then look at the level, the UI
 * state and CpUI_Loading. A Ref to the old level tells whether it was kept, since it turns false
 * once the object is gone. A battle takes its level from Stage::m_Stage, which must be set before
 * Go.
 */
#include "scenes/SceneMgr.h"

#include "battle/Stage.h"
#include "core/resources/ResourceMgr.h"
#include "platform/scene/Level.h"
#include "scenes/CpUI_Loading.h"
#include "support/WindowTest.h"

namespace {

class SceneMgrTest : public WindowTest {
protected:
    void Go(eScene scene, eUI ui, bool bMustLoad = false) { SceneMgr::ChangeScene(scene, ui, bMustLoad, 0); }
};

}

TEST_F(SceneMgrTest, LobbyIsLoadedOnceAndThenOnlyEntered) {
    Go(eScene::Lobby, eUI::World);
    EXPECT_TRUE(CpUI_Loading::IsShow());
    EXPECT_FALSE(CpUI_Loading::m_This->m_goGage->IsActive());
    AdvanceFrames(3);
    EXPECT_EQ(Level::Name(), "Lobby");
    EXPECT_EQ(UIMgr::CurUIState(), eUI::World);
    EXPECT_FALSE(CpUI_Loading::IsShow());

    Ref<Object> level = Level::Find("Lobby");
    Go(eScene::Lobby, eUI::Store);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Store) << "at once";
    AdvanceFrames(3);
    EXPECT_TRUE(level);
    // With bMustLoad the lobby is made anew although it is already there, so the old Ref turns
    // empty while the name still finds a level.
    Go(eScene::Lobby, eUI::Lobby, true);
    AdvanceFrames(3);
    EXPECT_FALSE(level);
    EXPECT_TRUE(Level::Find("Lobby"));
}

TEST_F(SceneMgrTest, BattlefieldIsMadeStepByStepAndKeptForTheSameStage) {
    // Static, because the stage keeps a bare pointer to it and m_Stage lives on after the test
    // body.
    static CStageData tbl;
    tbl.ResCode = "Lobby"; // any level will do
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &tbl;
    Go(eScene::Battle, eUI::Battle);
    EXPECT_TRUE(CpUI_Loading::m_This->m_goGage->IsActive());
    AdvanceFrames(3);
    float fBefore = CpUI_Loading::m_This->m_usGage->FillAmount();
    AdvanceFrames(2);
    // Two frames fill two of 17 steps, about 0.118 of the gauge.
    EXPECT_NEAR(CpUI_Loading::m_This->m_usGage->FillAmount() - fBefore, 2.0f / 17, 0.001f);
    AdvanceFrames(18);
    EXPECT_FALSE(CpUI_Loading::IsShow());

    Ref<Object> level = Level::Find("Lobby");
    Go(eScene::Battle, eUI::Battle);
    AdvanceFrames(3);
    EXPECT_TRUE(level);
    // An equal copy at another address. It counts as another stage, so the level is made again
    // although ResCode is the same.
    static CStageData other = tbl;
    Stage::m_Stage->tbl = &other;
    Go(eScene::Battle, eUI::Battle);
    AdvanceFrames(3);
    EXPECT_FALSE(level);
}

TEST_F(SceneMgrTest, WindowThatFailsLeavesNoLoadingScreen) {
    Go(eScene::Lobby, eUI::TollavenLogin);
    ASSERT_TRUE(CpUI_Loading::IsShow());
    // None of its parts is there.
    ResourceMgr::AddBundle("ui",
                           OpenBundle("ui", MakeBundle({{"pf_UserConfirm.xml", "<CpUI_UserConfirm/>"}})));
    ExpectError("is none");
    AdvanceFrames(3);
    EXPECT_FALSE(CpUI_Loading::IsShow());
}

TEST_F(SceneMgrTest, LoadingScreenCanBeSeenForAMoment) {
    Ref<CpUI_Loading> first = CpUI_Loading::Show(true);
    AdvanceFor(0.125f);
    CpUI_Loading::Show(false);
    EXPECT_FALSE(CpUI_Loading::m_This) << "the next one is another";
    // Show(false) lets go of the screen at once, but the object lives on for a while: it is still
    // there 0.625 seconds after it was shown and gone at 0.875.
    AdvanceFor(0.5f);
    EXPECT_TRUE(first);
    AdvanceFor(0.25f);
    EXPECT_FALSE(first);
}

TEST_F(SceneMgrTest, LaterChangeStopsTheEarlier) {
    Go(eScene::Lobby, eUI::World);
    Go(eScene::Lobby, eUI::Store);
    EXPECT_TRUE(CpUI_Loading::IsShow()) << "there is no lobby yet that could be entered at once";
    AdvanceFrames(3);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Store);

    static CStageData tbl;
    tbl.ResCode = "Lobby"; // any level will do
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &tbl;
    Go(eScene::Battle, eUI::Battle);
    // Five frames leave the battlefield unfinished. The 20 frames further down would be enough for
    // it to reach its end if it were still being made.
    AdvanceFrames(5);
    Go(eScene::Lobby, eUI::World);
    AdvanceFrames(3);
    Ref<CpUI_Loading> next = CpUI_Loading::Show(true);
    AdvanceFrames(20);
    EXPECT_EQ(CpUI_Loading::m_This, next) << "closed by a battlefield that nobody needs any more";
}
