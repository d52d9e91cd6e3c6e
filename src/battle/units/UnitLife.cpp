/*
 * Builds units with their models and takes them down again. Create stores what the unit is, has
 * SetResource build its body, puts it in its place and settles health and abilities, which depend
 * on each other. SetResource also serves when a unit changes its shape later, so it begins by
 * destroying the old body and everything it makes must be replaceable. Release removes body, buffs
 * and references to others, but not the CUnit itself, which others may still be reading.
 */
#include "account/Option.h"
#include "battle/presentation/CpEffectCtrl.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/presentation/Headinfo_RaidObject.h"
#include "battle/presentation/UnitResMgr.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Director.h"
#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"
#include "platform/render/Material.h"
#include "platform/render/ParticleEffect.h"
#include "platform/render/ScenePicture.h"
#include "platform/scene/Collider.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"

// How a unit comes and goes.

namespace {

// What a legend shines with once he has transcended, by the attribute of his row.
constexpr std::string_view Auras[] = {"Effect_Transcendence_G", "Effect_Transcendence_R",
                                      "Effect_Transcendence_Y", "Effect_Transcendence_W",
                                      "Effect_Transcendence_B"};

// A unit without a body could neither be chosen as a target nor fall: no battle with it would end.
Ref<Object> MakeModel(std::string_view strResCode) {
    Ref<Object> model = UnitResMgr::New_UnitRes(strResCode);
    // A model that loads but has no CpActCtrl counts as failed, too.
    if (model && model->GetBelow<CpActCtrl>()) return model;
    CpDebug::Log(fmt::format("ActorCtrl 로드 실패: {}", strResCode));
    Destroy(model);
    return ResourceMgr::Instantiate("Unit", "StandIn", eLoadType::Resource);
}

Ref<Object> PutBelow(const Ref<Object>& model, const Ref<Object>& part, bool bShow) {
    // A part that could not be made is passed on as none, so callers needn't check before they
    // attach it.
    if (!part) return part;
    part->SetParent(model);
    part->SetLayerBelow(model->Layer());
    part->SetActive(bShow);
    return part;
}

Ref<Object> MakeAura(const CUnit& unit) {
    auto attribute = static_cast<std::size_t>(unit.Tbl()->attribute);
    // The attribute is an index into Auras. As an unsigned number a negative one would be huge, so
    // this one comparison rejects both ends.
    if (unit.Tbl()->grade != eGrade::Legend || attribute >= std::size(Auras)) return {};
    // A legend gets his aura even before he has transcended; it is merely hidden until byUpgrade
    // is above 0.
    Ref<Object> aura = PutBelow(unit.m_GameObject, Copy(EffectMgr::GetData(Auras[attribute])),
                                unit.m_UnitInfo->data.byUpgrade > 0 && !unit.IsPet());
    // A red circle around a friend would look like a foe's.
    if (Ref<Object> ground = aura && unit.m_SideRing ? aura->Find("ground") : nullptr)
        ground->SetActive(false);
    return aura;
}

void Scale(const CUnit& unit, float fScale) {
    unit.m_GameObject->SetScale(unit.m_BaseScale);
    // Particles are scaled by hand, with the plain factor and not m_BaseScale, whose x is negative
    // for enemies. The values are multiplied in place, so this may run only once for a model: a
    // second run at 0.4 would leave 0.16.
    for (const Ref<ParticleEffect>& particles : unit.m_GameObject->GetAllBelow<ParticleEffect>()) {
        particles->SetStartSize(particles->StartSize() * fScale);
        particles->SetStartSpeed(particles->StartSpeed() * fScale);
        particles->SetStartRotation(particles->StartRotation() * fScale);
        particles->Owner().SetScale(particles->Owner().Scale() * fScale);
    }
}

// As the bar over his head.
void ShowSide(CUnit& unit) {
    constexpr Color Friend{0.35f, 0.9f, 0.4f, 0.85f}, Foe{0.95f, 0.25f, 0.2f, 0.85f}, Neither{1, 1, 1, 0};
    Ref<Object> side = unit.m_CircleShadow ? unit.m_CircleShadow->Find("side") : nullptr;
    if (!side) return;
    bool bFriend = unit.m_eUnitType == eUnitType::Ally,
         bFights = bFriend || unit.m_eUnitType == eUnitType::Enemy;
    // Neither has an alpha of 0, so the ring of a unit without a side can't be seen.
    side->Find("ring")->Get<ScenePicture>()->SetTint(bFriend ? Friend : bFights ? Foe : Neither);
    // MakeAura reads this to decide whether the aura's own circle must go, so it has to be set
    // before.
    unit.m_SideRing = bFights ? side : nullptr;
}

// For both numbers -1 means none given: the maximum then stays as computed, and health is filled
// up to it. Health above the maximum is cut, so 500 of 400 becomes 400.
void SetHealth(CUnit& unit, int nHp, int nHpMax) {
    if (nHpMax != -1) unit.m_UnitInfo->aAbility[eAbility::Health_Max] = static_cast<float>(nHpMax);
    unit.m_nCurHealth = nHp == -1 ? unit.MaxHealth() : std::min(nHp, unit.MaxHealth());
}

CRaidObjectInfo MakeRaidObject(const CUnit& unit) {
    const RAID_DATA& raid = User::aRaid[0];
    CRaidObjectInfo info;
    // Two kinds are told apart by the code of the row: whatever isn't Ballista0 takes level and
    // energy of the blocker.
    if (unit.Tbl()->Code == "Ballista0")
        info.Init(eRaidUnitType::Balista, raid.nBalista_Level, raid.nBalista_Energy);
    else
        info.Init(eRaidUnitType::Blocker, raid.nBlocker_Level, raid.nBlocker_Energy);
    return info;
}

}

void CUnit::Initialize() {
    m_BasicShader = Shader::Find("Custom/BRDF");
    m_SelfIlluminShader = Shader::Find("Custom/SelfIllumin");
    m_TransparentShader = Shader::Find("Custom/Transparent");
    m_RimLight = Shader::Find("Custom/RimLight");
}

bool CUnit::Create(const Shared<CUnitInfo>& UnitInfo, eUnitType eType, ePartyPos ePos, int bySerial, int nHp,
                   int nHpMax, bool bLeader, bool bChain) {
    m_UnitInfo = UnitInfo;
    // Without a row it ends before m_bValid is set, so UnitMgr::Update passes over the unit.
    if (!Tbl()) {
        CpDebug::Log("CUnitData 를 찾을 수 없습니다.");
        return false;
    }
    m_bValid = true;
    // Type and place are stored before SetResource, which reads the type for scale, side ring and
    // mirroring.
    m_eUnitType = eType;
    m_ePartyPos = ePos;
    m_bySerial = static_cast<std::uint8_t>(bySerial);
    m_bLeader = bLeader;
    m_bApplyChain = bChain;
    m_bAI = true;

    SetResource(Tbl()->ResCode);
    // Comes after SetResource, as there is no body to place before it.
    SetPosition(Stage::GetBattlePos(eType, ePos));
    if (Ref<Collider> collider = m_ActCtrl ? m_ActCtrl->Owner().Get<Collider>() : nullptr) {
        // Only the player's own heroes can be touched; pets, foes and the rest have their collider
        // switched off.
        bool bTouchable = eType == eUnitType::Ally && !IsPet();
        collider->SetEnabled(bTouchable);
        collider->Owner().SetTag(bTouchable ? "Player" : "Untagged");
    }

    // Some abilities follow from how healthy it is, and its health from them.
    SetHealth(*this, nHp, nHpMax);
    // Needs a current health to reckon with, which the call before has given it.
    UpdateAbility();
    // The abilities have just been computed anew, the maximum among them. A given nHpMax is
    // therefore set once more, and with an nHp of -1 health rises to the new maximum.
    SetHealth(*this, nHp, nHpMax);

    // Bars over the head belong to battles; elsewhere the unit is complete without one.
    if (SceneMgr::CurScene() != eScene::Battle) return true;
    if (eType == eUnitType::RaidObject) {
        m_RaidObjectInfo = MakeRaidObject(*this);
        m_HeadInfo_Raid = Headinfo_RaidObject::InitHeadInfo(this);
    } else {
        m_HeadInfo = HeadInfo::InitHeadInfo(this);
    }
    return true;
}

void CUnit::SetResource(std::string_view strResCode) {
    Destroy(m_GameObject);
    Destroy(m_SelectEffect);
    // The new model hasn't been given a shader yet, so the remembered one must not make
    // ApplyUnitShader think it has.
    m_CurShader = nullptr;
    m_strResCode = strResCode;
    m_GameObject = MakeModel(strResCode);
    if (!m_GameObject) return;

    ApplyUnitShader();
    UIMgr::ApplyShader(m_GameObject);
    if (m_eUnitType != eUnitType::Lobby) { // who stands in a window has no ground
        // The shadow is made at any setting and only shown at graphic type 0, because ShowSide
        // looks for the ring below it.
        m_CircleShadow =
            PutBelow(m_GameObject, UnitResMgr::New_CircleShadow(), Option::GetGraphicType() == 0);
        ShowSide(*this);
        m_RunEffect = PutBelow(m_GameObject, UnitResMgr::New_RunEffect(), false);
        m_DashEffect = PutBelow(m_GameObject, UnitResMgr::New_DashEffect(), false);
    }
    m_ActCtrl = m_GameObject->GetBelow<CpActCtrl>();
    // After ShowSide, whose ring it asks for, and before Scale, so that the aura's particles are
    // scaled along with the rest.
    m_ActCtrl->Effect_Transcendence = MakeAura(*this);

    constexpr float OnWorldmap = 0.4f;
    // On the world map a ScaleInUI of 1.5 gives 0.6; in the lobby it counts in full, and elsewhere
    // the row decides.
    float fScale = m_eUnitType == eUnitType::Worldmap ? m_ActCtrl->ScaleInUI * OnWorldmap
                   : m_eUnitType == eUnitType::Lobby  ? m_ActCtrl->ScaleInUI
                                                      : Tbl()->fCharScale;
    // A negative x mirrors enemies, so that they face the other side. Whoever changes the scale
    // later has to start from m_BaseScale to keep this.
    m_BaseScale = Vec3(m_eUnitType == eUnitType::Enemy ? -fScale : fScale, fScale, fScale);
    Scale(*this, fScale);
    // Last, when parts, aura and scale are in place.
    m_ActCtrl->Init(this);
}

void CUnit::Release() {
    DestroyCpEffect();
    DestroyCastingEffect();
    // With m_bValid off, UnitMgr::Update no longer runs the unit, even if somebody still refers to
    // it.
    m_bValid = m_bLeader = m_bFly = false;
    m_UnitInfo = nullptr;
    m_BuffCtrl.ClearBuff(true);

    // Units that refer to each other would never go.
    m_ActTarget = nullptr;
    m_ActReserve.Init();
    m_aTempActTarget.clear();

    Destroy(m_GameObject);
    Destroy(m_SelectEffect);
    // The member is emptied before the bar is deleted, so nothing that runs meanwhile finds a bar
    // half gone.
    if (m_HeadInfo) HeadInfo::Delete(std::exchange(m_HeadInfo, nullptr));
    if (m_HeadInfo_Raid) Destroy(&m_HeadInfo_Raid->Owner());
}

void CUnit::DestroyCpEffect() {
    // The list is taken out of the unit first; whatever Destroy sets off can't change the list
    // that is being walked.
    for (const Ref<CpEffectCtrl>& effect : std::exchange(m_aCpEffect, {}))
        if (effect) Destroy(&effect->Owner());
}

void CUnit::DestroyCastingEffect() {
    if (m_CastingEffect) Destroy(&m_CastingEffect->Owner());
}
