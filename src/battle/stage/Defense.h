#pragma once

#include "data/tables/SkillTbl.h"
#include "platform/base/Maths.h"

// The defence dungeon, where monsters come out of five places in wave after wave, and the two siege objects
// of a raid.

class CUnit;

struct CRegenPoint {
    Vec3 m_vRegenPos{0};     // they fight where they come out
    float m_fCoolTime = 0;   // seconds between two of them
    float m_fPassedTime = 0; // since the last one or the last wave
    int m_nRegenCnt = 0;     // still to come in this wave
    int m_nWave = 0;         // 0 to 3, then 4
    bool m_bEndRegen = false;
};

namespace Stage {

inline Array<CRegenPoint, 5> m_RegenPoint;
inline bool m_bRegenStart = false; // monsters come

// Before the dungeon is entered: the first wave. False when the tables have none.
bool InitRegenPoint();
void Update_RegenPoint();
bool IsRegenOver(); // nobody comes any more

// Where the player has aimed at.
void UseDefenseSkill(Row<CSkillData> tbl);

inline Ref<CUnit> Balista, Blocker; // none in any stage there is
void ProcCreateRaidObject();
void ProcDestroyRaidObject();
// 0 the ballista, 1 the blocker: its skill comes next, if it is ready.
void ProcUseRaidObject(int nIdx);

}
