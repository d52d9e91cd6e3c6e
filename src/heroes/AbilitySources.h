#pragma once

#include "player/model/CUnitInfo.h"

// What makes a hero stronger than its grade and level: skills, medals, enchanting, transcendence, equipment,
// and heroes that belong together. Whoever changes one of these strengthens the hero anew:
//
//     item->Swarp(unit->equip[slot]);
//     Strengthen(*unit);
//
// Windows that show or compare single sources work on a copy, in whose aContEffect each adds its share. In a
// battle there is more, see CUnit::UpdateAbility.

// Everything but the heroes that belong together, from the beginning.
void Strengthen(CUnitInfo& info);
// Whoever compares the player's heroes and pets does this first: some have never been looked at, and others
// were in a window that reckons otherwise.
void StrengthenAll();

// One effect. Some grow as health falls, which is why these two ask for it.
void ApplyContEffect(CUnitInfo& info, int nCurHP, const CONT_EFFECT& contEffect);
void ApplyPassive(CUnitInfo& info, int nCurHP);

// Pets have none of these three.
void ApplyMedal(CUnitInfo& info);
void ApplyEnchant(CUnitInfo& info);
void ApplyTranscendence(CUnitInfo& info);

void ApplyEquip(CUnitInfo& info);
// The chains of which the player owns all heroes.
void ApplyChain(CUnitInfo& info);

// What ApplyEquip adds, one by one, and the shields against skills, which it leaves out.
List<CONT_EFFECT> EquipEffects(const CUnitInfo& info);
// Some skills count in one kind of stage only. Outside of stages all of them do.
bool WorksHere(const CSkillData& skill);
// The passive skill in a slot; none when there is none that works here.
Row<CSkillData> PassiveSkill(const CUnitInfo& info, int nSkillIdx);
