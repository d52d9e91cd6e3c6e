#pragma once

#include "net/protocol/Unit.h"
#include "player/model/CItem.h"
#include "player/model/CUnitInfo.h"

// The profile of a hero or a pet: his panel and, beside it, what he can do, what he is made of, his story and
// whom he fights well with. Set m_UnitInfo, then show the screen:
//
//     UnitProfile::m_UnitInfo = unit;
//     UIMgr::Show(eUI::UnitProfile);

class TooltipItem;

namespace UnitProfile {

void Init();

// One of the player's, or one that he only looks at.
enum class eType { Default, Book, Chatting, CNT };
void Show(bool bShow, int nUIState);

inline Shared<CUnitInfo> m_UnitInfo;

// The places of a hero's skills, in the order in which windows list them.
List<int> SkillSlots(const CUnitInfo& unit);
// Teaches him the skill in a row of the list, as far as he and the player's gold allow it.
void SendSkillLvUp(int nRow);
void RecvUnitSkillLvUp(const UNIT_SKILL_LV_UP_RES_S_TO_C& recv);

// While the profile is the current screen, it decides what the panels beside it do.
inline std::int64_t m_tTempEquipItemSerial = 0; // the worn item that the left one shows, or will show again
void ProcClickToolTipUnitEquipSlot(int nIdx);   // by eEquipSlot
void ClickInvenPopUpItemSlot(int nUIIdx);
void ProcCloseTooltipItem(const Ref<TooltipItem>& tooltip);
void ProcCloseInvenItemPopUp();
void ProcCloseInvenCardPopUp();

// After something has changed hands
void PostEvent_EquipUnequipItem();
void PostEvent_DismantleItem();
void PostEvent_SellItem();

// The marks of elements and classes, large and small, in the atlas Heroes. Empty for what has none.
std::string Get_AttributeSpr_L(eAttribute attr);
std::string Get_AttributeSpr_S(eAttribute attr);
std::string Get_ClassSpr(eClassType classType); // nobody calls it yet
std::string Get_ClassSpr_S(eClassType classType);

}
