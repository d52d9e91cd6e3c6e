/*
 * Runs the opening story on simulated time and touches, and checks which picture is active, where
 * each part leads and what a login does after the film. Show picks the part by its second
 * argument: 0 ends in the film and the patch window, 1 in a battle stage. Progress is read through
 * the static m_This, which is empty once the story is over, so Scene may only be called while the
 * story is open.
 */
#include "account/CpUI_Openning.h"
#include "battle/Stage.h"
#include "core/Game.h"
#include "core/Language.h"
#include "data/Tables.h"
#include "game/Main.h"
#include "net/Net.h"
#include "patch/CpUI_Patch.h"
#include "platform/app/Movie.h"
#include "scenes/SceneMgr.h"
#include "session/Lines.h"
#include "support/WindowTest.h"
#include "ui/Connecting.h"

namespace {

class OpenningTest : public WindowTest {
protected:
    OpenningTest() { CurLanguage = eLanguage::EN; }

    // The picture that is on the screen; -1 for none.
    static int Scene() {
        const List<Ref<Object>>& scenes = CpUI_Openning::m_This->m_aScene;
        for (int i = 0; i < static_cast<int>(scenes.size()); ++i)
            if (scenes[i]->IsActiveSelf()) return i;
        return -1;
    }
};

}

TEST_F(OpenningTest, StoryRunsByItselfAndEndsInTheFilmBeforeTheTitle) {
    CpUI_Openning::Show(true, 0);
    const std::pair<float, int> cases[] = {{1, -1}, {5, 0}, {15, 1}, {30, 2}, {50, 3}, {65, 4}, {80, 5}};
    float fNow = 0;
    for (auto [fTime, nScene] : cases) {
        // The table holds times since the start, but AdvanceFor takes a span. The exchange stores
        // the new time and returns the old one, so the step from 5 to 15 advances by 10.
        AdvanceFor(fTime - std::exchange(fNow, fTime));
        EXPECT_EQ(Scene(), nScene) << fTime;
    }
    EXPECT_EQ(CpUI_Openning::m_This->m_ulLines[0]->Text(), "Take it. We're going to get the others back.");
    EXPECT_FALSE(Game::m_openingFlag);
    AdvanceFor(6);
    EXPECT_FALSE(CpUI_Openning::m_This);
    EXPECT_TRUE(Game::m_openingFlag);
    EXPECT_TRUE(Movie::IsPlaying());
    EXPECT_TRUE(CpUI_Patch::m_This->m_upTouchScreen->Owner().IsActive());
}

TEST_F(OpenningTest, LoginFollowsTheFilmOnce) {
    Net::ConnectCallback(true, LINE::LOGIN, false);
    CpUI_Openning::Show(true, 0);
    CpUI_Openning::Skip();
    // The first resume after the film brings up the connecting window, and the second must not.
    for (bool bAfterFilm : {true, false}) {
        Main::Instance()->OnPaused(false);
        EXPECT_EQ(CpUI_Connecting::IsShow(), bAfterFilm);
        // Taken down by hand, or the second round would still see the window of the first.
        Connecting::Show(false, 0, true);
    }
}

TEST_F(OpenningTest, PlayerSkipsItByTouch) {
    CpUI_Openning::Show(true, 0);
    Press(eCmd::SkipOpening);
    EXPECT_FALSE(CpUI_Openning::m_This);
    EXPECT_TRUE(Movie::IsPlaying());
}

TEST_F(OpenningTest, OpenWindowBeginsItsOwnPartAgain) {
    Ref<CpUI_Openning> story = CpUI_Openning::Show(true, 1);
    AdvanceFor(20);
    EXPECT_EQ(Scene(), 1);
    // The open window is reused, not replaced, and its time starts anew: no picture is active
    // right after the call, and picture 1 again needs 20 seconds.
    EXPECT_EQ(CpUI_Openning::Show(true, 2), story);
    EXPECT_EQ(Scene(), -1);
    AdvanceFor(20);
    EXPECT_EQ(Scene(), 1);
}

TEST_F(OpenningTest, NightAtTheKilnLeadsIntoItsFight) {
    auto tables = DataTblMgr::AllTables();
    std::ranges::find(tables, "StageData", &TableInfo::name)->Load();
    CpUI_Openning::Show(true, 1);
    CpUI_Openning::Skip();
    EXPECT_EQ(Stage::m_Stage->code, "StageTut0");
    EXPECT_EQ(SceneMgr::CurScene(), eScene::Battle);
}
