/*
 * Plays a unit's motions as clips and carries its state on when they end. Action is the way in: it
 * maps a motion to a clip, sets the unit's state where the motion calls for it, and notes the
 * motion in m_CurAniType. Update_Animation then watches the clips frame by frame and returns the
 * unit to standing, reporting the end of attacks and skills to CUnit. OnCreated finds the clips
 * and Init binds the unit; Action does nothing until both are there.
 */
#include "battle/units/CpActCtrl.h"

#include "battle/stage/Director.h"
#include "battle/stage/Highlight.h"
#include "battle/units/CUnit.h"
#include "core/debug/CpDebug.h"
#include "platform/anim/Clips.h"
#include "platform/tasks/Clock.h"

REGISTER(CpActCtrl)

namespace {

constexpr int SkillSlots = 7;
constexpr float SkillFade = 0.1f, UsualFade = 0.2f;
// An attack lasts a little longer than the wait for the next one, which takes over from it.
constexpr float AttackLength = 1.1f;

// The clip of each motion, and how a unit shows it that flies.
struct Motion {
    // Attack has no row, as its clips are numbered and chosen in turn. An empty strFlying means
    // that a flying unit uses the ordinary clip.
    eAniType eType;
    std::string_view strClip, strFlying;
};
constexpr Motion motions[] = {
    {eAniType::Idle, "idle", "fly_idle"},
    {eAniType::Run, "run", ""},
    {eAniType::Casting, "casting", ""},
    {eAniType::Skill_0, "skill_00", "fly_skill_00"},
    {eAniType::Skill_1, "skill_01", "fly_skill_01"},
    {eAniType::Skill_2, "skill_02", "fly_skill_02"},
    {eAniType::Skill_3, "skill_03", "fly_skill_03"},
    {eAniType::Skill_4, "skill_04", "fly_skill_04"},
    {eAniType::Skill_5, "skill_05", "fly_skill_05"},
    {eAniType::Skill_6, "skill_06", "fly_skill_06"},
    {eAniType::Struck, "struck", "fly_struck"},
    {eAniType::Die, "die", ""},
    {eAniType::Takedown_Start, "fly_drop_start", ""},
    {eAniType::Takedown, "fly_drop", ""},
    {eAniType::Takedown_End, "fly_drop_end", ""},
    {eAniType::StandUp, "stand_up", ""},
    {eAniType::Takeoff_Start, "fly_up_start", ""},
    {eAniType::Takeoff_End, "fly_up_end", ""},
    {eAniType::Win, "win", ""},
    {eAniType::Provoke, "provoke", ""},
    {eAniType::ProvokeStart, "provoke_start", ""},
};
const Motion* FindMotion(eAniType eType) {
    auto found = std::ranges::find(motions, eType, &Motion::eType);
    return found == std::end(motions) ? nullptr : found;
}

// These play over what the whole body does otherwise.
bool IsCovering(std::string_view strClip) {
    // Clips named here go on layer 1 and the rest, such as idle, run and die, on layer 0.
    return strClip.starts_with("attack_") || strClip.starts_with("skill_") ||
           strClip.starts_with("fly_skill_") || strClip == "casting" || strClip == "struck" ||
           strClip == "win" || strClip == "provoke";
}

std::string ClipOfAttack(int nIdx) { return fmt::format("attack_{:02}", nIdx); }

}

void CpActCtrl::OnCreated() {
    m_Animation = Owner().Get<ClipPlayer>();
    // The centre has to be settled first, since head and muzzle fall back on it.
    if (!Dummy_Center) Dummy_Center = &Owner();
    if (!Dummy_Head) Dummy_Head = Dummy_Center;
    if (!Dummy_Fire) Dummy_Fire = Dummy_Center;
    std::string strModel = Owner().Parent() ? Owner().Parent()->Name() : "";
    if (!m_Animation) return CpDebug::Log(strModel + ": [Animation] Component 를 찾을 수 없습니다.");
    if (!m_Animation->Has("idle")) CpDebug::Log(strModel + ": [Idle] 애니메이션 클립이 없습니다.");
    m_Animation->SetMeasured({Dummy_Fire, Dummy_Center}); // how far shots fly decides when they hit
    while (m_Animation->Has(ClipOfAttack(m_nAttackMotionCnt))) ++m_nAttackMotionCnt;
    for (const Ref<Clip>& clip : m_Animation->Clips())
        if (clip) m_Animation->SetLayer(clip->Name(), IsCovering(clip->Name()) ? 1 : 0);

    const std::pair<const char*, float> speeds[] = {
        {"idle", Speed_Idle},
        {"fly_idle", Speed_Idle},
        {"run", Speed_Run},
        {"struck", Speed_Struck},
        {"die", Speed_Die},
        {"casting", Speed_Casting},
        {"provoke_start", Speed_Provoke_Start},
    };
    for (auto [strClip, fSpeed] : speeds) m_Animation->SetSpeed(strClip, fSpeed);
    // Only the ordinary skill clips get their speed here. PlaySkill sets it again for whichever
    // clip it picks, flying ones included.
    for (int i = 0; i < SkillSlots; ++i) m_Animation->SetSpeed(fmt::format("skill_{:02}", i), SkillSpeed(i));
    m_Animation->CrossFade("idle");
}

void CpActCtrl::Init(const Ref<CUnit>& Unit) {
    m_Unit = Unit;
    // The parent is what moves and turns, while the clips play on this object below it. The object
    // must therefore have its parent before Init is called.
    m_Root = Owner().Parent() ? Owner().Parent() : Ref<Object>(&Owner());
    Update_MoveDir();
    // Faces the right way at once; Update_Rotate would only blend towards it over several frames.
    if (m_MoveDir != Vec3(0)) SetRotateToDir(m_MoveDir);
}

std::string CpActCtrl::AttackClip() const {
    return m_nCurAttackIdx < 0 ? std::string() : ClipOfAttack(m_nCurAttackIdx);
}

float CpActCtrl::AttackInterval() const {
    constexpr float Quickest = 500; // milliseconds
    // The ability is in milliseconds: 800 gives 0.8 s. Without a unit, or at 0 or less, 500 is
    // used, so the divisions by this interval never meet a zero.
    float fInterval = m_Unit ? m_Unit->Ability(eAbility::AttackSpeed) : 0;
    return (fInterval > 0 ? fInterval : Quickest) * 0.001f;
}

void CpActCtrl::SetAttackSpeed(const std::string& strClip) {
    // Stretches or squeezes the clip to 1.1 times the interval. A clip of 1.1 s plays at speed 1
    // with an interval of 1 s, and at speed 2 with one of 0.5 s.
    m_Animation->SetSpeed(strClip, m_Animation->Length(strClip) / (AttackInterval() * AttackLength));
}

// To be called when the attack interval has changed. Attack also sets the speed of the clip it is
// about to play.
void CpActCtrl::UpdateAttackSpeed() {
    if (!m_Animation) return;
    for (int i = 0; i < m_nAttackMotionCnt; ++i) SetAttackSpeed(ClipOfAttack(i));
}

void CpActCtrl::Attack() {
    std::string strLast = AttackClip();
    // Takes the clips in turn: with three of them, -1 leads to 0, then 1, 2 and 0 again. Idle and
    // Run put it back to -1, so a fresh series begins with the first clip.
    m_nCurAttackIdx = m_nAttackMotionCnt > 0 ? (m_nCurAttackIdx + 1) % m_nAttackMotionCnt : 0;
    m_Unit->m_eUnitState = eUnitState::Attack;
    m_nCurHitCnt = 0;
    std::string strClip = AttackClip();
    SetAttackSpeed(strClip);
    // With one attack clip the next blow may come while the last still plays, and it must then
    // start over instead of fading into itself. m_CurAniType still holds the previous motion here,
    // because Action updates it last.
    bool bAgain = m_CurAniType == eAniType::Attack && strLast == strClip && m_Animation->IsPlaying(strClip);
    if (bAgain)
        m_Animation->PlayAnew(strClip, UsualFade, m_Animation->Speed(strClip));
    else
        m_Animation->CrossFade(strClip, CFT_Idle_Attack);
}

// False without a clip for it.
bool CpActCtrl::PlaySkill(eAniType eType) {
    // The result is used unchecked, so eType must be one that the table holds.
    const Motion& motion = *FindMotion(eType);
    bool bFlies = m_Unit && m_Unit->m_bFly && m_Animation->Has(motion.strFlying);
    std::string_view strClip = bFlies ? motion.strFlying : motion.strClip;
    if (!m_Animation->Has(strClip)) return false;
    // Update_Animation waits for this very clip to end, so it must name the flying one if that is
    // what plays.
    m_CurSkill = strClip;
    m_nCurHitCnt = 0;
    m_Animation->SetSpeed(strClip, SkillSpeed(SkillSlotOf(eType)));
    m_Animation->CrossFade(strClip, SkillFade);
    return true;
}

void CpActCtrl::Action(eAniType eType, bool bIgnoreCheck) {
    if (!m_Unit || !m_Animation) return;
    using enum eUnitState;
    eUnitState& state = m_Unit->m_eUnitState;
    const Motion* motion = FindMotion(eType);
    bool bFlies = m_Unit->m_bFly && motion && !motion->strFlying.empty();
    std::string_view strClip = !motion ? "idle" : bFlies ? motion->strFlying : motion->strClip;
    // Happens before the switch, so even an Idle that a dead unit refuses resets the series of
    // attacks.
    if (eType == eAniType::Idle || eType == eAniType::Run) m_nCurAttackIdx = -1;

    switch (eType) {
    case eAniType::Idle:
        // Idle cannot wake the dead. The return also leaves m_CurAniType as it was.
        if (state == Die) return;
        state = Stand;
        // Whoever was in the air stands on the ground.
        if (m_Animation->IsPlaying("provoke_start"))
            m_Animation->SetTime("provoke_start", m_Animation->Length("provoke_start"));
        // The fade depends on the motion being left, which m_CurAniType still names at this point.
        m_Animation->CrossFade(strClip, m_CurAniType == eAniType::Run      ? CFT_Run_Idle
                                        : m_CurAniType == eAniType::Attack ? CFT_Attack_Idle
                                                                           : 0.14f);
        break;
    case eAniType::Run:
        state = Run;
        // From any motion but Idle all clips are stopped, since an attack or skill on the upper
        // layer would go on covering the run.
        if (m_CurAniType == eAniType::Idle)
            m_Animation->CrossFade(strClip, CFT_Idle_Run);
        else
            m_Animation->CrossFade(strClip, 0.1f, StopClips::All);
        break;
    case eAniType::Attack: CpActCtrl::Attack(); break;
    case eAniType::Casting:
    case eAniType::ProvokeStart: m_Animation->Play(strClip); break;
    case eAniType::Struck:
        // A blow doesn't interrupt running, casting or a skill, unless bIgnoreCheck forces it.
        if (!bIgnoreCheck && state != Stand && state != eUnitState::Attack && state != Struck) return;
        state = Struck;
        // Back to the start, so that a second blow during the first reaction shows again.
        m_Animation->SetTime(strClip, 0);
        m_Animation->CrossFade(strClip, 0.1f);
        break;
    case eAniType::Die:
        // The fall begins only on the change into Die; a repeated call doesn't restart it.
        if (std::exchange(state, Die) != Die) m_Animation->CrossFade(strClip, UsualFade, StopClips::All);
        Start(ApplyDieShader());
        break;
    default:
        // Who has no motion for a skill is done with it at once.
        if (SkillSlotOf(eType) == NoSlot)
            m_Animation->CrossFade(strClip, UsualFade);
        else if (!PlaySkill(eType))
            m_CurSkill = strClip;
    }
    // Comes last because the cases above choose their fades by the previous motion. A refused Idle
    // or Struck returns earlier and leaves it untouched.
    m_CurAniType = eType;
}

void CpActCtrl::ShowDead() {
    m_CurAniType = eAniType::Die;
    if (!m_Animation) return;
    // Jumps to the last moment and fades in no time, so the unit lies there without being seen to
    // fall. Its state is not touched, nor is the fading to transparent started.
    m_Animation->SetTime("die", m_Animation->Length("die"));
    m_Animation->CrossFade("die", 0, StopClips::All);
}

void CpActCtrl::Pause(bool bPause) {
    if (!m_Animation) return;
    // Stopping means speed 0 for each clip, which overwrites the speeds they had. On going on they
    // are not recalled but set anew, first to 1 and then from the constants, the skills' speeds
    // and the attack interval.
    for (const Ref<Clip>& clip : m_Animation->Clips())
        if (clip) m_Animation->SetSpeed(clip->Name(), bPause ? 0 : 1);
    if (bPause) return;
    for (std::string_view strIdle : {"idle", "fly_idle"}) m_Animation->SetSpeed(strIdle, Speed_Idle);
    m_Animation->SetSpeed("run", Speed_Run);
    m_Animation->SetSpeed("casting", Speed_Casting);
    for (int i = 0; i < SkillSlots; ++i)
        for (std::string_view strSkill : {"skill_{:02}", "fly_skill_{:02}"})
            m_Animation->SetSpeed(fmt::format(fmt::runtime(strSkill), i), SkillSpeed(i));
    UpdateAttackSpeed();
}

bool CpActCtrl::HaveMotion(eAniType eType) const {
    const Motion* motion = FindMotion(eType);
    // Looks at the ordinary clip only. Attack gives false, having no row in the table.
    return m_Animation && motion && m_Animation->Has(motion->strClip);
}

bool CpActCtrl::IsPlaying(eAniType eType) const {
    const Motion* motion = FindMotion(eType);
    // The clip alone is not enough: it may still be fading out after another motion has taken
    // over.
    return m_Animation && motion && m_CurAniType == eType && m_Animation->IsPlaying(motion->strClip);
}

// Gathers the effects that the clips will ask for through ActEvent_Effect. One that is named by
// several events appears as often in the list.
List<std::string> CpActCtrl::EffectCodes() const {
    List<std::string> codes;
    if (!m_Animation) return codes;
    for (const Ref<Clip>& clip : m_Animation->Clips())
        for (const Clip::Event& event : clip ? clip->Events() : List<Clip::Event>())
            if (const auto* strCode = std::get_if<std::string>(&event.argument);
                strCode && event.operation == "ActEvent_Effect")
                codes.push_back(*strCode);
    return codes;
}

// Clips end, and the unit's state with them.
void CpActCtrl::Update_Animation() {
    if (!m_Animation) return;
    CUnit& unit = *m_Unit;
    bool bGoesOn = !Stage::m_bAllUnitPause;
    switch (unit.m_eUnitState) {
    case eUnitState::Run:
        // This also starts the run after MoveToPos, which sets the state alone.
        if (bGoesOn && !m_Animation->IsPlaying("run")) Action(eAniType::Run);
        break;
    case eUnitState::Casting:
        // An end time of 0 means that no cast is running, so the skill is released once and the
        // time then cleared.
        if (unit.m_fCastingEndTime == 0 || Clock::Time() < unit.m_fCastingEndTime) break;
        unit.ProcAct_Skill();
        unit.m_fCastingEndTime = 0;
        break;
    case eUnitState::Attack:
        // A clip just started may not count as playing yet, so the first 0.1 s are never taken for
        // the end. While all units are paused, the attack doesn't end either.
        if (!bGoesOn || m_Animation->IsPlaying(AttackClip()) || Clock::Time() - unit.m_fActStartTime <= 0.1f)
            break;
        // The unit must be standing again before ProcActEnd. Idle is not called, so the attack
        // index stays and the next blow takes the following clip.
        unit.m_eUnitState = eUnitState::Stand;
        unit.ProcActEnd();
        break;
    case eUnitState::Skill:
        if (!bGoesOn || m_Animation->IsPlaying(m_CurSkill)) break;
        // Idle and the clearing come before ProcActEnd, so that they cannot undo a motion begun
        // there. A skill without a clip ends here too, since its name is never found playing.
        Action(eAniType::Idle);
        m_CurSkill.clear();
        unit.ProcActEnd();
        break;
    case eUnitState::Struck:
        if (m_Animation->IsPlaying("struck")) break;
        unit.m_eUnitState = eUnitState::Stand;
        m_CurAniType = eAniType::Idle;
        break;
    case eUnitState::Takedown:
    case eUnitState::Takeoff:
        // Each part of landing or taking off ends in Idle unless the next part has been started by
        // then.
        if (!IsPlaying(m_CurAniType)) Action(eAniType::Idle);
        break;
    default: break;
    }
}

// Whoever is beaten turns transparent when he lies still; except where he may get up again.
Task CpActCtrl::ApplyDieShader() {
    eStageType type = Stage::StageType();
    // Allies in this dungeon stay visible, and in the hall below only the boss fades.
    if (type == eStageType::DefenseDungeon && m_Unit->m_eUnitType == eUnitType::Ally) co_return;
    if (type == eStageType::HallOfHeroes && m_Unit != Stage::Boss()) co_return;
    if (m_Animation->Has("die"))
        co_await Seconds(m_Animation->Length("die"));
    else
        co_await NextFrame();
    // Much can change during the wait: the unit may be gone or on its feet again, and must not
    // fade then.
    if (!m_Unit || !m_Unit->m_GameObject || m_Unit->m_eUnitState != eUnitState::Die) co_return;
    // A close-up that has ended meanwhile leaves him transparent already.
    if (m_Unit->m_CurShader != CUnit::m_TransparentShader)
        m_Unit->ApplyShader(CUnit::m_TransparentShader, Color());
    m_Unit->ProcAlpha(0.3f, 2.5f);
}
