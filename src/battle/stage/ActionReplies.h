#pragma once

#include "battle/units/CUnit.h"
#include "net/protocol/BattleAction.h"

// What blows, skills and buffs have done. The game's own battle server brings it, or the real-time raid's.

namespace Stage {

inline Ref<CUnit> m_CurAttacker; // who has done something last

void RecvActAttackRes(const ACT_ATTACK_HIT_RES_S_TO_C& recv);
void RecvActSkillRes(const ACT_SKILL_HIT_RES_S_TO_C& recv);
void RecvActSkillListRes(const ACT_SKILL_HIT_LIST_RES_S_TO_C& recv);

void RecvActBuffAddRes(const ACT_BUFF_ADD_RES_S_TO_C& recv);
void RecvActBuffRemoveRes(const ACT_BUFF_REMOVE_RES_S_TO_C& recv);
void RecvActBossTakeoffRes(const ACT_BOSS_TAKEOFF_RES_S_TO_C& recv);

}
