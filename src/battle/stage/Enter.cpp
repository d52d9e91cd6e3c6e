/*
 * Prepares a stage in a fixed row of steps and takes it down again. Enter runs the steps in one
 * go, while Enter_Step runs a single one, so that a caller can spread them out; either way they
 * must run in rising order, because later ones use what earlier ones have set or created. The
 * state turns to Explore only in the last step. Leave ends what is still running, destroys the
 * units, drops the references to them and releases what the screens have loaded.
 */
#include "battle/BattleMsg.h"
#include "battle/CpUI_Battle.h"
#include "battle/CpUI_BattleEndless.h"
#include "battle/CpUI_StageClear.h"
#include "battle/presentation/CpBullet.h"
#include "battle/presentation/CpUI_SkillHighlight.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/presentation/UnitResMgr.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Highlight.h"
#include "battle/stage/Opening.h"
#include "battle/stage/SetMatch.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Speed.h"
#include "battle/stage/Team.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/Def.h"
#include "modes/BRMsg.h"
#include "net/Net.h"
#include "net/protocol/Arena.h"
#include "platform/assets/Assets.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward.h"
#include "store/Package.h"
#include "world/CpUI_ExploreEvent_AddSpApExpLvUp.h"

// A battlefield is made and taken down.

namespace {

using namespace Stage;

// Runs first, so that nothing from the last stage reaches the later steps. The style for the story
// tutorial is set here because the camera is set up in the step after it.
void ResetStage() {
    if (Tutorial::m_bStoryTutorial) m_eBCamStyle_Normal = eBattleCameraStyle::Side_Near;
    Await(eAnswer::None);
    m_eExploreEvent = eExploreEvent::CNT;
    HeadInfo::SetScaleAllHeadInfo(1);
    Clock::SetScale(1);
    m_bOpening = false;
    // The present lighting is remembered before anything in the stage can change it.
    m_aSceneLightmapData = Lighting::Baked();
    m_SceneAmbientLight = Lighting::Surrounding();
    m_eHighlight = eHighlight::CNT;
    m_eHighlightType = eHighlightType::CNT;
    m_fCurExploreDist = 0;
    m_bExplore = m_bWaitRecvStartExploreRes = false;
    m_fAutoTimer = 0;
    m_EndlessDungeonClock.Stop();
    ResetAccuDamage();
    CpUI_Battle::m_bCanUpdateSkillCoolTime = true;
    RewardSys::m_bLvUp = false;
    CpUI_Reward::m_aLvUp.fill(false);
    CpUI_Reward::m_aUnitExp.fill(0);
    SetAutoSkill(User::bAutoSkill);
}

// Whatever a fight shows is loaded ahead, so that nothing stops it later.

void LoadEffect(std::string_view strCode) {
    // The result isn't needed; asking for the data is what loads it.
    if (strCode != NoCode) EffectMgr::GetData(strCode);
}

// Empty skill places and unknown codes give no row and are passed over.
void LoadSkillRes(const CUnitData& unit) {
    for (std::string_view strSkill : unit.aSkill)
        if (Row<CSkillData> skill = SkillTbl::GetData(strSkill))
            for (std::string_view strEffect : {skill->castingEffect, skill->buffEffect, skill->hitEffect,
                                               skill->invokeEffect, skill->aoeEffect})
                LoadEffect(strEffect);
}

void LoadUnitRes(const CUnitData& unit) {
    UnitResMgr::Add_UnitRes(unit.ResCode);
    UnitResMgr::Add_CircleShadow();
    UnitResMgr::Add_RunEffect();
    UnitResMgr::Add_DashEffect();
    LoadSkillRes(unit);
}

void LoadEnemyRes() {
    // In a match the enemies come from the other player's party and not from the table;
    // LoadMatchRes takes care of them.
    if (!m_Stage || !m_Stage->tbl || IsMatch()) return;
    // Goes through all groups of the stage, not only the first. A monster whose resources are
    // already there is skipped, so one that appears in several groups is loaded once.
    for (const CMobGenInfo& group : m_Stage->tbl->aMobInfo)
        for (std::string_view strMob : group.aMobCode)
            if (Row<CUnitData> mob = UnitTbl::GetData(strMob); mob && !UnitResMgr::Find_UnitRes(mob->ResCode))
                LoadUnitRes(*mob);
}

// Reads the units themselves and therefore has to come after CreateTeam. In a match there are none
// yet at this point.
void LoadAllyRes() {
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) {
        if (!IsKnown(ally)) continue;
        LoadSkillRes(*ally->Tbl());
        if (ally->m_ActCtrl)
            for (const std::string& strEffect : ally->m_ActCtrl->EffectCodes()) LoadEffect(strEffect);
    }
}

void LoadPartiesRes(const CPartyInfo& parties) {
    // A guild war is fought with the first three parties, other matches with five, and all of them
    // are loaded since each may come in a later set.
    int nFighting = StageType() == eStageType::GuildWar ? 3 : 5;
    for (int i = 0; i < nFighting; ++i)
        for (const Own<CPartyInfo::CParty::CMember>& member : parties.m_aParty[i]->m_aMember)
            if (Shared<CUnitInfo> hero = member->unit(); hero && hero->IsValid()) LoadUnitRes(*hero->tbl);
}
void LoadMatchRes() {
    if (!IsMatch()) return;
    if (m_SetMatch.Enemy) LoadPartiesRes(m_SetMatch.Enemy->m_Party);
    if (User::aParty[eParty::BattleArena]) LoadPartiesRes(*User::aParty[eParty::BattleArena]);
}

// The picture of a miss depends on the language code, which is appended to the name.
void LoadMissFont() { LoadEffect(fmt::format("pf_DamageFont_Miss{}", Def::GetWordCode())); }

void CreateTeam() {
    switch (StageType()) {
    case eStageType::BattleArena:
    case eStageType::GuildWar: return; // they come when they meet
    case eStageType::Tutorial: return ProcCreateTutorialTeam();
    case eStageType::RealTimeRaid: return ProcCreateRealRaidTeam();
    default: return ProcCreateMyTeam();
    }
}

// Both states are set together, so no change of state is left pending.
void BeginExploring() {
    m_eState = m_eNextState = eState::Explore;
    m_eStep = eStep::Enter;
}

// The index in this list is what Enter_Step takes. ResetStage has to stay first, CreateTeam has to
// come before the cool times and LoadAllyRes, and BeginExploring has to close the row.
constexpr void (*steps[])() = {
    ResetStage,
    [] {
        Enter_SetCamera();
        Enter_SetMapSector();
    },
    Package::Set_StagePackage,
    LoadLoseTutorialUnit,
    LoadEnemyRes,
    [] { LoadEffect("pf_DamageFont"); },
    [] { LoadEffect("pf_DamageFont_Critical"); },
    LoadMissFont,
    [] { LoadEffect("UI_Unit_Lv_Up"); },
    CpUI_Battle::LoadRes,
    BattleMsg::LoadRes,
    CpUI_Reward::LoadRes,
    CpUI_QuestMent::LoadRes,
    CpUI_SkillHighlight::LoadRes,
    CreateTeam,
    ProcResetMyTeamCoolTime,
    LoadAllyRes,
    [] {
        LoadMatchRes();
        BeginExploring();
    },
};

// The unit is let go in any case, but the other fields are reset only if the lesson was on;
// exchange reads and clears the flag in one step.
void ForgetLoseTutorial() {
    m_LoseTutorialUnit = nullptr;
    if (!std::exchange(m_bLoseTutorial, false)) return;
    m_eLoseTutorialType = eLoseTutorialType::CNT;
    m_fLoseTutorialDelay = LoseTutorialOver;
}

}

namespace Stage {

void Enter() {
    Assets::UnloadUnused();
    for (int i = 0; i < std::ssize(steps); ++i) Enter_Step(i);
}
void Enter_Step(int nStep) {
    // A number outside the list does nothing, so a caller may count past the end.
    if (nStep >= 0 && nStep < std::ssize(steps)) steps[nStep]();
}

void Leave() {
    // Ended first, while the units and the map it may involve still exist.
    if (m_eHighlight != eHighlight::CNT) ProcHighlight(eHighlight::End);
    Leave_MapSector();
    m_Result.bLvUp = m_bExplore = m_bBattle = false;
    // From here on ProcChangeBattleCamera does nothing, since it asks for the Battle state.
    m_eState = eState::CNT;
    Await(eAnswer::None);
    // A kept answer to an event would belong to the place just left.
    Net::DropKept(MessageOf<EXPLORE_EVENT_RES_S_TO_C>());
    ForgetLoseTutorial();
    SkillAreaEffect::End(false);
    CpBullet::ClearAll();
    AllUnitPause(false);
    UnitMgr::ClearAll();
    // These references are held outside UnitMgr and would otherwise still point to units it has
    // cleared.
    RaidBoss = Balista = Blocker = nullptr;
    m_ActorCamera.Init();
    m_SkillReserve.Init();
    ClearSelection();
    CpUI_Battle::ReleaseRes();
    BattleMsg::ReleaseRes();
    CpUI_ExploreEvent_AddSpApExpLvUp::Show(false, {});
    BRMsg::Clear();
    CpUI_Reward::ReleaseRes();
    CpUI_QuestMent::ReleaseRes();
    CpUI_SkillHighlight::ReleaseRes();
    // Only the arena has a queue to leave; a guild war, though also a match, sends nothing.
    if (StageType() == eStageType::BattleArena) Net::Send(LEAVE_BATTLE_ARENA_QUEUE_REQ_C_TO_S());
    ApplyGameSpeed();
}

// Serial 0 stands for no room. An unknown serial is still remembered in m_RoomSerial, but
// m_BattleRoom is then null, so it has to be checked before use.
void TakeBattleRoom(std::int64_t Serial) {
    auto room = std::ranges::find_if(User::BattleRoomList, [&](const Shared<CBattleRoomData>& other) {
        return other->m_BattleRoomData.RoomSerial == Serial;
    });
    m_RoomSerial = Serial;
    m_BattleRoom = Serial == 0 || room == User::BattleRoomList.end() ? nullptr : *room;
}
void BattleRoomClear() { TakeBattleRoom(0); }

void ShowBattle(bool bShow, int nSubState, bool bDestroyImmediately) {
    auto state = static_cast<CpUI_Battle::eUIState>(nSubState);
    CpUI_Battle::Show(bShow, state, bDestroyImmediately);
    // The endless screen follows only when this sub-state is named, so hiding it takes the same
    // sub-state as showing it.
    if (state == CpUI_Battle::eUIState::SelectEndlessDungeonParty) CpUI_BattleEndless::Show(bShow);
}

void ShowStageClear(bool bShow, bool bDestroyImmediately) {
    CpUI_StageClear::Show(bShow, bDestroyImmediately);
}

void LoadLoseTutorialUnit() {
    constexpr int Level = 70;
    // In any other case m_LoseTutorialUnit stays as it is.
    if (!IsFirstTimeIn("Stage1009")) return;
    Shared<CUnitInfo> info = MakeInfo(UnitTbl::GetData("Bexa000005"), Level);
    if (!info) return;
    m_LoseTutorialUnit = UnitMgr::CreateUnit(info, eUnitType::Tutorial, ePartyPos::CNT);
    // The unit is created ahead with the other resources, and both its bar and its body stay
    // hidden until it is needed.
    if (m_LoseTutorialUnit->m_HeadInfo) m_LoseTutorialUnit->m_HeadInfo->Show(false);
    if (m_LoseTutorialUnit->m_GameObject) m_LoseTutorialUnit->m_GameObject->SetActive(false);
}

}
