/*
 * Shows, sorts and changes the comments on each hero's board. On builds a board afresh for each
 * request: the others' comments are computed from the time and the hero's code, then the player's
 * own are added, and last his praises are counted in. Page sorts the result and cuts out what the
 * game asked for. Write, Recommend and Delete check the request, change the kept lists and answer
 * with a first page that already shows the change.
 */
#include "data/tables/SlangTbl.h"
#include "net/protocol/CharBoard.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

#include <numeric>

// What is written about heroes. Others write all the time, about some heroes more than about others; only
// what the player writes and praises is kept.

namespace {

using enum NET_RESULT;
using enum eCharBoardLoadType;
using Comment = CHARBOARD_DATA_S;
using Comments = List<Comment>;

// A comment, and whose board it hangs on.
struct Pinned {
    // In praised, the comment holds only its writer and time, which is all IsSame needs to find it
    // again.
    Text<10> hero;
    Comment comment;
    FIELDS(hero, comment)
};

struct HeroBoards {
    List<Pinned> own, praised;
    FIELDS(own, praised)
};
Kept<HeroBoards> boards;

constexpr Line Lines[] = {
    {"My first. Never regretted it.", "첫 영웅인데 후회 없어요.", "Mein erster Held. Nie bereut."},
    {"Skill two is worth every coin!", "두 번째 스킬은 값을 해요!", "Skill zwei lohnt sich immer!"},
    {"보스전에서 정말 든든해요."},
    {"Give a shield and a good cook.", "방패와 좋은 요리사를 붙여요.", "Braucht Schild und guten Koch."},
    {"Better with an owl around.", "부엉이와 함께면 더 좋아요.", "Mit einer Eule noch besser."},
    {"Wer braucht da einen Arzt?"},
    {"속도 룬 추천합니다!"},
    {"Strong in the tower, slow home", "탑에서 강하고 귀가는 느려요", "Im Turm stark, sonst gemütlich"},
    {"Who else likes the hat?", "모자 예쁘지 않아요?", "Wer mag den Hut noch?"},
    {"Needs level 50. Then: wow.", "50레벨부터 진짜예요.", "Ab Stufe 50: wow."},
    {"아레나에서는 조금 아쉬워요."},
    {"Saved my party twice today.", "오늘 파티를 두 번 구했어요.", "Hat uns heute zweimal geholfen"},
    {"More lines for this one!", "대사 좀 늘려 주세요!", "Mehr Text für diesen Helden!"},
};

// Somebody comes by every few hours, and the time says who he is and what he thinks.
Comments ByOthers(std::string_view hero) {
    // Amounts says how many pauses back a board reaches: 45 of five hours each are a little over
    // nine days.
    constexpr int Amounts[] = {45, 12, 170, 75}, Pause = 5 * Hour;
    constexpr int Most = 9999, Fans = 120;
    // The sum of the code's letters gives each hero a fixed number. A sum of 402 leaves 2 when
    // divided by 4 and so brings 170 comments.
    int kind = std::accumulate(hero.begin(), hero.end(), 0);
    std::span people = People::All();
    Comments comments;
    std::int64_t last = Now() / Pause;
    for (std::int64_t turn = last; turn > last - Amounts[kind % std::ssize(Amounts)]; --turn) {
        // Everything about a comment follows from its turn and the hero, with nothing rolled, so
        // it looks the same at each request and a praise can find it later. Changing the order or
        // number of the people gives old comments other writers, and kept praises would then miss
        // them.
        std::int64_t any = turn * 7 + kind;
        // Turns up to ten back are left out, so such a comment is at least 55 hours old.
        bool isCelebrated = turn % 41 == 0 && last - turn > 10; // such praise takes some days
        const Person& writer = people[any % std::ssize(people)];
        comments.push_back({.szName = Text<14>(writer.name),
                            .szContents = Text<31>(Lines[any % std::ssize(Lines)]),
                            .byLv = U8(writer.level),
                            .nRecommend = I32(isCelebrated ? Most : any * any % Fans),
                            .tLogTime = I64(turn * Pause)});
    }
    return comments;
}

bool IsSame(const Comment& one, const Comment& other) {
    return one.szName == other.szName && one.tLogTime == other.tLogTime;
}

Comments On(const Text<10>& hero) {
    Comments comments = ByOthers(ToText(hero));
    // The own comments come before the praises are counted, so a praise can reach them too.
    for (const Pinned& own : boards->own)
        if (own.hero == hero) comments.push_back(own.comment);
    for (const Pinned& praised : boards->praised)
        for (Comment& comment : comments)
            if (praised.hero == hero && IsSame(praised.comment, comment)) comment.nRecommend += 1;
    return comments;
}

// The first page, or the one behind a comment.
template <class Reply>
Reply Page(const Text<10>& hero, int type, int result = 0, const Comment* last = nullptr) {
    // Any type other than these two sorts by praise.
    bool isByDay = type == I32(eCL_Day) || type == I32(eCL_More_Day);
    auto place = [=](const Comment& comment) {
        // Both values are negated so that an ascending sort puts the most praised first and, among
        // equals, the newest.
        return std::pair(isByDay ? 0 : -comment.nRecommend, -comment.tLogTime);
    };
    Comments comments = On(hero);
    // Drops the last comment shown and all before it. Behind one with 40 praises written at 900,
    // another with 40 from 800 stays, while one with 41 goes.
    if (last) std::erase_if(comments, [&](const Comment& each) { return place(each) <= place(*last); });
    std::ranges::sort(comments, {}, place);
    Reply res{{I32(result)}};
    Fill(res.aCharBoardData, comments);
    return res;
}

CHARBOARD_INFO_RES_S_TO_C Tell(const CHARBOARD_INFO_REQ_C_TO_S& req) {
    int type = req.byLoadType;
    // Praise and time are enough, as place looks at nothing else.
    Comment last{.nRecommend = req.nRecommend, .tLogTime = req.tLogTime};
    bool isFirst = type == I32(eCL_Day) || type == I32(eCL_Recommend);
    return Page<CHARBOARD_INFO_RES_S_TO_C>(req.szUnitBaseCode, type, type, isFirst ? nullptr : &last);
}

CHARBOARD_WRITE_RES_S_TO_C Write(const CHARBOARD_WRITE_REQ_C_TO_S& req) {
    constexpr int MostADay = 10;
    if (req.szContents.Empty() || SlangTbl::IsBanned(ToText(req.szContents)))
        return Refused<CHARBOARD_WRITE_RES_S_TO_C>(RES_FAILED);
    // Counts the kept comments of the day, so deleting one makes room for another. The tenth is
    // still accepted, the eleventh refused.
    auto isOfToday = [](const Pinned& own) { return DayOf(own.comment.tLogTime) == DayOf(Now()); };
    if (std::ranges::count_if(boards->own, isOfToday) >= MostADay)
        return Refused<CHARBOARD_WRITE_RES_S_TO_C>(RES_CHARBOARD_WRITE_END);
    boards->own.push_back({req.szUnitBaseCode,
                           {.szName = player->data.chName,
                            .szContents = req.szContents,
                            .byLv = player->data.byLevel,
                            .tLogTime = I64(Now())}});
    Happened(eQuestGoal::Use_CharBoard);
    return Page<CHARBOARD_WRITE_RES_S_TO_C>(req.szUnitBaseCode, req.byLoadType);
}

CHARBOARD_RECOMMEND_RES_S_TO_C Recommend(const CHARBOARD_RECOMMEND_REQ_C_TO_S& req) {
    Pinned praised{req.szUnitBaseCode, {.szName = req.szWriter, .tLogTime = req.tLogTime}};
    // A comment can be praised once; the check comes before the new praise is stored, or it would
    // find itself.
    for (const Pinned& before : boards->praised)
        if (before.hero == praised.hero && IsSame(before.comment, praised.comment))
            return Refused<CHARBOARD_RECOMMEND_RES_S_TO_C>(RES_CHARBOARD_SAME_RECOMMEND);
    boards->praised.push_back(praised);
    return Page<CHARBOARD_RECOMMEND_RES_S_TO_C>(req.szUnitBaseCode, req.byLoadType);
}

CHARBOARD_DELETE_RES_S_TO_C Delete(const CHARBOARD_DELETE_REQ_C_TO_S& req) {
    // The list holds only what the player wrote, so hero and time suffice and others' comments
    // can't be reached.
    auto count = std::erase_if(boards->own, [&](const Pinned& own) {
        return own.hero == req.szUnitBaseCode && own.comment.tLogTime == req.tLogTime;
    });
    if (count == 0) return Refused<CHARBOARD_DELETE_RES_S_TO_C>(RES_FAILED);
    return Page<CHARBOARD_DELETE_RES_S_TO_C>(req.szUnitBaseCode, req.byLoadType);
}

}

static const Answers answers{
    [](const CHARBOARD_INFO_REQ_C_TO_S& req) { return Tell(req); },
    [](const CHARBOARD_WRITE_REQ_C_TO_S& req) { return Write(req); },
    [](const CHARBOARD_RECOMMEND_REQ_C_TO_S& req) { return Recommend(req); },
    [](const CHARBOARD_DELETE_REQ_C_TO_S& req) { return Delete(req); },
};
