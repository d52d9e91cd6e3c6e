/*
 * Keeps, for each kind of list, its names for the orders, where the chosen order and direction are
 * stored, and who must draw afterwards. Buttons, the wheel and the toggles all look up such a
 * Choice through ChoiceOf, change the InvenSort variables through it and then call its show. An
 * order is a plain number on the way in, and becomes the enum's value or a food key in the setter.
 */
#include "inventory/SortMenu.h"

#include "heroes/UnitUpgrade.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenSort.h"
#include "inventory/CpUI_InvenUnit.h"
#include "inventory/InvenItem.h"
#include "party/EditParty.h"
#include "ui/Tabs.h"
#include "ui/commands/Commands.h"

using namespace InvenSort;

namespace {

// A name's position is the number that Set casts to the enum, so the names must follow the enum's
// values. A name put in the middle would shift the meaning of all after it.
constexpr std::string_view heroOrders[] = {
    "STR_ARRAY_GETUNIT",     "STR_ARRAY_GRADE",  "STR_ARRAY_LEVEL",     "STR_ARRAY_HIGHATTACK",
    "STR_ARRAY_HIGHDEFENCE", "STR_ARRAY_HIGHHP", "STR_ARRAY_ATTRIBUTE", "STR_ARRAY_FAVOURITE"};
constexpr std::string_view itemOrders[] = {"STR_ARRAY_GRADE", "STR_ARRAY_GETUNIT", "STR_ARRAY_TYPE",
                                           "STR_ARRAY_HIGHATTACK", "STR_ARRAY_HIGHDEFENCE"};
constexpr std::string_view cardOrders[] = {"STR_ARRAY_GRADE", "STR_ARRAY_GETUNIT", "STR_ARRAY_HIGHATTACK",
                                           "STR_ARRAY_HIGHDEFENCE"};
constexpr std::string_view foodOrders[] = {"STR_ARRAY_GETUNIT", "STR_ARRAY_GRADE"};
// Food orders are numbered by their place here, not by the enum: 0 is PetUpgradeDate, 1 is
// PetUpgradeGrade.
constexpr eSortItem foodKeys[] = {eSortItem::PetUpgradeDate, eSortItem::PetUpgradeGrade};

// The variable itself is the template's argument, so each instance is a plain function whose
// address fits into a Choice.
template <auto& order> int Get() { return static_cast<int>(order); }
template <auto& order> void Set(int nOrder) {
    order = static_cast<std::remove_reference_t<decltype(order)>>(nOrder);
}
// For an order that isn't among the food keys this gives 2, one past the end, which matches
// neither of them.
int GetFood() { return static_cast<int>(std::ranges::find(foodKeys, m_Sort_Item) - foodKeys); }
void SetFood(int nOrder) {
    if (nOrder < 0 || nOrder >= std::ssize(foodKeys)) return;
    m_Sort_Item = foodKeys[nOrder];
    UnitUpgrade::m_MaterialItemList.Clear(); // what the pet was to get is chosen anew
}

void ShowHeroes() {
    Party::UpdateUI();
    CpUI_InvenUnit::Update_Sort(m_Sort_Unit);
}
void ShowItems() {
    if (CpUI_InvenItem::IsShow()) CpUI_InvenItem::m_This->UpdateUI();
}
void ShowFood() {
    // Sorted here before drawing, with the order that has just been set.
    Sort(eInven::eUnitUpgrade);
    UnitUpgrade::UpdateUI();
}

// What the player chooses for a kind, by eInven, and who shows it.
struct Choice {
    std::span<const std::string_view> orders;
    int (*get)();
    void (*set)(int nOrder);
    // A reference, so turning it around changes the InvenSort variable itself, even through a
    // const Choice.
    eHighLow& direction;
    void (*show)();
};
// Indexed by eInven, so rows and enum must keep the same order. The two rows with heroOrders share
// their variables: an order chosen for the upgrade also holds for the list of heroes. Pet food
// shares m_Sort_Item with the items in the same way.
const Choice choices[] = {
    {heroOrders, Get<m_Sort_Unit>, Set<m_Sort_Unit>, m_Sort_Unit_HighLow, ShowHeroes},
    {itemOrders, Get<m_Sort_Item>, Set<m_Sort_Item>, m_Sort_Item_HighLow, ShowItems},
    {cardOrders, Get<m_Sort_Card>, Set<m_Sort_Card>, m_Sort_Card_HighLow, ShowItems},
    {heroOrders, Get<m_Sort_Unit>, Set<m_Sort_Unit>, m_Sort_Unit_HighLow, ShowFood},
    {itemOrders, Get<m_Sort_Piece>, Set<m_Sort_Piece>, m_Sort_Piece_HighLow, ShowItems},
    {itemOrders, Get<m_Sort_SoulStone>, Set<m_Sort_SoulStone>, m_Sort_SoulStone_HighLow, ShowItems},
};
const Choice petFood{foodOrders, GetFood, SetFood, m_Sort_Item_HighLow, ShowFood};

const Choice* ChoiceOf(eInven kind) {
    // Asked before the table, whose row for eUnitUpgrade is for heroes as material.
    if (kind == eInven::eUnitUpgrade && IsPetGrowing()) return &petFood;
    return kind >= eInven::eUnit && kind < eInven::CNT ? &choices[int(kind)] : nullptr;
}

void TurnAround(eHighLow& direction) {
    direction = direction == eHighLow::High ? eHighLow::Low : eHighLow::High;
}

// Buttons of the inventory serve several of its tabs.
eInven KindOfButton(int nKind) {
    // The button for items means items even while the cards are open; the others turn to cards
    // then.
    bool bCards = nKind != int(eInven::eItem) && InvenItem::GetLeftUIState() == eInven::eCard;
    return bCards ? eInven::eCard : eInven(nKind);
}

}

std::span<const std::string_view> InvenSort::OrdersOf(eInven kind) {
    const Choice* choice = ChoiceOf(kind);
    return choice ? choice->orders : std::span<const std::string_view>();
}

void InvenSort::Choose(eInven kind, int nOrder) {
    const Choice* choice = ChoiceOf(kind);
    if (!choice) return;
    choice->set(nOrder);
    choice->show();
}

// The newest come first, the best, or those that there are most of.
static eHighLow AsNamed(eInven kind) {
    // Pieces ordered by their count are as named when Low; every other order is as named when
    // High.
    bool bNumber = kind == eInven::ePiece && m_Sort_Piece == eSortItem::Count;
    return bNumber ? eHighLow::Low : eHighLow::High;
}

void InvenSort::ShowOrder(eInven kind, std::span<const Ref<Sprite>> aButton, std::ptrdiff_t nChosen) {
    ShowTabs(aButton, static_cast<int>(nChosen));
    const Choice* choice = ChoiceOf(kind);
    // With nChosen outside the buttons no arrow is shown. A scale of -1 turns the arrow upside
    // down. For what is no kind the scale stays as it was.
    for (std::ptrdiff_t i = 0; i < std::ssize(aButton); ++i) {
        Ref<Object> arrow = aButton[i]->Owner().Find("direction");
        if (!arrow) continue;
        arrow->SetActive(i == nChosen);
        if (choice) arrow->SetScale({1, choice->direction == AsNamed(kind) ? 1 : -1, 1});
    }
}

void InvenSort::ToggleSortHighLow(eInven kind) {
    const Choice* choice = ChoiceOf(kind);
    if (!choice) return;
    TurnAround(choice->direction);
    choice->show();
}

// Neither saves nor draws; the caller shows the heroes afterwards.
void InvenSort::PutPartyFirst() {
    m_Sort_Unit = eSortUnit::Party;
    m_Sort_Unit_HighLow = eHighLow::High;
    Sort(eInven::eUnit);
}

void InvenSort::ClickSortBtn(int nOrder) {
    const Choice* choice = ChoiceOf(m_CurInven);
    // Compared before Choose overwrites the order. Pressing 2 while 2 is chosen turns High into
    // Low; pressing 3 instead keeps the direction. Turned first, so that Choose draws the list
    // once with both.
    if (choice && choice->get() == nOrder) TurnAround(choice->direction);
    Choose(m_CurInven, nOrder);
    Save();
}

void Cmd_IS_ClickSortBtn(int nKey) { ClickSortBtn(nKey); }
void Cmd_ToggleSortHighLow(int nKind) { ToggleSortHighLow(eInven(nKind)); }
void Cmd_ToggleSortHighLowInven(int nKind) { ToggleSortHighLow(KindOfButton(nKind)); }
void Cmd_ToggleInvenSort(int nKind) { CpUI_InvenSort::Show(!CpUI_InvenSort::IsShow(), KindOfButton(nKind)); }
void Cmd_ClickSortMenu(int nIdx) {
    if (CpUI_InvenSort::m_This) CpUI_InvenSort::m_This->Click(nIdx);
}
