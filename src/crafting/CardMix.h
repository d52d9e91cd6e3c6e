#pragma once

#include "net/protocol/Card.h"
#include "player/model/CCard.h"

// Three cards become another one. The player chooses them in the card picker, sees what may come of it, and
// pays in gold; the server draws the card. Its window is CpUI_CardMix.

namespace CardMix {

// Opens and closes the window, both with nothing chosen.
void Show(bool bShow);
bool IsShow();
// The older window, which shows the first two of the chosen cards.
void ShowOlder(bool bShow, bool bDestroyImmediately = false);

// The card picker leaves out the cards that are chosen already, and says which one the player takes.
bool IsInSelectedCards(std::int64_t Serial);
void ProcSelectCardInInvenCardPopUp(const Shared<CCard>& card);
// Takes one back.
void ClickCardSlot(int nSlotIdx);

void SendCardMix();
void RecvCardMix(const CARD_MIX_RES_S_TO_C& recv);

}
