/*
 * Checks small parts that are attached to objects: removal after a time, labels in the player's
 * language, fades, effects drawn beside a widget, and a listener for text input. The tests build
 * their objects from scraps of template or by hand, let time, a call or a new text act on them,
 * and read the result from the object. They share no members, but the clock's scale and
 * CurLanguage are global.
 */
#include "core/Language.h"
#include "platform/render/Camera.h"
#include "platform/render/ScenePicture.h"
#include "platform/ui/Label.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Picture.h"
#include "support/GameTest.h"
#include "support/Tables.h"
#include "ui/CpAlphaFade.h"
#include "ui/CpDestroy.h"
#include "ui/CpUIEffectDepthCtrl.h"
#include "ui/CpUI_InputListener.h"
#include "ui/UIMgr.h"

using WindowPartsTest = GameTest;

TEST_F(WindowPartsTest, ObjectGoesWhenItsTimeIsUp) {
    Ref<Object> effect = Make(R"(<CpDestroy fLifeTime="1"/>)"), window = Object::Make("window");
    CpDestroy::Begin(window, 0.5f);
    // The second Begin, with 0, ends the window without waiting for the half second of the first.
    // Even so the object outlives the call and goes in the frames after it.
    CpDestroy::Begin(window, 0);
    EXPECT_TRUE(window);
    AdvanceFrames(2);
    EXPECT_FALSE(window);
    // The lifetime counts game time: two seconds at a scale of 0 use up none of it, and the effect
    // goes once the clock runs again.
    Clock::SetScale(0);
    AdvanceFor(2);
    EXPECT_TRUE(effect);
    Clock::SetScale(1);
    AdvanceFor(1.1f);
    EXPECT_FALSE(effect);
}

TEST_F(WindowPartsTest, LabelSpeaksTheLanguageOfThePlayer) {
    LoadTable("StringData", "code\taText[EN]\taText[KR]\nSTR_OK\tOkay\t확인\n");
    CurLanguage = eLanguage::EN;
    Ref<Object> window = Make(R"(<Panel><Label CpUIKeyWordLabel.strKeyWord="STR_OK"/></Panel>)");
    Ref<Label> label = window->GetBelow<Label>();
    EXPECT_EQ(label->Text(), "Okay");
    CurLanguage = eLanguage::KR;
    // The window is hidden first, so the update has to reach labels in inactive objects too.
    window->SetActive(false);
    UIMgr::ProcUpdate_UIKeyWordLabel(window);
    EXPECT_EQ(label->Text(), "확인");
}

TEST_F(WindowPartsTest, FadesStopWhereTheyShould) {
    // The fade is made before the picture is added, so it can't count on finding one at its own
    // creation.
    auto make = [&](std::string_view fade) {
        Ref<Object> hero = Make(fmt::format("<{}/>", fade));
        Ref<ScenePicture> body = hero->Add<ScenePicture>();
        body->SetMaterials({Material::Make(Shader::Find("Custom/Transparent"))});
        return hero;
    };
    auto alpha = [](const Ref<Object>& hero) { return hero->Get<ScenePicture>()->Alpha(); };
    Ref<Object> half = make(R"(CpAlphaFade m_Type="FadeMid")"), out = make(R"(CpFade m_Type="FadeOut")"),
                in = make(R"(CpFade m_Type="FadeIn" m_fFadeAlpha="0")"), none = make("CpAlphaFade");
    AdvanceFor(0.3f);
    // After 0.3 seconds one fade has lost about 0.3 and the other has gained as much, so a whole
    // fade lasts about a second. The tolerance leaves room for the length of a frame.
    EXPECT_NEAR(alpha(out), 0.7f, 0.05f);
    EXPECT_NEAR(alpha(in), 0.3f, 0.05f);
    AdvanceFor(1);
    // FadeMid stops at 0.4 instead of going on to 0, and a CpAlphaFade without a type leaves the
    // picture at 1.
    EXPECT_EQ(alpha(half), 0.4f);
    EXPECT_EQ(alpha(out), 0);
    EXPECT_EQ(alpha(in), 1);
    EXPECT_EQ(alpha(none), 1);
    // End brings the half-faded picture back to full alpha within 0.1 seconds.
    CpAlphaFade::End(half);
    AdvanceFor(0.1f);
    EXPECT_EQ(alpha(half), 1);
}

TEST_F(WindowPartsTest, EffectIsDrawnBesideItsWidget) {
    Object::Make("camera")->Add<Camera>()->SetFlatHeight(720);
    Ref<Object> window = Make(R"(<Panel><Picture/></Panel>)");
    // The picture is given the address of the texture, and a static one outlives the objects of
    // the test.
    static Texture white("white", 1, 1, {255, 255, 255, 255});
    Ref<Picture> hero = window->GetBelow<Picture>();
    hero->SetTexture(&white);
    auto make = [&](CpUIEffectDepthCtrl::Alignment type) {
        Ref<Object> effect = Object::Make("effect", window);
        effect->Add<ScenePicture>()->SetMaterials({Material::Make(Shader::Find("Custom/Particles"))});
        CpUIEffectDepthCtrl::SetUIEffectDepth(effect, hero, type);
        return effect->Get<ScenePicture>();
    };
    auto front = make(CpUIEffectDepthCtrl::FRONT), back = make(CpUIEffectDepthCtrl::BACK),
         top = make(CpUIEffectDepthCtrl::TOP);
    AdvanceFrames(3);
    // The batch is read after some frames with a camera and a texture in place, because the widget
    // has to be drawn before it belongs to one.
    DrawOrder batch = *hero->Batch();
    // FRONT and BACK use the queues directly after and before that of the widget's batch. TOP uses
    // queue 3100 and also sorts one above the batch.
    EXPECT_EQ(front->OwnMaterial()->DrawQueue(), batch.queue + 1);
    EXPECT_EQ(back->OwnMaterial()->DrawQueue(), batch.queue - 1);
    EXPECT_EQ(top->OwnMaterial()->DrawQueue(), 3100);
    EXPECT_EQ(top->SortingOrder(), batch.sorting + 1);
}

TEST_F(WindowPartsTest, ListenerKnowsHowLongTheTextWas) {
    Ref<Object> window = Make(R"(<InputField><Label name="m_label"/></InputField>)");
    Ref<InputField> input = window->GetBelow<InputField>();
    Ref<CpUI_InputListener> listener = CpUI_InputListener::Get(input);
    EXPECT_EQ(CpUI_InputListener::Get(input), listener);

    List<int> before;
    // Without onInput nothing is called, and this text leaves no length behind: the first call
    // below reports 0.
    input->SetText("nobody listens yet");
    // nStrLen is the length before the change, not that of the new text. "ab" reports 0, "abcdef"
    // reports 2 and is cut to "abc", and the Korean text then reports 3. The SetText in here
    // doesn't call the handler again, or there would be more than three entries.
    listener->onInput = [&](const Ref<InputField>& changed, int nStrLen) {
        before.push_back(nStrLen);
        changed->SetText(Cut16(changed->Text(), 3));
    };
    for (const char* text : {"ab", "abcdef", "가나다라"}) input->SetText(text);
    EXPECT_EQ(before, (List<int>{0, 2, 3}));
    EXPECT_EQ(input->Text(), "가나다");
}
