#pragma once

#include "battle/units/UnitEnums.h"
#include "platform/base/Shared.h"

// The server of battles that only this player sees; it runs in the game itself. It judges an action the
// moment that it is sent (units/SendAction.h), and the stage gets the results at the start of the next frame:
// first those of blows, then of skills on one target, then on several, then the buffs that end. Only the buff
// that a skill lays is there at once.
//
// Records stay as they are on their way: what it writes into a DMG_INFO is what CActResult carries.

class CUnitInfo;
class PACKET;
struct ACT_ATTACK_HIT_REQ_C_TO_S;
struct ACT_BUFF_EFFECT_REQ_C_TO_S;
struct ACT_BUFF_REMOVE_REQ_C_TO_S;
struct ACT_SKILL_HIT_LIST_REQ_C_TO_S;
struct ACT_SKILL_HIT_REQ_C_TO_S;

namespace ClientBattleSys {

// Once a frame: hands its results to the stage.
void Update();

// The server of the real-time raid judges with this, too (practice/raid). It hears what the players' phones
// must know: what its units do, and all results as soon as its stage has them.
inline void (*m_Tell)(const PACKET& news) = nullptr;

void Judge(const ACT_ATTACK_HIT_REQ_C_TO_S& recv);
void Judge(const ACT_SKILL_HIT_REQ_C_TO_S& recv);
void Judge(const ACT_SKILL_HIT_LIST_REQ_C_TO_S& recv);
void Judge(const ACT_BUFF_EFFECT_REQ_C_TO_S& recv); // a tick of a buff or of a unit's own healing
void Judge(const ACT_BUFF_REMOVE_REQ_C_TO_S& recv);

// What an effect of a skill comes to, also for its description. nAttackKind: physical (0), magic (1) or
// neither. Without a hero it is the plain value.
float CalcSkillEffectValue(const CUnitInfo* actor, int bySkillLv, int nAttackKind, float fAddValue,
                           float fMultiValue, float fIncrease);
float CalcGuildSkillEffectValue(int bySkillLv, int nAttackKind, float fAddValue, float fMultiValue,
                                float fIncrease);

}
