/*
 * Plays the banners of a battle with their sounds, music and overlays. Show leads to Begin, which
 * opens the window and starts Play as its task; Play then hands over to the coroutine for the type
 * and waits for it. The collider blocks touches from the start of Play to its end, and m_Play
 * tells the rest of the game whether a banner is still running. LoadRes should come before the
 * first banner, so that the template and effects are at hand.
 */
#include "battle/BattleMsg.h"

#include "battle/CpUI_Battle.h"
#include "battle/Stage.h"
#include "battle/presentation/EffectMgr.h"
#include "core/resources/SoundMgr.h"
#include "platform/scene/Collider.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "scenes/SceneMgr.h"
#include "ui/CpTweenCmd.h"

// A banner is a task of the window below, in game time. While it plays, the battle can't be touched.

class CpUI_BattleMsg : public Window<CpUI_BattleMsg> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Mission_Msg", .bFadeIn = false, .bStays = true};

    static void Begin(BattleMsg::eType type);
    static void Remove() { Close(true); }

    bool IsPlay() const { return !m_Play.Done(); }

    Ref<Object> m_BattleStart, m_tfParent;
    Ref<Panel> m_Bg_Red, m_Bg_White;
    // Lies over the battle and catches touches while it is enabled.
    Ref<Collider> m_bcProtect;
    FIELDS(m_BattleStart, m_tfParent, m_Bg_Red, m_Bg_White, m_bcProtect)

private:
    Task Play(BattleMsg::eType type);
    Task ShowEnemy();
    Task ShowBoss(std::string_view strEffect);
    Task GetReady();
    Task Flash();
    Task Celebrate();

    // Switches off what an earlier banner may have left on, as Flash and GetReady don't clear up
    // after themselves.
    void Reset();
    void Effect(std::string_view strCode) { EffectMgr::CreateUIEffect(strCode, m_tfParent); }

    // Kept so that IsPlay can ask whether the banner is done.
    Task m_Play;
};
REGISTER(CpUI_BattleMsg)

namespace {

// Every effect that the banners below use. A new one belongs here as well, or LoadRes won't fetch
// it ahead.
constexpr std::string_view effects[] = {"UI_Battle_Boss_ALL",  "UI_Battle_Warning", "UI_Battle_Enemy",
                                        "UI_Battle_Chase_ALL", "UI_StageClear",     "UI_Battle_Start"};
// Holds the template from LoadRes until ReleaseRes.
Ref<Asset> m_Res;

void PlaySound(std::string_view strCode, float fDelay = 0, float fPitch = 1) {
    SoundMgr::PlayUIEffectSound(strCode, fDelay, fPitch);
}
void PlayMusicOfArea() {
    // Without a current area or its table row, the music stays as it is.
    if (User::CurArea && User::CurArea->tbl) SoundMgr::PlayBGM(User::CurArea->tbl->BGM);
}

}

void BattleMsg::LoadRes() {
    m_Res = ResourceMgr::Load("UI", CpUI_BattleMsg::Plan.strTemplate, eLoadType::AssetBundle);
    for (std::string_view strCode : effects) EffectMgr::GetData(strCode);
}
void BattleMsg::ReleaseRes() { m_Res = nullptr; }

// No window means that no banner plays.
bool BattleMsg::IsPlay() { return CpUI_BattleMsg::m_This && CpUI_BattleMsg::m_This->IsPlay(); }
bool BattleMsg::IsBattling() {
    return IsPlay() || Stage::m_bExplore || Stage::m_eState == Stage::eState::Battle;
}
bool BattleMsg::IsArenaBattle() {
    return SceneMgr::CurScene() == eScene::Battle && Stage::StageType() == eStageType::BattleArena;
}

void BattleMsg::Show(bool bShow, eType type) {
    if (bShow)
        CpUI_BattleMsg::Begin(type);
    else
        CpUI_BattleMsg::Remove();
}

void CpUI_BattleMsg::Begin(BattleMsg::eType type) {
    if (!Open()) return;
    // The old banner has to stop first. Both would work on the same objects, and the end of the
    // old one would enable touches in the middle of the new one.
    m_This->StopTasks();
    m_This->m_Play = m_This->Start(m_This->Play(type));
}

Task CpUI_BattleMsg::Play(BattleMsg::eType type) {
    using enum BattleMsg::eType;
    Reset();
    // The victory banner is the exception: it leaves touches free.
    m_bcProtect->SetEnabled(type != MissionClear);
    switch (type) {
    case MeetEnemy: co_await ShowEnemy(); break;
    case MeetBoss:
        // In a raid the music goes on unchanged here, whereas a random boss in a raid brings back
        // the music of the area.
        if (Stage::StageType() != eStageType::Raid) SoundMgr::PlayBGM(SoundMgr::BGM_BATTLE);
        co_await ShowBoss("UI_Battle_Boss_ALL");
        break;
    case MeetRandomBoss:
        if (Stage::StageType() == eStageType::Raid)
            PlayMusicOfArea();
        else
            SoundMgr::PlayBGM(SoundMgr::BGM_BATTLE);
        co_await ShowBoss("UI_Battle_Chase_ALL");
        break;
    case BattleReady: co_await GetReady(); break;
    case PartyToBattleReady:
        Effect("UI_Battle_Start");
        // Nothing is awaited for this type, so the collider is enabled and disabled again in the
        // same go.
        m_BattleStart->SetActive(true);
        break;
    case ArenaStart:
        PlayMusicOfArea();
        co_await Flash();
        break;
    case BattleStart: co_await Flash(); break;
    case MissionClear: co_await Celebrate(); break;
    default: break;
    }
    m_bcProtect->SetEnabled(false);
}

void CpUI_BattleMsg::Reset() {
    m_BattleStart->SetActive(false);
    m_Bg_Red->SetActive(false);
    m_Bg_White->SetActive(false);
}

Task CpUI_BattleMsg::ShowEnemy() {
    SoundMgr::PlayBGM(SoundMgr::BGM_BATTLE);
    Effect("UI_Battle_Enemy");
    PlaySound("effect_Skorrath_Attack01", 0, 0.85f);
    co_await Seconds(2.1f);
}

Task CpUI_BattleMsg::ShowBoss(std::string_view strEffect) {
    m_Bg_Red->SetActive(true);
    m_Bg_Red->SetAlpha(0);
    // The red starts out clear and swings up to 0.4 and back, until Reset switches the overlay
    // off.
    CpTweenCmd::Alpha(m_Bg_Red, 0.7f, 0.4f, 0, Curve::Linear, PlayStyle::PingPong);
    Effect("UI_Battle_Warning");
    // Queued all at once, 1.4 seconds apart. The banner's two waits add up to 3.88 seconds, so the
    // last warning, at 4.2, sounds after Reset.
    for (float fDelay : {0.0f, 1.4f, 2.8f, 4.2f}) PlaySound("EFFECT_REVOLT_WARNING1.0", fDelay);
    co_await Seconds(1.2f);
    Effect(strEffect);
    // These delays count from here, 1.2 seconds into the banner: the shots fall at 2.1 and 2.55
    // seconds, the start sound at 3.45.
    for (float fDelay : {0.9f, 1.35f}) PlaySound("KELD_Building_Cannon_Fire", fDelay);
    PlaySound("Battle_Start2", 2.25f);
    co_await Seconds(2.68f);
    Reset();
    co_await GetReady();
}

// The battle screen takes over.
Task CpUI_BattleMsg::GetReady() {
    m_BattleStart->SetActive(true);
    PlaySound("knight_criticalx_lv3_stuck_sword", 0.23f);
    // Gives the start object one frame before the battle screen opens.
    co_await NextFrame();
    UIMgr::Show(eUI::Battle, CpUI_Battle::eUIState::BattleStart);
}

Task CpUI_BattleMsg::Flash() {
    m_BattleStart->SetActive(true);
    PlaySound("knight_criticalx_lv3_throw_sword");
    co_await Seconds(0.1f);
    m_BattleStart->SetActive(false);
    // Both overlays start in the same frame at full strength. White is gone after 0.4 seconds and
    // red after 0.6, which is why the wait below is 0.6. They end up clear but still active.
    for (auto [overlay, fDuration] : {std::pair{m_Bg_White, 0.4f}, std::pair{m_Bg_Red, 0.6f}}) {
        overlay->SetActive(true);
        overlay->SetAlpha(1);
        CpTweenCmd::Alpha(overlay, fDuration, 0);
    }
    co_await Seconds(0.6f);
}

Task CpUI_BattleMsg::Celebrate() {
    PlaySound("StageClear", 0.3f);
    Effect("UI_StageClear");
    co_await Seconds(2);
}
