/*
 * Logs the resource test's requests to create a unit and to play its idle, run and attack
 * animations.
 */
#include "game/ResourceTest.h"
#include "pending/NotBuiltYet.h"

PENDING void ResourceTest::CreateUnit() { NotBuiltYet(); }
PENDING void ResourceTest::UnitAni_Idle() { NotBuiltYet(); }
PENDING void ResourceTest::UnitAni_Run() { NotBuiltYet(); }
PENDING void ResourceTest::UnitAni_Attack() { NotBuiltYet(); }
