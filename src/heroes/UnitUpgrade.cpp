/*
 * Feeds heroes to a hero, or items to a pet, for experience. m_eUpGradeUnit decides which lists
 * are in use: what there is to choose from, and what is chosen already. With no target, a tap on a
 * hero makes him the target; later taps choose food, and UpdateUI then makes the list anew without
 * it. SendUpgradeUnit checks the choice and sends it, and RecvUpgradeUnit takes away what was
 * eaten and writes the new level and experience. Refusals on the way mostly end the tutorial's
 * lesson as well.
 */
#include "heroes/UnitUpgrade.h"

#include "battle/stage/Director.h"
#include "battle/units/UnitMgr.h"
#include "heroes/AbilitySources.h"
#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/Growth.h"
#include "heroes/LevelFromExp.h"
#include "inventory/GivingAway.h"
#include "inventory/Redraw.h"
#include "net/Ask.h"
#include "party/Party.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "quests/Tutorial.h"
#include "scenes/SceneMgr.h"
#include "ui/CpUI_SelectBox.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

using namespace UnitUpgrade;
using eState = CpUI_UnitUpgrade::eState;

static bool IsPet() { return m_eUpGradeUnit == eUpGradeUnit::Pet; }

Shared<CUnitInfo> UnitUpgrade::Target() { return User::GetUnit(m_lBaseUnit, IsPet()); }

// Whoever does something else than the lesson says isn't led any further.
static void LeaveLesson() { Tutorial::Tutorial_Exception(eTutorial_0::Upgrade_Unit_0); }
static void Refuse(std::string_view strKey) {
    MsgBox::Notice(KW::Get(strKey));
    LeaveLesson();
}

static void TakeBackFood() {
    m_MaterialUnitList.Clear();
    m_MaterialItemList.Clear();
}

void UnitUpgrade::Show(bool bShow, int nState, bool bDestroyImmediately) {
    if (!bShow) {
        bool bSeen = Tutorial::CheckTutorial(eTutorial_0::Upgrade_Unit_6);
        if (CpUI_UnitUpgrade::m_This && !bSeen) LeaveLesson(); // while the hero still learnt
        return CpUI_UnitUpgrade::Show(false, bDestroyImmediately);
    }
    auto state = static_cast<eState>(nState);
    // These two states begin a new choice, so food picked for a former target is dropped. That has
    // to happen before the lists are made, because they leave out chosen heroes and used-up
    // stacks.
    if (state == eState::Default || state == eState::BaseUnit) TakeBackFood();
    InvenSort::m_CurInven = eInven::eUnitUpgrade;
    IsPet() ? ProcMakeInvenItem() : ProcMakeInvenUnit();
    CpUI_UnitUpgrade::Show(true, false);
}

void UnitUpgrade::UpdateUI() {
    if (!CpUI_UnitUpgrade::m_This) return;
    IsPet() ? ProcMakeInvenItem() : ProcMakeInvenUnit();
    CpUI_UnitUpgrade::m_This->UpdateUI();
}

void UnitUpgrade::ResetUnit() {
    m_lBaseUnit = 0;
    Show(true, static_cast<int>(eState::Default), false);
}

// What there is to choose from

// The lesson points at the first place in the list.
static bool IsSlimeMeant() {
    using enum eTutorial_0;
    return Tutorial::AreDone(Upgrade_Unit_0, Upgrade_Unit_2) && !Tutorial::CheckTutorial(Upgrade_Unit_4);
}

void UnitUpgrade::ProcMakeInvenUnit() {
    // The target himself stays in the list, since another tap on his row is how SelectUnit lets go
    // of him.
    m_InvenUnit.clear();
    for (const Shared<CUnitInfo>& unit : User::m_aUnit)
        if (unit->IsValid() && !m_MaterialUnitList.Has(unit->data.Serial)) m_InvenUnit.push_back(unit);
    Sort(m_InvenUnit, InvenSort::Sort_Unit_Food);
    // The slimes move to the front and both groups keep their sorted order; sorting afterwards
    // would undo it.
    if (IsSlimeMeant())
        std::ranges::stable_partition(m_InvenUnit, [](auto& unit) { return Party::IsSlime(*unit); });
    if (CpUI_UnitUpgrade::m_This) CpUI_UnitUpgrade::m_This->UpdateUI_CpUIList();
}

int UnitUpgrade::FreeCount(const CItem& item) {
    return item.m_Data.nCount - m_MaterialItemList.CountOf(item.m_Data.Serial);
}

void UnitUpgrade::ProcMakeInvenItem() {
    using enum eSortItem;
    eSortItem& sort = InvenSort::m_Sort_Item;
    // Two orders are meant for this list; any other is replaced in the shared setting before Sort
    // runs. m_InvenItem then takes over the order of User::Item.
    if (sort != PetUpgradeDate && sort != PetUpgradeGrade) sort = PetUpgradeDate;
    InvenSort::Sort(eInven::eItem);
    m_InvenItem.clear();
    for (const Shared<CItem>& item : User::Item)
        if (item->IsValid() && FoodOf(*item->m_Tbl, 0).nExp > 0 && FreeCount(*item) > 0)
            m_InvenItem.push_back(item);
    if (CpUI_UnitUpgrade::m_This) CpUI_UnitUpgrade::m_This->UpdateUI_CpUIList();
}

// What it brings and costs

static int Price(int nCost, int nLevel) {
    // Each level adds a tenth of the basic cost: 200 at level 5 gives 200 + 200 * 5 * 0.1 = 300.
    auto fCost = static_cast<float>(nCost);
    return ToWhole<int>(fCost + fCost * static_cast<float>(nLevel) * 0.1f);
}
Food UnitUpgrade::FoodOf(const CUnitData& unit, int nLevel) {
    return {unit.nUpgradeExp, Price(unit.nUpgradeCost, nLevel)};
}
Food UnitUpgrade::FoodOf(const CItemData& item, int nUpgrade) {
    return {item.nExp, Price(item.nCost, nUpgrade)};
}

// Of each stack that he gets all pieces, or only one.
static Food SumOfFood(bool bAllPieces) {
    // With three pieces chosen of an item worth 100 experience, the sum is 300 with bAllPieces and
    // 100 without. Heroes count once each, and a serial whose owner is gone adds nothing.
    Food sum;
    auto add = [&](const Food& food, int nCnt) {
        sum.nExp = SumOf(sum.nExp, food.nExp * nCnt);
        sum.nGold = SumOf(sum.nGold, food.nGold * nCnt);
    };
    if (IsPet()) {
        for (const ChosenSlot& slot : m_MaterialItemList)
            if (Shared<CItem> item = User::GetItem(slot.Serial); item && item->IsValid())
                add(FoodOf(*item->m_Tbl, item->m_Data.byUpgrade), bAllPieces ? slot.nCnt : 1);
    } else {
        for (const ChosenSlot& slot : m_MaterialUnitList)
            if (Shared<CUnitInfo> unit = User::GetUnit(slot.Serial))
                add(FoodOf(*unit->tbl, unit->data.byLevel), 1);
    }
    return sum;
}
Food UnitUpgrade::AllFood() { return SumOfFood(true); }

// Whether what is chosen already takes him as far as he can go. Of a stack only one piece counts.
static bool IsFull(const CUnitInfo& target) {
    return LevelFromExp(target, SumOfFood(false).nExp).nLevel >= CUnitInfo::GetMaxLevel(target);
}

// Choosing

static void SelectTarget(const Shared<CUnitInfo>& unit) {
    // Refused before m_lBaseUnit changes, so the former target and his food stay as they are.
    if (CUnitInfo::CheckLvMax(*unit)) return MsgBox::Notice(KW::Get("STR_MSG_UNITUPGRADE00"));
    m_lBaseUnit = unit->data.Serial;
    Show(true, static_cast<int>(eState::BaseUnit), false);
}

void UnitUpgrade::SelectUnit(int nIndex) {
    const Shared<CUnitInfo>* row = CpUI_UnitUpgrade::EntryAt(nIndex, m_InvenUnit);
    // After the question about worn equipment the call comes back with the same index, but the
    // serial kept with the box counts, as the row may hold another hero by then. A missing row
    // gives 0, which stands for nobody.
    std::int64_t Serial = MsgBox::SubjectOr<std::int64_t>(row ? std::int64_t((*row)->data.Serial) : 0);
    Shared<CUnitInfo> unit = User::GetUnit(Serial), target = Target();
    if (!unit) return LeaveLesson();
    if (!target) return SelectTarget(unit);
    if (IsFull(*target)) return Refuse("STR_MSG_UNITUPGRADE00");
    if (unit == target) {
        ResetUnit();
        return LeaveLesson();
    }
    if (std::string strParty = Party::NameOfPartyOf(unit); !strParty.empty()) {
        MsgBox::Notice(Format(KW::Get("STR_UNITUPGRADE_WARNING1"), strParty));
        return LeaveLesson();
    }
    if (m_MaterialUnitList.IsFull()) return Refuse("STR_UNITUPGRADE_WARNING2");
    if (!Party::CanGiveAway(unit)) return Refuse("STR_error_LeaderHero2");
    // On the first tap no box is open, so the question is put and nothing is chosen yet. On a yes,
    // UU_SelectUnit runs the checks again with the box still open, and the hero goes into the
    // list.
    if (Growth::Wears(*unit) && !MsgBox::bShow()) {
        MsgBox::Ask(KW::Get("HT_UNIT_3_12"), eCmd::UU_SelectUnit, {nIndex});
        return MsgBox::SetSubject(Serial);
    }

    m_MaterialUnitList.Put(Serial);
    UpdateUI();
    Tutorial::StartTutorialAfter(eTutorial_0::Upgrade_Unit_0, eTutorial_0::Upgrade_Unit_3,
                                 eTutorial_0::Upgrade_Unit_4);
}

void UnitUpgrade::SelectItem(int nIndex) {
    const Shared<CItem>* row = CpUI_UnitUpgrade::EntryAt(nIndex, m_InvenItem);
    if (!row || !(*row)->IsValid()) return LeaveLesson();
    Shared<CUnitInfo> target = Target();
    if (!target) return Refuse("STR_PET23");
    if (IsFull(*target)) return Refuse("STR_MSG_UNITUPGRADE00");
    if (m_MaterialItemList.IsFull()) return Refuse("STR_UNITUPGRADE_WARNING2");

    // The serial is captured because row points into m_InvenItem, which UpdateUI clears and fills
    // again, and because the box may call back after this method has returned.
    auto add = [Serial = std::int64_t((*row)->m_Data.Serial)](int nCount) {
        m_MaterialItemList.Add(Serial, nCount);
        UpdateUI();
    };
    // A single free piece needs no question of how many. Otherwise the box gets a function instead
    // of a number, so it learns what is free at that moment, or 0 if the item is gone.
    if (FreeCount(**row) == 1) return add(1);
    CpUI_SelectBox::Show(
        [Serial = std::int64_t((*row)->m_Data.Serial)] {
            Shared<CItem> item = User::GetItem(Serial);
            return item ? FreeCount(*item) : 0;
        },
        add);
    Growth::PutAbove(CpUI_SelectBox::m_This);
}

void UnitUpgrade::UnSelectUnit(int nIndex) {
    // Serial 0 means that the slot held nothing, so nothing needs redrawing.
    if (m_MaterialUnitList.TakeBack(nIndex).Serial != 0) UpdateUI();
}
void UnitUpgrade::UnSelectItem(int nIndex) {
    if (m_MaterialItemList.TakeBack(nIndex).Serial != 0) UpdateUI();
}

void UnitUpgrade::ProcClickInvenUnitPopUpSlot(int nUIIdx) {
    Shared<CUnitInfo> pet = CpUI_InvenUnitPopUp::GetUnitByUIIdx(nUIIdx);
    if (!pet || !CpUI_UnitUpgrade::m_This) return;
    Growth::ClosePicker();
    SelectTarget(pet);
}

// Feeding

static std::string Warning() {
    PreciousThings precious;
    for (const ChosenSlot& slot : m_MaterialUnitList)
        if (Shared<CUnitInfo> unit = User::GetUnit(slot.Serial)) precious.Consider(*unit);
    for (const ChosenSlot& slot : m_MaterialItemList)
        if (Shared<CItem> item = User::GetItem(slot.Serial); item && item->IsValid())
            precious.Consider(*item);
    return precious.Warning();
}

void UnitUpgrade::SendUpgradeUnit() {
    Shared<CUnitInfo> target = Target();
    const ChosenSlots<8>& food = IsPet() ? m_MaterialItemList : m_MaterialUnitList;
    if (!target) return Refuse("STR_MESSAGE_6");
    if (food.IsEmpty()) return Refuse("STR_MESSAGE_5");
    if (CUnitInfo::CheckLvMax(*target)) return Refuse("STR_MSG_ERRUPGRADEUNIT");
    if (User::data.nMoney < SumOfFood(false).nGold) return Refuse("HT_FRIEND_7_24");
    UPGRADE_UNIT_REQ_C_TO_S req;
    req.UnitSerial = m_lBaseUnit;
    req.byType = static_cast<std::uint8_t>(m_eUpGradeUnit);
    for (int i = 0; i < std::ssize(req.aMaterial); ++i)
        if (IsPet())
            req.aItem[i] = {I64(food[i].Serial), I32(food[i].nCnt)};
        else
            req.aMaterial[i] = food[i].Serial;
    // The finished request is kept with the question. On a yes this method runs again with the box
    // open, repeats its checks and sends the kept request, not one made from a choice that may
    // have changed.
    if (std::string strWarning = Warning(); !strWarning.empty() && !MsgBox::bShow()) {
        MsgBox::Ask(strWarning + std::string(KW::Get("STR_UNITUPGRADE_GO_ON")), eCmd::UpgradeUnit);
        return MsgBox::SetSubject(req);
    }
    Net::SendOnce(MsgBox::SubjectOr(req));
}

static void Consume(const UPGRADE_UNIT_RES_S_TO_C& recv) {
    for (std::int64_t Serial : recv.aMaterial) User::RemoveUnit(Serial);
    for (const ITEM_S_S& item : recv.aItem) User::RemoveItem(User::GetItem(item.Serial), item.nCnt);
    User::RemoveItem(User::GetItem(recv.ItemSerial), 1);
}

// For who has waited. He may stand on a battlefield, and sees his team as it is now.
static void GoOn(const CUnitInfo& before, const Shared<CUnitInfo>& target) {
    // Only a rise in level in the battle scene rebuilds the team: the standing allies go first,
    // then the team is created from the present data.
    if (target->data.byLevel > before.data.byLevel && SceneMgr::CurScene() == eScene::Battle) {
        UnitMgr::ProcDestroyAlly();
        Stage::ProcCreateMyTeam();
    }
    if (CpUI_UnitUpgrade::m_This) CpUI_UnitUpgrade::m_This->Celebrate(before, target);
}

void UnitUpgrade::RecvUpgradeUnit(const UPGRADE_UNIT_RES_S_TO_C& recv) {
    // The kind is read from the answer, not from IsPet(), which tells what the window is set to
    // now. A first item with a serial means a pet.
    bool bPet = recv.aItem[0].Serial != 0;
    Shared<CUnitInfo> target = User::GetUnit(recv.UpSerial, bPet);
    if (!target) return;
    User::SetMoney(eMoneyType::Gold, recv.nMoney);
    // The copy must be taken before experience and level are overwritten. Both go through
    // Strengthen, so that Celebrate compares like with like.
    CUnitInfo before = *target;
    Strengthen(before);
    Consume(recv);
    target->data.nExp = recv.nUpExp;
    target->data.byLevel = recv.byLevel;
    CUnitInfo::UnitLevelUp(*target);
    Strengthen(*target);
    // An answer that isn't awaited and concerns another unit leaves the present choice of food
    // alone.
    if (Net::IsAwaited() || recv.UpSerial == m_lBaseUnit) TakeBackFood();
    if (Net::IsAwaited()) GoOn(before, target);
    RedrawPossessions();
}
