#pragma once

#include "net/protocol/Note.h"
#include "practice/Account.h"

// What others have written to the player.

struct Notes {
    List<NOTE_DATA_S> received;

    // A new one, of which he is told by the reply.
    INSERT_NOTE_RES_S_TO_C Add(std::string_view sender, std::string_view message,
                               eNoteType type = eNoteType::Normal);
    void Lend();
    FIELDS(received)
};
inline Kept<Notes> notes;
