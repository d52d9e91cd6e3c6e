/*
 * Opens a window with the portraits of one hero, or of the allies who are ready to strike
 * together, while the battle behind stands nearly still. Play closes what is open, opens a new
 * window, has ShowPortraits fill it and only then lets Stage change the speed. The window goes
 * when its clip has ended or its time is up. OnDestroyed then sets the battle's speed again and
 * moves a highlight that is still at its start on to the next step.
 */
#include "battle/presentation/CpUI_SkillHighlight.h"

#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Highlight.h"
#include "battle/stage/Speed.h"
#include "battle/units/UnitMgr.h"
#include "core/Def.h"
#include "core/debug/CpDebug.h"
#include "core/resources/IconResMgr.h"
#include "core/resources/ResourceMgr.h"
#include "platform/anim/Clips.h"
#include "platform/render/ParticleEffect.h"
#include "platform/tasks/Clock.h"

REGISTER(CpUI_SkillHighlight)
REGISTER(CpUI_SkillHighlight_Efx)

namespace {

Ref<Asset> m_Res;

List<Row<CUnitData>> HeroesOfCombo() {
    List<Row<CUnitData>> heroes;
    for (const Ref<CUnit>& ally : UnitMgr::Allies())
        if (CpUI_SkillHighlight::IsReadyForCombo(ally)) heroes.push_back(ally->Tbl());
    return heroes;
}

// Whoever has no picture yet leaves his place empty.
void ShowPortrait(const Ref<Picture>& picture, const std::string& strTex) {
    Ref<Texture> texture = IconResMgr::GetData("UITexture_SkillPortrait", strTex);
    if (!texture) CpDebug::Log(fmt::format("Texture is null - :: {} :: - call by dc", strTex));
    picture->SetTexture(texture);
}

}

void CpUI_SkillHighlight::LoadRes() {
    m_Res = ResourceMgr::Load("UI", Plan.strTemplate, eLoadType::AssetBundle);
}
void CpUI_SkillHighlight::ReleaseRes() {
    Close(true);
    m_Res = nullptr;
}

bool CpUI_SkillHighlight::IsReadyForCombo(const Ref<CUnit>& ally) {
    // fCooltime is compared with the clock, so it is the moment at which the skill is ready again
    // and not a duration.
    return IsLive(ally) && ally->CanUseSkill() && ally->m_UnitInfo->data.nSpecial == SpecialGageMax &&
           ally->Skill()[SpecialSkill].fCooltime <= Clock::Time() && ally->Tbl()->Skill_Portrait != NoCode;
}
int CpUI_SkillHighlight::Get_ComboCount() { return static_cast<int>(HeroesOfCombo().size()); }

bool CpUI_SkillHighlight::Play(Row<CUnitData> data) {
    constexpr float Longest = 4.5f;
    // Asked before Close, so that a hero without a portrait leaves an open window as it is.
    if (data && data->Skill_Portrait == NoCode) return false;
    Close(true);
    Ref<CpUI_SkillHighlight> window = Open();
    if (!window) return false;
    if (!window->ShowPortraits(data ? List<Row<CUnitData>>{data} : HeroesOfCombo())) {
        Close(true);
        return false;
    }
    Stage::ChangeSpeed();
    // Counted in slowed time: 4.5 * 0.01 = 0.045, which takes 4.5 real seconds at a hundredth of
    // the speed.
    DestroyAfter(&window->Owner(), Longest * SpeedBehind); // a pause holds them, too
    return true;
}

bool CpUI_SkillHighlight::ShowPortraits(const List<Row<CUnitData>>& heroes) {
    constexpr std::size_t Most = 6, MostLarge = 3;
    std::size_t nCount = heroes.size();
    if (nCount < 1 || nCount > Most) {
        CpDebug::Log("Combo Highlight is Wrong");
        return false;
    }
    // One hero needs no words in the picture's name; for two to six the word code is added to the
    // number.
    Ref<Object> effect = ResourceMgr::Instantiate(
        "Effect", fmt::format("UI_SkillPortrait_{}{}", nCount, nCount > 1 ? Def::GetWordCode() : ""),
        eLoadType::AssetBundle);
    if (!effect) return false;
    effect->SetParent(m_goParent);
    // Without this child m_Animation stays empty, OnUpdate does nothing, and the time limit set in
    // Play ends the window.
    if (Ref<Object> moving = effect->FindBelow("Transform_Ani")) m_Animation = moving->Get<ClipPlayer>();
    const List<Ref<Picture>>& places = effect->Get<CpUI_SkillHighlight_Efx>()->m_goMaterial;
    // Up to three heroes get the large "_M" pictures, four to six the small "_S" ones.
    for (std::size_t i = 0; i < std::min(nCount, places.size()); ++i)
        ShowPortrait(places[i],
                     fmt::format("{}{}", heroes[i]->Skill_Portrait, nCount <= MostLarge ? "_M" : "_S"));
    return true;
}

// The first one in which time stands nearly still.
void CpUI_SkillHighlight::OnFirstFrame() {
    // 1 / 0.01 = 100: a hundredfold speed makes up for the slowed time, so the window itself plays
    // as usual.
    constexpr float AsEver = 1 / SpeedBehind;
    for (const Ref<ParticleEffect>& particles : Owner().GetAllBelow<ParticleEffect>())
        particles->SetSpeed(AsEver);
    for (const Ref<ClipPlayer>& clips : Owner().GetAllBelow<ClipPlayer>())
        clips->SetSpeed(clips->DefaultClip(), AsEver);
}

void CpUI_SkillHighlight::OnUpdate() {
    if (m_Animation && !m_Animation->IsPlaying()) Destroy(Ref<Object>(&Owner()));
}

// Another one may have taken its place, and goes on. The close-up may be over by now: the battle was left, or
// its hero has fallen.
void CpUI_SkillHighlight::OnDestroyed() {
    if (m_This && m_This.Get() != this) return;
    bool bOver = Stage::m_eHighlight == eHighlight::CNT;
    // bOver is taken before ProcHighlight below can change the state.
    Stage::ChangeSpeed(bOver || SkillAreaEffect::AimedAt() ? Stage::GameSpeed() : 1);
    if (Stage::m_eHighlight == eHighlight::Start) Stage::ProcHighlight(eHighlight::Step_1);
}
