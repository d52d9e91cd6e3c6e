/*
 * Leaves a unit's look alone: the shader overloads, with or without a number or colour, alpha and
 * the shadow option have no effect.
 */
#include "battle/Stage.h"
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING void CUnit::ApplyUnitShader() {}
PENDING void CUnit::ApplyShader(const Ref<Shader>&) {}
PENDING void CUnit::ApplyShader(const Ref<Shader>&, float) {}
PENDING void CUnit::ApplyShader(const Ref<Shader>&, const Color&) {}
PENDING void CUnit::SetAlpha(float) {}
PENDING void CUnit::ProcAlpha(float, float) {}
PENDING void Stage::SetShadowOption(int) {}
