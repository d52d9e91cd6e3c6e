#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Parties.h"
#include "practice/answers/Player.h"
#include "practice/raid/Fight.h"

// The room in which the player and four others gather for a real-time raid. Whoever has come first is its
// master.

using namespace std::chrono_literals;

namespace {

// Rooms differ, and take turns.
struct Course {
    int before;            // so many are there before the player
    int leaver = -1;       // one of the others doesn't stay to the end
    float leavesAfter = 0; // seconds of the battle
};
constexpr Course courses[] = {{2}, {1, 0, 20}, {0, 3, 15}, {4}};

struct Room {
    int number = 0; // there have been so many
    bool isOpen = false, isPlayerReady = false;
    Row<CStageData> stage;
    Course course;
    Fight::Members members;
    int present = 0, master = 0;
};
Room room;

// Who comes

// None when his party has no leader.
const UNIT_DATA_S* OwnHero() {
    const auto& set = parties->sets[eParty::Normal];
    return heroes->Find(set.aLeader[set.byCurPartyIdx]);
}

RAID_MEMBER_DATA_S Player() {
    const UNIT_DATA_S& hero = *OwnHero();
    return {.szName = player->data.chName,
            .byLevel = player->data.byLevel,
            .unit = hero,
            .equip = bag->WornBy(hero)};
}

RAID_MEMBER_DATA_S Other(const Person& person) {
    Person::Party party = person.GetParty();
    return {.szName = Text<14>(person.name),
            .byLevel = U8(person.level),
            .nRank = I32(person.rank),
            .unit = party.units[party.leader],
            .equip = party.equip[party.leader]};
}

// Of those who are a match for the boss, the ones who need him most; others each time.
const Person& Choose(int place) {
    constexpr int Regulars = 7;
    std::span all = People::All();
    auto matches = std::ranges::count_if(
        all, [](const Person& person) { return person.level > room.stage->aMobInfo[0].nBaseLv; });
    return all[std::max<std::ptrdiff_t>(matches, Regulars) - 1 - (room.number + place) % Regulars];
}

void Open(Row<CStageData> stage) {
    int number = room.number + 1;
    room = {.number = number,
            .isOpen = true,
            .stage = stage,
            .course = courses[(number - 1) % std::size(courses)]};
    for (int place = 0; place < std::ssize(room.members); ++place)
        room.members[place] = place == room.course.before ? Player() : Other(Choose(place));
    room.members[0].byMaster = 1;
    room.present = room.course.before + 1;
}

void Close() {
    if (std::exchange(room.isOpen, false)) Fight::End();
}

// What happens there

// Nothing when the player has left by then.
void Later(std::chrono::milliseconds time, void (*event)()) {
    Server::Later(time, [event, number = room.number] {
        if (room.isOpen && room.number == number) event();
    });
}

INDUN_ENTER_WAIT_RES_S_TO_C WhoIsThere() {
    INDUN_ENTER_WAIT_RES_S_TO_C res{.nInDunIdx = I32(room.number)};
    std::copy_n(room.members.begin(), room.present, res.aMember.begin());
    return res;
}

INDUN_MASTER_INFO_RES_S_TO_C MasterIs(int place) { return {.szMasterName = room.members[place].szName}; }

void AwaitNext();
void ComeIn() {
    ++room.present;
    Server::Tell(WhoIsThere());
    AwaitNext();
}
void Enter() {
    Server::Tell(MasterIs(room.master));
    Server::Tell(INDUN_ENTER_RES_S_TO_C());
}
void AwaitNext() {
    bool isFull = room.present == std::ssize(room.members);
    isFull ? Later(1s, Enter) : Later(700ms + room.present * 400ms, ComeIn);
}

// The master's phone takes over from whoever was master before. So one who leaves is master for a moment, and
// his hero goes on. Where the player isn't master, other phones see to that.
void LetGo(int leaver) {
    if (room.master == leaver)
        room.master = leaver == 0 ? 1 : 0;
    else if (room.master != room.course.before)
        return;
    for (int place : {leaver, room.master}) {
        Fight::SetMaster(MasterIs(place));
        Server::Tell(MasterIs(place));
    }
}

// False when the battle is over, or the player's line is broken.
bool GoOn(float seconds) {
    if (room.course.leaver >= 0 && Fight::Seconds() > room.course.leavesAfter)
        LetGo(std::exchange(room.course.leaver, -1));
    bool goesOn = Server::IsHeard(LINE::BATTLE) && Fight::Advance(seconds);
    if (!goesOn) Close();
    return goesOn;
}

void Begin() {
    Fight::Begin(room.stage, room.number, room.members, MasterIs(room.master));
    Server::Tell(INDUN_START_BATTLE_RES_S_TO_C());
    Server::Repeat(33ms, [number = room.number](float seconds) {
        return room.isOpen && room.number == number && GoOn(seconds);
    });
}

}

static const Answers answers{
    [](const INDUN_ENTER_WAIT_REQ_C_TO_S& req) {
        Close();
        Row<CStageData> stage = StageTbl::GetData(static_cast<std::uint16_t>(req.nStageIdx));
        bool canEnter = stage && stage->StageType == eStageType::RealTimeRaid && OwnHero() &&
                        player->data.byRealRaidCnt > 0;
        if (!canEnter) return Refused<INDUN_ENTER_WAIT_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        Open(stage);
        AwaitNext();
        return WhoIsThere();
    },
    [](const INDUN_READY_COMPLETE_REQ_C_TO_S& req) {
        if (!room.isOpen || req.nInDunIdx != room.number || std::exchange(room.isPlayerReady, true))
            return Refused<INDUN_READY_COMPLETE_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        Later(1s, Begin); // the others have slower phones
        return INDUN_READY_COMPLETE_RES_S_TO_C();
    },
    [](const INDUN_LEAVE_DUNGEON_REQ_C_TO_S&) {
        Close();
        return INDUN_LEAVE_DUNGEON_RES_S_TO_C();
    },
};
