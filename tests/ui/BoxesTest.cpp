/*
 * Drives the small boxes that lie over the game windows: passing messages, the maintenance notice,
 * the help box and the box in which a count is typed. The tests open a box through its static
 * functions, let time pass with AdvanceFor and then read the labels, pictures and places that
 * result. The boxes are reached through statics such as m_This, so a second Show or Open meets
 * what the first one left behind, and several tests are about just that. One test opens no box but
 * compares the list of help topics with the sources and templates that name them.
 */
#include "core/Language.h"
#include "data/KW.h"
#include "guild/Guild.h"
#include "help/CpUI_HelpMsgBox.h"
#include "heroes/CpUI_UnitEvolution.h"
#include "platform/assets/Files.h"
#include "platform/render/Canvas.h"
#include "player/Forgets.h"
#include "support/WindowTest.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CenterBox.h"
#include "ui/CenterMsg.h"
#include "ui/CpPassing.h"
#include "ui/CpUI_Notice.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_BattleInfo.h"

#include <re2/re2.h>

namespace {

using eTopic = CpUI_HelpMsgBox::eHelpMsgState;

class BoxesTest : public WindowTest {
protected:
    // GoogleTest builds a new fixture for each test, so a test that switches CurLanguage does not
    // pass its language on to the next one here.
    BoxesTest() { CurLanguage = eLanguage::EN; }

    // Looks only at direct children of the normal layer. Each comparison adds 0 or 1, and a
    // message that is on its way out still counts until its object has left the layer.
    static int CountMessages() {
        int nCount = 0;
        for (Object* window : UIMgr::UINormal()->Children())
            nCount += window->Name() == "pf_CenterMsg(Clone)";
        return nCount;
    }
    // Needs a help box that has been shown, because m_This is used without a check.
    static std::string Title() { return CpUI_HelpMsgBox::m_This->m_ulTitle->Text(); }
    // What the pictures of the help box are called.
    static std::string Picture(int nPart) {
        Ref<::Picture> picture = CpUI_HelpMsgBox::m_This->m_utDesc[nPart];
        // A hidden picture gives an empty name, whatever texture it still holds from an earlier
        // topic.
        return picture->Owner().IsActive() ? picture->UsedTexture()->Name() : "";
    }
};

}

TEST_F(BoxesTest, CentreMessageGoesByItselfOrStays) {
    CenterMsg::Show("Difficulty: hard");
    // With false the message does not leave by itself: after 2.1 seconds the first one has gone
    // and this one remains.
    CenterMsg::Show("The raid begins", false);
    EXPECT_EQ(CountMessages(), 2);
    AdvanceFor(2.1f);
    EXPECT_EQ(CountMessages(), 1);
    // Close only begins the leaving. The object is still there 1.9 seconds later and has gone
    // after 2.1.
    CenterMsg::Close();
    AdvanceFor(1.9f);
    EXPECT_EQ(CountMessages(), 1);
    AdvanceFor(0.2f);
    EXPECT_EQ(CountMessages(), 0);
}

TEST_F(BoxesTest, CentreBoxShowsOneMessageAfterTheOther) {
    // The second round opens the same texts again, which also shows that a text that has already
    // been told is not taken for a repetition.
    for (float fSpeed : {1.0f, 2.0f}) { // of a battle
        Clock::SetScale(fSpeed);
        Advance();
        // Six calls make three messages: a text that is already waiting is not queued a second
        // time, and the order of the first calls is kept.
        for (const char* text : {"first", "second", "third", "second", "third", "third"})
            CenterBox::Open(text);
        for (const char* text : {"first", "second", "third"}) {
            // Stops the test here if there is no box, since the next line reads through m_This.
            ASSERT_TRUE(CenterBox::bShow());
            EXPECT_EQ(CenterBox::m_This->m_ulMsg->Text(), text);
            // A message lasts 2.5 seconds of game time, but AdvanceFor counts real ones. At double
            // speed that leaves 1.25 seconds, so this moment is 0.0625 seconds before the change;
            // at normal speed 1.3125 seconds remain.
            constexpr float Late = 1.1875f; // and still there
            AdvanceFor(Late);
            EXPECT_EQ(CenterBox::m_This->m_goParent->Position().y, 0) << text;
            AdvanceFor(2.5f / fSpeed - Late);
        }
        EXPECT_FALSE(CenterBox::bShow());
    }
    // Once the queue has run dry, the next text must appear at once and not wait for a
    // predecessor.
    CenterBox::Open("later");
    EXPECT_EQ(CenterBox::m_This->m_ulMsg->Text(), "later");
}

// Also when it appears below it.
TEST_F(BoxesTest, CentreBoxMovesAsideForButtonsAndForWhatIsToStayInSight) {
    CenterBox::Open("first");
    AdvanceFor(0.5f);
    Ref<CpPassing> line = CenterBox::m_This->m_goParent->GetBelow<CpPassing>();
    for (bool bButton : {true, false}) {
        // Read anew in each round, because the line has moved away from the first thing by then.
        // The thing is put exactly where the line is now.
        Vec3 place = line->Owner().Position();
        Ref<Object> thing = Object::Make("thing");
        thing->SetParent(UIMgr::UINormal());
        thing->SetPosition(place);
        if (bButton) {
            thing->Add<CpCmd>();
            thing->Add<Collider>()->SetSize({60, 60, 0});
        } else {
            // This one has no collider and takes no touches; CpInSight is what distinguishes it
            // from an ordinary label.
            thing->Add<Label>()->SetText("1,000,000");
            thing->Add<CpInSight>();
        }
        AdvanceFor(0.2f);
        EXPECT_GT(glm::distance(place, line->Owner().Position()), 25) << bButton;
        // Removed before the next round, so that the line has to move aside for one thing at a
        // time.
        Destroy(thing);
    }
}

TEST_F(BoxesTest, CentreBoxIsSeenWithoutAFreePlace) {
    // Each button is 450 high, so the two reach from -425 to 25 and from -25 to 425. Together they
    // cover the whole height of 720, and the line finds no gap.
    for (float y : {-200.0f, 200.0f}) {
        Ref<Object> button = Object::Make("button");
        button->SetParent(UIMgr::UINormal());
        button->SetPosition({0, y, 0});
        button->Add<CpCmd>();
        button->Add<Collider>()->SetSize({2000, 450, 0});
    }
    CenterBox::Open("first");
    AdvanceFor(0.5f);
    Ref<CpPassing> line = CenterBox::m_This->m_goParent->GetBelow<CpPassing>();
    // Half the height of the view: without a free place the line may cover a button, but its
    // middle must not leave the screen.
    EXPECT_LT(std::abs(line->Owner().Position().y), 360);
}

TEST_F(BoxesTest, WhatWaitsIsStillToldAfterAllWindowsHaveGone) {
    for (const char* text : {"first", "second", "third"}) CenterBox::Open(text);
    // Takes the box with the first text away, while the second and third are still waiting outside
    // the windows.
    UIMgr::Clear();
    Advance();
    // Opening any text sets the queue going again. This one is waiting already, so it is not
    // added, and the second text comes before it.
    CenterBox::Open("third");
    for (const char* text : {"second", "third"}) {
        ASSERT_TRUE(CenterBox::bShow());
        EXPECT_EQ(CenterBox::m_This->m_ulMsg->Text(), text);
        AdvanceFor(2.5f);
    }
    EXPECT_FALSE(CenterBox::bShow());
}

TEST_F(BoxesTest, NextPlayerIsNotToldWhatWaitedForTheLast) {
    for (const char* text : {"first", "second"}) CenterBox::Open(text);
    // Drops the waiting texts. Without it the second text would come up before the third, as in
    // the test above.
    Forgets::All();
    UIMgr::Clear();
    Advance();
    CenterBox::Open("third");
    EXPECT_EQ(CenterBox::m_This->m_ulMsg->Text(), "third");
}

TEST_F(BoxesTest, NoticeWarnsOfMaintenanceAndCloses) {
    using enum CpUI_Notice::eNoticeType;
    // The notice is kept in a Ref, which turns false when its object is destroyed. The last check
    // relies on that.
    Ref<CpUI_Notice> notice = CpUI_Notice::Show(true, "", 15, Auto);
    std::string expected[] = {std::string(KW::Get("STR_MESSAGE_28_01")),
                              Format(KW::Get("STR_MESSAGE_28_02"), 15)};
    // The texts follow each other at intervals of about five seconds; 5.1 lands just after each
    // change.
    for (const std::string& text : expected) {
        AdvanceFor(5.1f);
        EXPECT_EQ(notice->m_ulNotice->Text(), text);
    }
    // What the server writes takes the place of the rest.
    CpUI_Notice::Show(true, "Free gems!", 0, Manual);
    AdvanceFor(5.1f);
    EXPECT_EQ(notice->m_ulNotice->Text(), "Free gems!");
    AdvanceFor(5.1f);
    EXPECT_FALSE(notice);
}

TEST_F(BoxesTest, EveryTopicHasATitleAndAText) {
    // Counts through the topics by number, which works as long as CNT stands last in the enum and
    // no number is left out.
    for (int nTopic = 0; nTopic < static_cast<int>(eTopic::CNT); ++nTopic) {
        if (nTopic == static_cast<int>(eTopic::Store)) continue; // it says what the store tells it to
        Ref<CpUI_HelpMsgBox> box = CpUI_HelpMsgBox::Show(true, nTopic);
        for (const Ref<Label>& label : {box->m_ulTitle, box->m_ulInfo[0]}) {
            EXPECT_FALSE(label->Text().empty()) << nTopic;
            EXPECT_FALSE(label->Text().starts_with("Error")) << label->Text();
        }
        // At most 664 of the 720 are for the frame, which keeps 28 free above and below it.
        EXPECT_LE(box->m_usFrame->Height(), 720 - 2 * 28) << nTopic; // the title stands on its edge
    }
}

// Either a template names its number, or the code that opens it its name.
TEST_F(BoxesTest, EveryTopicIsOpenedFromSomewhere) {
    // The first pattern takes everything between the braces of the enum, over several lines if
    // need be, and the second picks the words out of it. A comment or other word between the
    // braces would count as a topic, which the comparison with CNT below would notice.
    static const re2::RE2 enumerators(R"(enum class eHelpMsgState \{([^}]*)\})"), name(R"((\w+))");
    // The number of the topic is the last one in the value: both "12" and "1, 12" give 12. The raw
    // string needs its own delimiter, because a bracket followed by a quotation mark occurs within
    // the pattern.
    static const re2::RE2 inTemplate(R"re(<HelpButton[^>]*CpCmd\.Value="(?:\d+, )?(\d+)")re");
    static const re2::RE2 inCode(R"((?:eTopic|eHelpMsgState)::(\w+))");
    // Collects the one captured group of each match. FindAndConsume moves the start of rest behind
    // the match, which is what ends the loop; rest only points into strText.
    auto find = [](const std::string& strText, const re2::RE2& what) {
        List<std::string> found;
        re2::StringPiece rest(strText);
        for (std::string strOne; re2::RE2::FindAndConsume(&rest, what, &strOne);) found.push_back(strOne);
        return found;
    };
    const std::filesystem::path sources = SOURCES, box = sources / "help";
    std::string strHeader = ReadFile(box / "CpUI_HelpMsgBox.h").value();
    List<std::string> topics = find(find(strHeader, enumerators).at(0), name);
    topics.Remove("CNT");
    // From here on the place in the list serves as the number of the topic, so the two must agree
    // before any template is read.
    ASSERT_EQ(topics.size(), static_cast<std::size_t>(eTopic::CNT));

    std::set<std::string> opened{"RealTimeRaid_Ranking"}; // Raid says the same there
    for (const std::filesystem::path& folder : {sources, sources.parent_path() / "content"})
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            bool bTemplate = entry.path().extension() == ".xml", bCode = entry.path().extension() == ".cpp";
            // The folder of the help box is left out, because a topic that is named there is
            // described and not opened.
            if ((!bTemplate && !bCode) || entry.path().parent_path() == box) continue;
            std::string strText = ReadFile(entry.path()).value();
            // Code gives the name itself, while a template gives a number that is looked up: 3
            // becomes the fourth name. A number beyond the list makes at() throw, which fails the
            // test.
            for (const std::string& strTopic : find(strText, bTemplate ? inTemplate : inCode))
                opened.insert(bTemplate ? topics.at(std::stoi(strTopic)) : strTopic);
        }
    for (const std::string& strTopic : topics) EXPECT_TRUE(opened.contains(strTopic)) << strTopic;
}

TEST_F(BoxesTest, HelpKnowsWhatTheWindowShows) {
    // The help box takes these static states into account when it chooses its text, so neither of
    // the two windows has to be open.
    CpUI_BattleInfo::m_UIState = CpUI_BattleInfo::eUIState::Real_Raid_Reward;
    CpUI_UnitEvolution::UIState = CpUI_UnitEvolution::eState::Awaken_Result;
    CpUI_HelpMsgBox::Show(true, eTopic::Raid);
    EXPECT_EQ(Title(), KW::Get("STR_RAID_STRING00"));
    CpUI_HelpMsgBox::Show(true, eTopic::UnitEvolution);
    EXPECT_EQ(Title(), KW::Get("STR_AROUSAL04"));
}

TEST_F(BoxesTest, HelpOfTheArenaHasPagesWithPicturesInTheLanguage) {
    Ref<CpUI_HelpMsgBox> box = CpUI_HelpMsgBox::Show(true, eTopic::BattleArena);
    EXPECT_EQ(Picture(0), "");
    // The language changes while the box is open. The tap then fills the second page, and its
    // pictures are looked up in the new language.
    CurLanguage = eLanguage::JP;
    Advance();
    Tap(&box->m_usBattleArenaTab[1]->Owner());
    EXPECT_EQ(Picture(0), "Bta_Grade_Reward00_JP");
    EXPECT_EQ(Picture(1), "Bta_Grade_Reward01_JP");
    EXPECT_LT(box->m_ulInfo[1]->Owner().Position().y, box->m_utDesc[0]->Owner().Position().y - 100);
    CurLanguage = eLanguage::TW;
    CpUI_HelpMsgBox::Show(true, eTopic::MedalUpgrade);
    // The same box is filled again, so the second picture of the arena must be hidden for a topic
    // that has only one.
    EXPECT_EQ(CpUI_HelpMsgBox::m_This, box);
    EXPECT_EQ(Picture(0), "Icon_GradeInfo_En");
    EXPECT_EQ(Picture(1), "");
}

TEST_F(BoxesTest, HelpAboveTheHeroPanelHidesTheHeroOnlyMeanwhile) {
    TooltipUnit::m_UnitCam = Object::Make("camera");
    for (bool bOtherTopic : {true, false}) {
        Ref<CpUI_HelpMsgBox> box = CpUI_HelpMsgBox::Show(true, eTopic::Chain);
        EXPECT_FALSE(TooltipUnit::m_UnitCam->IsActive());
        EXPECT_EQ(box->Owner().Position().z, -170);
        // With true the open box changes to a topic that does not hide the hero; with false it
        // closes. The camera has to come back either way.
        CpUI_HelpMsgBox::Show(bOtherTopic, eTopic::GuildWar);
        EXPECT_TRUE(TooltipUnit::m_UnitCam->IsActive());
        // After closing, the object may already have gone. As long as it exists, it must have left
        // the depth of -170.
        EXPECT_TRUE(!box || box->Owner().Position().z == -450);
    }
}

TEST_F(BoxesTest, CountStaysWithinWhatThereIs) {
    int nAvailable = 7, nSelected = -1;
    // The number available comes from a function and not as a value, so that the box can ask again
    // when the player confirms.
    CpUI_SelectBox::Show([&] { return nAvailable; }, [&](int nCount) { nSelected = nCount; });
    Ref<InputField> field = CpUI_SelectBox::m_This->m_upInput;
    EXPECT_EQ(field->Text(), "7");
    // What is too large, negative or beyond the range of an int becomes the 7 that there are, and
    // letters are dropped. An empty field stays empty, so that the player can clear it and type
    // anew.
    for (auto [typed, shown] : {std::pair("5", "5"), std::pair("99", "7"), std::pair("-3", "7"),
                                std::pair("4a", "4"), std::pair("99999999999", "7"), std::pair("", "")}) {
        field->SetText(typed);
        EXPECT_EQ(field->Text(), shown) << typed;
    }
    field->SetText("6");
    // The stock shrinks from 7 to 2 while 6 is still in the field. Confirming must hand on 2.
    nAvailable = 2;
    Cmd_UU_SelectBox(0);
    EXPECT_EQ(nSelected, 2);
    EXPECT_FALSE(CpUI_SelectBox::IsShow());

    CpUI_SelectBox::Show([] { return 1234567; }, [](int) { ADD_FAILURE(); });
    EXPECT_EQ(CpUI_SelectBox::m_This->m_upInput->Text(), "1234567");
    // Confirming an empty field selects nothing: the callback would fail the test.
    CpUI_SelectBox::m_This->m_upInput->SetText("");
    Cmd_UU_SelectBox(0);
}
