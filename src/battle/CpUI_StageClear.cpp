/*
 * Opens the window of a cleared stage with its sound, and takes away the button to the next stage
 * after the last one of an area.
 */
#include "battle/CpUI_StageClear.h"

#include "battle/Stage.h"
#include "core/resources/SoundMgr.h"
#include "player/User.h"
#include "player/model/CArea.h"

REGISTER(CpUI_StageClear)

static bool IsLastOfArea() {
    // The list is checked first, because back() needs at least one entry.
    return User::CurArea && !User::CurArea->aStage.empty() && User::CurArea->aStage.back() == Stage::m_Stage;
}

void CpUI_StageClear::Show(bool bShow, bool bDestroyImmediately) {
    if (!bShow) return Close(bDestroyImmediately);
    if (m_This || !Open()) return;
    if (IsLastOfArea()) {
        m_This->button_next->SetActive(false);
        m_This->button_explore->SetX(0);
    }
    SoundMgr::PlayUIEffectSound("StageClear", 0.2f);
}
