/*
 * Types into the chat as a player would and waits for the lines to come back from the practice
 * server. Say enters a text through the input field, and Hears then watches the list of the
 * channel or guild until the player's own line is in it. The test goes through the first channel,
 * a change of channel and the guild tab in this order, since the field sends to whatever is
 * selected at that moment.
 */
#include "lobby/CpUI_Lobby.h"
#include "practice/Trip.h"
#include "social/Chatting.h"
#include "social/CpUI_Chatting.h"
#include "social/CpUI_ChattingMini.h"
#include "ui/MsgBox.h"

// The chat against the practice server, by touch alone.

namespace {

class ChatTripTest : public TripTest {
protected:
    // Sender and text must both match, so the same words from somebody else do not count.
    static int CountSaid(const ChatLines& lines, std::string_view strName, std::string_view strText) {
        return static_cast<int>(std::ranges::count_if(lines.All(), [&](const CChatting& line) {
            return line.m_strID == strName && line.m_strMsg == strText;
        }));
    }
    // Waits for exactly one such line, so each text said in a test has to be new to its list.
    bool Hears(const ChatLines& lines, std::string_view strText) {
        return AdvanceUntil([&] { return CountSaid(lines, User::GameID, strText) == 1; });
    }
    // By the keyboard's own key.
    void Say(std::string_view strText) {
        const Ref<InputField>& input = CpUI_Chatting::m_This->m_InputMsg;
        Playing::Tap(Playing::PlaceOf(&input->Owner()));
        Input::Type(strText);
        Input::PressKey(Key::Enter);
        Advance();
        // Sending must empty the field, otherwise the next text would be added to this one.
        EXPECT_TRUE(input->Text().empty());
    }
};

}

TEST_F(ChatTripTest, PlayerTalksInTwoChannelsAndInHisGuild) {
    Program server(ServeQuickly);
    Start(Way::NewPlayer);
    ASSERT_TRUE(AdvanceUntil([] { return CpUI_ChattingMini::IsShow(); }));

    Press(eCmd::ShowChatting, 1);
    Say("Hello!");
    EXPECT_TRUE(Hears(Chatting::m_ChatList, "Hello!"));
    // Taken after the player's own line has come, so any further growth is a line he did not just
    // send.
    auto nLines = Chatting::m_ChatList.All().size();
    EXPECT_TRUE(AdvanceUntil([&] { return Chatting::m_ChatList.All().size() > nLines; }));

    Press(eCmd::ShowChangeChanel);
    Press(eCmd::SendChangeChanel, 0, "1001");
    // 1001 is refused and the channel stays 1, while 712 below is accepted.
    EXPECT_EQ(User::wChatChannel, 1);
    Press(eCmd::ShowChangeChanel);
    Press(eCmd::SendChangeChanel, 0, "712");
    EXPECT_TRUE(AdvanceUntil([] { return User::wChatChannel == 712; }));
    Say("Hello here, too!");
    EXPECT_TRUE(Hears(Chatting::m_ChatList, "Hello here, too!"));

    Playing::Tap(Playing::PlaceOf(&CpUI_Chatting::m_This->m_TabArray[eChatTab::Guild]->Owner()));
    AdvanceFor(0.5f);
    Say("Evening!");
    EXPECT_TRUE(Hears(Chatting::m_GuildChatList, "Evening!"));
    // The guild has a list of its own, so the count starts anew from that one.
    nLines = Chatting::m_GuildChatList.All().size();
    EXPECT_TRUE(AdvanceUntil([&] { return Chatting::m_GuildChatList.All().size() > nLines; }));
    Press(eCmd::ShowChatting, 0);
    EXPECT_FALSE(Chatting::IsShow());
}
