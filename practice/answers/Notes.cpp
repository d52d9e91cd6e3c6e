#include "practice/answers/Notes.h"

#include "practice/Make.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/Server.h"

using namespace std::chrono_literals;

static NOTE_DATA_S Write(std::string_view sender, std::string_view message, eNoteType type,
                         std::int64_t time) {
    return {.strName = Text<14>(Account::Name()),
            .strSender = Text<14>(sender),
            .strMessage = Text<31>(message),
            .byNoteType = U8(type),
            .time = I64(time)};
}

void Notes::Lend() {
    using enum eNoteType;
    received = {Write("Jorund", "The frost giant is awake!", Raid, Now() - 2 * Day),
                Write("Gunnhild", "", Wanted, Now() - 11 * Hour),
                Write("Anselm", "Thanks for lending me Keld!", Normal, Now() - 4 * Hour),
                Write("새벽별", "오늘 밤 레이드 같이 가요.", Normal, Now() - 3 * Hour)};
}

INSERT_NOTE_RES_S_TO_C Notes::Add(std::string_view sender, std::string_view message, eNoteType type) {
    // Notes are known by their times, so each has one of its own.
    std::int64_t last = received.empty() ? 0 : received.back().time;
    return {.data = received.emplace_back(Write(sender, message, type, std::max(Now(), last + 1)))};
}

// Whoever gets a note answers it.
static void ExpectAnswer(const Person& person) {
    static constexpr std::string_view Answers[] = {
        "Good to hear from you!",   "Tonight, after the soup.",     "Ask me again tomorrow.",
        "Ha! Tell that to Keld.",   "Only if you bring the owl.",   "I'll think about it.",
        "You always say the best.", "Can't write, dragon outside.",
    };
    Server::Later(15s, [name = person.name] {
        static std::size_t next = 0;
        Server::Tell(notes->Add(name, Answers[next++ % std::size(Answers)]));
    });
}

static const Answers answers{
    [](const NOTEINFO_REQ_C_TO_S&) {
        return Pages(NOTEINFO_RES_S_TO_C(), &NOTEINFO_RES_S_TO_C::aNote, notes->received);
    },
    [](const INSERT_NOTE_REQ_C_TO_S& req) {
        const Person* person = People::Find(ToText(req.szFriendName));
        if (!person || req.szMsg.Empty()) return Refused<INSERT_NOTE_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        ExpectAnswer(*person);
        return INSERT_NOTE_RES_S_TO_C{.data = {.strName = req.szFriendName,
                                               .strSender = Text<14>(Account::Name()),
                                               .strMessage = req.szMsg,
                                               .byNoteType = req.byType,
                                               .time = I64(Now())}};
    },
    [](const DELETE_NOTE_REQ_C_TO_S& req) {
        bool isThere = std::erase_if(notes->received, [&](auto& note) { return note.time == req.tTime; }) > 0;
        return isThere ? DELETE_NOTE_RES_S_TO_C{.time = req.tTime}
                       : Refused<DELETE_NOTE_RES_S_TO_C>(NET_RESULT::RES_FAILED);
    },
};
