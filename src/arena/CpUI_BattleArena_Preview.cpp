/*
 * Opens the preview for one opponent and stores his index in BattleArena::m_nEIdx; an index
 * outside m_aEnemy opens nothing.
 */
#include "arena/CpUI_BattleArena_Preview.h"

#include "arena/BattleArena.h"

REGISTER(CpUI_BattleArena_Preview)

void CpUI_BattleArena_Preview::Show(bool bShow, int nValue) {
    if (!bShow) return Close(true);
    if (nValue < 0 || nValue >= std::ssize(BattleArena::m_aEnemy) || !Open()) return;
    BattleArena::m_nEIdx = nValue;
    m_This->m_cpSides->UpdateUI(*BattleArena::m_aEnemy[nValue], BattleArena::PartyCnt);
}
