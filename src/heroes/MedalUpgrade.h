#pragma once

#include "heroes/LevelFromExp.h"
#include "net/protocol/Unit.h"
#include "player/model/CItem.h"

// Medals strengthen the hero whose panel is open. The player chooses them in the item picker beside it. The
// window is CpUI_MedalUpgrade.

namespace MedalUpgrade {

void Show(bool bShow);
bool IsShow();

// From the picker, which offers those that aren't chosen yet
void ProcSelectItemInInvenItemPopUp(const Shared<CItem>& medal);
int FreeCount(const CItem& medal);
// Back from the window
void ClickItemSlot(int nSlot);
// What lies in a slot: the player's medal, or none, and how many of it.
struct Chosen {
    Shared<CItem> medal;
    int nCnt = 0;
};
inline constexpr int Slots = 5;
Chosen At(int nSlot);
int GetUpgradeCost();

void RecvItemUpgrade(const MEDAL_UPGRADE_RES_S_TO_C& recv);

// The levels by the game's tables; the practice server goes by them, too.
inline constexpr int LastLevel = 200;
int NeedOf(int nLevel); // the experience that fills it, 0 without a row
inline LevelWithin After(const UNIT_DATA& hero, int nExp) {
    return FillLevels({hero.wMedalLevel, static_cast<float>(SumOf<int>(hero.nMedalExp, nExp))}, LastLevel,
                      NeedOf);
}

}
