/*
 * Carries out a stage's fights frame by frame without drawing, and reports the outcome to the
 * practice server. FightThrough sets up the stage and the party, then for each step creates
 * enemies, lets both sides fight, and has the party recover and regroup before the next. Stage,
 * UnitMgr and Clock hold the state of the fight for the whole program, so stages run one after the
 * other. Report comes afterwards and needs the number of wins that FightThrough returned.
 */
#include "Fights.h"
#include "player/model/CPartyInfo.h"

#include "battle/ClientBattleSys.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/units/UnitMgr.h"
#include "data/tables/AreaTbl.h"
#include "modes/DefenseDungeon.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/Explore.h"
#include "platform/anim/Clips.h"
#include "platform/app/Frame.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/answers/Stages.h"

namespace {

constexpr float Longest = 300; // seconds of a fight

// In the defence the player has skills of his own, and somewhere to use them.
void UseDefenseSkills() {
    for (SKILL& skill : DefenseDungeon::m_aDefenseSkill) {
        skill.fCooltime -= Clock::Delta();
        // Cooldowns run on while there is no enemy, so a ready skill waits and strikes in the
        // first frame that has one. The count also guards GetEnemyAt(0) below.
        if (!skill.tbl || skill.fCooltime > 0 || UnitMgr::GetEnemyCnt() == 0) continue;
        List<Ref<CUnit>> targets;
        Vec3 spot = UnitMgr::GetEnemyAt(0)->Position();
        CUnit::SelectSkillTargets({}, skill.tbl, targets, spot, false, true);
        CUnit::ProcSendActSkillHit({}, targets, NoSlot, skill.tbl);
        skill.fCooltime = skill.fTotalCooltime;
    }
}

void AdvanceFight() {
    constexpr float FrameLength = 1.0f / 32;
    ClientBattleSys::Update();
    Stage::Update_RegenPoint();
    if (Stage::StageType() == eStageType::DefenseDungeon) UseDefenseSkills();
    Stage::Update_Battle();
    UnitMgr::Update();
    Frame::AdvanceUnseen(FrameLength);
}

bool Fight(float& rSeconds) {
    float begin = Clock::Time();
    Stage::m_eState = Stage::eState::Battle;
    Stage::m_eStep = eStep::Enter;
    do AdvanceFight();
    while (Stage::m_bBattle && Clock::Time() < begin + Longest);
    rSeconds += Clock::Time() - begin;
    // Both calls come before the flag is read, so they have to leave it up after a fight that the
    // limit cut off: that is what makes it a loss.
    Stage::ProcChangeState(Stage::eState::Explore);
    Stage::Update_Battle();
    return !Stage::m_bBattle && std::ranges::any_of(UnitMgr::Allies(), [](const Ref<CUnit>& ally) {
        return ally->CanBattle() && !ally->IsPet();
    });
}

void WalkOn() {
    // Pets and the fallen get no health back, yet everybody is put in his place again.
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies())) {
        if (ally->CanBattle() && !ally->IsPet()) ally->BattleRecoverHP(eRecoverType::Battle);
        ally->SetPosition(Stage::GetBattlePos(eUnitType::Ally, ally->m_ePartyPos));
    }
}

void Arrive(Row<CStageData> stage) {
    UnitMgr::ClearAll();
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = stage;
    Stage::m_Stage->code = stage->Code;
    if (const STAGE_DATA_S* played = stages->Find(stage->wIdx))
        Stage::m_Stage->m_Data.byLevel = played->byLevel;
    if (stage->StageType == eStageType::DefenseDungeon) {
        DefenseDungeon::TakeSkillsOf(*stage);
        Stage::m_bRegenStart = Stage::InitRegenPoint();
    }
    Stage::ProcCreateMyTeam();
    Stage::ProcResetMyTeamCoolTime();
    Stage::CastAreaBuff();
}

}

int Fights::FightThrough(Row<CStageData> stage, float& rSeconds) {
    ClipTime::MoveOnlyMeasured();
    Arrive(stage);
    int wonFights = 0;
    // Goes on only while every fight so far is won: of three steps, a win and a loss leave
    // wonFights at 1 when i is 2, and the result is 1.
    for (int i = 0; i < stage->nStepCnt && wonFights == i; ++i) {
        Stage::m_nMobIdx = i;
        Stage::m_Stage->m_Data.wCurProcCnt = i + 1;
        Stage::ProcCreateEnemy();
        wonFights += Fight(rSeconds);
        // Nobody recovers after the last step, as Play in main.cpp then reads the health that is
        // left.
        if (i + 1 < stage->nStepCnt) WalkOn();
    }
    return wonFights;
}

void Fights::Report(Row<CStageData> stage, int wonFights, bool isPerfect) {
    // Includes the fight that was lost: with 1 won of 3 the server hears of a win, then of a loss,
    // and nothing of the third.
    for (int i = 0; i < stage->nStepCnt && i <= wonFights; ++i) {
        Answers::To(PACKET(START_EXPLORE_REQ_C_TO_S()));
        if (i == 1) Answers::To(PACKET(START_EXPLORE_REQ_C_TO_S())); // gold lay on the way
        Answers::To(
            PACKET(BATTLE_REWARD_REQ_C_TO_S{.byWin = U8(i < wonFights), .byPerfectClear = U8(isPerfect)}));
    }
}

List<Row<CStageData>> Fights::WorldMap() {
    List<Row<CStageData>> way;
    for (Row<CAreaData> area : AreaTbl::Data())
        for (std::string_view code : area->StageCode)
            if (Row<CStageData> row = StageTbl::GetData(code); row && area->areaType == eAreaType::Explore)
                way.push_back(row);
    return way;
}

int Fights::OwnPower() {
    int power = 0;
    for (const auto& member : User::aParty[eParty::Normal]->CurParty()->m_aMember)
        if (Shared<CUnitInfo> hero = member->unit()) power += CUnitInfo::Calc_Power(*hero);
    return power;
}
