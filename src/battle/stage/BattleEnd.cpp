/*
 * Decides whether a battle is over and tells the server about it. CheckUnitCondition counts the
 * survivors and holds back its verdict until the fallen side lies still; TimeOverJudgment picks
 * the loser when a match runs out of time. ProcSendBattleReward then sends a report, or lets the
 * story go on without one, and clears m_bBattle so that the fight stops. The health totals and the
 * allies' damage gathered here feed into these decisions and reports.
 */
#include "battle/PerfectClear.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Highlight.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/SkillSys.h"
#include "battle/units/UnitMgr.h"
#include "core/Def.h"
#include "modes/BattleRecord.h"
#include "net/Net.h"
#include "net/protocol/BattleResult.h"
#include "quests/Tutorial.h"
#include "ui/MsgBox.h"

// Who has won, and the one report that the server gets of a battle.

namespace {

using namespace Stage;

// Written by CheckUnitCondition and read by TimeOverJudgment, which runs earlier in an update and
// so sees the counts of the one before.
int m_nAllySurvive = 0, m_nEnemySurvive = 0; // at the last look

const List<Ref<CUnit>>& Side(eUnitType type) {
    return type == eUnitType::Ally ? UnitMgr::Allies() : UnitMgr::Enemies();
}

// Pets neither keep a side alive nor are waited for.
int CountSurvivors(eUnitType type) {
    return static_cast<int>(std::ranges::count_if(
        Side(type), [](const Ref<CUnit>& unit) { return unit->CanBattle() && !unit->IsPet(); }));
}

// Whoever still stands falls first.
bool IsSideLyingStill(eUnitType type) {
    bool bStill = true;
    // The loop doesn't stop at the first unit still falling, so all who stand are sent down in the
    // same pass.
    for (const Ref<CUnit>& unit : List(Side(type))) {
        if (!IsLive(unit) || unit->IsPet()) continue;
        if (unit->m_eUnitState == eUnitState::Stand) {
            unit->ClearBuff(false);
            // ProcUnitDie ignores units whose state isn't Die, so the action has to come before
            // it.
            if (unit->m_ActCtrl) unit->m_ActCtrl->Action(eAniType::Die);
            ProcUnitDie(unit);
        }
        bStill &= unit->CheckDieMotionEnd();
    }
    return bStill;
}

int SumOfSide(eUnitType type, std::string_view strName, int (*value)(const CUnit&)) {
    // Side takes everything but Ally for the enemies, so another type would give a wrong sum
    // without notice.
    if (type != eUnitType::Ally && type != eUnitType::Enemy) {
        MsgBox::Open(eMsgBoxType::Dev, strName, "[BUG]");
        return 0;
    }
    int nSum = 0;
    for (const Ref<CUnit>& unit : Side(type)) nSum = SumOf(nSum, value(*unit));
    return nSum;
}

float HealthShareOf(eUnitType type) {
    // The maximum counts as at least 1, so an empty side has a share of 0 instead of a division by
    // zero.
    return static_cast<float>(GetTotalCurHp(type)) / static_cast<float>(std::max(GetTotalMaxHp(type), 1));
}

// The story goes on by itself.
void GoOnWithStory() {
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) {
        if (!ally->CanBattle()) continue;
        ally->StandStill();
        ally->BattleRecoverHP(eRecoverType::Battle);
    }
    ++m_nMobIdx;
    m_fCurExploreDist = 5;
    ProcChangeState(eState::Explore);
    m_fAutoTimer = m_fReStartTimer = 2;
    m_bBattle = false;
    // No report goes out and no answer will come, so the cooldowns that Update_Battle_Idle has
    // just put aside are restored here.
    AdjustSkillCoolTimeForNetworkDelay();
}

void Report(PACKET report) { Net::SendKept(std::move(report), MessageOf<BATTLE_REWARD_RES_S_TO_C>()); }

void SendRoomReport(bool bWin) {
    BATTLE_ROOM_REWARD_REQ_C_TO_S req;
    req.byWin = bWin;
    // As many enemies as the message has room for; places of unknown ones keep their defaults.
    for (int i = 0; i < std::min<int>(UnitMgr::GetEnemyCnt(), std::ssize(req.aMobGenInfo)); ++i) {
        Ref<CUnit> enemy = UnitMgr::GetEnemyAt(i);
        if (!IsKnown(enemy)) continue;
        req.aMobGenInfo[i].m_byLv = enemy->m_UnitInfo->data.byLevel;
        req.aMobGenInfo[i].m_wIdx = enemy->Tbl()->wIdx;
        req.aMobGenInfo[i].m_nHp = enemy->m_nCurHealth;
    }
    req.nAccumDmg = BattleRecord::m_nAccumDmg;
    Report(PACKET(req));
}

void SendReport(bool bWin, bool bGiveUpEndless) {
    auto isAlive = [](const Ref<CUnit>& unit) { return unit->CanBattle(); };
    // Pets count here, unlike in CountSurvivors. With 5 enemies of whom 2 still stand, 3 are
    // reported as killed.
    auto alive = [&](eUnitType type) { return std::ranges::count_if(Side(type), isAlive); };
    PerfectClear::UpdatePerfectClear({}, eActResultType::CNT, false);
    BATTLE_REWARD_REQ_C_TO_S req;
    req.byWin = bWin;
    req.byAllySurviveCnt = static_cast<std::uint8_t>(alive(eUnitType::Ally));
    req.byMobKillCnt = static_cast<std::uint8_t>(UnitMgr::GetEnemyCnt() - alive(eUnitType::Enemy));
    req.byPerfectClear = PerfectClear::IsPerfectClear();
    req.byGiveUpEndless = bGiveUpEndless;
    req.nAccuDamageInStage = m_nAllyAccuDamage;
    if (StageType() == eStageType::EndlessDungeon)
        req.nPlaytime = std::llround(m_EndlessDungeonClock.Seconds() * 1000.0);
    Report(PACKET(req));
}

// A reserved skill is lost if its own caster has died, or if the dead unit was its single target
// and the skill can't be used on it any more. With several targets it stays.
bool IsReservedInVain(const Ref<CUnit>& dead) {
    const CSkillReserve& reserve = m_SkillReserve;
    if (!reserve.IsValid()) return false;
    if (reserve.IsFor(*dead)) return true;
    return reserve.targetList.size() == 1 && reserve.targetList[0] == dead &&
           !SkillSys::IsValidSkillTarget(reserve.actor, dead, reserve.skillTbl);
}

}

namespace Stage {

std::optional<bool> CheckUnitCondition() {
    // The guild's boss doesn't fall, so the end of the time counts as a win, whoever still stands.
    if (StageType() == eStageType::GuildRaid &&
        m_GuildRaidClock.Seconds() > static_cast<float>(Def::GUILD_RAID_TIME))
        return true;
    m_nAllySurvive = CountSurvivors(eUnitType::Ally);
    m_nEnemySurvive = CountSurvivors(eUnitType::Enemy);
    // The allies are asked first: if both sides are gone, the battle is lost.
    bool bWin = m_nAllySurvive > 0;
    if (bWin && m_nEnemySurvive > 0) return {};
    // An empty field isn't a win yet while more enemies are to come.
    if (bWin && StageType() == eStageType::DefenseDungeon && !IsRegenOver()) return {};
    SkillAreaEffect::End(false);
    // No verdict until the last one has finished falling. The caller asks again on the next
    // update.
    if (!IsSideLyingStill(bWin ? eUnitType::Enemy : eUnitType::Ally)) return {};
    return bWin;
}

bool HasSideFallen() { return CountSurvivors(eUnitType::Ally) == 0 || CountSurvivors(eUnitType::Enemy) == 0; }

void TimeOverJudgment() {
    // More survivors win, 3 against 2 for example. With equal numbers the share of health decides,
    // and the allies lose a tie: 40% against 40% is a defeat.
    bool bAlliesLose = m_nAllySurvive != m_nEnemySurvive
                           ? m_nAllySurvive < m_nEnemySurvive
                           : HealthShareOf(eUnitType::Ally) <= HealthShareOf(eUnitType::Enemy);
    m_eTimeOverState = bAlliesLose ? eTimeOverState::ApplyDmgAlly : eTimeOverState::ApplyDmgEnemy;
    AllUnitPause(false); // or the end of a close-up's pause would let them fight on
    for (const Ref<CUnit>& unit : List(UnitMgr::Units())) {
        if (!IsKnown(unit)) continue;
        // Holds everybody until EndMatch, which frees the winners from it.
        unit->SoftPause(true);
        unit->ClearBuff(false);
    }
}

void RememberFight() {
    m_FoughtStage = m_Stage;
    // Cleared first, so nobody from an earlier fight stays in a place that is empty now.
    m_aFighters = {};
    for (const Ref<CUnit>& ally : UnitMgr::Allies())
        if (IsLive(ally) && !ally->IsPet())
            m_aFighters.at(int(ally->m_ePartyPos)) = ally->m_UnitInfo->data.Serial;
}

void ProcSendBattleReward(bool bWin, bool bGiveUpEndless) {
    if (Tutorial::m_bStoryTutorial) return GoOnWithStory();
    // The stage and the fighters are noted before the report, while the units are still there.
    RememberFight();
    if (StageType() == eStageType::GuildRaid) bWin = true;
    if (StageType() == eStageType::HallOfHeroes)
        SendRoomReport(bWin);
    else
        SendReport(bWin, bGiveUpEndless);
    m_bWaitRecvBattleRewardRes = true;
    Await(eAnswer::Result);
    // After the report, since this ends the fight for Update_Battle_Idle and, in a guild raid,
    // also stops AccuMulateDamage.
    m_bBattle = false;
    if (m_eHighlight != eHighlight::CNT) ProcHighlight(eHighlight::End);
}

void ProcUnitDie(const Ref<CUnit>& unit) {
    // Callers may report a unit at any time: outside a battle, or before its state is Die, nothing
    // happens.
    if (!IsLive(unit) || m_eState != eState::Battle || unit->m_eUnitState != eUnitState::Die) return;
    if (IsReservedInVain(unit)) ReleaseSkillReserve();
    if (unit->m_HeadInfo) unit->m_HeadInfo->Show(false);
    if (m_eHighlight != eHighlight::CNT && m_HighlightUnit == unit) ProcHighlight(eHighlight::End);
    if (unit->m_SelectEffect) unit->Active_Select(false);
}

bool CheckAllEnemyDie(const Ref<CUnit>& actor) {
    if (!actor) return false;
    if (actor->m_eUnitType == eUnitType::Ally) return CountSurvivors(eUnitType::Enemy) == 0;
    return actor->m_eUnitType == eUnitType::Enemy && CountSurvivors(eUnitType::Ally) == 0;
}

void ProcDestroyEnemy() {
    // The reference is dropped before the units are destroyed, so RecvActBossTakeoffRes, which
    // tests it, finds no boss instead of an old one.
    RaidBoss = nullptr;
    UnitMgr::ProcDestroyEnemy();
}

int GetTotalCurHp(eUnitType type) {
    return SumOfSide(type, "GetTotalCurHp", [](const CUnit& unit) { return unit.m_nCurHealth; });
}
int GetTotalMaxHp(eUnitType type) {
    return SumOfSide(type, "GetTotalMaxHp", [](const CUnit& unit) { return unit.MaxHealth(); });
}

void ResetAccuDamage() { m_nAllyAccuDamage = 0; }
void AccuMulateDamage(const Ref<CUnit>& actor, const DMG_INFO& dmginfo) {
    // What counts is damage by allies that has really gone in; blocked hits and blows of the
    // enemies are left out.
    if (!actor || actor->m_eUnitType != eUnitType::Ally || dmginfo.byDmgType != eDmgType::Dmg) return;
    // The guild's raid is over with its report: the result would show what isn't credited.
    if (StageType() == eStageType::GuildRaid && !m_bBattle) return;
    // A negative value counts as 0, so the total never falls through a single hit.
    m_nAllyAccuDamage = SumOf<int>(m_nAllyAccuDamage, std::max<int>(dmginfo.nDmg, 0));
}

}
