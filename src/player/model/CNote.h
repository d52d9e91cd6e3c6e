#pragma once

#include "net/protocol/Note.h"

// A note that the player has received.

class CNote {
public:
    CNote() = default;
    explicit CNote(const NOTE_DATA& note);

    eNoteType etype = eNoteType::Normal;
    std::string strSender;
    std::int64_t date = 0; // no other note has it
    std::string strMessage;
};
