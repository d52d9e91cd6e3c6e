#include "arena/BattleArena.h"
#include "battle/Stage.h"
#include "core/Language.h"
#include "core/debug/CpDebug.h"
#include "data/tables/BArenaTbl.h"
#include "net/Net.h"
#include "player/User.h"

// What a place in the ranking is called, and its badge.

using enum eBA_Class;

constexpr int Classes = static_cast<int>(GRADE_BRONZE_3);

// Who has never fought begins the better, the further he has come in the world.
static eBA_Class FirstClass() {
    int nClass = User::data.byBattleArena_Class;
    if (nClass >= 1 && nClass <= Classes) return eBA_Class(nClass);
    if (Stage::CheckStageClear("Stage2009")) return GRADE_BRONZE_1;
    return Stage::CheckStageClear("Stage1009") ? GRADE_BRONZE_2 : GRADE_BRONZE_3;
}

eBA_Class BattleArena::GetArenaClass(int nRank) {
    if (nRank == 0) return FirstClass();
    for (int i = 0; i < BArenaTbl::GetCount(); ++i) {
        const CBArenaData& row = *BArenaTbl::GetData(i);
        if (row.nType == Net::m_GameServer.byWorldID && row.nStart_Rank <= nRank && nRank <= row.nEnd_Rank)
            return eBA_Class((row.nIdx - 1) % Classes + 1);
    }
    return eBA_Class::CNT;
}

// All worlds have the same ones; the lowest stands for what is no class.
static Row<CBArenaData> RowOf(eBA_Class eClass) {
    auto nClass = static_cast<int>(eClass);
    return BArenaTbl::GetData((nClass >= 1 && nClass <= Classes ? nClass : Classes) - 1);
}

std::string_view BattleArena::GetArenaClassString(eBA_Class eClass) {
    if (Row<CBArenaData> row = RowOf(eClass)) return row->Name[CurLanguage];
    CpDebug::Log("GetArenaClassString");
    return "NotData";
}

std::string_view BattleArena::GetArenaClassSpriteName(eBA_Class eClass) {
    Row<CBArenaData> row = RowOf(eClass);
    return row ? row->Icon : "";
}

int BattleArena::CalcBattleArenaPartyCnt(int nRanking) {
    // The last class in which so many fight.
    constexpr std::pair<eBA_Class, int> steps[] = {
        {GRADE_CHALLENGER_1, 5}, {GRADE_CHALLENGER_3, 4}, {GRADE_MASTER_3, 3}, {GRADE_DIA_3, 2}, {CNT, 1}};
    eBA_Class eClass = GetArenaClass(nRanking);
    return std::ranges::find_if(steps, [&](auto& step) { return eClass <= step.first; })->second;
}
void BattleArena::CalcBattleArenaPartyCnt() {
    PartyCnt = CalcBattleArenaPartyCnt(User::BattleArenaData.nRanking);
}
