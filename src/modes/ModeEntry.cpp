/*
 * Prepares the shared state that the party window and the battle read once a stage is chosen.
 * Choose looks up the mode's row in Ways and sets the area, stage, party window state and request
 * accordingly. EnterMatch skips that table and asks the server for the battle directly.
 */
#include "modes/ModeEntry.h"

#include "battle/Stage.h"
#include "battle/stage/Requests.h"
#include "battle/stage/SetMatch.h"
#include "core/debug/CpDebug.h"
#include "party/CpUI_Party.h"
#include "party/Party.h"
#include "player/User.h"
#include "player/model/CArea.h"

namespace {

using enum CpUI_Party::eState;
// None leaves the matter alone, First stands for 0 whatever was chosen, and Chosen passes on the
// caller's nIdx.
enum class eNumber { None, First, Chosen };

struct Way {
    eStageType mode;
    bool bFromMap;                           // the player comes back to the area where he was
    eNumber index;                           // which of the area's stages it is for the party window
    std::optional<CpUI_Party::eState> state; // the others find theirs by the kind of stage
    eNumber asks; // what the server hears; it answers with friends who may come along
};
constexpr Way Ways[] = {
    {eStageType::TrialTower, true, eNumber::First, EnterTrialTower, eNumber::Chosen},
    {eStageType::EventDungeon, true, eNumber::Chosen, EnterEventDungeon, eNumber::Chosen},
    {eStageType::DefenseDungeon, false, eNumber::None, {}, eNumber::Chosen},
    {eStageType::Wanted, false, eNumber::None, {}, eNumber::Chosen},
    {eStageType::GuildRaid, true, eNumber::First, EnterGuildRaid, eNumber::First},
    {eStageType::Labyrinth, true, eNumber::Chosen, EnterLabyrinth, eNumber::Chosen},
    {eStageType::RealTimeRaid, true, eNumber::Chosen, EnterRealTimeRaid, eNumber::None},
    {eStageType::HallOfHeroes, true, eNumber::None, {}, eNumber::First},
};

}

Shared<CStage> ModeEntry::NewStage(Row<CStageData> tbl) {
    auto stage = Shared<CStage>::Make();
    stage->tbl = tbl;
    stage->code = tbl->Code;
    return stage;
}

void ModeEntry::Choose(eStageType mode, const Shared<CStage>& stage, int nIdx) {
    // The result of the search is used directly, so every mode that is passed in needs a row in
    // Ways.
    const Way& way = *std::ranges::find(Ways, mode, &Way::mode);
    if (!way.bFromMap) User::CurArea = nullptr;
    Stage::m_Stage = stage;
    // In the trial tower with nIdx 37, the party window gets index 0, while the request below
    // carries 37.
    if (way.index != eNumber::None) Party::m_nCurrentStageIndex = way.index == eNumber::First ? 0 : nIdx;
    if (way.state) CpUI_Party::UIState = *way.state;
    if (way.asks != eNumber::None) Party::SendExplorerInfoReq(way.asks == eNumber::First ? 0 : nIdx);
}

void ModeEntry::EnterMatch(std::string_view strStage, const Shared<CBAUserInfo>& opponent) {
    Row<CStageData> tbl = StageTbl::GetData(strStage);
    // An unknown stage is logged by its code and leaves the current area, stage and opponent
    // untouched.
    if (!tbl) return CpDebug::Log(strStage);
    User::CurArea = nullptr;
    Stage::m_Stage = NewStage(tbl);
    // Stage and opponent are in place before the request to enter goes out.
    Stage::m_SetMatch.Enemy = opponent;
    Stage::SendEnterStage();
}
