/*
 * Follows chat lines from the arriving message to the rows the player sees and touches. Messages
 * given to Come are sorted into the static lists of Chatting, and the panes of CpUI_Chatting show
 * the newest part of them. The lists outlast the window, so a test that needs a fresh start calls
 * User::Init, which empties them. Tests advance the game after a change and before they read the
 * rows. Touches go by a row's index, but what they lead to must concern the person whose line was
 * meant.
 */
#include "net/protocol/Chat.h"
#include "battle/Stage.h"
#include "net/protocol/Friend.h"
#include "player/User.h"
#include "social/Chatting.h"
#include "social/CpUI_Chatting.h"
#include "social/CpUI_ChattingMini.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/commands/Commands.h"

namespace {

using enum eChatting;

class ChatTest : public PlayerWindowTest {
protected:
    void SetUp() override {
        // Lines from Mira are thereby the player's own, which the test of the user menu relies on.
        User::GameID = "Mira";
        User::data.chName = "Mira";
        UIMgr::Show(eUI::Inven_Item);
    }
    static NOTICE_MSG_S_TO_C Said(std::string_view name, std::string_view text, eChatting type = Defalut) {
        return {.szSendId = Text<14>(name), .szMsg = Text<65>(text), .byType = U8(type)};
    }
    // "0", "1" and so on.
    static void Count(int nFrom, int nTo) {
        // The end is left out: Count(0, 101) sends "0" to "100".
        for (int i = nFrom; i < nTo; ++i) Come(Said("Edmund", std::to_string(i)));
    }
    void Open() {
        Chatting::Show(true);
        AdvanceFor(0.5f);
    }
    static const Ref<CpUI_ChatPane>& Pane() { return CpUI_Chatting::m_This->m_Chatting_Clipping_Normal; }
    // What stands in view, from above.
    static List<std::string> Seen(const Ref<CpUI_ChatPane>& pane) {
        // Ordered by the negated height, as y grows upwards: rows at -20 and -54 get the keys 20
        // and 54, so the upper one comes first. Rows at the very same height would count as one.
        std::map<float, std::string> byPlace;
        Rect shown = pane->Owner().Get<Panel>()->ClipArea();
        for (const Ref<CpUI_ChatList>& row : pane->Owner().GetAllBelow<CpUI_ChatList>()) {
            float y = pane->Owner().ToLocal(row->Owner().WorldPosition()).y;
            // The pane can hold rows that are switched off or lie outside the clipped area.
            // Neither counts as seen.
            if (row->Owner().IsActive() && y > shown.y && y < shown.y + shown.height)
                byPlace[-y] = row->m_ulChatMsg->Text();
        }
        List<std::string> seen;
        for (auto& [y, text] : byPlace) seen.push_back(text);
        return seen;
    }
    static List<std::string> TextsOf(const ChatLines& lines) {
        List<std::string> texts;
        // Text() puts the sender and a colon before the message, unless there is no sender;
        // m_strMsg is the message alone.
        for (const CChatting& line : lines.All()) texts.push_back(line.Text());
        return texts;
    }
};

}

TEST_F(ChatTest, EachKindOfLineStandsWhereItBelongs) {
    Come(Said("Edmund", "in the channel"));
    Come(Said("Anselm", "in the guild", Guild));
    Come(Said("", "for all", Notice));
    // CNT is no kind of its own, so this line must be missing from the lists compared below.
    Come(Said("Edmund", "of no kind", CNT));
    NOTICE_MSG_S_TO_C found = Said("Edmund", "", Item);
    // For a found item the index names what was found, and the text is made from the item's name.
    // The line goes to m_AlramChatList and not to the channel or the guild.
    found.wIdx = Sword;
    Come(found);
    Come(BROADCASTING_MSG_S_TO_C{
        .byType = U8(MSG_BROADCASTING_TYPE::UNIT), .szSendId = Text<14>("Ida"), .wIdx = U16(Knight)});

    std::string sword = Chatting::m_AlramChatList.All().at(0).Text();
    EXPECT_NE(sword.find(ItemTbl::GetData(std::uint16_t(Sword))->aName[CurLanguage]), sword.npos) << sword;
    // The news of a unit ends up last in both the channel's and the guild's list, just as the
    // notice stands in both.
    std::string knight = Chatting::m_ChatList.All().back().Text();
    EXPECT_NE(knight.find(UnitTbl::GetData(std::uint16_t(Knight))->aName[CurLanguage]), knight.npos)
        << knight;
    EXPECT_EQ(TextsOf(Chatting::m_ChatList),
              (List<std::string>{"Edmund: in the channel", "for all", knight}));
    EXPECT_EQ(TextsOf(Chatting::m_GuildChatList),
              (List<std::string>{"Anselm: in the guild", "for all", knight}));

    // A list keeps 100 lines. With "0" to "100" added, the three earlier lines and "0" have been
    // pushed out, and "1" is the oldest.
    Count(0, 101);
    EXPECT_EQ(Chatting::m_ChatList.All().size(), 100);
    EXPECT_EQ(Chatting::m_ChatList.All().front().m_strMsg, "1");

    // Nobody reads what was said to another player.
    User::Init();
    EXPECT_TRUE(Chatting::m_ChatList.All().empty());
    EXPECT_TRUE(Chatting::m_GuildChatList.All().empty());
}

TEST_F(ChatTest, LongLinesTakeTwoRowsWithoutTearingLetters) {
    // Letters of several bytes show whether the cut falls inside one. The Thai one is even made of
    // three code points, a consonant with two marks, which have to stay together; W is a single
    // byte but wide.
    for (std::string_view letter : {"한", "龍", "นี้", "W"}) {
        CChatting line{.m_strID = "Mirela"};
        for (int i = 0; i < 120; ++i) line.m_strMsg += letter;
        List<CChatting> rows = StrLengthCut(line);
        ASSERT_EQ(rows.size(), 2) << letter;
        // Joined again, the two rows give the whole text, so nothing is lost or doubled at the
        // cut.
        EXPECT_EQ(rows[0].Text() + rows[1].m_strMsg, line.Text());
        EXPECT_TRUE(rows[1].m_strMsg.starts_with(letter));
        // The second row has at most blanks in place of the name, so it doesn't look like a new
        // line by somebody.
        EXPECT_EQ(rows[1].m_strID.find_first_not_of(' '), std::string::npos);
    }
    EXPECT_EQ(StrLengthCut({.m_strID = "Mirela", .m_strMsg = "Hello!"}).size(), 1);
}

TEST_F(ChatTest, WindowShowsTheNewestLines) {
    // The normal pane has room for 9 lines and the one in mode One for 14. The counts lie below,
    // at and above these limits, up to the 100 that a list keeps.
    for (int nLines : {5, 9, 14, 15, 100}) {
        User::Init();
        Count(0, nLines);
        Open();
        List<std::string> seen = Seen(Pane());
        EXPECT_EQ(seen.back(), fmt::format("Edmund: {}", nLines - 1));
        EXPECT_EQ(seen.size(), std::min(nLines, 9));
        CpUI_Chatting::m_This->ChangeChatMode(eChatWndMode::One, eChatListType::Normal);
        Advance();
        seen = Seen(CpUI_Chatting::m_This->m_Chatting_Clipping);
        EXPECT_EQ(seen.back(), fmt::format("Edmund: {}", nLines - 1));
        EXPECT_EQ(seen.size(), std::min(nLines, 14));
        // Closed and given a second, so that the next round opens the window anew.
        Chatting::Show(false);
        AdvanceFor(1);
    }
}

TEST_F(ChatTest, BackClosesItAlsoOnTheWayToTheNextFight) {
    // With m_bExplore set, going back must still close the chat first.
    Stage::m_bExplore = true;
    Open();
    Cmd_Return();
    EXPECT_FALSE(Chatting::IsShow());
}

TEST_F(ChatTest, IsThereAgainAfterAHeroUnlessThePlayerHasGoneOn) {
    NOTICE_MSG_S_TO_C found = Said("Edmund", "", Unit);
    found.wIdx = Knight;
    Come(found);
    Open();
    // Touches the line about the Knight in the alarm pane, which leads to the hero's profile. The
    // index is looked up at each call, as the window is opened twice.
    auto look = [] {
        Press(eCmd::CT_Click_Alarm,
              CpUI_Chatting::m_This->m_Chatting_Clipping_Alarm->m_CpUIList->GetListIdx(0));
    };
    look();
    // Going to another screen by himself ends the way back: the chat doesn't return over it.
    UIMgr::Show(eUI::Friend);
    Advance();
    EXPECT_FALSE(Chatting::IsShow());

    UIMgr::Show(eUI::Quest);
    Open();
    look();
    // Opens the comment board from the profile, one step further from the chat. The first return
    // leads to the profile, the second to the quests, where the chat lies in front again.
    Press(eCmd::CB_Open);
    List<eUI> back;
    for (int i = 0; i < 2; ++i) {
        Cmd_Return();
        back.push_back(UIMgr::CurUIState());
    }
    EXPECT_EQ(back, (List<eUI>{eUI::UnitProfile, eUI::Quest}));
    EXPECT_TRUE(CpUI_Chatting::IsInFront());
}

TEST_F(ChatTest, NewestLinePassesByForThreeSecondsOfTheGame) {
    Clock::SetScale(2);
    for (const char* text : {"first", "second"}) {
        Come(Said("Edmund", text));
        CpUI_ChattingMini::Show(Chatting::m_ChatList.All().back());
        // At double speed 1.4 seconds are 2.8 of the game, just short of three. The second line
        // has to start the time anew, or it would be gone by its check, 5.6 seconds after the
        // first.
        AdvanceFor(1.4f);
        ASSERT_TRUE(CpUI_ChattingMini::IsShow());
        EXPECT_EQ(CpUI_ChattingMini::m_This->m_ulChatMsg->Text(), std::string("Edmund: ") + text);
    }
    // Now 1.6 seconds have passed since the second line, 3.2 of the game.
    AdvanceFor(0.2f);
    EXPECT_FALSE(CpUI_ChattingMini::IsShow());
}

TEST_F(ChatTest, NewLinesComeIntoViewUnlessThePlayerReadsOlderOnes) {
    Count(0, 100);
    Open();
    // The list is full already, so each new line pushes out the oldest. The pane stands at its end
    // and has to follow to 119.
    Count(100, 120);
    Advance();
    EXPECT_EQ(Seen(Pane()).back(), "Edmund: 119");

    ScrollView& view = *Pane()->Owner().Get<ScrollView>();
    // Scrolls back to older lines. The three that come now shift the list by three, and the view
    // must make up for it so that the same texts stay in sight.
    view.MoveBy({0, -34 * 30});
    Advance();
    List<std::string> read = Seen(Pane());
    Count(120, 123);
    Advance();
    EXPECT_EQ(Seen(Pane()), read);
    view.SetMomentum({0, -300});
    Count(123, 124);
    Advance();
    // Making up for the shift must not stop a pane that is still gliding from the player's swipe.
    EXPECT_NE(view.Momentum().y, 0);
    view.StopSpring();

    // The oldest ones have to go.
    view.ResetToStart();
    Advance();
    Count(124, 130);
    Advance();
    read = Seen(Pane());
    EXPECT_EQ(read.front(), "Edmund: 30");
    EXPECT_EQ(read.size(), 9);
}

TEST_F(ChatTest, MenuIsAboutWhoeverHasSpoken) {
    Come(Said("Mira", "my own"));
    Come(Said("", "for all", Notice));
    Come(Said("Edmund", "Hello!"));
    Open();
    const CpUI_Chatting& window = *CpUI_Chatting::m_This;
    auto touch = [](int nLine) { Press(eCmd::CT_Click_Normal, Pane()->m_CpUIList->GetListIdx(nLine)); };
    // The player's own line and one without a sender give nobody the menu could be about, so it
    // stays closed.
    touch(0);
    touch(1);
    EXPECT_FALSE(window.m_UserMenu->IsActive());
    touch(2);
    EXPECT_TRUE(window.m_UserMenu->IsActive());
    // A new line doesn't change whom it is about.
    Count(0, 3);
    Advance();
    EXPECT_EQ(window.m_UserMenu_Id->Text(), "Edmund");
    Press(eCmd::CT_Remove);
    EXPECT_FALSE(window.m_UserMenu->IsActive());
}

TEST_F(ChatTest, TouchMeansNobodyWhoMovesUnderTheFinger) {
    Count(0, 20);
    Open();
    // Taken once, so both rounds press the same row. In the first round a new line moves the texts
    // on while the finger is down, and the release opens nothing; in the second nothing moves and
    // the menu opens.
    int nRow = Pane()->m_CpUIList->GetListIdx(19);
    for (bool bMoved : {true, false}) {
        Input::FingerDown(1, PlaceOf(&Windows::Find(eCmd::CT_Click_Normal, nRow)->Owner()));
        Advance();
        if (bMoved) Come(Said("Anselm", "Hello!"));
        Advance();
        Input::FingerUp(1);
        Advance();
        EXPECT_EQ(CpUI_Chatting::m_This->m_UserMenu->IsActive(), !bMoved);
        AdvanceFor(1);
    }
}

TEST_F(ChatTest, GuildIsHeardAgainAfterTheLineWasLost) {
    Peer server;
    server.Connect(LINE::CHAT);
    // Drops what was sent on connecting, so that the request expected below can come from nothing
    // but the reply to the connection.
    server.TakeRest();
    Chatting::m_nGuildChannel = User::m_GuildInfo.m_nGuildChannel = 7;
    Come(CONNECT_RES_S_TO_C());
    EXPECT_EQ(server.Expect<CHAT_GUILD_CONNECT_REQ_C_TO_S>().GuildChannel, 7);
}

TEST_F(ChatTest, WhatWasMeantForTheGuildIsntSaidToAll) {
    for (eChatTab tab : {eChatTab::Guild, eChatTab::Normal}) {
        // Set in each round, so that both begin on a guild channel which the server then ends.
        Chatting::m_nGuildChannel = 7;
        Open();
        CpUI_Chatting& window = *CpUI_Chatting::m_This;
        tab == eChatTab::Guild ? window.PressGuild() : window.PressNormal();
        window.m_InputMsg->Select();
        window.m_InputMsg->SetText("Our secret is");
        Come(CHAT_GUILD_DISCONNECT_RES_S_TO_C()); // he was expelled
        EXPECT_EQ(window.m_eChatTab, eChatTab::Normal);
        // Text begun for the guild is thrown away and the field let go, because the window falls
        // back to the normal tab and sending would tell it to everybody. Text begun for all stays,
        // with the field still selected.
        EXPECT_EQ(window.m_InputMsg->Text(), tab == eChatTab::Guild ? "" : "Our secret is");
        EXPECT_EQ(window.m_InputMsg->IsSelected(), tab != eChatTab::Guild);
    }
}

TEST_F(ChatTest, WhoLeavesAGuildDoesntKeepItsLines) {
    Come(Said("Anselm", "in the guild", Guild));
    Chatting::GuildChannelDisconnet();
    EXPECT_TRUE(Chatting::m_GuildChatList.All().empty());
}
