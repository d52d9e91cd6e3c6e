/*
 * Keeps one flag for the extra mission of the current stage. Init sets where it starts, and
 * UpdatePerfectClear brings it up to date by the rule in the stage's row. Some rules are judged
 * afresh at each call, so the last call decides; others only add to what has happened so far and
 * rely on Init having run for this stage.
 */
#include "battle/PerfectClear.h"

#include "battle/Stage.h"
#include "battle/units/UnitMgr.h"

namespace {

bool m_byPerfectClear = false;

Row<CStageData> CurStageTbl() { return Stage::m_Stage ? Stage::m_Stage->tbl : nullptr; }

bool IsOwnHero(const Ref<CUnit>& unit) {
    // IsKnown comes first, as the actor can be nobody.
    return IsKnown(unit) && unit->m_eUnitType == eUnitType::Ally && !unit->IsPet();
}
bool IsActiveSkill(eActResultType type) {
    return type == eActResultType::eSkill_0 || type == eActResultType::eSkill_1;
}

template <class Fits> bool AllHeroes(const Fits& fits) {
    // Pets and others that aren't own heroes are passed over; with no hero at all the result is
    // true.
    return std::ranges::all_of(UnitMgr::Allies(),
                               [&](const Ref<CUnit>& unit) { return !IsOwnHero(unit) || fits(*unit); });
}

}

void PerfectClear::Init() {
    Row<CStageData> row = CurStageTbl();
    // Missions that forbid something start as fulfilled, all others as not yet fulfilled.
    m_byPerfectClear = row && (row->nClearProc == eStageClearType::None_Active ||
                               row->nClearProc == eStageClearType::None_Special);
}

bool PerfectClear::IsPerfectClear() { return m_byPerfectClear; }

void PerfectClear::UpdatePerfectClear(const Ref<CUnit>& actor, eActResultType type, bool bKillBoss) {
    Row<CStageData> row = CurStageTbl();
    if (!row) return;
    bool bSkill = IsOwnHero(actor) && IsActiveSkill(type);
    bool bSpecial = IsOwnHero(actor) && type == eActResultType::eSkill_Sp_0;
    switch (row->nClearProc) {
    case eStageClearType::All_Survive:
        m_byPerfectClear =
            std::ranges::all_of(UnitMgr::Allies(), [](const Ref<CUnit>& unit) { return unit->CanBattle(); });
        break;
    case eStageClearType::Keep_Party_Hp:
        m_byPerfectClear = AllHeroes([&](CUnit& unit) { return unit.HealthShare() >= row->fClearProc; });
        break;
    case eStageClearType::Not_All_Mem:
        // The number must match exactly: with 3 in the row, two heroes fail and so do four.
        m_byPerfectClear =
            std::ranges::count_if(UnitMgr::Allies(), IsOwnHero) == ToWhole<int>(row->fClearProc);
        break;
    // Once lost, this stays lost: false & anything is false.
    case eStageClearType::None_Active: m_byPerfectClear &= !bSkill; break;
    case eStageClearType::None_Special: m_byPerfectClear &= !bSpecial; break;
    // Once won, this stays won, and later calls without the boss's death can't undo it.
    case eStageClearType::Kill_Boss_Skill: m_byPerfectClear |= bKillBoss && bSkill; break;
    case eStageClearType::Kill_Boss_Special: m_byPerfectClear |= bKillBoss && bSpecial; break;
    case eStageClearType::Party_Make_Mon:
        m_byPerfectClear =
            AllHeroes([](const CUnit& unit) { return unit.Tbl()->unitDataType == eUnitDataType::Monster; });
        break;
    default: break;
    }
}
