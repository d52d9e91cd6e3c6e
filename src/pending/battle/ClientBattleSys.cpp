/*
 * Accepts battle results and buff removals and drops them: no Queue overload stores its argument,
 * so Update has nothing to work through.
 */
#include "battle/ClientBattleSys.h"
#include "battle/server/Judgement.h"
#include "pending/NotBuiltYet.h"

PENDING void ClientBattleSys::Update() {}
PENDING void ClientBattleSys::Queue(const ACT_ATTACK_HIT_RES_S_TO_C&) {}
PENDING void ClientBattleSys::Queue(const ACT_SKILL_HIT_RES_S_TO_C&) {}
PENDING void ClientBattleSys::Queue(const ACT_SKILL_HIT_LIST_RES_S_TO_C&) {}
PENDING void ClientBattleSys::Queue(const ACT_BUFF_REMOVE_RES_S_TO_C&) {}
PENDING void ClientBattleSys::QueueBuffRemoval(const Ref<CUnit>&, const Ref<CUnit>&, Row<CSkillData>, bool) {}
PENDING void ClientBattleSys::QueueBuffRemoval(const Ref<CUnit>&, const Ref<CUnit>&, eContEff) {}
