/*
 * Opens and closes the pause of a battle and stops the clock with it where the stage allows that.
 * Closing lets the stage apply its game speed again, and UpdateUI fits the buttons and texts to
 * the kind of stage.
 */
#include "battle/CpUI_BattleOption.h"

#include "account/CpUI_Option.h"
#include "battle/Stage.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Speed.h"
#include "platform/tasks/Clock.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_BattleOption)

void CpUI_BattleOption::Show(bool bShow, bool bTimeScale) {
    if (bShow) {
        // This must be asked before Open, which sets m_This. Showing a window that is already open
        // thus refreshes it without touching the clock.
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
    // Without the word for the pause the buttons move up by 45.
    m_This->m_goBtn->SetPosition({0, bPaused ? 0 : 45, 0});
    m_This->m_usPaused->SetActive(bPaused);
    m_This->m_ulLeave->SetActive(type == eStageType::Raid || type == eStageType::GuildRaid);
    for (const Ref<CpUI_OptionRow>& row : m_This->Owner().GetAllBelow<CpUI_OptionRow>()) row->UpdateUI();
}
