/*
 * Checks the message box from opening to fading: what its buttons run, how one box follows
 * another, how dark the screen stays meanwhile, and where its parts lie. There is one current box,
 * MsgBox::m_This; a closed one no longer counts as open but keeps its object until the fade is
 * over. OnCommand ties a function to a real command, so the tests can see when and how often a
 * button runs it. ShadeTest adds a white background and reads pixels from the finished picture.
 */
#include "ui/MsgBox.h"
#include "ui/Connecting.h"

#include "battle/Stage.h"
#include "core/Language.h"
#include "data/Tables.h"
#include "guild/CpUI_Select_Option.h"
#include "platform/render/Canvas.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Picture.h"
#include "player/User.h"
#include "support/WindowTest.h"

namespace {

using eButton = MsgBox::eButton;

class MsgBoxTest : public WindowTest {
protected:
    MsgBoxTest() { User::Init(); }

    // The command Vertical_Option_Send does this from now on.
    void OnCommand(std::function<void()> run) {
        // The callback looks up m_Run each time it is called, so a later OnCommand replaces the
        // function. It holds a pointer to the fixture.
        CpUI_Select_Option::Show([this](int) {
            if (m_Run) m_Run();
        });
        CpUI_Select_Option::m_This->m_Button[2].m_Btn->onClick();
        // Set only after the click, so choosing the option cannot run the new function before a
        // box asks for it.
        m_Run = std::move(run);
    }
    void Press(eButton button) { Tap(MsgBox::Getbutton(button)); }
    static std::string Caption(eButton button) {
        return MsgBox::Getbutton(button)->GetBelow<Label>()->Text();
    }

private:
    std::function<void()> m_Run;
};

}

TEST_F(MsgBoxTest, CommandRunsWhileItsBoxCountsAsOpenAndMayOpenTheNext) {
    bool bConfirmed = false;
    OnCommand([&] { bConfirmed = MsgBox::bShow(); });
    MsgBox::Ask(KW::Get("STR_MSG_GUILD70"), eCmd::Vertical_Option_Send);
    Ref<MsgBox> box = MsgBox::m_This;
    Advance();
    Press(eButton::Left);
    // The box still counted as open inside the command, and no longer once the press was over.
    EXPECT_TRUE(bConfirmed);
    EXPECT_FALSE(MsgBox::bShow());
    AdvanceFor(0.5f);
    // The object outlives the closing by its fade, and half a second is enough for that.
    EXPECT_FALSE(box);

    OnCommand([] { MsgBox::Notice(KW::Get("STR_MSG_GUILD71")); });
    MsgBox::Ask(KW::Get("STR_MSG_GUILD70"), eCmd::Vertical_Option_Send);
    Advance();
    Press(eButton::Left);
    AdvanceFor(0.5f);
    // The box that the command opened must survive the closing of the one whose button was
    // pressed.
    ASSERT_TRUE(MsgBox::bShow());
    EXPECT_TRUE(MsgBox::Getbutton(eButton::Middle)->IsActive());
}

TEST_F(MsgBoxTest, BoxClosesWhenItsCommandFails) {
    // The exception must not keep the box from closing, or the player would be stuck behind it.
    OnCommand([] { throw std::runtime_error("no such member"); });
    ExpectError("no such member");
    MsgBox::Ask(KW::Get("STR_MSG_GUILD70"), eCmd::Vertical_Option_Send);
    Advance();
    Press(eButton::Left);
    EXPECT_FALSE(MsgBox::bShow());
}

TEST_F(MsgBoxTest, FadingBoxIsNotPressedAgain) {
    int nRuns = 0;
    OnCommand([&] { ++nRuns; });
    MsgBox::Ask(KW::Get("STR_MSG_GUILD70"), eCmd::Vertical_Option_Send);
    Ref<MsgBox> box = MsgBox::m_This;
    // Called directly instead of by touch, twice within one frame: the first call has closed the
    // box, and the second finds it fading.
    MsgBox::ProcBtnCmd(eButton::Left, box);
    MsgBox::ProcBtnCmd(eButton::Left, box);
    EXPECT_EQ(nRuns, 1);
    // Without a box there is nothing to run; the call just has to return.
    MsgBox::ProcBtnCmd(eButton::Left, {});
}

TEST_F(MsgBoxTest, NextBoxTakesThePlaceOfTheOpenOneWhoseCommandsNeverRun) {
    OnCommand([] { ADD_FAILURE(); });
    MsgBox::Ask(KW::Get("STR_MSG_GUILD70"), eCmd::Vertical_Option_Send, {7});
    EXPECT_EQ(MsgBox::Btn()[eButton::Left].aCmdValue[0], 7);
    Ref<MsgBox> first = MsgBox::m_This;
    MsgBox::Notice(KW::Get("STR_MSG_GUILD71"));
    // Replaced means destroyed at once, not faded, and the command of its left button has not run.
    EXPECT_FALSE(first);
    // This kind leaves no box at all, although the notice was open until now. The static functions
    // below have to cope with that: no button, an empty text, and nothing to close.
    MsgBox::Open(eMsgBoxType::Dev, "whatever", "[BUG]");
    EXPECT_FALSE(MsgBox::bShow());
    EXPECT_FALSE(MsgBox::Getbutton(eButton::Left));
    EXPECT_EQ(MsgBox::GetStringLabel(), "");
    MsgBox::Close();
}

TEST_F(MsgBoxTest, ScreenStaysDarkFromOneBoxToTheNext) {
    auto alpha = [] { return MsgBox::m_This->Owner().Get<Panel>()->Alpha(); };
    MsgBox::Notice("first");
    AdvanceFor(0.3f);
    MsgBox::Notice("second");
    // Checked before any frame has passed: the new box takes over the full alpha instead of fading
    // in from 0.
    EXPECT_EQ(alpha(), 1);
    Advance();
    EXPECT_FLOAT_EQ(alpha(), 1);

    // A reply brings the next one while the last one fades.
    Ref<MsgBox> second = MsgBox::m_This;
    MsgBox::Close();
    AdvanceFor(0.1f);
    float fLeft = second->Owner().Get<Panel>()->Alpha();
    EXPECT_GT(fLeft, 0);
    MsgBox::Notice("third");
    EXPECT_FALSE(second);
    // The third box starts exactly where the fading one had got to and goes up from there, so the
    // shade never jumps.
    EXPECT_EQ(alpha(), fLeft);
    AdvanceFor(0.3f);
    EXPECT_EQ(alpha(), 1);
}

namespace {

// How bright a white lobby is below the boxes, frame by frame.
class ShadeTest : public MsgBoxTest {
protected:
    ShadeTest() {
        // Static, because the picture only gets a pointer to it.
        static Texture white("white", 1, 1, {255, 255, 255, 255});
        Screen::SetSize(320, 180);
        Ref<Object> lobby = Make(R"(<Panel><Picture width="4000" height="4000"/></Panel>)");
        lobby->GetBelow<Picture>()->SetTexture(&white);
        lobby->SetParent(UIMgr::UINormal());
        Advance();
        // The lobby is fully bright without a box, so whatever is missing later is the shade.
        EXPECT_EQ(Brightness(), 1);
        MsgBox::Notice("first");
        AdvanceFor(0.3f);
    }
    // A pixel in the corner, where only the lobby and the shade on it are seen. The lobby is
    // white, so red alone will do.
    static float Brightness() { return Screen::TakePicture().At(3, 3).r; }
};

}

TEST_F(ShadeTest, NothingFlashesBetweenTwoBoxes) {
    // One comes while the other stands there, or while it fades.
    for (int nFadingFrames : {0, 4}) {
        if (nFadingFrames > 0) MsgBox::Close();
        AdvanceFrames(nFadingFrames);
        float fLast = Brightness();
        EXPECT_LT(fLast, 0.9f);
        MsgBox::Notice("second");
        for (int nFrame = 0; nFrame < 5; ++nFrame) {
            Advance();
            float fNow = Brightness();
            // Compared with the frame before and not with the start: the screen may grow darker or
            // stay as it is, but not brighten even for a single frame.
            EXPECT_LE(fNow, fLast + 0.01f) << nFadingFrames << ", frame " << nFrame;
            fLast = fNow;
        }
    }
}

TEST_F(ShadeTest, WaitingForTheAnswerToAQuestionIsNoFlicker) {
    float fDark = Brightness();
    // Here a slight brightening of up to 0.25 is allowed, measured from the full shade, but no
    // return to the bright lobby.
    auto expectSteady = [&](int nFrames) {
        for (int nFrame = 0; nFrame < nFrames; ++nFrame) {
            Advance();
            float fNow = Brightness();
            EXPECT_GE(fNow, fDark - 0.01f) << nFrame;
            EXPECT_LE(fNow, fDark + 0.25f) << nFrame;
        }
    };
    // The box fades while the overlay for waiting appears in the same frame. Further down it is
    // the other way round.
    MsgBox::Close();
    Connecting::Show(true);
    expectSteady(6);
    Connecting::Show(false);
    MsgBox::Notice("second");
    expectSteady(12);
}

TEST_F(MsgBoxTest, CoversAllThatLiesBelowAndATouchAnywherePressesTheOnlyButton) {
    struct Case {
        eMsgBoxType eType;
        eCmd cmd;
        bool bGoes;
    } cases[] = {
        {eMsgBoxType::TwoButton, eCmd::CloseMsgBox, false},
        {eMsgBoxType::OneButton, eCmd::CloseMsgBox, true},
        {eMsgBoxType::OneButtonWithImg, eCmd::HelpClose, true},
        {eMsgBoxType::OneButton, eCmd::PatchStart, false}, // can cost money
    };
    // A box that stays open after its case is replaced by the next Open.
    for (auto [eType, cmd, bGoes] : cases) {
        MsgBox::Open(eType, "Hello", "default", cmd);
        AdvanceFor(0.3f);
        // Opposite corners of the 1280 by 720 screen: whatever is touched there must belong to the
        // box and not to a window below.
        for (Vec2 place : {Vec2(2, 2), Vec2(1278, 718)}) {
            Ref<Object> touched = Touch::At(place);
            ASSERT_TRUE(touched);
            EXPECT_EQ(touched->GetAbove<MsgBox>(), MsgBox::m_This);
        }
        // Far from the button. Only a box with one button, and a command that commits the player
        // to nothing, may take this for a press.
        Input::FingerDown(1, {30, 700});
        Advance();
        Input::FingerUp(1);
        Advance();
        EXPECT_EQ(MsgBox::bShow(), !bGoes);
        AdvanceFor(0.5f);
    }
}

TEST_F(MsgBoxTest, KindsOfShortageOfferWhatHelps) {
    CurLanguage = eLanguage::EN;
    User::data.nSp = 37;
    User::data.nSpMax = 50;
    // Every kind gets the same two commands, so a different one on a button shows that the kind
    // has put its own there.
    auto open = [](eMsgBoxType eType) { MsgBox::Open(eType, "", "default", eCmd::Cheat, eCmd::HelpClose); };
    auto cmd = [](eButton button) { return MsgBox::Btn()[button].cmd; };

    open(eMsgBoxType::BuySp);
    EXPECT_NE(MsgBox::m_This->m_Msg->Text().find("65"), std::string::npos);
    EXPECT_EQ(cmd(eButton::Left), eCmd::OpenForceItemTab_SP);
    EXPECT_EQ(cmd(eButton::Right), eCmd::HelpClose);

    // Whoever declines in a battle that repeats itself stops that, too; but not while there is a potion.
    static CStageData labyrinth;
    labyrinth.StageType = eStageType::Labyrinth;
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &labyrinth;
    for (auto [eType, right] : {std::pair(eMsgBoxType::UseSp, eCmd::HelpClose),
                                std::pair(eMsgBoxType::UseAp, eCmd::AP_SetAutoReplayFalse),
                                std::pair(eMsgBoxType::BuyAp, eCmd::AP_SetAutoReplayFalse)}) {
        open(eType);
        EXPECT_EQ(cmd(eButton::Right), right) << static_cast<int>(eType);
    }
    // Leaves no stage behind that points to the row of this test.
    Stage::m_Stage = nullptr;
}

TEST_F(MsgBoxTest, PlayerTypesIntoAnInputBox) {
    MsgBox::Open(eMsgBoxType::Input, "Which channel?", "default", eCmd::SendChangeChanel, eCmd::CloseMsgBox,
                 "default", "default", "1 to 100");
    // The box has to finish opening before the tap on its field.
    AdvanceFor(0.3f);
    Tap(&MsgBox::Input()->Owner());
    EXPECT_EQ(Input::WantedKeyboard(), Keyboard::Numbers);
    Input::Type("42");
    Advance();
    EXPECT_EQ(MsgBox::GetStringLabel(), "42");
}

// Each kind with short and long texts: on the screen, and nothing over anything else.
TEST_F(MsgBoxTest, PartsOfAllKindsFindTheirPlace) {
    for (const TableInfo& table : DataTblMgr::AllTables())
        if (table.name == "ItemData") table.Load();
    std::string strLong;
    // Gives 1020 letters, 17 in each of 60 rounds. The title below gets the first 60 of them.
    for (int i = 0; i < 60; ++i) strLong += "Some words more. ";
    // The lower left and upper right corner in world coordinates, so that parts with different
    // parents can be compared.
    auto areaOf = [](const Component& part) {
        Rect area = AreaOfWidgetsBelow(part.Owner());
        Vec3 low = part.Owner().ToWorld({area.x, area.y, 0});
        Vec3 high = part.Owner().ToWorld({area.x + area.width, area.y + area.height, 0});
        return std::pair(Vec2(low), Vec2(high));
    };
    // Dev is the end of the loop, because opening that kind shows no box to measure.
    for (int nType = 0; nType < static_cast<int>(eMsgBoxType::Dev); ++nType) {
        for (const std::string& strMsg : {std::string("Sure?"), strLong}) {
            SCOPED_TRACE(fmt::format("kind {}, {} letters", nType, strMsg.size()));
            MsgBox::Open(static_cast<eMsgBoxType>(nType), strMsg, strMsg.substr(0, 60), eCmd::CloseMsgBox,
                         eCmd::CloseMsgBox, strMsg, strMsg, "IGem00000", 5, 10, "Icon_IGem00000",
                         eGrade::Normal);
            AdvanceFor(0.3f);
            const MsgBox& box = *MsgBox::m_This;
            for (const Component* part : {static_cast<const Component*>(box.m_FrameDeco.Get()),
                                          static_cast<const Component*>(box.m_Title.Get())}) {
                auto [low, high] = areaOf(*part);
                // The middle of the screen is 0, so its edges lie at 360 above and below.
                EXPECT_GE(low.y, -360);
                EXPECT_LE(high.y, 360);
            }
            List<const Component*> parts{box.m_Msg.Get(), box.m_SlotItem->m_Icon.Get(), box.m_Input.Get()};
            for (const MsgBox::BUTTON& button : box.m_aBtn)
                parts.push_back(button.gameObject->Get<Sprite>().Get());
            // What a kind does not use is hidden and may lie anywhere.
            std::erase_if(parts, [](const Component* part) { return !part->Owner().IsActive(); });
            for (const Component* a : parts) {
                auto [lowA, highA] = areaOf(*a);
                for (const Component* b : parts) {
                    // Comparing the pointers takes each pair once and no part with itself.
                    if (a >= b) continue;
                    auto [lowB, highB] = areaOf(*b);
                    // Two areas are apart if a gap separates them along x or along y. Edges that
                    // just touch count as apart.
                    bool bApart =
                        highA.x <= lowB.x || highB.x <= lowA.x || highA.y <= lowB.y || highB.y <= lowA.y;
                    EXPECT_TRUE(bApart) << a->Owner().Name() << " and " << b->Owner().Name();
                }
            }
        }
    }
}
