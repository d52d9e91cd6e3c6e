/*
 * Builds a note from a NOTE_DATA record, its time taken over unconverted.
 */
#include "player/model/CNote.h"

CNote::CNote(const NOTE_DATA& note)
    : etype(note.byNoteType), strSender(note.strSender), date(note.time), strMessage(note.strMessage) {}
