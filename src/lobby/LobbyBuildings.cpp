/*
 * Shows which later buildings of the lobby are open and plays the opening of a new one. One table
 * ties each building to its stage type, its pictures and its first lesson. Open_EnableIcon starts
 * the show, blocks touches and sets m_eOpen and m_fDelay; Check_AfterTutorial counts the delay
 * down on later calls, lifts the block and starts the lesson. It has to keep being called while
 * the lobby is open, or the block would stay.
 */
#include "battle/Stage.h"
#include "core/resources/ResourceMgr.h"
#include "core/resources/SoundMgr.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "quests/Tutorial.h"
#include "ui/CpTweenCmd.h"
#include "ui/CpUIEffectDepthCtrl.h"

// The buildings of the lobby that open later: how they look, and how it is shown that one opens.

namespace {

using enum CpUI_Lobby::eOpenIcon;
using Lesson = eTutorial_1;

// The pictures are pointers to members, since the table is made before there is a lobby; they are
// applied to the current one with .* when used.
struct Building {
    CpUI_Lobby::eOpenIcon icon;
    eStageType type;
    // May be null only for a building with a show. The others open by hiding this picture, and
    // Open_EnableIcon doesn't check it for them.
    Ref<Sprite> CpUI_Lobby::*gray;

    // The rest is for those whose opening is shown. They count as open from their first lesson on.
    Lesson first = Lesson::CNT;
    // Also tells the two kinds apart: null means that the building opens without a show, and then
    // parent, effect, sound and times go unused.
    Ref<Object> CpUI_Lobby::*idle = nullptr;
    Ref<Object> CpUI_Lobby::*parent = nullptr;
    std::string_view strEffect = {};
    std::string_view strSound = "EndlessEvent";
    float fIdle = 2.55f;  // seconds until it moves
    float fLesson = 2.8f; // until the lesson
};

using L = CpUI_Lobby;
constexpr Building Buildings[] = {
    {EndlessDungeon, eStageType::EndlessDungeon, &L::m_utGray_EndlessDungeon, Lesson::Endless_Dungeon_0,
     &L::m_goIdle_Endless, &L::m_goEndlessEffect, "UI_Lobby_Endless_Enable"},
    {Hero, eStageType::HallOfHeroes, &L::m_utGray_Hero, Lesson::Random_Boss_0, &L::m_goIdle_Hero,
     &L::m_goHeroEffect, "UI_Lobby_Hero_Enable"},
    {Wanted, eStageType::Wanted, &L::m_utGray_Wanted, Lesson::Wanted_Area_0, &L::m_goIdle_Wanted,
     &L::m_goWantedEffect, "UI_Lobby_Wanted_Enable"},
    {BattleArena, eStageType::BattleArena, &L::m_utGray_BattleArena, Lesson::Battle_Arena_0,
     &L::m_goIdle_BattleArena, &L::m_goBattleArenaEffect, "UI_Lobby_Arena_Enable"},
    // Its open look comes while the paper flies.
    {Raid, eStageType::Raid, nullptr, Lesson::Battle_Raid_0, &L::m_goIdle_Raid, &L::m_goRaidEffect,
     "UI_Lobby_Raid_Enable", "EndlessEvent", 1.6f},
    {Labyrinth, eStageType::Labyrinth, &L::m_utGray_Labyrinth, Lesson::Labyyinth_Dungeon_0,
     &L::m_goIdle_Labyrinth, &L::m_goLabyrinthEffect, "UI_Lobby_labyrinth_Enable", "", 0, 2},
    {Defence, eStageType::DefenseDungeon, &L::m_utGray_Defence},
    {TrialTower, eStageType::TrialTower, &L::m_utGray_TrialTower},
};

// Some lessons end while the lobby is open. From then on their buildings move.
struct {
    // Each icon here needs a row in Buildings with an idle picture, because Check_AfterTutorial
    // uses both unchecked.
    CpUI_Lobby::eOpenIcon icon;
    Lesson last;
} constexpr Ends[] = {{EndlessDungeon, Lesson::Endless_Dungeon_7}, {Hero, Lesson::Random_Boss_6}};

const Building* Find(CpUI_Lobby::eOpenIcon icon) {
    auto found = std::ranges::find(Buildings, icon, &Building::icon);
    return found == std::end(Buildings) ? nullptr : found;
}

// Without the effect the rest of the show goes on: the caller's fades, block and lesson don't
// depend on it.
void PlayEffect(const CpUI_Lobby& lobby, const Building& building) {
    // Seconds. A little longer than the usual 2.8 until the lesson, so the effect doesn't break
    // off before it.
    constexpr float Length = 3;
    Ref<Object> effect = ResourceMgr::Instantiate("Effect", building.strEffect, eLoadType::AssetBundle);
    if (!effect) return;
    UIMgr::ApplyShader(effect);
    effect->SetParent(lobby.*building.parent);
    CpUIEffectDepthCtrl::SetUIEffectDepth(effect, lobby.m_utBG_3, CpUIEffectDepthCtrl::TOP);
    effect->Get<CpUIEffectDepthCtrl>()->AlwaysUpdate = true;
    CpTweenCmd::Destroy(effect, Length);
}

}

void CpUI_Lobby::UpdateUI_Icon() {
    if (!m_This) return;
    constexpr float Delay = 0.2f;
    const CpUI_Lobby& lobby = *m_This;
    for (const Building& building : Buildings) {
        if (!building.idle) continue;
        const Ref<Object>& idle = lobby.*building.idle;
        // A cleared stage alone isn't enough. Until the first lesson has been had, the building
        // stays closed here, so that its opening can still be shown.
        if (Stage::CheckContentsClear(building.type) && Tutorial::CheckTutorial(building.first)) {
            CpTweenCmd::Active(m_This, idle, true, Delay);
            // Fades the picture out rather than switching it off, as DisableIcon brings it back
            // through its alpha.
            if (building.gray) (lobby.*building.gray)->SetAlpha(0);
        } else {
            idle->SetActive(false);
        }
    }
}

// Those that open without a show.
void CpUI_Lobby::Check_OpenContents() {
    // May run repeatedly: for these buildings Open_EnableIcon only hides the grey picture.
    for (const Building& building : Buildings)
        if (!building.idle && Stage::CheckContentsClear(building.type)) Open_EnableIcon(building.icon);
}

void CpUI_Lobby::DisableIcon(eOpenIcon type) {
    const Building* building = Find(type);
    if (!m_This || !building || !building->idle) return;
    const CpUI_Lobby& lobby = *m_This;
    (lobby.*building->idle)->SetActive(false);
    if (building->gray) (lobby.*building->gray)->SetAlpha(1);
}

void CpUI_Lobby::Open_EnableIcon(eOpenIcon type) {
    const Building* building = Find(type);
    if (!m_This || !building) return;
    CpUI_Lobby& lobby = *m_This;
    // These have neither effect nor lesson, so touches aren't blocked and m_eOpen stays as it is.
    if (!building->idle) return (lobby.*building->gray)->SetActive(false);

    lobby.Block(true);
    UpdatePanel_Pos(type);
    // Back to the closed look first, so that the fade from 1 to 0 and the later movement start
    // from it even if the building already looked open.
    DisableIcon(type);
    PlayEffect(lobby, *building);
    SoundMgr::PlayUIEffectSound(building->strSound);
    CpTweenCmd::Active(m_This, lobby.*building->idle, true, building->fIdle);
    if (building->gray) CpTweenCmd::Alpha(lobby.*building->gray, 1, 0, 1.5f, Curve::EaseInOut);
    // Hands over to Check_AfterTutorial. There is room for one building: a second show begun
    // before the delay is over replaces the first, and only the second one's lesson follows.
    lobby.m_eOpen = type;
    lobby.m_fDelay = building->fLesson;
}

void CpUI_Lobby::Check_AfterTutorial() {
    // The delay runs only while a building is waiting. With 2.8 seconds and 0.1 a call, the lesson
    // comes after about 28 calls.
    if (m_eOpen != eOpenIcon::CNT && (m_fDelay -= Clock::Delta()) <= 0) {
        // m_eOpen is cleared in the same step, so the lesson can't be started again by the next
        // call. Find can't fail, as only a building that was found gets into m_eOpen.
        Lesson first = Find(std::exchange(m_eOpen, eOpenIcon::CNT))->first;
        Block(false);
        if (!Tutorial::CheckTutorial(first)) {
            OverScreen::LeaveAll(); // he may have opened something meanwhile
            Tutorial::StartTutorial(first);
        }
    }
    for (const auto& [icon, last] : Ends) {
        const Building& building = *Find(icon);
        const Ref<Object>& idle = this->*building.idle;
        // Asks first whether the picture is hidden, so the tutorial and stage checks are skipped
        // once the building moves.
        if (!idle->IsActiveSelf() && Tutorial::CheckTutorial(last) &&
            Stage::CheckContentsClear(building.type))
            idle->SetActive(true);
    }
}

void CpUI_Lobby::Block(bool bBlock) {
    m_BoxCollider->SetActive(bBlock);
    // The bar with the user's info has a collider of its own and may not exist at the moment.
    if (CpUI_TrayUserInfo::m_This) CpUI_TrayUserInfo::m_This->m_BoxCollider->SetActive(bBlock);
}
