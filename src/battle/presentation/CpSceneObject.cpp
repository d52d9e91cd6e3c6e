/*
 * Plays the clips of an object in the scene and answers the events of its motions. OnCreated finds
 * the player, starts the idle clip and fills in missing anchor points; Action then changes clips,
 * and the ActEvent methods make effects and shake the camera.
 */
#include "battle/presentation/CpSceneObject.h"

#include "battle/presentation/CCamera.h"
#include "battle/presentation/CpBound.h"
#include "battle/presentation/EffectMgr.h"
#include "core/debug/CpDebug.h"
#include "modes/EndlessDungeon.h"
#include "platform/render/ParticleEffect.h"

REGISTER(CpSceneObject)

namespace {

struct Shake {
    Vec3 direction;
    float fSpeed;
    float fDist;
    int nCnt;
};
constexpr std::array<Shake, 3> shakes{{
    {{1, 0, 0}, 70, 0.17f, 20},
    {{1, 1, 0}, 100, 0.6f, 6},
    {{1, 0, 0}, 50, 0.17f, 18},
}};

// A player ignores a clip without a name.
std::string NameOf(const Ref<Clip>& clip) { return clip ? clip->Name() : ""; }

}

void CpSceneObject::OnCreated() {
    m_Animation = Owner().Get<ClipPlayer>();
    if (m_Animation)
        BeginIdling();
    else
        CpDebug::Log("[Animation] Component 를 찾을 수 없습니다.");
    // The order matters: head and fire fall back on the centre, which must be set by then.
    if (!Dummy_Center) Dummy_Center = &Owner();
    if (!Dummy_Head) Dummy_Head = Dummy_Center;
    if (!Dummy_Fire) Dummy_Fire = Dummy_Center;

    if (m_Type == eObjectType::CNT) CpDebug::Log("[BUG] (CpSceneObject::Validate_1)");
    if (!m_Animation) CpDebug::Log("[BUG] (CpSceneObject::Validate_2)");
    if (m_Type == eObjectType::EndlessDungeon) EndlessDungeon::CreateEndlessDungeonObject(this);
}

void CpSceneObject::BeginIdling() {
    if (!Idle) CpDebug::Log("[Idle] 애니메이션 클립이 없습니다.");
    if (!Die) {
        // Without a clip for dying the idle one takes its place, so its speed is set twice below
        // and Speed_Die is what stays.
        Die = Idle;
        CpDebug::Log("[Die] 애니메이션 클립이 없습니다.");
    }
    m_Animation->CrossFade(NameOf(Idle));
    m_Animation->SetSpeed(NameOf(Idle), Speed_Idle);
    m_Animation->SetSpeed(NameOf(Die), Speed_Die);
}

void CpSceneObject::Action(eObjectAniType eType) {
    switch (eType) {
    case eObjectAniType::Die: m_Animation->Play(NameOf(Die)); break;
    case eObjectAniType::Attack:
        m_Animation->SetSpeed(NameOf(Attack), Speed_Attack);
        m_Animation->Play(NameOf(Attack));
        // Queued behind the attack, so the object idles again without another call; m_CurAniType
        // still says Attack then.
        m_Animation->Queue(NameOf(Idle));
        break;
    // Only Idle sets the speed anew; other types without a case of their own just fade to the idle
    // clip.
    case eObjectAniType::Idle: m_Animation->SetSpeed(NameOf(Idle), Speed_Idle); [[fallthrough]];
    default: m_Animation->CrossFade(NameOf(Idle));
    }
    m_CurAniType = eType;
}

void CpSceneObject::ActEvent_Effect(const std::string& strEffect) {
    if (strEffect.empty()) return;
    Ref<CpEffectCtrl> effect = EffectMgr::CreateEffect(strEffect, Owner().WorldPosition());
    if (!effect) return;
    Object& made = effect->Owner();
    // Sets speed and size to 1 whatever the effect came with, in the parts below it too.
    for (const Ref<ParticleEffect>& particles : made.GetAllBelow<ParticleEffect>()) particles->SetSpeed(1);
    for (const Ref<ClipPlayer>& clips : made.GetAllBelow<ClipPlayer>())
        clips->SetSpeed(clips->DefaultClip(), 1);
    made.SetScale(1);
}

void CpSceneObject::ActEvent_TestMonitorShake(int nType) {
    // The number is an index into shakes, so 0 to 2 are valid and others do nothing.
    if (nType < 0 || nType >= std::ssize(shakes)) return;
    const auto& [direction, fSpeed, fDist, nCnt] = shakes[static_cast<std::size_t>(nType)];
    if (const Ref<Camera>& camera = Stage::m_ActorCamera.cam)
        CpBound::Play(&camera->Owner(), direction, fSpeed, fDist, nCnt);
}
