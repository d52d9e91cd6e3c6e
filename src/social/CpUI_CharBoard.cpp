/*
 * Draws a hero's board out of what the CharBoard namespace holds: the hero, the comments and the
 * sort order; the window keeps no copy of them. Show draws the hero first and the comments after
 * him. Later changes arrive through UpdateUI, which goes back to the first comment, or through
 * UpdateUI_More, which only tells the list its new length. The list asks for its rows one by one
 * through onUpdateList, and CommentAt goes the other way, from a touched row to its entry.
 */
#include "social/CpUI_CharBoard.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "player/User.h"
#include "social/CharBoard.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"

REGISTER(CpUI_CharBoard_Item)
REGISTER(CpUI_CharBoard)

using CharBoard::eSortState;

void CpUI_CharBoard::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    m_This->UpdateUI_Unit();
    UpdateUI();
    // Has to follow UpdateUI, which turns the sign on for an empty list. It stays off until the
    // next UpdateUI.
    m_This->m_goEmpty->SetActive(false); // the server may know better
}

void CpUI_CharBoard::OnCreated() {
    constexpr int MostLetters = 30;
    MakeRows<CpUI_CharBoard_Item>(&m_CpUIList->Owner(), "CharBoard_Item", m_aCharBoardItem);
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        constexpr int Best = 3;
        // Entries 0, 1 and 2 qualify, and only in the Recommend order, since in another one the
        // place says nothing about recommendations.
        bool bBest = nDataIdx < Best && CharBoard::m_eCharBoardSortState == eSortState::Recommend;
        const Ref<CpUI_CharBoard_Item>& row = m_aCharBoardItem[nListIdx];
        if (auto* comment = EntryFor(row, CharBoard::m_ContentsList, nDataIdx))
            row->UpdateUI(*comment, bBest);
    };
    m_InputContents->SetLimit(MostLetters);
    m_InputContents->SetPlaceholder(KW::Get("STR_Review05"));
}

void CpUI_CharBoard::UpdateUI_Unit() {
    Row<CUnitData> unit = CharBoard::m_CharBoardUnit;
    m_UnitIcon->SetActive(static_cast<bool>(unit));
    m_UnitIcon->UpdateUI(unit, false);
    bool bPet = unit && unit->unitDataType == eUnitDataType::Pet;
    m_ulTitle->SetText(unit ? KW::Get(bPet ? "STR_Review11" : "STR_Review04") : "");
    Utility::SetTextWithFont(m_ulUnitName, unit ? unit->aName[CurLanguage] : "");
}

void CpUI_CharBoard::UpdateUI() {
    if (!m_This) return;
    ShowTabs(m_This->m_aBtnSort, CharBoard::m_eCharBoardSortState);
    m_This->m_goEmpty->SetActive(CharBoard::m_ContentsList.empty());
    m_This->m_CpUIList->ShowFromStart(static_cast<int>(CharBoard::m_ContentsList.size()));
}

void CpUI_CharBoard::UpdateUI_More() {
    if (!m_This) return;
    const Ref<CpUIList>& list = m_This->m_CpUIList;
    list->Refresh(static_cast<int>(CharBoard::m_ContentsList.size()));
}

const CHARBOARD_DATA* CpUI_CharBoard::CommentAt(int nRow) {
    auto* entry = m_This ? EntryOf(m_This->m_CpUIList, nRow, CharBoard::m_ContentsList) : nullptr;
    // The entry that brings more lies in the same list as the comments and is told apart by byLast
    // alone, so callers have to expect null.
    return entry && entry->byLast == 0 ? entry : nullptr;
}

void CpUI_CharBoard_Item::UpdateUI(const CHARBOARD_DATA& comment, bool bBest) {
    bool bMore = comment.byLast == 1;
    m_goBtnMore->SetActive(bMore);
    m_goContents->SetActive(!bMore);
    if (bMore) return;
    m_Post->UpdateUI(comment, comment.szName == User::data.chName);
    m_usBest->SetActive(bBest);
    m_ulRecommend->SetText(std::to_string(comment.nRecommend));
}
