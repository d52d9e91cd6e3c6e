#pragma once

#include "net/protocol/Unit.h"
#include "player/model/CItem.h"
#include "player/model/CUnitInfo.h"
#include "ui/slots/ChosenSlots.h"

// Heroes grow by other heroes that are fed to them, pets by items. The player chooses up to eight; the server
// says what has become of them, and the window shows it.

namespace UnitUpgrade {

enum class eUpGradeUnit { Unit, Pet, CNT };
inline eUpGradeUnit m_eUpGradeUnit = eUpGradeUnit::Unit;

void Show(bool bShow, int nState, bool bDestroyImmediately);
void UpdateUI(); // nothing happens while the window is closed

inline std::int64_t m_lBaseUnit = 0; // who is fed, by his serial
Shared<CUnitInfo> Target();          // the same; none when it is nobody
void ResetUnit();                    // he isn't fed any more

// What he gets: heroes, or so many of the player's items
inline ChosenSlots<8> m_MaterialUnitList{Owned::Heroes}, m_MaterialItemList{Owned::Items};
// What there is besides, in the order of the window's list. Whoever puts the player's possessions in another
// order makes it anew.
inline List<Shared<CUnitInfo>> m_InvenUnit;
inline List<Shared<CItem>> m_InvenItem;
void ProcMakeInvenUnit();
void ProcMakeInvenItem();
int FreeCount(const CItem& item); // of a stack

// A touch on a row of the list, or on a slot
void SelectUnit(int nIndex);
void SelectItem(int nIndex);
void UnSelectUnit(int nIndex);
void UnSelectItem(int nIndex);

// What it brings and costs: a hero of a level, one piece of an item that was enhanced so often, all that he
// gets
struct Food {
    int nExp = 0, nGold = 0;
};
Food FoodOf(const CUnitData& unit, int nLevel);
Food FoodOf(const CItemData& item, int nUpgrade);
Food AllFood();

// Pets are chosen in the picker.
void ProcClickInvenUnitPopUpSlot(int nUIIdx);

// Asks first when something precious is among it.
void SendUpgradeUnit();
void RecvUpgradeUnit(const UPGRADE_UNIT_RES_S_TO_C& recv);

}
