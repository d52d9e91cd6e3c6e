/*
 * Creates the units of the other side from the server's numbers or from the stage table, and swaps
 * the parties of a match between its sets. ProcCreateEnemy clears the old group, creates the new
 * one, then places each living enemy and uses up m_aMobGenInfo. For a match, CreateMatchUnits
 * compares the party that stands on each side with the one m_SetMatch asks for and replaces the
 * side that differs. Match units are hidden and set back until they walk in. Defence monsters are
 * added one at a time to those already there.
 */
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Director.h"
#include "battle/stage/SetMatch.h"
#include "battle/stage/Team.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "modes/RealTimeRaid.h"
#include "platform/render/Renderer.h"
#include "player/User.h"

// The other side, and both sides of a match.

namespace {

using namespace Stage;

// Must fit the six entries of m_aMobGenInfo, which are indexed by the same place.
constexpr int Places = 6;

// Without a health of its own a monster has as much as its level gives.
constexpr int Own = -1;
// A maximum below 1 counts as not given.
int MostHealth(const MOB_GEN_INFO& gen) { return gen.m_nHp_Max >= 1 ? int(gen.m_nHp_Max) : Own; }

void CreateMob(Row<CUnitData> tbl, int nLevel, int nPlace, int nHp, int nHpMax, bool bLeader = false) {
    if (Shared<CUnitInfo> info = MakeInfo(tbl, nLevel))
        UnitMgr::CreateUnit(info, eUnitType::Enemy, static_cast<ePartyPos>(nPlace), nHp, nHpMax, bLeader);
}

// The level is the stage's plus the group's, kept in a byte. Without a maximum from the server,
// its current health is ignored too and both are passed as Own; a maximum of 500 with 200 left is
// passed on as it is.
void CreateMobOfGroup(const CMobGenInfo& group, int nPlace) {
    const MOB_GEN_INFO& gen = m_aMobGenInfo[nPlace];
    int nLevel = static_cast<std::uint8_t>(m_Stage->Level() + group.nBaseLv), nHpMax = MostHealth(gen);
    CreateMob(UnitTbl::GetData(group.aMobCode[nPlace]), nLevel, nPlace, nHpMax == Own ? Own : int(gen.m_nHp),
              nHpMax);
}

// Who comes is the server's to say; else it is in the table.
bool CreateGroup() {
    auto comes = [](const MOB_GEN_INFO& gen) { return gen.m_byLv != 0; };
    // One entry with a level is enough to make the server's list count as a whole. An entry with a
    // level but no health leaves its place empty and isn't filled from the table.
    if (std::ranges::any_of(m_aMobGenInfo, comes)) {
        for (int i = 0; i < Places; ++i)
            if (const MOB_GEN_INFO& gen = m_aMobGenInfo[i]; comes(gen) && gen.m_nHp > 0)
                CreateMob(UnitTbl::GetData(gen.m_wIdx), gen.m_byLv, i, gen.m_nHp, MostHealth(gen),
                          gen.m_byLeader == 1);
        return true;
    }
    // The index may lie outside the table's groups; then nobody is created, and ProcCreateEnemy
    // stops before placing.
    if (m_nMobIdx < 0 || m_nMobIdx >= std::ssize(m_Stage->tbl->aMobInfo)) return false;
    for (int i = 0; i < Places; ++i) CreateMobOfGroup(m_Stage->tbl->aMobInfo[m_nMobIdx], i);
    return true;
}

void ShowHeadBar(CUnit& unit, bool bShow) {
    // Hiding works for everybody, but a pet's bar isn't shown.
    if (unit.m_HeadInfo && (!bShow || !unit.IsPet())) unit.m_HeadInfo->Show(bShow);
}

// A boss who fills half of the screen would hide those who fight around him.
void StandBehindEverybody(const CUnit& boss) {
    constexpr int Behind = -10;
    if (!boss.m_GameObject) return;
    // All parts move by the same amount, so their order among themselves stays: 3 and 5 become -7
    // and -5. A second call would push them back further.
    for (const Ref<Renderer>& part : boss.m_GameObject->GetAllBelow<Renderer>())
        part->SetSortingOrder(part->SortingOrder() + Behind); // his ring stays below him
}

// Gaps in a group close up.
void Place(const Ref<CUnit>& enemy, ePartyPos ePos) {
    // ePos is the index in the list of enemies and not the place each was created with. If only
    // places 1 and 4 were filled, they stand at 0 and 1.
    constexpr Vec3 OfRaid{-14, -2.983131f, 0}, OfRealTimeRaid{0, 1.5f, 25.79f};
    bool bBossStage = m_Stage->tbl->bossType == eBossType::Boss;
    eStageType type = StageType();
    bool bRaid = type == eStageType::Raid || type == eStageType::RealTimeRaid;
    enemy->SetPosition(bRaid ? (type == eStageType::Raid ? OfRaid : OfRealTimeRaid)
                             : GetCreatePos(eUnitType::Enemy, ePos));
    ShowHeadBar(*enemy, !bRaid);
    // Should a raid bring several enemies, the last one placed is kept.
    if (bRaid) RaidBoss = enemy;
    // The opening shows him.
    if (type == eStageType::Raid && enemy->m_GameObject) enemy->m_GameObject->SetActive(false);
    if (type == eStageType::RealTimeRaid && enemy->m_ActCtrl) {
        enemy->m_ActCtrl->SetRotateToDir({0, 0, -1});
        StandBehindEverybody(*enemy);
    }
    // In the trial tower everyone moves 3 down in x, except when the stage's boss stands in its
    // last battle. The effect further down reads the position, so it has to follow all moves.
    if (type == eStageType::TrialTower && !(bBossStage && IsLastStep() && Boss()))
        enemy->SetPosition(enemy->Position() - Vec3(3, 0, 0));
    if (type == eStageType::EndlessDungeon)
        EffectMgr::CreateEffect(bBossStage ? "Effect_summons_Boss" : "Effect_summons", enemy->Position());
}

// Matches

// They wait out of sight, five steps back, until they walk in.
void WaitForMatch(const Ref<CUnit>& unit) {
    // The sides stand back in opposite directions, allies towards greater x and enemies towards
    // smaller x.
    float fBack = unit->m_eUnitType == eUnitType::Ally ? 5 : -5;
    ShowHeadBar(*unit, false);
    // Written into the info the unit was created with, which is why CreateMatchAllies hands over a
    // copy of the player's hero.
    unit->m_UnitInfo->data.nSpecial = 0;
    unit->SetPosition(unit->Position() + Vec3(fBack, 0, 0));
    if (unit->m_GameObject) unit->m_GameObject->SetActive(false);
}

void CreateMatchAllies() {
    UnitMgr::ProcDestroyAlly();
    Shared<CPartyInfo::CParty> party = User::aParty[eParty::BattleArena]->CurParty();
    // Without a current party the loop doesn't start, and the side stays empty after the old one
    // has been destroyed.
    for (int i = 0; party && i < Places; ++i) {
        const CPartyInfo::CParty::CMember& member = *party->m_aMember[i];
        if (!member.unit() || !member.unit()->IsValid()) continue;
        Shared<CUnitInfo> info = Shared<CUnitInfo>::Make(*member.unit()); // nothing of it follows him home
        WaitForMatch(
            UnitMgr::CreateUnit(info, eUnitType::Ally, static_cast<ePartyPos>(i), -1, -1, member.bLeader));
    }
}

void CreateMatchEnemies() {
    ProcDestroyEnemy();
    Shared<CPartyInfo::CParty> party = m_SetMatch.Enemy->m_Party.CurParty();
    for (int i = 0; party && i < Places; ++i) {
        const CPartyInfo::CParty::CMember& member = *party->m_aMember[i];
        if (!member.unit() || !member.unit()->IsValid()) continue;
        auto ePos = static_cast<ePartyPos>(i);
        Ref<CUnit> enemy = UnitMgr::CreateUnit(member.unit(), eUnitType::Enemy, ePos, -1, -1, member.bLeader);
        // The order to walk is given before the unit is set back and hidden. Its goal is the
        // battle position, not where it waits.
        if (enemy->m_ActCtrl)
            enemy->m_ActCtrl->MoveToPos(GetBattlePos(eUnitType::Enemy, ePos), 5,
                                        CpActCtrl::eMoveStyle::AttackToTarget);
        WaitForMatch(enemy);
        // In the arena every set begins with ready skills.
        if (StageType() == eStageType::BattleArena)
            for (SKILL& slot : enemy->Skill()) slot.fCooltime = 0;
    }
}

// Whoever has won a set goes on as he is; the others send their next party.
void CreateMatchUnits(eStageType type) {
    if (StageType() != type || !m_SetMatch.Enemy || !User::aParty[eParty::BattleArena]) return;
    // References into the two parties: CurParty goes by this index, so it has to be set before the
    // units are created.
    std::uint8_t &rAlly = User::aParty[eParty::BattleArena]->m_byCurPartyIdx,
                 &rEnemy = m_SetMatch.Enemy->m_Party.m_byCurPartyIdx;
    auto nAlly = static_cast<std::uint8_t>(m_SetMatch.nAllyPartyIdx);
    auto nEnemy = static_cast<std::uint8_t>(m_SetMatch.nEnemyPartyIdx);
    bool bFirst = nAlly == 0 && nEnemy == 0;
    // While both wanted indexes are 0, both sides are made anew. Later only one side changes per
    // call, and the allies go first: with wanted 1 and standing 0 on the ally side, only the
    // allies are replaced.
    bool bAllies = bFirst || rAlly != nAlly, bEnemies = bFirst || (!bAllies && rEnemy != nEnemy);
    if (bAllies) {
        rAlly = nAlly;
        CreateMatchAllies();
    }
    if (bEnemies) {
        rEnemy = nEnemy;
        CreateMatchEnemies();
    }
    // Whoever stays from the last set may still aim at a unit that has just been replaced.
    for (const Ref<CUnit>& unit : UnitMgr::Units()) unit->m_ActTarget = nullptr;
}

}

namespace Stage {

// Returns nothing for a missing row, which callers must check before they create a unit. The level
// is stored as a byte.
Shared<CUnitInfo> MakeInfo(Row<CUnitData> tbl, int nLevel) {
    if (!tbl) return {};
    UNIT_DATA data;
    data.wIdx = tbl->wIdx;
    data.byLevel = static_cast<std::uint8_t>(nLevel);
    auto info = Shared<CUnitInfo>::Make();
    info->UpdateData(data, false);
    return info;
}

void ProcCreateEnemy() {
    if (!m_Stage || !m_Stage->tbl) return;
    ProcDestroyEnemy();
    if (!CreateGroup()) return;
    for (int i = 0; i < UnitMgr::GetEnemyCnt(); ++i) {
        Ref<CUnit> enemy = UnitMgr::GetEnemyAt(i);
        // The index still counts enemies that are skipped here, so those behind them don't move
        // up.
        if (!IsLive(enemy)) continue;
        Place(enemy, static_cast<ePartyPos>(i));
        // The master's phone plays them for everybody.
        if (StageType() == eStageType::RealTimeRaid)
            enemy->m_bAI = enemy->m_bSendPacket = RealTimeRaid::m_bMaster;
    }
    // Otherwise the next group would be made from these numbers again.
    m_aMobGenInfo = {};
}

void ProcCreateBattleArenaUnits() { CreateMatchUnits(eStageType::BattleArena); }
void ProcCreateGuildWarUnits() { CreateMatchUnits(eStageType::GuildWar); }

void ProcCreateDefenseEnemy(int nRegenPoint, int nWave) {
    // The place picks the monster within the group, and the wave picks the group. Position and
    // clearing of the old enemies are not dealt with here, unlike in ProcCreateEnemy.
    if (!m_Stage || !m_Stage->tbl || nRegenPoint < 0 || nRegenPoint > 4) return;
    if (nWave >= 0 && nWave < std::ssize(m_Stage->tbl->aMobInfo))
        CreateMobOfGroup(m_Stage->tbl->aMobInfo[nWave], nRegenPoint);
}

}
