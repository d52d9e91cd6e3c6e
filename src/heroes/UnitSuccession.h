#pragma once

#include "net/protocol/Unit.h"
#include "player/model/CUnitInfo.h"

// A hero takes over the strength of another of his kind, who goes. Pets take over a skill of another kind.

namespace UnitSuccession {

void Show(bool bShow);

inline std::int64_t m_lBaseUnit = 0;    // who stays, by his serial
inline std::int64_t m_MaterialUnit = 0; // who goes
inline eUnitDataType m_eUnit = eUnitDataType::Human;
Shared<CUnitInfo> Base(), Material(); // none when it is nobody

// Whom a hero would gain most from; none when there is nobody.
Shared<CUnitInfo> PickMaterialUnit(const Shared<CUnitInfo>& unitinfo);

// What it costs and what comes of it, by the rules of the game. A pet stays as it is but for the new skill.
int SuccessionCost(int baseUnitGrade, int materialUnitGrade); // in stars, from 1 on
int CostOf(const CUnitInfo& base, const CUnitInfo& material);
CUnitInfo Succeeded(const CUnitInfo& base, const CUnitInfo& material);

void ProcClickInvenUnitPopUpSlot(int nUIIdx);

void SendUnitSuccessionReq(); // asks first
// The player has agreed: that equipment goes, too, and to the succession itself
void CheckEquip();
void CheckSuccession();
void CancelSuccession();
void RecvUnitSuccesionRes(const SUCCESSION_UNIT_RES_S_TO_C& recv);

}
