#pragma once

#include "data/tables/SkillTbl.h"
#include "platform/base/Maths.h"

// Aiming an area skill: while the finger is down, time nearly stands still, a mark follows it on the ground,
// and those whom the skill would reach are lit.

class CUnit;

namespace SkillAreaEffect {

constexpr float Speed = 0.1f; // of the battle meanwhile

// Nobody casts the skills of the defence dungeon.
void Start(const Ref<CUnit>& actor, const Vec3& pos, Row<CSkillData> tbl, int nFinger);
void End(bool bUseSkill);
// Once a frame.
void Update();

// Where the mark is; none while nothing is aimed.
std::optional<Vec3> AimedAt();

}
