/*
 * Draws the inventory window from the open substate, which is turned into a bit and tested against
 * masks to decide what shows. UpdateUI goes through tabs, menus, sort buttons and list, and ends
 * with UpdateUI_Select, which fills the slots and writes the totals. Items and cards lie in
 * scrolling lists that call FillItem and FillCard for each row, while essences and medals have
 * fixed slots that FillAll fills itself. OnUpdate watches the side panel and refills the slots
 * when it shows something else.
 */
#include "inventory/CpUI_InvenItem.h"

#include "core/Def.h"
#include "data/tables/ItemMakeDataTbl.h"
#include "inventory/SortMenu.h"
#include "lobby/NewAlram.h"
#include "player/Possessions.h"
#include "quests/Tutorial.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CpTweenCmd.h"
#include "ui/PlaceInRow.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"

REGISTER(CpUI_InvenItem)

namespace {

using enum InvenItem::eUISubState;

// A bit for each state.
template <class... States> constexpr int In(States... states) { return ((1 << int(states)) | ...); }
// States with the values 1 and 3 would give 2 | 8 = 10. The values have to stay below 32 for the
// bits to fit an int.
constexpr int Selling = In(Sell_Item, Sell_Card, Sell_Essence, Sell_Piece, Sell_Medal, Sell_SoulStone);
constexpr int Dismantling = In(Dismantle_Item, Dismantle_SoulStone);
constexpr int Browsing = In(Item, Card, Essence, Piece, Medal, SoulStone, Make_Piece);
constexpr int FixedPlaces = In(Essence, Sell_Essence, Exchange_Essence, Medal, Sell_Medal);

// In which states each menu is there.
struct Menu {
    Ref<Object> CpUI_InvenItem::*menu;
    int states;
};
// A mask with ~ shows its menu in every state but those named, so a new state gets these menus
// unless it is added to the mask.
constexpr Menu Menus[] = {
    {&CpUI_InvenItem::m_goTab, Browsing},
    {&CpUI_InvenItem::m_Menu_Default, ~(Selling | Dismantling | In(Medal))},
    {&CpUI_InvenItem::m_Menu_Exchange, In(Exchange_Essence)},
    {&CpUI_InvenItem::m_Menu_Sell, Selling},
    {&CpUI_InvenItem::m_Menu_Dismantle, Dismantling},
    {&CpUI_InvenItem::m_goBtnSelect10_Sell, In(Sell_Item)},
    {&CpUI_InvenItem::m_Menu_Sort, ~(FixedPlaces | In(Make_Piece))},
    {&CpUI_InvenItem::m_Menu_SlotCnt, ~FixedPlaces},
    {&CpUI_InvenItem::m_goAddSlot, ~In(Dismantle_Item)},
};
// And each button of the plain menu, as they stand beside each other.
constexpr int Buttons[] = {In(Item, Card, Piece, Make_Piece, SoulStone), In(Item, SoulStone),
                           In(Card, SoulStone), In(Essence), In(Exchange_Essence)};

// UpdateUI reads this with the index of m_aAlram, so the entries have to stay in the order of
// eShowType.
constexpr bool (*News[])() = {NewAlram::Get_TabInvenItem,    NewAlram::Get_TabInvenCard,
                              NewAlram::Get_TabInvenEssence, NewAlram::Get_TabInvenPiece,
                              NewAlram::Get_TabInvenMedal,   NewAlram::Get_TabInvenSoulStone};

bool IsOpen(int states) { return states & In(InvenItem::UISubState()); }

// The order that was chosen, as the buttons name it.
int ChosenOrder(eInven order) {
    if (order == eInven::eCard) return int(InvenSort::m_Sort_Card);
    if (order == eInven::ePiece) return int(InvenSort::m_Sort_Piece);
    return int(order == eInven::eSoulStone ? InvenSort::m_Sort_SoulStone : InvenSort::m_Sort_Item);
}

// What a lesson speaks of lies first: the best to wear, or what will hardly be missed. True for a lesson.
bool SortForLesson() {
    // This writes to the player's own sort setting, again at each call while a lesson runs, and
    // the earlier order isn't put back here.
    bool bEquip = Tutorial::IsTutorialIng(eTutorial_0::Equip_Item_0);
    if (!bEquip && !Tutorial::IsTutorialIng(eTutorial_1::Upgrade_Item_1)) return false;
    InvenSort::m_Sort_Item = bEquip ? eSortItem::Atk : eSortItem::Item;
    InvenSort::m_Sort_Item_HighLow = eHighLow::High;
    return true;
}

// What lies open beside the list is marked, but not a keepsake that nothing comes of.
bool IsMarked(const Possession& it) {
    if (OpenState().work == eWork::Browse)
        return it.IsSame(InPanel()) && (it.Tbl()->itemType != eItemType::Piece || IsCode(it.Tbl()->makeCode));
    // Outside browsing the marks follow the selection and no longer the panel.
    return std::ranges::find(m_SelectList, it.Serial(), &ListSlot::m_nSerial) != m_SelectList.end();
}

// So many of a keepsake make something; 0 when nothing comes of it.
int CountNeeded(const CItemData& tbl) {
    if (tbl.itemType != eItemType::Piece) return 0;
    Row<CItemMakeData> recipe = ItemMakeDataTbl::GetData(tbl.makeCode);
    return recipe ? recipe->aInfo.material.aItem[0].nCnt : 0;
}

// Grey is what the open state has no use for.
bool IsGrey(const Possession& it) {
    // While pieces are made, one is grey until there are enough: with 10 needed, 9 is grey and 10
    // is not. In the states not named here, only a count of 0 makes a thing grey.
    if (IsOpen(Dismantling)) return !CanBeDismantled(*it.Tbl());
    if (IsOpen(In(Exchange_Essence))) return it.Tbl()->makeCode != NoCode;
    return it.Count() < (IsOpen(In(Make_Piece)) ? CountNeeded(*it.Tbl()) : 1);
}

void Mark(const CpUI_ItemSlot& slot, const Possession& it) {
    slot.m_Select->SetActive(IsMarked(it));
    slot.m_Mask->SetActive(IsGrey(it));
}

}

void CpUI_InvenItem::Show(bool bShow) {
    if (!bShow) return Hide();
    if (Open()) m_This->UpdateUI();
}

void CpUI_InvenItem::OnCreated() {
    MakeRows<CpUI_ItemSlot>(&m_CpUIList_Item->Owner(), "pf_Inven_Item_ItemSlot", m_aItem);
    MakeRows<CpUI_CardSlot>(&m_CpUIList_Card->Owner(), "pf_Inven_Item_CardSlot", m_aCard);
    m_CpUIList_Item->onUpdateList = [this](int nListIdx, int nPlace) { FillItem(m_aItem[nListIdx], nPlace); };
    m_CpUIList_Card->onUpdateList = [this](int nListIdx, int nPlace) { FillCard(m_aCard[nListIdx], nPlace); };
}

void CpUI_InvenItem::OnUpdate() {
    if (!InvenItem::HasCompanions()) TooltipUnit::Show(false, {}, TooltipUnit::eState::Default);
    // A serial of 0 stands for an empty panel. The exchange stores the new serial and returns the
    // old one, so the slots are refilled once for each change and not in every frame.
    Possession it = InPanel();
    std::int64_t Serial = it ? it.Serial() : 0;
    if (std::exchange(m_nMarked, Serial) != Serial) FillAll();
}

void CpUI_InvenItem::UpdateUI() {
    using enum eTutorial_1;
    Tutorial::StartTutorialAfter(Upgrade_Item_0, Upgrade_Item_0, Upgrade_Item_1);
    ShowTabs(m_aTabBg, OpenState().tab);
    for (int i = 0; i < std::ssize(m_aAlram); ++i) m_aAlram[i]->SetActive(News[i]());
    UpdateUI_Menus();
    UpdateUI_Sort();
    UpdateUI_List();
    UpdateUI_Select();
}

void CpUI_InvenItem::UpdateUI_Menus() {
    for (const Menu& menu : Menus) (this->*menu.menu)->SetActive(IsOpen(menu.states));
    // The number of visible buttons is needed before the first can be placed. Hidden ones don't
    // advance nth, so they leave no gap: in the Card state buttons 0 and 2 show, and they are
    // placed as 0 and 1 of 2.
    auto nShown = static_cast<int>(std::ranges::count_if(Buttons, IsOpen));
    for (int i = 0, nth = 0; i < std::ssize(m_aBtn); ++i) {
        m_aBtn[i]->SetActive(IsOpen(Buttons[i]));
        if (!IsOpen(Buttons[i])) continue;
        constexpr float Pitch = 230;
        float y = m_aBtn[i]->Owner().Position().y;
        m_aBtn[i]->Owner().SetPosition({PlaceInRow(nth++, nShown, Pitch), y, 0});
    }
    for (const Ref<Label>& hint : m_aHint)
        if (hint->Owner().IsActive()) CpTweenCmd::Pulse(hint);

    // The dismantle button and its cancel button carry the state they lead to as a command value.
    // Stones have a pair of states of their own, so both values have to follow the tab.
    bool bStones = OpenState().tab == eShowType::SOULSTONE;
    m_aBtn[1]->Owner().Get<CpCmd>()->Value[0] = int(bStones ? Dismantle_SoulStone : Dismantle_Item);
    m_cpDismantleCancle->Value[0] = int(bStones ? SoulStone : Item);
}

// Keepsakes are counted, everything else has a grade.
void CpUI_InvenItem::UpdateUI_Sort() {
    constexpr int Orders[] = {int(eSortItem::Grade), int(eSortItem::Date), int(eSortItem::Count)};
    eInven order = KindOf(OpenState().tab).order;
    // The index found in Orders is also the button to light. An order that isn't in the table,
    // such as Atk, gives 3, one past its end, and that is the button for all orders.
    InvenSort::ShowOrder(order, m_aSortBg, std::ranges::find(Orders, ChosenOrder(order)) - Orders);
    m_aSortBg[0]->SetActive(order != eInven::ePiece);
    m_aSortBg[2]->SetActive(order == eInven::ePiece);
    m_aSortBg[3]->SetActive(order == eInven::eItem || order == eInven::eCard);
    m_aSortBg[3]->Owner().Get<CpCmd>()->Value[0] = int(order);
}

void CpUI_InvenItem::UpdateUI_List() {
    // A kind without aItem is the cards, and one with codes in aCode has a fixed place for each
    // instead of a scrolling list.
    const Kind& kind = KindOf(OpenState().tab);
    m_upPanelItem->SetActive(kind.aItem && kind.aCode.empty());
    m_upPanelCard->SetActive(!kind.aItem);
    m_goEssence->SetActive(!kind.aCode.empty());
    m_lbSlotCnt->SetText(fmt::format("{} / {}", kind.CountOwned(), kind.places()));

    // CNT makes the tab count as changed further down, so the list starts at the top, where the
    // lesson's item has just been sorted.
    if (kind.order == eInven::eItem && SortForLesson()) m_eShown = eShowType::CNT;
    // A false m_bSort skips one sort only, because the exchange sets it back to true.
    if (std::exchange(InvenItem::m_bSort, true)) InvenSort::Sort(kind.order);

    // The tab is noted before the return for fixed places, so coming back from essences or medals
    // to a list counts as a change.
    bool bOther = std::exchange(m_eShown, OpenState().tab) != OpenState().tab;
    if (!kind.aCode.empty()) return;
    const Ref<CpUIList>& list = kind.aItem ? m_CpUIList_Item : m_CpUIList_Card;
    if (bOther) list->Init();
    if (bOther || kind.order == eInven::eSoulStone) return list->ShowFromStart(kind.places());
    // On the same tab the list isn't started anew. UpdateUI_Select, which UpdateUI calls next,
    // fills the rows.
    list->m_nItemCnt = kind.places();
    list->Reposition();
}

void CpUI_InvenItem::UpdateUI_Select() {
    FillAll();
    // Selling and dismantling share one selection, so both counters show the same number against
    // the same limit.
    std::string strCount = fmt::format("{} / {}", m_SelectList.size(), Def::SELL_MAX);
    m_Menu_Sell_Count->SetText(strCount);
    m_Menu_Sell_CostText->SetText(ToText(GetSellCost(), "n0"));
    m_Menu_Dismantle_Count->SetText(strCount);
}

// For fixed slots the index is the place itself. In a scrolling list the rows are reused, so only
// the list knows which place a row shows at the moment.
int CpUI_InvenItem::PlaceOf(int nUIIdx) const {
    const Kind& kind = KindOf(OpenState().tab);
    if (!kind.aCode.empty()) return nUIIdx;
    return (kind.aItem ? m_CpUIList_Item : m_CpUIList_Card)->GetDataIdx(nUIIdx);
}

void CpUI_InvenItem::FillAll() {
    const Kind& kind = KindOf(OpenState().tab);
    if (kind.aCode.empty()) return (kind.aItem ? m_CpUIList_Item : m_CpUIList_Card)->UpdateListAll();
    for (int i = 0; i < std::ssize(m_aEssence); ++i) {
        // Fixed slots belong to no list, so the kind is asked directly for what lies at each
        // place.
        Possession it = kind.At(i);
        m_aEssence[i]->UpdateData(it.item);
        m_aEssence[i]->m_Count->SetText(std::to_string(it.Count()));
        Mark(*m_aEssence[i], it);
    }
}

void CpUI_InvenItem::FillItem(const Ref<CpUI_ItemSlot>& slot, int nPlace) {
    const Kind& kind = KindOf(OpenState().tab);
    Shared<CItem> item = ShowPlace(slot, *kind.aItem, kind.places(), nPlace);
    if (!item) return;
    Mark(*slot, {.item = item});
    slot->m_Grade->SetActive(kind.browse != Piece);
    int nNeeded = CountNeeded(*item->m_Tbl), nCount = item->m_Data.nCount;
    // From here on there are only pieces that make something. With 5 of 20, the text reads "5 /
    // 20" and the gauge is a quarter full. The test also keeps a zero out of the division.
    if (nNeeded < 1) return;
    slot->m_Count->SetText(fmt::format("{} / {}", nCount, nNeeded));
    slot->m_Count->SetFontSize(20);
    slot->m_usGauge->SetFillAmount(static_cast<float>(nCount) / static_cast<float>(nNeeded));
    slot->m_usGauge->SetActive(true);
    slot->m_usGaugeBG->SetActive(true);
}

void CpUI_InvenItem::FillCard(const Ref<CpUI_CardSlot>& slot, int nPlace) {
    Shared<CCard> card = ShowPlace(slot, User::Card, KindOf(eShowType::CARD).places(), nPlace);
    // A Possession can hold an item or a card, which lets both kinds of slot share IsMarked.
    if (card) slot->m_select->SetActive(IsMarked({.card = card}));
}
