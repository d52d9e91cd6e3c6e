#include "practice/answers/Notes.h"

#include "practice/Make.h"
#include "practice/Pages.h"

static NOTE_DATA_S Write(std::string_view sender, std::string_view message, std::int64_t time) {
    return {.strName = Text<14>(Account::Name()),
            .strSender = Text<14>(sender),
            .strMessage = Text<31>(message),
            .time = I64(time)};
}

void Notes::Lend() {
    received = {Write("Anselm", "Thanks for lending me Keld!", Now() - 4 * Hour),
                Write("새벽별", "오늘 밤 레이드 같이 가요.", Now() - 3 * Hour)};
}

INSERT_NOTE_RES_S_TO_C Notes::Add(std::string_view sender, std::string_view message, eNoteType type) {
    // Notes are known by their times, so each has one of its own.
    std::int64_t last = received.empty() ? 0 : received.back().time;
    NOTE_DATA_S& note = received.emplace_back(Write(sender, message, std::max(Now(), last + 1)));
    note.byNoteType = type;
    return {.data = note};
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
