/*
 * Asks the player for a note, sends it, and keeps the mailbox in step with the server's replies.
 * The text never passes through AskForText's caller: Send reads it out of the message box, so it
 * has to run while that box still holds it. Replies change User::NoteList first and redraw the
 * windows after that. A note has no number of its own here; its date names it, both in the request
 * to delete it and in the reply.
 */
#include "social/Note.h"

#include "battle/stage/Requests.h"
#include "core/Def.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Net.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "social/CpUI_GiftNoteBox.h"
#include "social/Friend.h"
#include "ui/CenterBox.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

constexpr int LongestNote = Def::NOTE_LEN - 1;

void Note::AskForText(eCmd send) {
    MsgBox::Open(eMsgBoxType::Input, KW::Get("HT_MESSAGE_8_1"), KW::Get("STR_SENDNOTE"), send);
    // Input() can be null, so the limit is set only when the box has a field to type in.
    if (MsgBox::Input()) MsgBox::Input()->SetLimit(LongestNote);
}

void Note::Send(std::string_view strFriend) {
    std::string strText = MsgBox::GetStringLabel();
    if (strText.empty() || strFriend.empty()) return;
    // Measured in UTF-16 units rather than in bytes of the string. A Korean syllable takes three
    // bytes in UTF-8 but counts as one here, so a byte count would refuse notes that fit.
    if (ToUtf16(strText).size() > LongestNote) return MsgBox::Notice(KW::Get("STR_MESSAGE_10"));
    INSERT_NOTE_REQ_C_TO_S req;
    req.szFriendName = strFriend;
    req.szMsg = strText;
    Net::Send(req);
}

void Cmd_NO_InsertNote() { CpDebug::Log("Cmd_NO_InsertNote"); }

void Cmd_NO_ReplyNote(int nRow) {
    if (Shared<CNote> note = CpUI_GiftNoteBox::NoteAt(nRow)) Friend::ChatNoteShow(note->strSender);
}

void Note::RecvInsertNoteRes(const INSERT_NOTE_RES_S_TO_C& recv) {
    if (recv.data.strSender == User::data.chName) return; // his own is on its way
    User::NoteList.push_back(Shared<CNote>::Make(recv.data));
    User::SortingNote();
    CenterBox::Open(Format(KW::Get("STR_MESSAGE_27_2"), ToText(recv.data.strSender)));
    CpUI_GiftNoteBox::UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void Cmd_NO_DeleteNote(int nRow) {
    Shared<CNote> note = CpUI_GiftNoteBox::NoteAt(nRow);
    if (!note) return;
    DELETE_NOTE_REQ_C_TO_S req;
    req.tTime = note->date;
    Net::SendOnce(req);
}

void Note::RecvDeleteNoteRes(const DELETE_NOTE_RES_S_TO_C& recv) {
    if (recv.nResult != NET_RESULT::RES_SUCCESS)
        return MsgBox::Fail(fmt::format("DeleteNote Fail. - {}", recv.nResult));
    // Both sides are compared as 64-bit numbers. A date that isn't in the list erases nothing, and
    // the mailbox is still redrawn.
    auto note = std::ranges::find(User::NoteList, recv.time, [](auto& each) { return I64(each->date); });
    if (note != User::NoteList.end()) User::NoteList.erase(note);
    CpUI_GiftNoteBox::UpdateUI();
}

// Against who has put a bounty on the player
void Cmd_NO_CounterAttack(int nRow) { Stage::EnterWanted_CounterAttack(nRow); }
