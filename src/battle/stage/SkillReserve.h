#pragma once

#include "battle/units/CUnit.h"

// What the player does in a fight. He touches a hero's skill, and it is used as soon as it is ready; all
// heroes with a full gauge strike together; in the defence dungeon he says where his heroes go.

struct CSkillReserve {
    Ref<CUnit> actor;
    int nSkillIdx = -1;
    Row<CSkillData> skillTbl;      // none when nothing is reserved
    Vec3 targetPos{0};             // of an area skill
    List<Ref<CUnit>> targetList;   // as it was when the player chose
    bool bReserveComplete = false; // they are marked

    void Init() { *this = {}; }
    bool IsValid() const { return static_cast<bool>(skillTbl); }
    bool IsFor(const CUnit& unit) const { return IsValid() && actor.Get() == &unit; }
};

namespace Stage {

inline CSkillReserve m_SkillReserve; // one for the whole battle

// By the place among the allies, or with the point that was aimed at.
void ReserveSkillStart(int nUnitIdx, int nSkillIdx);
void ReserveSkillStart(const Ref<CUnit>& ally, Row<CSkillData> skillTbl, const Vec3& targetPos);
void ReleaseSkillReserve();
// Marks who can be reached, or who will be.
void UpdateHeadInfo_SkillReserveStart();
void UpdateHeadInfo_SkillReserveComplete(bool bShowEffect);

void Use_SkillCombo();

// Whom a finger on the ground sends there
enum class eSelectUnit { One, All, CNT };
inline eSelectUnit m_eSelectUnit = eSelectUnit::CNT;
inline Ref<CUnit> m_SelectUnit; // none unless it is One
void ProcSelectAllAlly();
void ProcUnselectAllAlly();
// Whoever rises is led again as before he fell.
void ProcUnitRise(CUnit& unit);
// Nobody any more, and the marks on the ground go.
void ClearSelection();

}
