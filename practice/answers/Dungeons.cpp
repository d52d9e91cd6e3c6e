/*
 * Three modes are registered here, each with an enter check and an end step, and the answers below
 * serve the lists, records and rewards that belong to them. Labyrinth and event dungeons share the
 * Climbs and Climb templates, which read and raise one number of won floors per dungeon in the
 * player's data. The endless dungeon keeps its numbers in endless, and its ranking is worked out
 * anew from the people and the player's record whenever it is needed. BeginDay has to run before
 * today's numbers are read or changed, or they would still be those of an earlier day.
 */
#include "data/tables/RewTbl.h"
#include "net/protocol/EndlessDungeon.h"
#include "net/protocol/User.h"
#include "practice/Answers.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Friends.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Modes.h"
#include "practice/answers/Player.h"

// The labyrinth and the event dungeons, where a floor opens when the one below has been won, and the endless
// dungeon with its daily ranking.

namespace {

using enum NET_RESULT;

// Floor upon floor

// Of a floor: its dungeon, and how many lie below it.
struct Place {
    int dungeon, floor;
};
Place PlaceInLabyrinth(const CStageData& stage) {
    // The order of the doors gives the dungeon's index in labyrinth_clear_data: Fire is 0, Earth
    // is 4.
    constexpr eAttribute doors[] = {eAttribute::Fire, eAttribute::Water, eAttribute::Tree, eAttribute::Iron,
                                    eAttribute::Earth};
    return {static_cast<int>(std::ranges::find(doors, stage.attribute) - doors), stage.nLabyrinthFloor - 1};
}
// EventD203 is the third floor of the second dungeon.
Place PlaceInEvent(const CStageData& stage) { return {stage.Code[6] - '1', stage.Code[8] - '1'}; }

template <Place (*PlaceOf)(const CStageData&), auto Record>
constexpr auto Climbs = [](const CStageData& stage, const ENTER_STAGE_REQ_C_TO_S&, ENTER_STAGE_RES_S_TO_C&) {
    auto [dungeon, floor] = PlaceOf(stage);
    // The record counts the floors won, so with 2 won the indices 0 to 2 may be entered, which are
    // the first three floors.
    return floor <= (player->data.*Record)[dungeon] ? RES_SUCCESS : RES_FAILED;
};
template <Place (*PlaceOf)(const CStageData&), auto Record> void Climb(const CStageData& stage) {
    auto [dungeon, floor] = PlaceOf(stage);
    auto& cleared = (player->data.*Record)[dungeon];
    // Only the lowest floor not yet won raises the record. With 2 won, index 2 makes it 3, while
    // winning index 0 again changes nothing.
    if (floor == cleared) cleared = floor + 1;
}

const Mode labyrinth{{.type = eStageType::Labyrinth,
                      .enter = Climbs<PlaceInLabyrinth, &USER_DATA_S::labyrinth_clear_data>,
                      .end = [](const CStageData& stage, bool hasWon, BATTLE_REWARD_RES_S_TO_C&) {
                          if (hasWon) Climb<PlaceInLabyrinth, &USER_DATA_S::labyrinth_clear_data>(stage);
                      }}};
const Mode eventDungeons{{.type = eStageType::EventDungeon,
                          .enter = Climbs<PlaceInEvent, &USER_DATA_S::byEventDungeon>,
                          .end = [](const CStageData& stage, bool hasWon, BATTLE_REWARD_RES_S_TO_C& res) {
                              if (hasWon) Climb<PlaceInEvent, &USER_DATA_S::byEventDungeon>(stage);
                              // Copied after Climb, so the reply already counts the floor just
                              // won; it is filled in after a defeat as well.
                              res.byEventDungeon = player->data.byEventDungeon;
                          }}};

// The endless dungeon

struct Run {
    int floor; // the last one that was won
    std::int64_t time;

    // The better run is the smaller one, so an ascending sort puts the best first: more floors
    // win, and at equal floors the shorter time.
    bool operator<(const Run& other) const {
        return floor != other.floor ? floor > other.floor : time < other.time;
    }
};

struct Endless {
    ENDLESS_DUNGEON_DATA_S data;
    // Tells which day the nToday fields belong to; BeginDay compares it with the clock.
    I64 day; // of today's record

    void Begin() { day = DayOf(Now()); }
    void Lend() {
        // The day is set to today, or the next BeginDay would settle the lent record at once.
        Begin();
        data.nJoinNum = 3;
        data.nToday_Record_Floor = 13;
        data.nToday_Record_Time = 421'350;
        data.nTotal_Record_Floor = 24;
        data.nTotal_Record_Time = 1'134'870;
        data.nOldRanking = 1'846;
        data.byRewardState = 1;
    }
    FIELDS(data, day)
};
Kept<Endless> endless;

Run RunOf(const Person& person) {
    // Worked out from rank and level, so a person has the same run at each call without its being
    // stored. Rank 7 and level 50 give luck 35 % 11 = 2, floor 20 + 1 = 21 and a time of 21 *
    // 31'740 = 666'540 milliseconds.
    int luck = person.rank * 5 % 11, floor = person.level * 2 / 5 + luck / 2;
    return {floor, std::int64_t(floor) * (29'000 + 1'370 * luck)};
}

struct Standing {
    const Person* person; // none for the player
    Run run;
};
// Goes by endless->day and not by the clock, so that BeginDay can still rank the day that has
// ended. The player is in the list only if he has won a floor on that day.
List<Standing> Standings() {
    constexpr int Milliseconds = 1000;
    List<Standing> all;
    for (const Person& person : People::All())
        if (Run run = RunOf(person); person.HasFoughtSince(BeginOf(endless->day), run.time / Milliseconds))
            all.push_back({&person, run});
    const ENDLESS_DUNGEON_DATA_S& own = endless->data;
    if (own.nToday_Record_Floor > 0)
        all.push_back({nullptr, {own.nToday_Record_Floor, own.nToday_Record_Time}});
    std::ranges::sort(all, std::less(), &Standing::run);
    return all;
}

void Rank() {
    List<Standing> all = Standings();
    // The player's entry is the one without a person. If there is none, his ranking becomes 0.
    auto own = std::ranges::find(all, nullptr, &Standing::person);
    ENDLESS_DUNGEON_DATA_S& data = endless->data;
    data.szUserName = player->data.chName;
    data.nRanking = own == all.end() ? 0 : People::RankAt(own - all.begin());
    data.byPercent = People::PercentAt(data.nRanking);
    data.byOldPercent = People::PercentAt(data.nOldRanking);
}

// At midnight the places are settled, and everybody begins anew.
void BeginDay() {
    if (endless->day == DayOf(Now())) return;
    ENDLESS_DUNGEON_DATA_S& data = endless->data;
    // A reward still open belongs to nOldRanking, so it has to go to the gifts before that number
    // is overwritten below.
    if (data.byRewardState)
        gifts->Keep(TierFor(data.nOldRanking, EndRewTbl::GetData),
                    {"Endless dungeon: not collected in time", "무한 던전: 받지 않은 보상",
                     "Endloser Kerker: nicht abgeholt"});
    // Has to come before the day and today's record change, as Standings reads both. After several
    // days away this still happens once, for the last day that was kept.
    Rank();
    data.nOldRanking = data.nRanking;
    // Whoever had no place, because he won nothing that day, has no reward waiting.
    data.byRewardState = data.nRanking != 0;
    endless->day = DayOf(Now());
    data.nToday_Record_Floor = 0;
    data.nToday_Record_Time = 0;
    data.nJoinNum = 0;
}

ENDLESS_DUNGEON_INFO_RES_S_TO_C Info() {
    BeginDay();
    Rank();
    return {.EndlessDungeonData = endless->data};
}

void Beat(I32& floor, I64& time, Run run) {
    // Floor 0 means no record yet. Against floor 13 in 421'350, floor 13 in 400'000 counts, but
    // floor 12 doesn't however fast it was, and an equal run changes nothing.
    if (floor != 0 && !(run < Run{floor, time})) return;
    floor = run.floor;
    time = run.time;
}

const Mode endlessDungeon{
    {.type = eStageType::EndlessDungeon,
     .enter =
         [](const CStageData& stage, const ENTER_STAGE_REQ_C_TO_S&, ENTER_STAGE_RES_S_TO_C&) {
             constexpr int First = 1;
             // The dungeon is entered at its first stage and nowhere else, so nJoinNum rises once
             // for each start.
             if (stage.wIdx != First) return RES_FAILED;
             BeginDay();
             endless->data.nJoinNum += 1;
             return RES_SUCCESS;
         },
     .end =
         [](const CStageData& stage, bool hasWon, BATTLE_REWARD_RES_S_TO_C&) {
             if (!hasWon) return;
             // A run may last past midnight. The old day is settled first, and the win then counts
             // for the new one.
             BeginDay();
             ENDLESS_DUNGEON_DATA_S& data = endless->data;
             Run run{stage.wIdx, Mode::report.nPlaytime};
             Beat(data.nToday_Record_Floor, data.nToday_Record_Time, run);
             Beat(data.nTotal_Record_Floor, data.nTotal_Record_Time, run);
             Server::Tell(Info());
         }}};

ENDLESS_DUNGEON_RANK_DATA_S RecordOf(const Standing& standing, int rank) {
    ENDLESS_DUNGEON_RANK_DATA_S record{.nRanking = I32(rank),
                                       .nTime = I64(standing.run.time),
                                       .nFloor = I32(standing.run.floor),
                                       .nJoinNum = I32(2)};
    record.szUserName = standing.person ? Text<14>(standing.person->name) : player->data.chName;
    record.byLevel = standing.person ? U8(standing.person->level) : player->data.byLevel;
    record.LeaderUnitData = People::InRanking(standing.person ? standing.person->Leader() : heroes->Face());
    return record;
}

TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C RankAll() {
    TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C res;
    List<Standing> all = Standings();
    for (int i = 0; i < std::min(std::ssize(all), std::ssize(res.aRankData)); ++i)
        res.aRankData[i] = RecordOf(all[i], i + 1);
    return res;
}

FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C RankFriends() {
    FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C res{.byEnd = U8(1)};
    List<Standing> all = Standings();
    List<ENDLESS_DUNGEON_RANK_DATA_S> records;
    // i runs over everybody, so friends keep their rank among all. The player has no person and is
    // left out, which also keeps the name from being read through null.
    for (int i = 0; i < std::ssize(all); ++i)
        if (all[i].person && friends->Has(all[i].person->name))
            records.push_back(RecordOf(all[i], People::RankAt(i)));
    res.wCnt = Fill(res.aRankData, records);
    return res;
}

}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) { return Info(); },
    // The game has raised its own record; what counts are the floors that were won here.
    [](const LABYRINTH_DUNGEON_DATA_C_TO_S&) {
        return LABYRINTH_DUNGEON_DATA_S_TO_C{.nDungeonClearData = player->data.labyrinth_clear_data};
    },
    [](const ENDLESS_DUNGEON_RANK_INFO_REQ_C_TO_S& req) {
        BeginDay();
        return req.byRankType == 0 ? Replies(RankAll()) : Replies(RankFriends());
    },
    [](const RECEIVE_ENDLESS_DUNGEON_REWARD_REQ_C_TO_S&) {
        // After midnight an uncollected reward moves to the gifts here, and what is handed out
        // below is that of the day just settled.
        BeginDay();
        ENDLESS_DUNGEON_DATA_S& data = endless->data;
        // The flag is read and cleared in one step, so a second request is refused.
        if (!std::exchange(data.byRewardState, U8(0)))
            return Refused<RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C>(RES_ALREADY_RECEIVED_REWARD);
        RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C res;
        bag->Win(TierFor(data.nOldRanking, EndRewTbl::GetData), res.aGacha);
        return res;
    },
};
