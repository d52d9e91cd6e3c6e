/*
 * Checks the player's list of notes against messages from the server and presses in the note box.
 * The fixture fills User::NoteList through three incoming messages and then opens the window, so a
 * test starts with the times 300, 200 and 100. From there the tests press a button on a row, look
 * at the request that went out, or feed in the reply that changes the list.
 */
#include "social/Note.h"
#include "data/KW.h"
#include "lobby/UserProfile.h"
#include "player/User.h"
#include "social/CpUI_GiftNoteBox.h"
#include "support/AnsweredTest.h"
#include "ui/CenterBox.h"

using namespace std::string_literals;

namespace {

class NoteTest : public AnsweredTest {
protected:
    NoteTest() {
        User::NoteList.clear();
        // The times come out of order, so the list has to sort them: place 0 gets 300, place 1
        // gets 200.
        for (int tTime : {100, 300, 200}) Receive("Anselm", tTime);
        CpUI_GiftNoteBox::Show(true, 1);
        AdvanceFor(0.1f);
    }
    static void Receive(std::string_view strSender, int tTime) {
        Come(INSERT_NOTE_RES_S_TO_C{.data = {.strSender = Text<14>(strSender),
                                             .strMessage = Text<31>("Hello!"),
                                             .time = I64(tTime)}});
    }
    // Turns a place in the list, 0 being the newest, into the row number the commands take. The
    // window must be open, as the lookup goes through m_This.
    static int RowOf(int nNote) { return CpUI_GiftNoteBox::m_This->m_ulNoteList->GetListIdx(nNote); }
    static List<std::int64_t> Times() {
        List<std::int64_t> times;
        for (const Shared<CNote>& note : User::NoteList) times.push_back(note->date);
        return times;
    }
};

}

TEST_F(NoteTest, NewestStandsFirstAndOwnNotesDontComeBack) {
    AdvanceFor(6); // nothing is left to be told
    // The sender is the player himself, so neither a notice nor a fourth entry may follow.
    Come(INSERT_NOTE_RES_S_TO_C{.data = {.strName = Text<14>("Mirela"), .strSender = User::data.chName}});
    EXPECT_FALSE(CenterBox::bShow());
    EXPECT_EQ(Times(), (List<std::int64_t>{300, 200, 100}));
}

TEST_F(NoteTest, IsDeletedWhenTheServerHasDoneSo) {
    Press(eCmd::NO_DeleteNote, RowOf(1));
    EXPECT_EQ(server.Expect<DELETE_NOTE_REQ_C_TO_S>().tTime, 200);
    DELETE_NOTE_RES_S_TO_C recv{.time = I64(200)};
    // First a refusal for the right note, which must leave all three; the same message with result
    // 0 then takes out 200.
    recv.nResult = 2;
    Come(recv);
    EXPECT_TRUE(Told().ends_with("(DeleteNote Fail. - 2)")) << Told();
    EXPECT_EQ(Times().size(), 3u);
    recv.nResult = 0;
    Come(recv);
    EXPECT_EQ(Times(), (List<std::int64_t>{300, 100}));
}

TEST_F(NoteTest, AnswerGoesToWhomTheRowShows) {
    // 400 is newer than the rest, so row 0 now belongs to Mirela and no longer to Anselm.
    Receive("Mirela", 400);
    AdvanceFor(0.1f);
    Press(eCmd::NO_ReplyNote, RowOf(0));
    ASSERT_TRUE(MsgBox::Input());
    MsgBox::Input()->SetText("Welcome!");
    SayYes();
    auto req = server.Expect<INSERT_NOTE_REQ_C_TO_S>();
    EXPECT_EQ(std::pair(ToText(req.szFriendName), ToText(req.szMsg)), std::pair("Mirela"s, "Welcome!"s));
}

TEST_F(NoteTest, EmptyOneStaysHere) {
    UserProfile::m_strUserName = "Mirela";
    // The empty text goes first, so a request for it would be there before the one with the
    // greeting.
    for (std::string_view strText : {"", "Hello!"}) {
        CpCmd::ProcessCmd(eCmd::UP_SendNote);
        MsgBox::Input()->SetText(strText);
        SayYes();
        MsgBox::Close(true);
    }
    EXPECT_EQ(ToText(server.Expect<INSERT_NOTE_REQ_C_TO_S>().szMsg), "Hello!");
}
