/*
 * Shows the list of defense stages and the details of the chosen one. Both the list and the choice
 * belong to DefenseDungeon; the window only reads them, so UpdateUI_Info has to be called after
 * the choice changes. It refills the rows as well as the details.
 */
#include "modes/CpUI_DefenseDungeon.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "modes/DefenseDungeon.h"
#include "player/User.h"
#include "world/StageContents.h"

REGISTER(CpUI_DefenseDungeon)
REGISTER(CpUI_DefenseDungeon_Slot)

void CpUI_DefenseDungeon::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    CpUIList& list = *m_This->m_CpUIList;
    // Set before ShowFromStart, which needs it to fill the rows.
    list.onUpdateList = [window = m_This](int nRow, int nData) { window->UpdateUI_Slot(nRow, nData); };
    list.ShowFromStart(static_cast<int>(DefenseDungeon::m_DefenseList.size()));
    m_This->UpdateUI_Info();
}

void CpUI_DefenseDungeon::UpdateUI_Slot(int nListIdx, int nDataIdx) {
    CpUI_DefenseDungeon_Slot& row = *m_aItem[nListIdx];
    auto* stage = EntryFor(m_aItem[nListIdx], DefenseDungeon::m_DefenseList, nDataIdx);
    if (!stage) return;
    row.m_utSelectBox->SetActive(*stage == DefenseDungeon::m_DefenseTbl);
    Utility::SetTextWithFont(row.m_Title, (*stage)->Name[CurLanguage]);
}

// Stages open one after the other: the player's mark is the number of the one that he may enter. Small
// numbers are older than the marks, and always open.
static bool IsLocked(const CStageData& stage) {
    constexpr int FirstMark = 1000;
    int nMark = User::data.nDefenseClear;
    // With mark 1003, stage 1003 is open and 1004 locked. With mark 0, stage 900 is open, as
    // neither number is above 1000.
    return std::max<int>(nMark, stage.wIdx) > FirstMark && nMark < stage.wIdx;
}

void CpUI_DefenseDungeon::UpdateUI_Info() {
    Row<CStageData> stage = DefenseDungeon::m_DefenseTbl;
    if (!stage) return;
    // Every row is filled again, so that the select box leaves the old stage and appears at the
    // new one.
    m_CpUIList->UpdateListAll();
    bool bLocked = IsLocked(*stage);
    m_goLock->SetActive(bLocked);
    m_usBtn->SetPicture(bLocked ? "ButtonGray" : "Button");
    // The mark itself is open but not yet cleared: with mark 1003, stage 1002 counts as cleared
    // and 1003 does not.
    m_utClear->SetActive(User::data.nDefenseClear > stage->wIdx);
    Utility::SetTextWithFont(m_ulTitle, stage->Name[CurLanguage]);
    Utility::SetTextWithFont(m_ulPower,
                             Format(KW::Get("STR_DefenseDungeon_03"), ToText(stage->nPower, "n0")));
    Utility::SetTextWithFont(m_ulDesc, KW::Get(fmt::format("STR_{}", stage->Code)));
    StageContents::ShowFoes(m_CpUI_UnitIcon, *stage);
    StageContents::ShowPrizes(m_CpUI_ItemSlot, *stage);
}
