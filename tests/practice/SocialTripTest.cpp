/*
 * Plays through a friendship by pressing the buttons of chat, friend menu and mailbox, against a
 * practice server at high speed. Each press that needs an answer from another player is followed
 * by a wait for its effect in User or in the chat's list. The next step builds on that, so the
 * order can't be changed.
 */
#include "player/model/CFriend.h"
#include "practice/Trip.h"
#include "social/Chatting.h"
#include "social/CpUI_Chatting.h"
#include "social/CpUI_GiftNoteBox.h"

namespace {

// How people who play together meet, by touch alone.
class SocialTripTest : public TripTest {
protected:
    // Where the chat shows what he has said last.
    int WaitForRowOf(std::string_view strName) {
        const auto& lines = Chatting::m_ChatList.All();
        auto last = lines.rend();
        // Searches from the end, and anew each time, as lines that arrive meanwhile may move the
        // old ones.
        auto hasSpoken = [&] {
            last = std::ranges::find(lines.rbegin(), lines.rend(), strName, &CChatting::m_strID);
            return last != lines.rend();
        };
        EXPECT_TRUE(AdvanceUntil(hasSpoken));
        const Ref<CpUI_ChatPane>& pane = CpUI_Chatting::m_This->m_Chatting_Clipping_Normal;
        // Turns the reverse position into a forward one: of 5 lines, the last gives 5 - 1 = 4. The
        // list then tells which of its rows shows that line.
        return pane->m_CpUIList->GetListIdx(static_cast<int>(lines.rend() - last) - 1);
    }
};

}

TEST_F(SocialTripTest, WhoeverTalksInTheChatBecomesAFriendAndWritesBack) {
    Program server(ServeQuickly);
    Start(Way::NewPlayer);
    Press(eCmd::ShowChatting, 1);
    Press(eCmd::CT_Click_Normal, WaitForRowOf("Marek"));
    Press(eCmd::CT_Click_PopUp, eChatPopMenu::Add);
    Press(eCmd::CloseMsgBox);
    auto isMarek = [](const Shared<CFriend>& who) { return who->data.szFriendName == "Marek"; };
    EXPECT_TRUE(AdvanceUntil([&] { return std::ranges::any_of(User::FriendList, isMarek); }));
    Press(eCmd::CT_Click_PopUp, eChatPopMenu::Message);
    Press(eCmd::CT_OpenNote, 0, "Good to have you!");
    // The newest note comes first.
    EXPECT_TRUE(AdvanceUntil([] { return User::NoteList.front()->strSender == "Marek"; }));
    Press(eCmd::CT_Remove);
    Press(eCmd::ShowChatting, 0);

    Press(eCmd::GN_Open);
    Press(eCmd::GN_Open, 1);
    // Marek's next note has the same sender, so only the note itself tells the two apart. Holding
    // it here also keeps its memory from being used for the new one.
    const Shared<CNote> note = User::NoteList.front();
    Press(eCmd::NO_ReplyNote, CpUI_GiftNoteBox::m_This->m_ulNoteList->GetListIdx(0));
    Press(eCmd::CT_OpenNote, 0, "See you!");
    EXPECT_TRUE(AdvanceUntil([&] { return User::NoteList.front() != note; }));
}
