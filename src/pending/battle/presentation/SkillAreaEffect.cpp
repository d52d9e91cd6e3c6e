/*
 * Shows no skill area, and AimedAt answers an empty optional, so there is no point to read.
 */
#include "battle/presentation/SkillAreaEffect.h"
#include "pending/NotBuiltYet.h"

PENDING void SkillAreaEffect::Start(const Ref<CUnit>&, const Vec3&, Row<CSkillData>) {}
PENDING void SkillAreaEffect::End(bool) {}
PENDING void SkillAreaEffect::Update() {}
PENDING std::optional<Vec3> SkillAreaEffect::AimedAt() { return {}; }
