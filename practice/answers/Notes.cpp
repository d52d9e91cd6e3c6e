/*
 * Keeps the notes a player has received and lets the people he writes to answer. A note to a known
 * person is confirmed at once, and a reply from that person is scheduled for later, when it is
 * added to the list and sent to the game. The time of a note serves as its key, which is why Add
 * keeps times apart and deletion searches by them.
 */
#include "practice/answers/Notes.h"

#include "practice/Make.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/Server.h"

using namespace std::chrono_literals;

static NOTE_DATA_S Write(std::string_view sender, std::string_view message, eNoteType type,
                         std::int64_t time) {
    // Whoever writes has been here at that time, so each note also updates when its sender was
    // last seen.
    People::WasHere(sender, time);
    return {.strName = Text<14>(Account::Name()),
            .strSender = Text<14>(sender),
            .strMessage = Text<31>(message),
            .byNoteType = U8(type),
            .time = I64(time)};
}

void Notes::Lend() {
    using enum eNoteType;
    // Oldest first: Add takes the last entry for the newest when it picks a time.
    received = {
        Write("Jorund",
              Line{"The frost giant is awake!", "서리 거인이 깨어났어요!", "Der Frostriese ist wach!"}, Raid,
              Now() - 2 * Day),
        Write("Gunnhild", "", Wanted, Now() - 11 * Hour),
        Write("Anselm",
              Line{"Thanks for lending me Keld!", "켈드 빌려줘서 고마워요!", "Danke, dass ich Keld hatte!"},
              Normal, Now() - 4 * Hour),
        Write("새벽별", "오늘 밤 레이드 같이 가요.", Normal, Now() - 3 * Hour)};
}

INSERT_NOTE_RES_S_TO_C Notes::Add(std::string_view sender, std::string_view message, eNoteType type) {
    // Notes are known by their times, so each has one of its own.
    std::int64_t last = received.empty() ? 0 : received.back().time;
    // With the last note at 100, a new one at 100 is moved to 101, and one at 105 keeps its time.
    return {.data = received.emplace_back(Write(sender, message, type, std::max(Now(), last + 1)))};
}

// Whoever gets a note answers it.
static void ExpectAnswer(const Person& person) {
    static constexpr Line Answers[] = {
        {"Good to hear from you!", "소식 반가워요!", "Schön, von dir zu hören!"},
        {"Tonight, after the soup.", "오늘 밤, 수프 먹고요.", "Heute Abend, nach der Suppe."},
        {"Ask me again tomorrow.", "내일 다시 물어봐 줘요.", "Frag mich morgen noch mal."},
        {"Ha! Tell that to Keld.", "하하! 켈드한테 말해 봐요.", "Ha! Sag das mal Keld."},
        {"Only if you bring the owl.", "부엉이를 데려온다면요.", "Nur wenn die Eule mitkommt."},
        {"I'll think about it.", "생각해 볼게요.", "Ich denke darüber nach."},
        {"You always say the best.", "말씀을 참 예쁘게 하세요.", "Das hast du schön gesagt."},
        {"Can't write, dragon outside.", "밖에 용이 있어서 못 써요.", "Keine Zeit, Drache vor der Tür"},
    };
    // Takes along only the name, since this runs fifteen seconds later, when the reference to the
    // person may no longer be good.
    Server::Later(15s, [name = person.name] {
        // One counter for everybody: the answers go round in order, whoever is written to, and the
        // ninth is the first again.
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
        // Checked before an answer is scheduled, so a refused note never gets one.
        if (!person || req.szMsg.Empty()) return Refused<INSERT_NOTE_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        ExpectAnswer(*person);
        // The player's own note isn't added to the received ones; it only goes back to the game in
        // this reply.
        return INSERT_NOTE_RES_S_TO_C{.data = {.strName = req.szFriendName,
                                               .strSender = Text<14>(Account::Name()),
                                               .strMessage = req.szMsg,
                                               .byNoteType = req.byType,
                                               .time = I64(Now())}};
    },
    [](const DELETE_NOTE_REQ_C_TO_S& req) {
        // Times are unique in the list, so this removes one note at most. Nothing removed means
        // that there was no such note.
        bool isThere = std::erase_if(notes->received, [&](auto& note) { return note.time == req.tTime; }) > 0;
        return isThere ? DELETE_NOTE_RES_S_TO_C{.time = req.tTime}
                       : Refused<DELETE_NOTE_RES_S_TO_C>(NET_RESULT::RES_FAILED);
    },
};
