#pragma once

#include "battle/units/CUnit.h"

// All heroes, pets and monsters that stand anywhere: in a battle, in the lobby, in a window.
//
// A unit is released when it goes. Who still has a reference to it, such as its poison or an arrow on its
// way, goes on reading it, and finds nothing left of it (see CUnit::Release). Its memory goes when nobody
// refers to it any more; so no reference to a unit that was made here ever reads as none.

namespace UnitMgr {

// Health of -1: as much as its abilities give. With bChain, heroes that the player owns make it stronger.
Ref<CUnit> CreateUnit(const Shared<CUnitInfo>& UnitInfo, eUnitType eType, ePartyPos ePos, int nHp = -1,
                      int nHpMax = -1, bool bLeader = false, bool bChain = false);

// These release what they take away. Nothing happens for none.
void Delete(const Ref<CUnit>& unit);
void ProcDestroyAlly();
void ProcDestroyEnemy();
void ClearAll();

// Once a frame.
void Update();

// Everybody, and those of either side, in the order in which they came. Units can come and go in anything
// that strikes, casts or changes the stage: there, walk a copy.
const List<Ref<CUnit>>& Units();
const List<Ref<CUnit>>& Allies();
const List<Ref<CUnit>>& Enemies();

// By the place in these lists; none outside.
int GetUnitCnt();
int GetAllyCnt();
int GetEnemyCnt();
Ref<CUnit> GetUnitAt(int nIdx);
Ref<CUnit> GetAllyAt(int nIdx);
Ref<CUnit> GetEnemyAt(int nIdx);

// The first one in a place of the party.
Ref<CUnit> GetAlly(ePartyPos pos);
Ref<CUnit> GetEnemy(ePartyPos pos);
// By the serial that records of actions name it by; none for NoUnit.
Ref<CUnit> GetUnit(int bySerial);

}
