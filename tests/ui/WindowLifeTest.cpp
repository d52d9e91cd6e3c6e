/*
 * Checks the life of windows built on Window: opening, fading, hiding, closing and being made from
 * a template. A small window, CpUI_Note, is registered for this, and SetTemplate must supply its
 * template before a test opens it. The tests let time pass, then read the panel's alpha or see
 * whether their Ref has become empty, which means that the object is gone.
 */
#include "core/resources/ResourceMgr.h"
#include "platform/scene/Scene.h"
#include "platform/ui/Panel.h"
#include "scenes/CpUI_Loading.h"
#include "support/WindowTest.h"
#include "ui/Connecting.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/MsgBox.h"

namespace {

// strTemplate has to match the file name that SetTemplate puts into the bundle. The using lines
// make the inherited functions public for the tests.
class CpUI_Note : public Window<CpUI_Note> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Note", .vPos{0, 0, -25}};
    using Window::Close;
    using Window::Hide;
    using Window::Open;
};
REGISTER(CpUI_Note)

void SetTemplate(std::string_view xml) {
    ResourceMgr::AddBundle("ui", OpenBundle("ui", MakeBundle({{"pf_Note.xml", std::string(xml)}})));
}

float Alpha(const Ref<CpUI_Note>& window) { return window->Owner().Get<Panel>()->Alpha(); }

class WindowLifeTest : public WindowTest {
protected:
    // The template starts with an alpha of 1, so a 0 read right after Open comes from Open itself.
    WindowLifeTest() { SetTemplate(R"(<CpUI_Note Panel.alpha="1"/>)"); }
};

}

TEST_F(WindowLifeTest, FadesInAndOutAndMakesRoomForTheNextAtOnce) {
    Ref<CpUI_Note> first = CpUI_Note::Open();
    EXPECT_EQ(first->Owner().Parent(), UIMgr::UIClipping());
    EXPECT_EQ(first->Owner().Position(), Vec3(0, 0, -25));
    EXPECT_EQ(Alpha(first), 0);
    // Opening a window that is already shown gives the same one back.
    EXPECT_EQ(CpUI_Note::Open(), first);
    AdvanceFor(0.35f);
    EXPECT_EQ(Alpha(first), 1);

    CpUI_Note::Close();
    EXPECT_FALSE(CpUI_Note::IsShow());
    // A closed window counts as gone at once although its object is still fading, so Open makes a
    // new one beside it.
    Ref<CpUI_Note> second = CpUI_Note::Open();
    EXPECT_NE(second, first);
    AdvanceFor(0.35f);
    // After 0.35 seconds the old window is invisible but still exists; it is removed within the
    // next 0.1.
    EXPECT_EQ(Alpha(first), 0);
    AdvanceFor(0.1f);
    EXPECT_FALSE(first);

    // With true there is no fade: the object is gone before any time passes.
    CpUI_Note::Close(true);
    EXPECT_FALSE(second);
}

TEST_F(WindowLifeTest, GoesWhileTheGameStandsStill) {
    // With a scale of 0 game time stops, so fade and removal must not depend on it.
    Clock::SetScale(0);
    Ref<CpUI_Note> window = CpUI_Note::Open();
    AdvanceFor(0.35f);
    CpUI_Note::Close();
    AdvanceFor(0.45f);
    EXPECT_FALSE(window);
}

TEST_F(WindowLifeTest, HiddenWindowStaysForTheNextTime) {
    Ref<CpUI_Note> window = CpUI_Note::Open();
    AdvanceFor(0.35f);
    CpUI_Note::Hide();
    EXPECT_FALSE(CpUI_Note::IsShow());
    // Unlike Close, Hide keeps the object, and Open fades the same one in again from 0.
    EXPECT_EQ(CpUI_Note::Open(), window);
    EXPECT_EQ(Alpha(window), 0);
    AdvanceFor(0.35f);
    EXPECT_EQ(Alpha(window), 1);
}

TEST_F(WindowTest, WhatClosesGoesWhileTheGameStandsStill) {
    Clock::SetScale(0);
    MsgBox::Notice("Hello");
    CpUI_SelectBox::Show([] { return 3; }, [](int) {});
    Connecting::Show(true);
    CpUI_Loading::Show(true);
    AdvanceFor(0.5f);
    MsgBox::Close();
    CpUI_SelectBox::Cancel();
    Connecting::Show(false);
    CpUI_Loading::Show(false);
    AdvanceFor(1);
    // Windows may hang under either root, so both must be empty.
    EXPECT_TRUE(UIMgr::UINormal()->Children().empty());
    EXPECT_TRUE(UIMgr::UIClipping()->Children().empty());
}

TEST_F(GameTest, TemplateWithoutItsWindowOpensNothing) {
    MakeBuild(DeveloperBuild);
    // The template is found but holds no CpUI_Note. Open must then return an empty Ref, log the
    // fault and leave no half-made object in the scene.
    SetTemplate("<Panel/>");
    EXPECT_FALSE(CpUI_Note::Open());
    EXPECT_TRUE(Logged("CpUI_Note 없음 Prefabs/UI/pf_Note"));
    EXPECT_TRUE(Scene::Roots().empty());
}
