/*
 * Compares what the hero in the panel wears with the best items in the bag, and puts those on if
 * the player wishes. SetEquipOption builds two copies of him, m_Before and m_After, and lists
 * where their effects differ; the window draws from these. OnUpdate holds the panel's hero against
 * m_Before, closing when he has changed and redrawing when his equipment has. SendEquipItem works
 * on the hero himself and changes him before the request goes out.
 */
#include "inventory/CpUI_RecommendItem.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "heroes/AbilitySources.h"
#include "inventory/Worn.h"
#include "net/Net.h"
#include "platform/settings/Settings.h"
#include "player/Possessions.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/Rows.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_RecommendItem)

namespace {

constexpr std::string_view Remembered = "TU_SORT_TYPE";

// By eSortBestItem.
constexpr Array<std::string_view, 4> names{"STR_Item_Tap01", "STR_Item_Tap02", "STR_Item_Tap03",
                                           "STR_Item_Tap04"};

// The best in the bag for each place; none where the hero wears it already. To find it, the bag is put in
// other orders, and afterwards the player finds it as he left it.
Array<Shared<CItem>, 4> FindBest(const Shared<CUnitInfo>& hero, eSortBestItem sort) {
    Array<Shared<CItem>, 4> best;
    for (int nSlot = 0; nSlot < std::ssize(best); ++nSlot)
        best[nSlot] = User::GetBestItem(hero, eEquipSlot(nSlot), sort);
    InvenSort::Sort(eInven::eItem);
    return best;
}

}

void CpUI_RecommendItem::OnCreated() {
    MakeRows<CpUI_Item_Option_Slot>(&m_CpUIList_Item->Owner(), "pf_RecommendItem_Option", m_ItemOptionSlot);
    m_CpUIList_Item->onUpdateList = [this](int nRow, int nData) { UpdateUI_Option(nRow, nData); };
}

void CpUI_RecommendItem::Show(bool bShow) {
    const Shared<CUnitInfo>& hero = TooltipUnit::m_UnitInfo;
    // A pet or a missing hero closes a window that is already open, too.
    if (!bShow || !hero || !hero->IsValid() || hero->IsPet()) return Close(true);
    if (!Open()) return;
    // A remembered number outside the enum, such as -1, falls back to Standard, since m_eSortType
    // later picks an entry of names.
    int nType = Settings::Int(Remembered);
    m_eSortType =
        nType >= 0 && nType < int(eSortBestItem::CNT) ? eSortBestItem(nType) : eSortBestItem::Standard;
    m_This->UpdateUI();
}

// He may have been sold meanwhile, and somebody else may have his place.
bool CpUI_RecommendItem::IsHeroThere() const {
    const Shared<CUnitInfo>& hero = TooltipUnit::m_UnitInfo;
    // m_Before holds the serial from the last redraw, so UpdateUI must have run before this is
    // asked.
    return hero && hero->IsValid() && hero->data.Serial == m_Before->data.Serial;
}
void CpUI_RecommendItem::OnUpdate() {
    if (!IsHeroThere()) return Close(true);
    // Pieces are compared by serial, place by place, so an exchanged piece counts as well as one
    // taken off.
    auto serial = [](const Own<CItem>& item) { return std::int64_t(item->m_Data.Serial); };
    // He may take something off beside it.
    if (!std::ranges::equal(TooltipUnit::m_UnitInfo->equip, m_Before->equip, {}, serial, serial)) UpdateUI();
}

void CpUI_RecommendItem::UpdateUI() {
    SetEquipOption();
    for (int nSlot = 0; nSlot < std::ssize(m_aBaseEquip); ++nSlot) {
        m_aBaseEquip[nSlot]->UpdateData(m_Before->equip[nSlot]);
        m_aRecommendEquip[nSlot]->UpdateData(m_After->equip[nSlot]);
    }
    m_ulMenu->SetText(KW::Get(names[m_eSortType]));
    m_ulDefault->SetActive(m_ContEffList.empty());
    m_goOption->SetActive(!m_ContEffList.empty());
    m_CpUIList_Item->ShowFromStart(static_cast<int>(m_ContEffList.size()));
}

void CpUI_RecommendItem::SetEquipOption() {
    const Shared<CUnitInfo>& hero = TooltipUnit::m_UnitInfo;
    *m_Before = *m_After = *hero;
    Array<Shared<CItem>, 4> best = FindBest(hero, m_eSortType);
    // Only the copy's piece is overwritten; a place without a better item keeps what he wears, and
    // both sides show the same there.
    for (int nSlot = 0; nSlot < std::ssize(best); ++nSlot)
        if (best[nSlot]) *m_After->equip[nSlot] = *best[nSlot];
    // Strengthen follows once the equipment of both copies is final, and the effects are read
    // after it.
    Strengthen(*m_Before);
    Strengthen(*m_After);

    m_ContEffList.clear();
    auto isThere = [](const CONT_EFFECT& effect) { return effect.fAddValue != 0 || effect.fMultiValue != 0; };
    for (bool bNew : {false, true}) // what he has already comes first
        for (int nEffect = 0; nEffect < int(eContEff::CNT); ++nEffect) {
            const CONT_EFFECT &was = m_Before->aContEffect[nEffect], &is = m_After->aContEffect[nEffect];
            // The first pass skips effects that he lacks now, the second those that he has, so
            // each effect is looked at in just one of them.
            if (isThere(was) == bNew) continue;
            // The two parts are compared separately, so one effect can fill two rows.
            for (auto part : {&CONT_EFFECT::fAddValue, &CONT_EFFECT::fMultiValue})
                if (is.*part != was.*part) m_ContEffList.push_back({eContEff(nEffect), part});
        }
}

void CpUI_RecommendItem::UpdateUI_Option(int nListIdx, int nDataIdx) {
    const CpUI_Item_Option_Slot& row = *m_ItemOptionSlot[nListIdx];
    const Change* change = EntryFor(m_ItemOptionSlot[nListIdx], m_ContEffList, nDataIdx);
    if (!change) return;
    // Only the part in question is set, so that the text is made for that part alone.
    auto text = [change](float fValue) {
        CONT_EFFECT effect{.eEffect = change->effect};
        effect.*change->part = fValue;
        return fValue == 0 ? "-" : TooltipItem::GetValueString(effect);
    };
    float fWas = m_Before->aContEffect[change->effect].*change->part,
          fIs = m_After->aContEffect[change->effect].*change->part;
    Utility::SetTextWithFont(row.m_ulOption_Name, TooltipItem::GetOptionString(change->effect));
    row.m_ulOption_Value->SetText(text(fWas));
    row.m_ulAfterOption_Value->SetText(text(fIs));
    // From 10 to 15 the difference of 5 is green, from 15 to 10 that of -5 is red. Equal values
    // don't get into the list.
    row.m_ulAfterOption_deviation->SetText((fIs > fWas ? "[72FF00]" : "[FF0000]") + text(fIs - fWas));
}

void CpUI_RecommendItem::ShowSortToggle() {
    m_goSortToggleEx->SetActive(!m_goSortToggleEx->IsActiveSelf());
    // The first function tells whether the menu is still open, the second closes it by toggling
    // again. The window may be gone by then, hence the look at m_This.
    OverScreen::Add([] { return m_This && m_This->m_goSortToggleEx->IsActive(); },
                    [] { m_This->ShowSortToggle(); });
}

void CpUI_RecommendItem::SetSortType(eSortBestItem type) {
    Settings::Set(Remembered, static_cast<int>(type));
    m_eSortType = type;
    m_goSortToggleEx->SetActive(false);
    UpdateUI();
}

void CpUI_RecommendItem::SendEquipItem() {
    if (!IsHeroThere()) return;
    const Shared<CUnitInfo>& hero = TooltipUnit::m_UnitInfo;
    EQUIP_ITEM_REQ_C_TO_S req;
    req.UnitSerial = hero->data.Serial;
    // Copied before anything is exchanged; m_TempEquipUnit gets the hero as he is afterwards.
    TooltipUnit::m_TempUnequipUnit->Copy(hero);
    // Made while he still wears the old pieces; its PutBack goes along with the request.
    Worn before;
    // Searched anew because m_After holds only copies, and here the items in the bag themselves
    // are needed.
    Array<Shared<CItem>, 4> best = FindBest(hero, m_eSortType);
    for (int nSlot = 0; nSlot < std::ssize(best); ++nSlot) {
        if (!best[nSlot]) continue;
        // The serial is read before Swarp, which works on this very item.
        hero->data.Equip[nSlot] = req.aItemSerial[nSlot] = best[nSlot]->m_Data.Serial;
        best[nSlot]->Swarp(hero->equip[nSlot]);
    }
    // Places without a better item keep their default serial. If all of them do, he wears the best
    // already and nothing is sent.
    if (req.aItemSerial == decltype(req.aItemSerial){}) return;
    Strengthen(*hero);
    TooltipUnit::m_TempEquipUnit->Copy(hero);
    TooltipItem::ShowPutOn(hero, TooltipUnit::AllSlots);
    Net::SendShown(req, before.PutBack());
}

void Cmd_TU_Recommend_Close() { CpUI_RecommendItem::Show(false); }
void Cmd_TU_SortToggle() {
    if (CpUI_RecommendItem::m_This) CpUI_RecommendItem::m_This->ShowSortToggle();
}
void Cmd_TU_SetSortType(int nValue) {
    // Other numbers are ignored, as they would also be remembered and used to pick a name.
    bool bKnown = nValue >= 0 && nValue < static_cast<int>(eSortBestItem::CNT);
    if (CpUI_RecommendItem::m_This && bKnown) CpUI_RecommendItem::m_This->SetSortType(eSortBestItem(nValue));
}
void Cmd_TU_SetBestEquip() {
    if (CpUI_RecommendItem::m_This) CpUI_RecommendItem::m_This->SendEquipItem();
    CpUI_RecommendItem::Show(false);
}
