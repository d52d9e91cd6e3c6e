/*
 * Shows the player's heroes in a recycled list, where the table of purposes decides by UIState how
 * each one is marked and what a touch does. ProcClickUnitSlot turns the touched row into a data
 * index, finds the hero, runs the purpose's take and redraws marks and totals. Picks are kept as
 * serials, in InvenUnit::SelectList for feeding and in Party::m_SelectList_Unit for selling.
 * Opening the list resets both.
 */
#include "inventory/InvenUnit.h"

#include "core/Def.h"
#include "data/KW.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/SortMenu.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/Rows.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_InvenUnit)

using eState = CpUI_InvenUnit::eState;

namespace {

using Unit = const Shared<CUnitInfo>&;
constexpr int MostFood = Def::UP_MATERIAL_UNIT_CNT;

bool IsIn(const List<std::int64_t>& serials, Unit unit) {
    return std::ranges::find(serials, unit->data.Serial) != serials.end();
}
void Toggle(List<std::int64_t>& serials, Unit unit) {
    // Erasing tells how many were removed: 0 means that the hero wasn't picked yet, so he is
    // added.
    if (std::erase(serials, unit->data.Serial) == 0) serials.push_back(unit->data.Serial);
}

bool Nobody(Unit) { return false; }
bool Everybody(Unit) { return true; }
bool IsFed(Unit unit) { return UnitUpgrade::m_MaterialUnitList.Has(unit->data.Serial); }
bool IsChosen(Unit unit) { return IsIn(InvenUnit::SelectList, unit); }
bool IsForSale(Unit unit) { return IsIn(Party::m_SelectList_Unit, unit); }
// Who can be neither fed nor sold: those whom Party won't let go, and the hero who is being
// strengthened himself.
bool Stays(Unit unit) { return !Party::CanGiveAway(unit) || unit->data.Serial == UnitUpgrade::m_lBaseUnit; }
// Evolving takes both the highest level and a code to evolve into; lacking either is enough to
// refuse.
bool CannotEvolve(Unit unit) { return !CUnitInfo::CheckLvMax(*unit) || unit->tbl->EvolutionCode == NoCode; }

// What a touch does

void Nothing(Unit) {}
void Grow(Unit unit) {
    if (CUnitInfo::CheckLvMax(*unit)) return MsgBox::Notice(KW::Get("STR_MSG_ERRUPGRADEUNIT"));
    // A hero already laid in as food can't become the one who is fed.
    if (IsFed(unit)) return;
    UnitUpgrade::m_lBaseUnit = unit->data.Serial;
    UIMgr::Show(eUI::UnitUpgrade, 1);
}
// The limit holds back new picks only, so with MostFood chosen a touch can still take one back.
void Feed(Unit unit) {
    bool bNew = !IsChosen(unit);
    if (Stays(unit) || (bNew && std::ssize(InvenUnit::SelectList) >= MostFood)) return;
    // Only a notice: the favourite is picked all the same.
    if (bNew && unit->data.bChoice != 0) MsgBox::Notice(KW::Get("STR_MSG_WARNINGUNITFAVOURITE"));
    Toggle(InvenUnit::SelectList, unit);
}
void Join(Unit unit) {
    Party::AddMember(unit, Party::m_TempParty.m_byCurPartyIdx, Party::m_nCurSelMemSlotIdx);
    UIMgr::Show(eUI::Party, CpUI_Party::eState::EditParty);
}
void Sell(Unit unit) {
    if (!Stays(unit) && std::ssize(Party::m_SelectList_Unit) < Def::SELL_MAX)
        Toggle(Party::m_SelectList_Unit, unit);
}
void Evolve(Unit unit) {
    if (CannotEvolve(unit)) return;
    UnitEvolution::m_lBaseUnit = unit->data.Serial;
    UIMgr::Show(eUI::UnitEvolution, 0);
}

// What the list is for, by eState: the marks of its heroes, and what a touch on one of them does.
struct Purpose {
    // The three tests merely draw marks: m_select, m_party and m_mask of the row. A covered hero
    // can still be touched, so take has to check for itself, as Feed does with Stays and Evolve
    // with CannotEvolve.
    bool (*isSelected)(Unit unit);
    bool (*isInParty)(Unit unit);
    bool (*isCovered)(Unit unit);
    void (*take)(Unit unit);
};
// Indexed by the number of the eState, so the entries must stand in the order of that enum, and a
// new state needs its entry in the same place.
constexpr Purpose purposes[] = {
    {Nobody, Nobody, IsFed, Nothing},
    {IsFed, Party::IsPartyMember, IsFed, Grow},
    {IsChosen, Party::IsPartyMember, Stays, Feed},
    {Nobody, Party::IsCurPartyMember, IsFed, Join},
    {IsForSale, Party::IsPartyMember, Stays, Sell},
    {IsChosen, Party::IsCurPartyMember, IsFed, Nothing},
    {IsChosen, Party::IsCurPartyMember, CannotEvolve, Evolve},
    {IsChosen, Party::IsCurPartyMember, Everybody, Nothing},
};
const Purpose& Current() { return purposes[int(CpUI_InvenUnit::UIState)]; }

// Somebody new for the party may also be nobody or a friend, who stand before all heroes.
constexpr int Rest = 0, Friend = 1;
// Shifts between data index and hero: with 2 rows before, data index 5 is hero 3. Whatever counts
// or looks up rows has to use the same shift.
int RowsBefore() { return CpUI_InvenUnit::UIState == eState::Select_PartyMember ? 2 : 0; }
void JoinInstead(int nRow) {
    int nParty = Party::m_TempParty.m_byCurPartyIdx, nPlace = Party::m_nCurSelMemSlotIdx;
    // The place is cleared for both rows. Rest leaves it empty, Friend then fills it.
    Party::RemoveMember(nParty, nPlace);
    if (nRow == Friend) Party::SetFriendSlot(nParty, nPlace);
    UIMgr::Show(eUI::Party, CpUI_Party::eState::EditParty);
}

int FoodPrice() {
    int nPrice = 0;
    // Serials whose hero is gone or no longer valid add nothing to the price.
    for (std::int64_t serial : InvenUnit::SelectList)
        if (Shared<CUnitInfo> unit = User::GetUnit(serial); unit && unit->IsValid())
            nPrice = SumOf(nPrice, UnitUpgrade::FoodOf(*unit->tbl, unit->data.byLevel).nGold);
    return nPrice;
}

}

void InvenUnit::Show(bool bShow, eState state, bool bDestroyImmediately) {
    CpUI_InvenUnit::Show(bShow, state, bDestroyImmediately);
}
bool InvenUnit::IsShow() { return CpUI_InvenUnit::IsShow(); }

void InvenUnit::ProcClickUnitSlot(int nSlotIdx) {
    if (!IsShow()) return;
    // The slot is a row on the screen, which the list reuses while scrolling; only the data index
    // tells what it shows now.
    int nDataIdx = CpUI_InvenUnit::m_This->m_CpUIList->GetDataIdx(nSlotIdx);
    if (nDataIdx >= 0 && nDataIdx < RowsBefore()) return JoinInstead(nDataIdx);
    Shared<CUnitInfo> unit = User::GetUnitAt(nDataIdx - RowsBefore());
    if (!unit || !unit->IsValid()) return;
    Current().take(unit);
    // Asked again, because take may have gone to another screen.
    if (IsShow()) CpUI_InvenUnit::m_This->UpdateUI_Select();
}

void CpUI_InvenUnit::Show(bool bShow, eState state, bool bDestroyImmediately) {
    if (!bShow) return Close(bDestroyImmediately);
    UIState = state;
    InvenUnit::SelectList.clear();
    // What already lies in the strengthening window starts out as chosen, so the player goes on
    // from there and can take it back. This has to follow the clearing.
    if (state == eState::Select_Up_Material)
        for (const ChosenSlot& food : UnitUpgrade::m_MaterialUnitList)
            InvenUnit::SelectList.push_back(food.Serial);
    Party::m_SelectList_Unit.clear();
    CpUI_Party::ListState = CpUI_Party::eListState::Hero;
    if (Open()) m_This->UpdateUI();
}

void CpUI_InvenUnit::OnCreated() {
    MakeRows<CpUI_UnitSlot>(&m_CpUIList->Owner(), "Inven_Unit_Slot", m_aSlot);
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) { UpdateUI_Slot(nListIdx, nDataIdx); };
}

void CpUI_InvenUnit::UpdateUI() {
    bool bFeeds = UIState == eState::Select_Up_Material, bSells = UIState == eState::Sell;
    bool bJoins = UIState == eState::Select_PartyMember;
    m_Menu_Default->SetActive(UIState == eState::Default);
    m_Menu_Sell->SetActive(bSells);
    m_Ok->SetActive(bFeeds);
    m_Cost->SetActive(bFeeds || bSells);
    m_btnReturn->SetActive(!bJoins);
    m_btnToParty->SetActive(bJoins);

    InvenSort::Sort(eInven::eUnit);
    std::span<const std::string_view> orders = InvenSort::OrdersOf(eInven::eUnit);
    auto nOrder = static_cast<std::size_t>(InvenSort::m_Sort_Unit);
    // An order outside the table has no name to look up.
    m_SortText->SetText(nOrder < orders.size() ? KW::Get(orders[nOrder]) : "None");
    m_SortHighLowImg->SetPicture(InvenSort::m_Sort_Unit_HighLow == eHighLow::High ? "StatDown" : "StatUp");
    m_SlotCnt->SetText(fmt::format("{} / {}", User::GetUnitCnt(), User::data.byUnitSlotCnt));
    // The rows for nobody and a friend count too: 30 heroes make 32 rows when a party member is
    // chosen.
    m_CpUIList->ShowFromStart(User::GetUnitCnt() + RowsBefore());
    UpdateUI_Select();
}

// The lighter refresh after a touch. UpdateUI would sort anew and show the list from its start,
// while this redraws the rows where they are.
void CpUI_InvenUnit::UpdateUI_Select() {
    m_CpUIList->UpdateListAll();
    bool bSells = UIState == eState::Sell;
    std::size_t nChosen = (bSells ? Party::m_SelectList_Unit : InvenUnit::SelectList).size();
    constexpr int EnoughFood = 5; // more can be chosen all the same
    m_GoldText->SetText(fmt::format("{} / {}", nChosen, bSells ? Def::SELL_MAX : EnoughFood));
    m_CostText->SetText(ToText(bSells ? Party::GetSellCost() : FoodPrice(), "n0"));
}

void CpUI_InvenUnit::Update_Sort(eSortUnit sort) {
    if (!IsShow()) return;
    InvenSort::m_Sort_Unit = sort;
    m_This->UpdateUI();
}

void CpUI_InvenUnit::UpdateUI_Slot(int nListIdx, int nDataIdx) {
    CpUI_UnitSlot& row = *m_aSlot[nListIdx];
    int nUnit = nDataIdx - RowsBefore();
    // In the rows before the heroes nUnit is negative: data index 0 gives -2, and 1 gives -1.
    bool bInstead = nDataIdx >= 0 && nUnit < 0;
    Shared<CUnitInfo> unit = User::GetUnitAt(nUnit);
    bool bThere = unit && unit->IsValid();
    row.SetActive(bInstead || bThere);
    row.m_info->SetActive(bThere);
    row.m_grade_bg->SetPicture(!bInstead          ? "Frame_RN02"
                               : nDataIdx == Rest ? "Img_grade_party_except"
                                                  : "Img_grade_friend");
    row.m_select->SetActive(bThere && Current().isSelected(unit));
    row.m_mask->SetActive(bThere && Current().isCovered(unit));
    // The marks above are set even without a hero, since a reused row may still carry those of its
    // last one.
    if (!bThere) return;
    row.UpdateUI(unit, true);
    // The hero being strengthened gets his own picture in the place of the party mark, whether he
    // is in a party or not.
    bool bGrows = UIState == eState::Select_Up_Material && unit->data.Serial == UnitUpgrade::m_lBaseUnit;
    row.m_party->SetActive(bGrows || Current().isInParty(unit));
    row.m_party->SetPicture(bGrows ? "Img_Unit_Using" : "Img_MarkParty");
}

void Cmd_ClickUnitSlot(int nSlot) { InvenUnit::ProcClickUnitSlot(nSlot); }
void Cmd_SellUnit() {
    // The command does nothing in other states, where the list isn't open for a sale.
    if (CpUI_InvenUnit::UIState == eState::Sell) Party::SendSellUnitReq();
}
