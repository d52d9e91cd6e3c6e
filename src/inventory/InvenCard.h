#pragma once

#include "platform/ui/Label.h"
#include "ui/CpGridCard.h"
#include "ui/slots/CpUI_CardSlot.h"

// The player's cards side by side, one of them in the middle. Whoever shows such a strip says what it is made
// of.

namespace InvenCard {

inline List<Ref<CpUI_CardSlot>> m_aSlot;
inline Ref<CpGridCard> m_GridCard;
inline Ref<Label> m_SlotCnt;

void UpdateUI();
void ClickCardSlot(int nIdx); // brings it into the middle

}
