#include "battle/CpUI_BattleOption.h"

#include "account/CpUI_Option.h"
#include "battle/Stage.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Speed.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "platform/tasks/Clock.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_BattleOption)

namespace {

// What leaving throws away, or that nothing is lost. Elsewhere it is what the player has paid at the entry.
struct Loss {
    eStageType type;
    std::string_view strKey;
};
constexpr Loss losses[] = {
    {eStageType::Raid, "STR_BATTLE_LEAVE_DAMAGE"},
    {eStageType::GuildRaid, "STR_BATTLE_LEAVE_DAMAGE"},
    {eStageType::HallOfHeroes, "STR_BATTLE_LEAVE_ROOM"},
    {eStageType::Wanted, "STR_BATTLE_LEAVE_ENTRY"},
    {eStageType::BattleArena, "STR_BATTLE_LEAVE_ENTRY"},
    {eStageType::GuildWar, "STR_BATTLE_LEAVE_ENTRY"},
    {eStageType::TrialTower, "STR_BATTLE_LEAVE_ENTRY"},
    {eStageType::EndlessDungeon, "STR_BATTLE_LEAVE_KEEP"},
};
constexpr std::string_view prices[] = {"STR_BATTLE_LEAVE_SP", "STR_BATTLE_LEAVE_AP"}; // by nCostType

std::string_view WhatIsLost(const CStageData& stage) {
    auto loss = std::ranges::find(losses, stage.StageType, &Loss::type);
    if (loss != std::end(losses)) return KW::Get(loss->strKey);
    bool bPaid = stage.nCostSP > 0 && stage.nCostType >= 0 && stage.nCostType < std::ssize(prices);
    return bPaid ? KW::Get(prices[stage.nCostType]) : "";
}

}

void CpUI_BattleOption::Show(bool bShow, bool bTimeScale) {
    if (bShow) {
        bool bNew = !m_This;
        if (!Open()) return;
        SkillAreaEffect::End(false); // it would go on at its own speed
        if (bNew && bTimeScale && Stage::StageType() != eStageType::BattleArena) Clock::SetScale(0);
        return UpdateUI();
    }
    if (!m_This) return;
    CpTweenCmd::Position(m_This, 0.2f, {0, -720, 0});
    Close();
    Stage::ApplyGameSpeed();
}

// The others go on fighting in a real-time raid, and everybody does in the arena.
void CpUI_BattleOption::UpdateUI() {
    if (!m_This) return;
    eStageType type = Stage::StageType();
    bool bPaused = type != eStageType::RealTimeRaid && type != eStageType::BattleArena;
    m_This->m_goBtn->SetPosition({0, bPaused ? 0 : 45, 0});
    m_This->m_usPaused->SetActive(bPaused);
    bool bStage = Stage::m_Stage && Stage::m_Stage->tbl;
    Utility::SetTextWithFont(m_This->m_ulLeave, bStage ? WhatIsLost(*Stage::m_Stage->tbl) : "");
    for (const Ref<CpUI_OptionRow>& row : m_This->Owner().GetAllBelow<CpUI_OptionRow>()) row->UpdateUI();
}
