#pragma once

#include "core/Def.h"
#include "data/tables/UnitTbl.h"
#include "net/protocol/SoulStone.h"
#include "platform/scene/Object.h"

// The panel of the soul scrolls: four pages with five places for soul stones each. Players open places, bind
// a page to a kind of stage, and put stones in and out.

namespace TooltipSoulScroll {

void Show(bool bShow);
bool IsShow();
void UpdateUI(); // nothing while it is closed

// The page shown, from 0 to 3; kept while the panel is closed.
inline int m_eScrollPage = 0;

// Opens the places that the player's level has reached.
void SoulScrollUnlockRefresh();
// Whether the player hasn't looked at his scrolls since the login. Nobody asks yet.
bool UpdateNewAlram();

// The equip button of an item's panel that shows a soul stone: opens this panel first.
void ProcSendEquipSoulStone(const Ref<Component>& component);
// Says which stone the player is being asked about, before the question opens. Its "yes" takes it out.
void ChooseStone(std::int64_t Serial);
void ProcSendUnequipSoulStone();
constexpr int PriceOfTakingOut(eGrade grade) {
    return Def::SOUL_STONE_UNEQUIP_COST * (1 + static_cast<int>(grade));
}

// The server's replies
void RecvStoneTakenOut(const UNEQUIP_SOULSTONE_RES_S_TO_C& recv);
void RecvPlaceUnlocked(const SOULSCORLL_UNLOCK_RES_S_TO_C& recv);

}
