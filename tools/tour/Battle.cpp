#include "tour/Battle.h"

#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Highlight.h"
#include "battle/stage/Requests.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Speed.h"
#include "battle/units/UnitMgr.h"
#include "data/tables/StageTbl.h"
#include "platform/tasks/Clock.h"
#include "scenes/CpUI_Loading.h"
#include "tour/Playing.h"

namespace {

bool IsIn(Stage::eState state) { return Stage::m_eState == state && !CpUI_Loading::IsShow(); }
bool IsOver() { return RewardSys::m_eType != RewardSys::eType::CNT; }
bool DoesAnybody(eUnitState state, eUnitType side) {
    return std::ranges::any_of(UnitMgr::Units(), [=](const Ref<CUnit>& unit) {
        return unit->m_eUnitType == side && unit->m_eUnitState == state;
    });
}

struct Moment {
    std::string_view name;
    bool (*HasCome)();
    float fLater = 0; // seconds until it looks best
};
constexpr Moment moments[] = {
    {"battle-way", [] { return IsIn(Stage::eState::Explore); }, 1},
    {"battle-meeting", [] { return IsIn(Stage::eState::MeetEnemy); }, 1},
    {"battle-blow", [] { return DoesAnybody(eUnitState::Struck, eUnitType::Enemy); }, 0.06f},
    {"battle-skill", [] { return DoesAnybody(eUnitState::Skill, eUnitType::Ally); }, 0.6f},
    {"battle-closeup", [] { return Stage::m_eHighlight == eHighlight::Start; }, 1},
    {"battle-special", [] { return Stage::m_eHighlight == eHighlight::Step_2; }, 0.1f},
    {"battle-boss", [] { return Stage::Boss() && IsIn(Stage::eState::MeetEnemy); }, 2},
    {"battle-end", IsOver, 1},
};

// The first hero who can, as soon as the others have had their moment.
void UseSpecialSkill() {
    constexpr int Special = 6;
    if (!Stage::IsBattleState() || Stage::m_SkillReserve.IsValid()) return;
    for (int i = 0; i < UnitMgr::GetAllyCnt(); ++i) {
        CUnit& hero = *UnitMgr::GetAllyAt(i);
        if (!hero.CanUseSkill() || !hero.Skill()[Special].IsValid()) continue;
        hero.m_UnitInfo->data.nSpecial = SpecialGageMax;
        return Stage::ReserveSkillStart(i, Special);
    }
}

}

bool WatchBattle(const std::function<void(std::string_view screen)>& look) {
    constexpr float Longest = 300;
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = StageTbl::GetData("Stage6009");
    Stage::m_Stage->code = Stage::m_Stage->tbl->Code;
    if (!Stage::SendEnterStage()) return false;
    Playing::AdvanceUntil([] { return IsIn(Stage::eState::Explore); });
    Stage::SetAutoSkill(true);

    std::set<std::string_view> seen;
    for (float fEnd = Clock::RealTime() + Longest;
         Clock::RealTime() < fEnd && !seen.contains("battle-end");) {
        Playing::AdvanceUntil(
            [] { return !Stage::m_bWaitRecvStartExploreRes && !Stage::m_bWaitRecvBattleRewardRes; });
        for (const Moment& moment : moments) {
            if (seen.contains(moment.name) || !moment.HasCome()) continue;
            seen.insert(moment.name);
            Playing::AdvanceFor(moment.fLater);
            look(moment.name);
        }
        if (seen.contains("battle-skill") && !seen.contains("battle-closeup")) UseSpecialSkill();
        Playing::AdvanceFor(Playing::FrameLength);
    }
    return IsOver();
}
