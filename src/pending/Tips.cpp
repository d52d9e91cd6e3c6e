/*
 * Answers for tooltips, soul scrolls and item work with empty or false results, and reports each
 * action through NotBuiltYet. No call here changes state, so the answers stay the same whatever
 * was done before.
 */
#include "crafting/CpResetItemOption.h"
#include "crafting/ItemDismantle.h"
#include "inventory/SoulScroll.h"
#include "pending/NotBuiltYet.h"
#include "tooltips/TooltipExplore.h"
#include "tooltips/TooltipSoulScroll.h"

// An empty list means a loop over the places does nothing, so GoToPlace isn't reached through one.
PENDING List<std::string_view> TooltipExplore::PlacesOf(const CItemData&) { return {}; }
// Empty for every type, so callers must allow for a code without text.
PENDING std::string_view TooltipExplore::GetNavigationCode(eQuestNaviType) { return ""; }
PENDING void TooltipExplore::GoToPlace(const CItemData&, int) { NotBuiltYet(); }

PENDING void TooltipSoulScroll::UpdateUI() { NotBuiltYet(); }
// False for any pair of numbers, so code that asks first takes the branch for a slot that isn't
// unlocked.
PENDING bool TooltipSoulScroll::CheckEquipSlotUnlock(int, int) { return false; }
PENDING bool TooltipSoulScroll::UpdateNewAlram() { return false; }
PENDING void TooltipSoulScroll::ProcSendEquipSoulStone(const Ref<Component>&) { NotBuiltYet(); }
PENDING void TooltipSoulScroll::ChooseStone(std::int64_t) { NotBuiltYet(); }
PENDING void TooltipSoulScroll::ProcSendUnequipSoulStone() { NotBuiltYet(); }
PENDING void TooltipSoulScroll::PostEvent_DismantleSoulStone() { NotBuiltYet(); }
// Lets callers ask at any time without filling the log, as the question isn't reported.
PENDING bool SoulScroll::IsShow() { return false; }

PENDING void CpResetItemOption::SetOptionItem(const Ref<Component>&) { NotBuiltYet(); }
PENDING void ItemDismantle::ProcItemDismantle(const Ref<Component>&) { NotBuiltYet(); }
