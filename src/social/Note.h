#pragma once

#include "net/protocol/Note.h"
#include "ui/commands/eCmd.h"

// Short messages from player to player. They wait in the mailbox until they are deleted there.

namespace Note {

// Writing one. A box asks for the text, and its button runs the command, which sends it while the box is
// open:
//
//     if (!MsgBox::bShow()) return Note::AskForText(eCmd::FR_OpenNote);
//     Note::Send(strFriend);
void AskForText(eCmd send);
void Send(std::string_view strFriend);

// The server's replies
void RecvInsertNoteRes(const INSERT_NOTE_RES_S_TO_C& recv);
void RecvDeleteNoteRes(const DELETE_NOTE_RES_S_TO_C& recv);

}
