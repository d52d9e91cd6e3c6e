/*
 * Compares the arena class last shown with the one now in User::data and, after a rise, plays the
 * old badge and then the new one. ArenaClassUp decides and Celebrate plays. A smaller eBA_Class
 * value is a better class, so a rise is a step to a smaller number.
 */
#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena_Efx.h"
#include "battle/CpGarbageEfx.h"
#include "core/resources/ResourceMgr.h"
#include "core/resources/SoundMgr.h"
#include "player/User.h"
#include "store/Package.h"
#include "ui/CpTweenCmd.h"
#include "ui/UIMgr.h"

// Whether the player has risen since the last time, and the moment in which he sees it.

namespace {

Ref<Object> MakeEffect(std::string_view strTemplate, eBA_Class eClass, bool bAfter) {
    Ref<Object> effect = ResourceMgr::Instantiate("Effect", strTemplate, eLoadType::AssetBundle);
    if (!effect) return {};
    effect->SetParent(UIMgr::UINormal());
    effect->SetPosition({0, 0, -100});
    effect->SetScale(1);
    effect->Get<CpUI_BattleArena_Efx>()->Play_ClassUp(eClass, bAfter);
    CpGarbageEfx::Add(effect, CpGarbageEfx::eType::BattleArena);
    return effect;
}

void Celebrate(eBA_Class eOld, eBA_Class eNew) {
    constexpr float UntilNew = 2.35f;
    CpGarbageEfx::Destroy(CpGarbageEfx::eType::BattleArena);
    // The old badge must be made first: each Play_ClassUp takes over CpUI_BattleArena_Efx::m_This,
    // and the end of the old badge is ignored only while the new one holds it.
    Ref<Object> before = MakeEffect("UI_BattleInfo_RankUp_Before", eOld, false);
    Ref<Object> after = MakeEffect("UI_BattleInfo_RankUp_After", eNew, true);
    if (!before || !after) return;
    after->SetActive(false);
    CpTweenCmd::Active(before, after, true, UntilNew);
    SoundMgr::PlayUIEffectSound("RankUp_1");
    SoundMgr::PlayUIEffectSound("RankUp_2");
    Package::m_bStandby = true;
}

}

void BattleArena::ArenaClassUp() {
    BATTLE_ARENA_DATA& arena = User::BattleArenaData;
    int nReached = User::data.byBattleArena_Class;
    if (arena.byArenaClass == nReached) return;
    // Stored before anything is played, so the next call with the same class returns above and
    // celebrates nothing twice.
    int nShown = std::exchange(arena.byArenaClass, U8(nReached));
    // No class yet counts as CNT, which is behind the real classes, so a first class is a rise
    // too.
    eBA_Class eShown = nShown == 0 ? eBA_Class::CNT : eBA_Class(nShown);
    // Whoever has fallen, or has no class any more, keeps his best places.
    bool bRisen = nReached != 0 && eBA_Class(nReached) < eShown;
    if (bRisen && std::min(GetArenaClass(arena.nMaxRanking), GetArenaClass(arena.nOldRanking)) < eShown)
        Celebrate(eShown, eBA_Class(nReached));
}

void BattleArena::ArenaClassUp_Test(bool bUp) {
    using enum eBA_Class;
    static eBA_Class testType = GRADE_BRONZE_1;
    // At the best class, 1, a step up starts from 2 again and replays 2 to 1.
    int nOld = std::clamp(static_cast<int>(testType), bUp ? 2 : 1,
                          static_cast<int>(bUp ? GRADE_BRONZE_3 : GRADE_BRONZE_2));
    testType = eBA_Class(bUp ? nOld - 1 : nOld + 1);
    Celebrate(eBA_Class(nOld), testType);
}
