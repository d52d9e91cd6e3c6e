#pragma once

#include "net/protocol/Party.h"

// Where a unit stands, what it is doing and what it is for. Its place in the party is an ePartyPos.

enum class eUnitType { Lobby, Ally, Enemy, RaidObject, Worldmap, ToolTip, ResourceTest, Tutorial, CNT };
enum class eUnitState { Stand, Run, Casting, Attack, Skill, Struck, Die, Takedown, Takeoff, CNT };

// What a unit has done in a battle.
enum class eStatistic { Kill, TotalDmg, AdDmg, ApDmg, TakenDmg, HealthRecovery, CNT };

// Records of actions name units and skill slots by a byte; this one names nobody and none.
inline constexpr std::uint8_t NoUnit = 255;
inline constexpr std::uint8_t NoSlot = 255;

// The slot of a special skill, and its gauge when it is full.
inline constexpr int SpecialSkill = 6;
inline constexpr int SpecialGageMax = 1500;
