/*
 * Builds the camera rig for a stage and moves it between the views of exploring, fighting, area
 * skills and a raid's boss. Enter_SetCamera makes the rig and picks the opening by kind of stage;
 * the ChangeTo functions then either jump to a style through ShowStyle or glide with Animate. They
 * share m_ActorCamera, whose ctrl they check first, because there may be no rig.
 */
#include "battle/stage/Camera.h"

#include "battle/Stage.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/stage/Battlefield.h"
#include "core/debug/CpDebug.h"
#include "platform/assets/Assets.h"
#include "platform/scene/Level.h"

// The rig, from entering a stage to leaving it, and its way from view to view.

namespace {

using namespace Stage;
using enum eBattleCameraStyle;

constexpr std::string_view RigTemplate = "Prefabs/Camera/ActorCamera";
constexpr float UsualSpeed = 10; // degrees a second by which a view closes in

// The light that the rig carries, by level; the last one is for all others.
constexpr struct {
    std::string_view level;
    std::optional<Vec3> turn;
    float fIntensity;
    Color color;
} lights[] = {
    {"StageDimension0", Vec3(50, 180, 100), 4, {1, 0.58f, 0.87f}},
    {"Stage1005", {}, 5, {0.83f, 0.86f, 1}},
    {"", Vec3(65, 350, 0), 0.35f, {1, 0.88f, 0.83f}},
};

void SetLight() {
    constexpr std::string_view AsItIs = "Stage1000";
    Ref<Light> light = m_ActorCamera.root->GetBelow<Light>();
    if (!light || Level::Name() == AsItIs) return;
    // The entry with the empty name ends the search and is also the fallback. It has to stay last:
    // entries after it would never be found, and without it the loop would run off the table.
    const auto* found = lights;
    while (!found->level.empty() && found->level != Level::Name()) ++found;
    // An entry without a turn, such as that of Stage1005, leaves the light at the angles of the
    // template.
    if (found->turn) light->Owner().SetAngles(*found->turn);
    light->SetIntensity(found->fIntensity);
    light->SetTint(found->color);
}

bool MakeRig() {
    static Ref<Template> m_CamRes;
    // The old rig is destroyed before a new one is copied, so calling this again doesn't leave
    // two. If the template can't be loaded, the rig stays empty.
    m_ActorCamera.Init();
    if (!m_CamRes) m_CamRes = Assets::Load<Template>(RigTemplate);
    if (!m_CamRes) {
        CpDebug::Log(fmt::format("리소스 없음 {}", RigTemplate));
        return false;
    }
    m_ActorCamera.root = Copy(m_CamRes);
    m_ActorCamera.cam = m_ActorCamera.root->Find("camera")->Get<Camera>();
    m_ActorCamera.ctrl = m_ActorCamera.root->Get<CpCameraCtrl>();
    SetLight();
    return true;
}

void BeginRaid() {
    m_ActorCamera.cam->SetDepth(0);
    m_ActorCamera.ctrl->Place(BossInAir.pos, FromAngles(BossInAir.turn), 112);
    m_goDirectCam = Copy(Assets::Load<Template>("Prefabs/Camera/RaidCamera"));
    m_goRaidEffect = EffectMgr::CreateMark("Effect_Gorzan000_provoke_start_00");
    if (m_goRaidEffect) m_goRaidEffect->SetActive(false);
}

void BeginMatch() {
    m_eBCamStyle_BattleArena = BattleArena_Battle1;
    m_ActorCamera.ctrl->Place(GetCamPos(), GetCamRotate(), GetCamFOV() * 1.1f);
    m_goDirectCam = Copy(Assets::Load<Template>("Prefabs/Camera/BattleCamera"));
}

void LookAtRaidBoss(const View& view, float fov) {
    if (StageType() == eStageType::Raid && m_ActorCamera.ctrl)
        m_ActorCamera.ctrl->Animate(view.pos, FromAngles(view.turn), fov, 5, 1, 5);
}

}

// The members are reset before the old root is destroyed, so nothing here still points to it.
void CCamera::Init() { Destroy(std::exchange(*this, {}).root); }

namespace Stage {

void Enter_SetCamera() {
    InitAutoForcusCameraValue();
    m_bAutoCamera = true;
    m_goDirectCam = m_goRaidEffect = nullptr;
    if (!MakeRig()) return;
    // Read from the fresh copy, before any of the views below moves the rig. InitActorCamera
    // leaves this value as it was on entering.
    m_fCamStartX = m_ActorCamera.root->WorldPosition().x;
    switch (StageType()) {
    case eStageType::Raid: return BeginRaid();
    case eStageType::BattleArena:
    case eStageType::GuildWar: return BeginMatch();
    case eStageType::TrialTower:
    case eStageType::EndlessDungeon: return ChangeToExploreCamera();
    case eStageType::RealTimeRaid:
        return m_ActorCamera.ctrl->Place({0, 4.15f, 22.73f}, FromAngles({10, 0, 0}), 70);
    default: return ShowStyle(CurBCamStyle());
    }
}

void InitActorCamera() {
    if (MakeRig()) ShowStyle(CurBCamStyle());
}

void ShowStyle(eBattleCameraStyle camStyle, float fWider) {
    if (!m_ActorCamera.ctrl) return;
    // A movement that is still running would pull the camera away from its new place.
    m_ActorCamera.ctrl->StopMove();
    m_ActorCamera.ctrl->Place(GetCamPos(camStyle), GetCamRotate(camStyle), GetCamFOV(camStyle) * fWider);
    // With a view of 40 degrees and fWider 1.1 it starts at 44 and closes in to 40, which takes
    // 0.4 seconds at 10 degrees a second. With 1 there is nothing to close.
    m_ActorCamera.ctrl->Fov(GetCamFOV(camStyle), UsualSpeed);
}

void ChangeToExploreCamera() {
    if (!m_ActorCamera.ctrl) return;
    eStageType type = StageType();
    if (type == eStageType::TrialTower) return ShowStyle(TrialTower_Start);
    if (type == eStageType::Raid) return ShowStyle(EndlessDungeon_Explore);
    if (type != eStageType::EndlessDungeon) return;

    CpCameraCtrl& camera = *m_ActorCamera.ctrl;
    Vec3 pos = GetCamPos(EndlessDungeon_Explore);
    float fov = GetCamFOV(EndlessDungeon_Explore);
    // The flag is used up here, so the look back comes once. It keeps the place of the explore
    // style, with the turn of the end style, and the field of view passes from one to the other.
    if (std::exchange(m_bEndlessEnd, false)) {
        camera.StopMove();
        camera.Place(pos, GetCamRotate(EndlessDungeon_End), fov);
        camera.Fov(GetCamFOV(EndlessDungeon_End), UsualSpeed);
    } else if (CurBCamStyle() == EndlessDungeon_Battle) {
        camera.Animate(pos, GetCamRotate(EndlessDungeon_Explore), fov, 7.5f, 3, UsualSpeed);
    } else {
        ShowStyle(EndlessDungeon_Explore);
    }
}

void ChangeToBattleCamera() {
    CpDebug::Log("ChangeToBattleCamera");
    if (!m_ActorCamera.ctrl) return;
    bool bEndless = StageType() == eStageType::EndlessDungeon;
    if (bEndless && CurBCamStyle() == EndlessDungeon_Battle)
        m_ActorCamera.ctrl->Animate(GetCamPos(), GetCamRotate(), GetCamFOV(), 7.5f, 1.75f, 7);
    else if (bEndless)
        ShowStyle(CurBCamStyle(), 1.1f);
    else if (StageType() == eStageType::TrialTower)
        ShowStyle(CurBCamStyle());
    else {
        // The root takes the place and the camera's own object the turn, both at once; only the
        // field of view changes gradually.
        m_ActorCamera.root->SetWorldPosition(GetCamPos());
        m_ActorCamera.cam->Owner().SetWorldRotation(GetCamRotate());
        m_ActorCamera.ctrl->Fov(GetCamFOV(), UsualSpeed);
    }
    ProcHideObject();
}

void ChangeToAreaSkillCamera() {
    constexpr float Wider = 1.5f, Speed = 200;
    if (!m_ActorCamera.ctrl) return;
    switch (StageType()) {
    case eStageType::Raid:
    case eStageType::GuildRaid: return;
    case eStageType::DefenseDungeon:
    // Place and turn stay, only the view widens: from 60 to 90 degrees in 0.15 seconds. In the
    // other stages the camera jumps to the area skill style first.
    case eStageType::RealTimeRaid: return m_ActorCamera.ctrl->Fov(GetCamFOV() * Wider, Speed);
    default: ShowStyle(AreaSkill); m_ActorCamera.ctrl->Fov(GetCamFOV(AreaSkill) * Wider, Speed);
    }
}

// Has to spare the same kinds of stage as ChangeToAreaSkillCamera, or a view would be undone that
// was never changed.
void ChangeFromAreaSkillToBattleCamera() {
    if (!m_ActorCamera.ctrl) return;
    switch (StageType()) {
    case eStageType::Raid:
    case eStageType::GuildRaid: return;
    case eStageType::DefenseDungeon:
    case eStageType::RealTimeRaid: return m_ActorCamera.ctrl->Fov(GetCamFOV(), 30);
    default: ShowStyle(CurBCamStyle()); ProcHideObject();
    }
}

void ProcAnimateCamera_Takedown() { LookAtRaidBoss(BossOnGround, 50); }
void ProcAnimateCamera_Takeoff() { LookAtRaidBoss(BossInAir, 70); }

void ShowLightmaps(bool bShow) {
    constexpr Color Grey{0.35f, 0.35f, 0.35f};
    // Darkening takes the baked light away altogether and leaves a grey surrounding, so that
    // things don't turn black.
    Lighting::SetBaked(bShow ? m_aSceneLightmapData : std::nullopt);
    Lighting::SetSurrounding(bShow ? m_SceneAmbientLight : Grey);
}

}
