/*
 * Shows the picture with advice after a defeat, chosen by the kind of defeat and the language, and
 * clears the pending flag when hidden.
 */
#include "battle/CpUI_Tutorial_Lose.h"

#include "core/Def.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_Tutorial_Lose)

void CpUI_Tutorial_Lose::Show(bool bShow, Tutorial::eLoseType type) {
    constexpr float BeforeButton = 1;
    if (!bShow) {
        Tutorial::m_bLoseTutorial = false;
        return Close(true);
    }
    if (m_This || !Open()) return;
    CpTweenCmd::Texture(m_This->m_utBG, "UITexture_Etc",
                        fmt::format("Tutorial_PopUp{}{}", static_cast<int>(type), Def::GetWordCode()));
    // The button appears only after one second.
    CpTweenCmd::Active(m_This, m_This->m_goBtn, true, BeforeButton);
}
