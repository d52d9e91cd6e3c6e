#include "battle/CpUI_Battle.h"
#include "battle/CpUI_StageClear.h"
#include "battle/stage/Director.h"
#include "battle/stage/SetMatch.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Team.h"
#include "battle/units/UnitMgr.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "data/tables/StageTbl.h"
#include "modes/RealTimeRaid.h"
#include "platform/assets/Assets.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "tour/Windows.h"

namespace {

constexpr int Special = 6;

void Join(std::string_view strCode, ePartyPos pos, eUnitType side = eUnitType::Ally) {
    constexpr int Level = 40;
    Shared<CUnitInfo> info = Stage::MakeInfo(UnitTbl::GetData(strCode), Level);
    if (info) UnitMgr::CreateUnit(info, side, pos)->UpdateAbility();
}

// Five heroes in a fight: one has a full gauge, one is hurt, one can't do anything.
void FillParty() {
    UnitMgr::ClearAll();
    constexpr std::string_view heroes[] = {"Mordet000", "Sivra0000", "Dunho0000", "Pettrel000", "Keld00000"};
    for (std::size_t i = 0; i < std::size(heroes); ++i) Join(heroes[i], static_cast<ePartyPos>(i));
    for (int i = 0; i < UnitMgr::GetAllyCnt(); ++i) {
        CUnit& hero = *UnitMgr::GetAllyAt(i);
        hero.m_UnitInfo->data.nSpecial = i == 1 || i == 3 ? SpecialGageMax : i * 300;
        hero.Skill()[i % 2].fTotalCooltime = 12;
        hero.Skill()[i % 2].fCooltime = Clock::Time() + 3.0f * static_cast<float>(i);
    }
    if (CUnit* hurt = UnitMgr::GetAllyAt(2).Get()) hurt->m_nCurHealth /= 3;
    if (CUnit* dead = UnitMgr::GetAllyAt(4).Get()) dead->m_nCurHealth = 0;
}

// The screen of a kind of stage, without a battlefield.
void ShowScreen(Row<CStageData> stage, CpUI_Battle::eUIState state = CpUI_Battle::eUIState::BattleStart) {
    Copy(ReadTemplate("backdrop", "<Panel><Shade color='8FB98AFF'/></Panel>"))
        ->SetParent(UIMgr::UIClipping());
    User::CurArea = User::GetArea(1);
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = stage;
    Stage::m_Stage->code = stage->Code;
    Stage::m_Stage->SetLevel(3);
    Stage::m_Stage->SetCurProcCnt(stage->nStepCnt);
    Stage::m_eState = Stage::eState::MeetEnemy;
    FillParty();
    if (int nBoss = stage->aMobInfo[std::clamp(stage->nStepCnt, 1, 4) - 1].nBossCode; nBoss >= 0)
        Join(stage->aMobInfo[std::clamp(stage->nStepCnt, 1, 4) - 1].aMobCode[nBoss],
             static_cast<ePartyPos>(nBoss), eUnitType::Enemy);
    CpUI_Battle::Show(true, state, true);
    CpUI_Battle::ProcUpdateStageStep(0.5f);
    Stage::m_eState = Stage::eState::Battle;
}
void ShowScreen(std::string_view strStage) { ShowScreen(StageTbl::GetData(strStage)); }

}

static const Windows battle{
    {"stage-clear", [] { CpUI_StageClear::Show(true, false); }},
    {"battle-normal", [] { ShowScreen("Stage1000"); }},
};
