#pragma once

#include "platform/ui/Sprite.h"
#include "player/sort/InvenSort.h"

// How the player chooses the order of his possessions: by the buttons that windows have for the orders he
// needs most, or on a wheel with all of them, CpUI_InvenSort. The window with the list follows at once.

namespace InvenSort {

// The orders of a kind, by their numbers, and what they are called.
std::span<const std::string_view> OrdersOf(eInven kind);
// Nothing happens for what is no kind.
void Choose(eInven kind, int nOrder);
void ToggleSortHighLow(eInven kind);

// Heroes beside their panel stand as they fight, until the player chooses another order.
void PutPartyFirst();

// A button of the window that has set m_CurInven. Pressed again, it turns the list around. The device
// remembers it, but not what comes from the wheel.
void ClickSortBtn(int nOrder);
// Which of the window's buttons is chosen. Those with the look "OrderTab" point down while the list begins as
// they are named, and up once it is turned around.
void ShowOrder(eInven kind, std::span<const Ref<Sprite>> aButton, std::ptrdiff_t nChosen);

}
