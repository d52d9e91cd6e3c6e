#include "social/Note.h"

#include "core/Def.h"
#include "data/KW.h"
#include "net/Net.h"
#include "ui/MsgBox.h"

constexpr int LongestNote = Def::NOTE_LEN - 1;

void Note::AskForText(eCmd send) {
    MsgBox::Open(eMsgBoxType::Input, KW::Get("HT_MESSAGE_8_1"), KW::Get("STR_SENDNOTE"), send);
    if (MsgBox::Input()) MsgBox::Input()->SetLimit(LongestNote);
}

void Note::Send(std::string_view strFriend) {
    std::string strText = MsgBox::GetStringLabel();
    if (strText.empty() || strFriend.empty()) return;
    if (ToUtf16(strText).size() > LongestNote) return MsgBox::Notice(KW::Get("STR_MESSAGE_10"));
    INSERT_NOTE_REQ_C_TO_S req;
    req.szFriendName = strFriend;
    req.szMsg = strText;
    Net::Send(req);
}
