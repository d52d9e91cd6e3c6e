/*
 * Takes the replies of a battle, told apart by message type, and lets them pass without touching a
 * unit or the stage. The buff replies can also come with two units, and those overloads do nothing
 * either.
 */
#include "battle/stage/ActionReplies.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::RecvActAttackRes(const ACT_ATTACK_HIT_RES_S_TO_C&) {}
PENDING void Stage::RecvActSkillRes(const ACT_SKILL_HIT_RES_S_TO_C&) {}
PENDING void Stage::RecvActSkillListRes(const ACT_SKILL_HIT_LIST_RES_S_TO_C&) {}
PENDING void Stage::RecvActBuffAddRes(const ACT_BUFF_ADD_RES_S_TO_C&) {}
PENDING void Stage::RecvActBuffAddRes(const ACT_BUFF_ADD_RES_S_TO_C&, const Ref<CUnit>&, const Ref<CUnit>&) {}
PENDING void Stage::RecvActBuffRemoveRes(const ACT_BUFF_REMOVE_RES_S_TO_C&) {}
PENDING void Stage::RecvActBuffRemoveRes(const ACT_BUFF_REMOVE_RES_S_TO_C&, const Ref<CUnit>&,
                                         const Ref<CUnit>&) {}
PENDING void Stage::RecvActBossTakeoffRes(const ACT_BOSS_TAKEOFF_RES_S_TO_C&) {}
