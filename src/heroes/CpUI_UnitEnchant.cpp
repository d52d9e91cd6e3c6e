/*
 * Shows a hero beside a copy of himself one enchantment further, with the pieces and gold that it
 * takes. UpdateUI gets everything anew from UnitEnchant and User, and either draws this comparison
 * or, in the state Result, gives the window over to m_Result. Celebrate leads there through UIMgr
 * when the announcement is done.
 */
#include "heroes/CpUI_UnitEnchant.h"

#include "player/Possessions.h"
#include "player/User.h"

REGISTER(CpUI_UnitEnchant)

void CpUI_UnitEnchant::Show(bool bShow, eState state) {
    if (!bShow) return Close(true);
    if (Open()) m_This->UpdateUI(state);
}

void CpUI_UnitEnchant::UpdateUI(eState state) {
    Shared<CUnitInfo> hero = User::GetUnit(UnitEnchant::m_lBaseUnit), after;
    m_Tabs->UpdateUI(eGrowthTab::Enchant, UnitEnchant::m_eUnit);
    // Without a hero there is nobody to celebrate, and the usual view is drawn, with empty cards.
    if (state == eState::Result && hero) {
        m_SelectUnit->UpdateUI({});
        m_ResultUnit->UpdateUI({});
        return m_Result->Show(hero->tbl, eCmd::UEN_OpenUnitEnchant, static_cast<int>(eState::BaseUnit));
    }
    m_Result->Hide();
    UnitEnchant::Need need = hero ? UnitEnchant::NeedOf(*hero) : UnitEnchant::Need();
    // The copy keeps the preview out of the player's own record: a hero at +3 stays so while the
    // right card shows +4.
    if (need.piece) {
        after = Shared<CUnitInfo>::Make(*hero);
        after->data.byEnchant += 1;
    }
    m_SelectUnit->UpdateUI(hero);
    m_ResultUnit->UpdateUI(after);
    UpdateUI_Material(need);
    bool bReady = need.piece && User::data.nMoney >= need.nGold;
    m_goArrowEnable->SetActive(bReady);
    m_goArrowDisable->SetActive(!bReady);
    m_Cost->SetText(Growth::PriceText(need.nGold));
}

void CpUI_UnitEnchant::UpdateUI_Material(const UnitEnchant::Need& need) {
    // No more than is missing: with 4 missing and 6 at hand it shows 4, with 2 at hand it shows 2.
    int nForAll = std::min(need.Missing(), need.nForAll);
    m_UIMaterialItem->SetActive(bool(need.piece));
    m_UlMasterPiece->SetActive(need.piece && nForAll > 0);
    m_ulCount->SetActive(bool(need.piece));
    if (!need.piece) return;
    m_UIMaterialItem->UpdateMsgData(need.piece, std::min(need.nOwn, need.nPieces));
    m_UlMasterPiece->UpdateMsgData(ItemTbl::GetData(UnitEnchant::PieceForAll), nForAll);
    // Both sorts count together, but not beyond the need: 7 own and 6 for everybody, where 10 are
    // needed, read 10/10.
    int nThere = std::min(need.nOwn + need.nForAll, need.nPieces);
    m_ulCount->SetText(
        fmt::format("{}{}[ffffff]/{}", need.HasPieces() ? "" : "[ff0000]", nThere, need.nPieces));
}

void CpUI_UnitEnchant::Celebrate() {
    m_Result->Announce([] { UIMgr::Show(eUI::UnitEnchant, static_cast<int>(eState::Result)); });
}
