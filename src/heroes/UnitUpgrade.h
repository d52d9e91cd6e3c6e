#pragma once

#include "inventory/CpUI_InvenUnitPopUp.h"
#include "net/protocol/Unit.h"
#include "ui/slots/ChosenSlots.h"

// Heroes grow by other heroes that are fed to them, pets by items. The player chooses up to eight; the server
// says what has become of them, and the window shows it.

namespace UnitUpgrade {

enum class eUpGradeUnit { Unit, Pet, CNT };
inline eUpGradeUnit m_eUpGradeUnit = eUpGradeUnit::Unit;

void Show(bool bShow, int nState, bool bDestroyImmediately);

inline std::int64_t m_lBaseUnit = 0; // the chosen one, by its serial
inline bool m_bUpgrade = false;      // heroes are here to grow: their lists show no free places for equipment

// What will be fed: heroes, or pieces of the player's items
inline ChosenSlots<8> m_MaterialUnitList, m_MaterialItemList;
// What could be. Whoever puts the player's lists in another order makes them anew.
inline List<Shared<CUnitInfo>> m_InvenUnit;
inline List<Shared<CItem>> m_InvenItem;
void ProcMakeInvenUnit();
void ProcMakeInvenItem();

// Nobody is chosen any more.
void ResetUnit();
// The row of the window's list that was touched
void SelectUnit(int nIndex);
void SelectItem(int nIndex);
// The slot
void UnSelectUnit(int nIndex);
void UnSelectItem(int nIndex);

// Pets are chosen in the picker.
void OpenInvenUnitPopUp(CpUI_InvenUnitPopUp::eUIState nUIState);
void CloseInvenUnitPopUp();
void ProcClickInvenUnitPopUpSlot(int nUIIdx);

void SendUpgradeUnit();
void SendUpgradePet();

// The server's replies
void RecvUpgradeUnit(const UPGRADE_UNIT_RES_S_TO_C& recv);
void RecvUpgradePet(const UPGRADE_UNIT_RES_S_TO_C& recv);

}
