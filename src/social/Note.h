#pragma once

#include "net/protocol/Note.h"

// Notes from friends.

namespace Note {

void Init();

// The server's replies
void RecvInsertNoteRes(const INSERT_NOTE_RES_S_TO_C& recv);
void RecvDeleteNoteRes(const DELETE_NOTE_RES_S_TO_C& recv);

}
