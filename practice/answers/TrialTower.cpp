/*
 * Keeps the player's way up the trial towers: which floor he may enter next, and how many entries
 * he has left today. It all stands in the kept record tower, which the battle mode and the answers
 * share. Enter renews the day, checks the floor and takes an entry; End writes down a victory.
 * LevelOf finds the tower that a stage belongs to, and Level says which fields of the record go
 * with it.
 */
#include "practice/answers/TrialTower.h"

#include "data/tables/VipTbl.h"
#include "modes/TrialTower.h"
#include "net/protocol/User.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Modes.h"
#include "practice/answers/Parties.h"
#include "practice/answers/Player.h"

namespace {

// A tower, with the fields for its record and its entries. The record is the distance of the open
// floor from firstFloor, so it is also the number of floors cleared.
struct Level {
    std::string_view firstFloor;
    U16 TRIAL_TOWER_DATA_S::*record;
    U8 TRIAL_TOWER_DATA_S::*entries;
};
using Data = TRIAL_TOWER_DATA_S;
// LevelOf takes the first match, so the towers must stand from the highest stage index to the
// lowest. With first floors at 300, 200 and 100, stage 205 gives -95, then 5, and belongs to the
// second. In the opposite order it would match the tower at 100.
constexpr Level levels[] = {
    {"TowerE000", &Data::wTrialtower_extreme, &Data::byTrialtower_ECnt},
    {"TowerH000", &Data::wTrialtower_hard, &Data::byTrialtower_HCnt},
    {"TowerN000", &Data::wTrialtower_normal, &Data::byTrialtower_NCnt},
};
int FloorOf(const CStageData& stage, const Level& level) {
    return stage.wIdx - StageTbl::GetData(level.firstFloor)->wIdx;
}
// The result is used unchecked: the stage must not lie below the last tower's first floor.
const Level& LevelOf(const CStageData& stage) {
    return *std::ranges::find_if(levels, [&](const Level& level) { return FloorOf(stage, level) >= 0; });
}

// Judges the current normal party without its pet. Places where no hero is found are left out.
bool Admits(const CStageData& floor) {
    const auto& set = parties->sets[eParty::Normal];
    List<Row<CUnitData>> party;
    for (int place = 0; place < static_cast<int>(ePartyPos::Pet); ++place)
        if (const UNIT_DATA_S* hero = heroes->Find(set.aParty[set.byCurPartyIdx][place]))
            party.push_back(UnitTbl::GetData(hero->wIdx));
    return TrialTower::Admits(floor, party);
}

template <class Reply> void TellEntries(Reply& res) {
    res.byTrialNCnt = tower->data.byTrialtower_NCnt;
    res.byTrialHCnt = tower->data.byTrialtower_HCnt;
    res.byTrialECnt = tower->data.byTrialtower_ECnt;
}

NET_RESULT Enter(const CStageData& stage, const ENTER_STAGE_REQ_C_TO_S&, ENTER_STAGE_RES_S_TO_C& res) {
    // Comes before the count is read, so that whoever enters just after midnight has his new
    // entries.
    tower->Renew();
    const Level& level = LevelOf(stage);
    U8& entries = tower->data.*level.entries;
    // Neither a cleared floor nor one further up will do, just the one that the record points to.
    if (FloorOf(stage, level) != tower->data.*level.record || !Admits(stage))
        return NET_RESULT::RES_INVALID_STAGE_INDEX;
    if (entries == 0) return NET_RESULT::RES_WRONG_TRIAL_COUNT;
    // Taken on entering, and End gives nothing back, so a lost battle costs an entry too.
    entries -= 1;
    TellEntries(res);
    return NET_RESULT::RES_SUCCESS;
}

void End(const CStageData& stage, bool hasWon, BATTLE_REWARD_RES_S_TO_C& res) {
    const Level& level = LevelOf(stage);
    // After a victory on floor 4 the record is 5, which is what Enter asks for next. A defeat
    // leaves it alone.
    if (hasWon) tower->data.*level.record = FloorOf(stage, level) + 1;
    TellEntries(res);
    res.wTrialtower_normal = tower->data.wTrialtower_normal;
    res.wTrialtower_hard = tower->data.wTrialtower_hard;
    res.wTrialtower_extreme = tower->data.wTrialtower_extreme;
}

}

// Renew sets the entries anew, so it has to come before ClimbTo, which sees to it that there is at
// least one.
void TowerRecords::Lend() {
    Renew();
    ClimbTo(*StageTbl::GetData("TowerN013"));
}

void TowerRecords::ClimbTo(const CStageData& floor) {
    const Level& level = LevelOf(floor);
    // Without the 1 that End adds, since this floor is still to be cleared.
    data.*level.record = FloorOf(floor, level);
    data.*level.entries = std::max<int>(data.*level.entries, 1);
}

bool TowerRecords::Renew() {
    constexpr int EachDay = 5;
    // The record holds the midnight at which the next entries are due. While it is 0, they are due
    // at once.
    if (Now() < data.tTrialtower_day) return false;
    // Counted from today, not from the time that was kept: after three days away there is one
    // renewal, and entries left over don't add up.
    data.tTrialtower_day = BeginOf(DayOf(Now()) + 1);
    for (const Level& level : levels)
        data.*level.entries =
            User::MostEntries(EachDay, eVipContentsType::eVCT_TrialTower, player->data.nVipGrade);
    return true;
}

static const Mode mode{{.type = eStageType::TrialTower, .enter = Enter, .end = End}};

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        tower->Renew();
        return TRIAL_TOWER_INFO_RES_S_TO_C{.tower = tower->data};
    },
    // The game asks every minute, and hears of the new day.
    [](const SERVER_TIME_REQ_C_TO_S&) -> Replies {
        if (!tower->Renew()) return {};
        return TRIAL_TOWER_INFO_RES_S_TO_C{.tower = tower->data};
    },
};
