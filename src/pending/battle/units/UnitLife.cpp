/*
 * Answers false to each Create, so no unit is set up; initialising, releasing and the clean-up of
 * effects do nothing.
 */
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING void CUnit::Initialize() {}
PENDING bool CUnit::Create(const Shared<CUnitInfo>&, eUnitType, ePartyPos, int, int, int, bool, bool) {
    return false;
}
PENDING void CUnit::Release() {}
PENDING void CUnit::SetResource(std::string_view) {}
PENDING void CUnit::DestroyCpEffect() {}
PENDING void CUnit::DestroyCastingEffect() {}
