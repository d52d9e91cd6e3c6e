/*
 * Picks the sentences that units speak in a stage and hands them, with a delay, to the speaker's
 * HeadInfo. They come from the units' table rows: enemies' stage lines are keys looked up through
 * S_KW, while the leader's are used as they stand, by language. A unit without a HeadInfo stays
 * silent, and a row without a sentence is passed over.
 */
#include "battle/stage/BattleLines.h"

#include "battle/Stage.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/units/UnitMgr.h"
#include "core/Language.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"

namespace {

bool IsSaid(std::string_view strLine) { return !strLine.empty() && strLine != NoCode; }

void Say(const Ref<CUnit>& unit, std::string_view strLine, float fDelay) {
    if (unit->m_HeadInfo) unit->m_HeadInfo->ProcMent(strLine, fDelay);
}

// Takes the first known leader of the side, and with a code only one whose row has that code; null
// when there is none.
Ref<CUnit> LeaderOf(const List<Ref<CUnit>>& side, std::optional<std::string_view> strCode = {}) {
    auto found = std::ranges::find_if(side, [&](const Ref<CUnit>& unit) {
        return IsKnown(unit) && unit->m_bLeader && (!strCode || unit->Tbl()->Code == *strCode);
    });
    return found == side.end() ? nullptr : *found;
}

}

bool Stage::IsHeard(std::string_view strEvent) {
    return Settings::Text(fmt::format("{}{}", strEvent, User::PlayerPrefsID())) == "1";
}

void Stage::SayEntryLine() {
    Ref<CUnit> leader = LeaderOf(UnitMgr::Allies());
    if (CurLanguage != eLanguage::KR || !leader) return;
    CpTweenCmd::Sound(leader->Tbl()->EnterExploreSound, 1);
    if (std::string_view strLine = leader->Tbl()->aExploreStart[CurLanguage]; IsSaid(strLine))
        Say(leader, strLine, 1);
}

void Stage::SayStageLines() {
    constexpr float PerSecond = 1000;
    bool bKnown = IsHeard(m_Stage->tbl->strClearEvent);
    for (const Ref<CUnit>& enemy : UnitMgr::Enemies()) {
        if (!IsKnown(enemy)) continue;
        // The cooltime is divided by 1000, so a line with 1500 is said after 1.5 seconds.
        for (const CUnitData::S_Lines& line :
             bKnown ? enemy->Tbl()->aStageLine : enemy->Tbl()->aStageFirstLine)
            if (IsSaid(line.strLine)) Say(enemy, S_KW::Get(line.strLine), line.fCooltime / PerSecond);
    }
}

// These were only written in Korean.
void Stage::SayLeaderLines() {
    Ref<CUnit> leader = LeaderOf(UnitMgr::Allies());
    if (CurLanguage != eLanguage::KR || !leader) return;
    const CUnitData& row = *leader->Tbl();
    std::string_view strCall = row.aStartEvent[CurLanguage], strAnswer = row.aStartTarget[CurLanguage];
    Ref<CUnit> known = LeaderOf(UnitMgr::Enemies(), row.EventLineCode);
    // A call needs its answer: unless this enemy is there and both sentences exist, the leader
    // falls back on his battle start line, and that only while CurProcCnt() is 1.
    if (known && IsSaid(strCall) && IsSaid(strAnswer)) {
        Say(leader, strCall, 0.5f);
        Say(known, strAnswer, 0.8f);
    } else if (m_Stage->CurProcCnt() == 1 && IsSaid(row.aBattleStart[CurLanguage])) {
        Say(leader, row.aBattleStart[CurLanguage], 0);
        SoundMgr::PlayGameEffectSound(row.BattleStartSound, 0.5f);
    }
}
