/*
 * Runs the places in the defence dungeon from which monsters come, and the two siege objects of a
 * raid. InitRegenPoint loads the first wave and holds everything back until m_bRegenStart is set;
 * then each Update_RegenPoint lets the time of every place run on, which creates a monster or
 * moves to the next wave. A place that has used up its waves marks itself as ended, and
 * IsRegenOver waits for all of them.
 */
#include "battle/stage/Defense.h"

#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Director.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Team.h"
#include "battle/units/UnitMgr.h"
#include "data/tables/MobRegenTbl.h"
#include "modes/DefenseDungeon.h"
#include "platform/tasks/Clock.h"

namespace {

using namespace Stage;

constexpr int Waves = 4;

// False, and the place has come to its end, when the tables have no such wave.
bool LoadWave(CRegenPoint& point, int nPoint) {
    // Checked before the table is read, since m_nWave is the index into aMobInfo.
    if (point.m_nWave >= Waves || !m_Stage || !m_Stage->tbl) return false;
    Row<CMobRegenData> row = MobRegenTbl::GetData(m_Stage->tbl->aMobInfo[point.m_nWave].strMobRegenCode);
    if (!row) {
        point.m_nWave = Waves;
        return false;
    }
    constexpr float PerSecond = 1000;
    const CMobRegenInfo& info = row->aRegenInfo[nPoint];
    point.m_vRegenPos = {info.fPositionX, info.fPositionY, info.fPositionZ};
    // The table counts in thousandths: 2500 becomes 2.5 seconds.
    point.m_fCoolTime = info.fCoolTime / PerSecond;
    point.m_nRegenCnt = info.nRegenCnt;
    return true;
}

// At most one thing happens per cool time, and moving to the next wave takes one as well. With two
// monsters and 3 seconds they come after about 3 and 6, the wave changes after about 9, and the
// next monster waits for the new wave's cool time on top.
void UpdatePoint(CRegenPoint& point, int nPoint) {
    point.m_fPassedTime += Clock::Delta();
    if (point.m_fPassedTime > point.m_fCoolTime && point.m_nWave < Waves) {
        if (point.m_nRegenCnt < 1) {
            ++point.m_nWave;
            LoadWave(point, nPoint);
        } else {
            ProcCreateDefenseEnemy(nPoint, point.m_nWave);
            --point.m_nRegenCnt;
        }
        point.m_fPassedTime = 0;
    }
    // A missing row also ends here, because LoadWave then sets m_nWave to Waves and leaves the
    // used-up count at 0.
    if (point.m_nWave >= Waves && point.m_nRegenCnt < 1) point.m_bEndRegen = true;
}

Ref<CUnit> CreateRaidObject(std::string_view strCode, ePartyPos place, const Vec3& pos) {
    Shared<CUnitInfo> info = MakeInfo(UnitTbl::GetData(strCode), 1);
    if (!info) return {};
    Ref<CUnit> object = UnitMgr::CreateUnit(info, eUnitType::RaidObject, ePartyPos::CNT);
    object->SetPosition(pos);
    // Created without a place and given one only afterwards.
    object->m_ePartyPos = place;
    return object;
}

}

namespace Stage {

bool InitRegenPoint() {
    bool bFound = true;
    m_bRegenStart = false;
    for (int i = 0; i < std::ssize(m_RegenPoint); ++i) {
        m_RegenPoint[i] = {};
        bFound &= LoadWave(m_RegenPoint[i], i);
    }
    return bFound;
}

void Update_RegenPoint() {
    if (StageType() != eStageType::DefenseDungeon || !m_bRegenStart) return;
    for (int i = 0; i < std::ssize(m_RegenPoint); ++i) UpdatePoint(m_RegenPoint[i], i);
}

bool IsRegenOver() { return std::ranges::all_of(m_RegenPoint, &CRegenPoint::m_bEndRegen); }

void UseDefenseSkill(Row<CSkillData> tbl) {
    std::optional<Vec3> pos = SkillAreaEffect::AimedAt();
    if (!tbl || !pos) return;
    List<Ref<CUnit>> aTarget;
    CUnit::SelectSkillTargets({}, tbl, aTarget, *pos, false, true);
    // No unit is the actor. The cool time below starts even when nobody stood in the area.
    CUnit::ProcSendActSkillHit({}, aTarget, NoSlot, tbl);
    if (int nSkill = DefenseDungeon::DefenseSkillIdx(tbl); nSkill >= 0)
        DefenseDungeon::m_aDefenseSkill[nSkill].fCooltime = tbl->fCooltime;
}

void ProcCreateRaidObject() {
    Balista = CreateRaidObject("Ballista0", ePartyPos::FrontLeft, {0, 0, -2});
    Blocker = CreateRaidObject("Block0000", ePartyPos::FrontRight, {0, 0, 2});
}

void ProcDestroyRaidObject() {
    // The global reference is emptied before the unit is deleted, so nothing can reach the object
    // through it meanwhile.
    for (Ref<CUnit>* object : {&Balista, &Blocker}) UnitMgr::Delete(std::exchange(*object, nullptr));
}

void ProcUseRaidObject(int nIdx) {
    constexpr int Ballista = 0, Block = 1;
    Ref<CUnit> object = nIdx == Ballista ? Balista : nIdx == Block ? Blocker : nullptr;
    if (!object || !object->m_RaidObjectInfo || !object->m_RaidObjectInfo->CanUse()) return;
    // Whatever was reserved has to go before the fields are filled anew.
    ReleaseSkillReserve();
    m_SkillReserve.actor = object;
    m_SkillReserve.nSkillIdx = 0;
    m_SkillReserve.skillTbl = object->SkillAt(0);
    auto canBattle = [](const Ref<CUnit>& ally) { return ally->CanBattle(); };
    // The ballista needs only a boss to aim at; the blocker also needs an ally who can still
    // fight.
    if (RaidBoss && (nIdx == Ballista || std::ranges::any_of(UnitMgr::Allies(), canBattle)))
        m_SkillReserve.targetList.push_back(RaidBoss);
}

}
