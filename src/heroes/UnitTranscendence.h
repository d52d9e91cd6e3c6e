#pragma once

#include "core/Def.h"
#include "net/protocol/Unit.h"
#include "player/model/CUnitInfo.h"

// Heroes of the highest grade go beyond their last level, up to five times. Another of their kind goes for
// it.

namespace UnitTranscendence {

void Show(bool bShow);

inline std::int64_t m_lBaseUnit = 0;    // the chosen one, by his serial
inline std::int64_t m_MaterialUnit = 0; // who goes
inline eUnitDataType m_eUnit = eUnitDataType::Human;
Shared<CUnitInfo> Base(), Material(); // none when it is nobody

// By the rules of the game: whether a hero has reached his highest level for now, who may go for him, and
// what it costs.
constexpr int Most = 5;
bool CanTranscendence(const Shared<CUnitInfo>& unit);
bool CanHelp(const CUnitInfo& material, const CUnitInfo& base);
constexpr int CostOf(int byUpgrade) { return Def::TRANSCENDENCE_COST * (1 + byUpgrade); }

void OpenInvenUnitPopUp(int nUIState);
void ProcClickInvenUnitPopUpSlot(int nUIIdx);

void SendUnitTranscendenceReq(); // asks first
// The player has agreed: that equipment goes, too, and to the transcendence itself
void CheckEquip();
void CheckTranscendence();
void CancelTranscendence();
void RecvUnitTranscendenceRes(const TRANSCENDENCE_UNIT_RES_S_TO_C& recv);

}
