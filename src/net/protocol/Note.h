/*
 * Lays out the notes that players list, send and delete; a note carries no serial, so a delete
 * request names it by its time.
 */
#pragma once

#include "net/protocol/Wire.h"

// Notes between players.

enum class eNoteType { Normal, Wanted, Raid };

struct NOTE_DATA_S {
    Text<14> strName, strSender;
    Text<31> strMessage;
    U8 byNoteType; // eNoteType
    I64 time;
};
using NOTE_DATA = NOTE_DATA_S;

struct NOTEINFO_REQ_C_TO_S : PlayerRequest {};
struct NOTEINFO_RES_S_TO_C : Reply {
    U8 byEnd;
    U16 wCount;
    Array<NOTE_DATA_S, 100> aNote;
    // Seven bytes stand before aNote and a note takes 127, so a reply of 261 bytes holds wCount to
    // 2 at most.
    COUNTED(wCount, aNote)
};

struct INSERT_NOTE_REQ_C_TO_S : PlayerRequest {
    Text<14> szFriendName;
    Text<31> szMsg;
    U8 byType; // eNoteType
};
struct INSERT_NOTE_RES_S_TO_C : Reply {
    NOTE_DATA_S data;
};

struct DELETE_NOTE_REQ_C_TO_S : PlayerRequest {
    // Runs after PlayerRequest's constructor, so byDID goes out as 0 whatever that one has put
    // there.
    DELETE_NOTE_REQ_C_TO_S() { byDID = 0; }
    I64 tTime; // of the note
};
struct DELETE_NOTE_RES_S_TO_C : Reply {
    I64 time;
};
