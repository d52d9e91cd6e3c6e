#include "battle/Stage.h"
#include "core/resources/ResourceMgr.h"
#include "player/User.h"
#include "tour/Windows.h"
#include "ui/CSBox.h"
#include "ui/UIMgr.h"
#include "world/CpUI_BattleInfo.h"
#include "world/CpUI_ExploreEvent_AddSpApExpLvUp.h"
#include "world/CpUI_StageEnter_Info.h"

using Find = CpUI_ExploreEvent_AddSpApExpLvUp;

static void ShowStage(std::string_view strArea, int nStage, bool bBlock) {
    User::CurArea = User::GetArea(strArea);
    Stage::m_Stage = User::CurArea->aStage[nStage];
    Ref<Object> panel = ResourceMgr::Instantiate("UI", "pf_WorldMap_StageInfo", eLoadType::AssetBundle);
    panel->SetParent(UIMgr::UINormal());
    panel->Get<CpUI_StageEnter_Info>()->UpdateUI(bBlock);
}

static void ShowFind(Find::eType type) {
    Find::nTargetSp = 5;
    Find::nTargetAp = 1;
    Find::nTargetMoney = 120;
    Find::nTargetExp = 15;
    Find::Show(true, type);
}

static const Windows world{
    {"world-stage", [] { ShowStage("AreaN0000", 2, false); }},
    {"world-stage-boss", [] { ShowStage("AreaN0000", 9, false); }},
    {"world-stage-locked", [] { ShowStage("AreaN0005", 4, true); }},
    {"world-coming-soon", [] { CSBox::Open(""); }},
    {"world-find-exp", [] { ShowFind(Find::eType::ExpGold); }, 0.8f},
    {"world-find-exp-gauge", [] { ShowFind(Find::eType::ExpGold); }, 1.8f},
    {"world-find-level", [] { ShowFind(Find::eType::LevelUp); }, 0.8f},
    {"world-find-sp", [] { ShowFind(Find::eType::Sp); }, 1.8f},
    {"world-ranking-friends", [] { Press(eCmd::OpenRaidInfo, 0); }},
    {"world-ranking-all", [] { Press(eCmd::OpenRaidInfo, 1); }},
    {"world-ranking-rewards", [] { Press(eCmd::OpenRaidInfo, 2); }},
    {"world-ranking-real-time", [] { Press(eCmd::OpenRaidInfo, 11); }},
    {"world-ranking-real-time-rewards", [] { Press(eCmd::OpenRaidInfo, 13); }},
};
