#include "net/protocol/Note.h"

#include "practice/Make.h"
#include "practice/Pages.h"

// What others have written to the player.

namespace {

struct Notes {
    List<NOTE_DATA_S> received;

    void Lend() {
        Write("Anselm", "Thanks for lending me Keld!", Now() - 4 * Hour);
        Write("새벽별", "오늘 밤 레이드 같이 가요.", Now() - 3 * Hour);
    }
    void Write(std::string_view sender, std::string_view message, std::int64_t time) {
        received.push_back({.strName = Text<14>(Account::Name()),
                            .strSender = Text<14>(sender),
                            .strMessage = Text<31>(message),
                            .time = I64(time)});
    }
    FIELDS(received)
};
Kept<Notes> notes;

}

static const Answers answers{
    [](const NOTEINFO_REQ_C_TO_S&) {
        NOTEINFO_RES_S_TO_C res{.byEnd = U8(1)};
        res.wCount = Fill(res.aNote, notes->received);
        return res;
    },
    [](const INSERT_NOTE_REQ_C_TO_S& req) {
        INSERT_NOTE_RES_S_TO_C res;
        res.data = {.strName = req.szFriendName,
                    .strSender = Text<14>(Account::Name()),
                    .strMessage = req.szMsg,
                    .byNoteType = req.byType,
                    .time = I64(Now())};
        return res;
    },
    [](const DELETE_NOTE_REQ_C_TO_S& req) {
        std::erase_if(notes->received, [&](auto& note) { return note.time == req.tTime; });
        return DELETE_NOTE_RES_S_TO_C{.time = req.tTime};
    },
};
