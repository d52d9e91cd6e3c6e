#pragma once

#include "data/tables/SkillTbl.h"

// A buff that turns one of its owner's skills into another, once it has been laid often enough.

class CUnit;

struct SkillChain {
    Row<CSkillData> skillTbl; // instead of the slot's own; none when the tables don't know it
    int nMotionIdx;           // the slot whose motion shows it
    Row<CSkillData> buffTbl;  // the last hit uses this buff up
};

// None while the skill in this slot is itself.
std::optional<SkillChain> FindSkillChain(const CUnit& unit, int nSkillIdx);
