#pragma once

#include "battle/units/CUnit.h"

// How an action reaches whoever judges it: the battle server of the real-time raid, from the phone that plays
// the unit, or in every other battle the game's own, at once.
//
//     ACT_ATTACK_HIT_REQ_C_TO_S req;
//     req.byActorIdx = GetActorIdx(actor);
//     req.byTargetIdx = GetActorIdx(target);
//     SendAction(actor, req);
//
// Moves, motions and shots are told to the other players only; outside of the raid nothing happens.

// How such records and their replies name a unit; NoUnit for none.
std::uint8_t GetActorIdx(const Ref<CUnit>& unit);
Ref<CUnit> GetActor(int byIdx);

// In the real-time raid: another phone says what it does.
bool IsPlayedElsewhere(const CUnit& unit);

// For every request of net/protocol/BattleAction.h with an nIndunIdx.
template <class Request> void SendAction(const Ref<CUnit>& actor, Request req);
// Where it runs to, as CpActCtrl::MoveToPos gets it.
void SendMove(const Ref<CUnit>& actor, const Vec3& pos, float fSpeed, int nStyle);
// A buff of its own ends; it goes when the judge says so.
void SendBuffEnd(const Ref<CUnit>& actor, const CBuff& buff);
