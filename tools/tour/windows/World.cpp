#include "battle/Stage.h"
#include "party/EditParty.h"
#include "platform/assets/Assets.h"
#include "player/User.h"
#include "tour/Windows.h"
#include "ui/CSBox.h"
#include "ui/UIMgr.h"
#include "world/CpUI_Area.h"
#include "world/CpUI_Explore.h"
#include "world/CpUI_ExploreReady.h"
#include "world/WorldMap.h"

static void ShowStage(int nStage, int nStars, bool bUnlock = true) {
    constexpr std::string_view strArea = "AreaN0000";
    CStage& stage = *User::GetArea(strArea)->aStage[nStage];
    stage.bUnlock = bUnlock;
    stage.m_Data.byRank = nStars;
    stage.m_Data.wExp = stage.tbl->nDungeonExp * 2 / 5;
    WorldMap::m_strCurAreaCode = strArea;
    UIMgr::Show(eUI::World);
    Press(eCmd::EnterMission, nStage);
}

// A screen that nobody shows yet.
static void ShowExploring() {
    Copy(ReadTemplate("backdrop", "<Panel><Shade color='8FB98AFF'/></Panel>"))
        ->SetParent(UIMgr::UIClipping());
    CpUI_Explore::LoadRes();
    Ref<Object> screen = Copy(CpUI_Explore::m_Res);
    screen->SetParent(UIMgr::UIClipping());
    User::CurArea = User::GetArea("AreaN0000");
    Stage::m_Stage = User::CurArea->aStage[5];
    Stage::m_Stage->SetCurProcCnt(2);
    Ref<CpUI_Explore> exploring = screen->Get<CpUI_Explore>();
    exploring->UpdateKW();
    exploring->UpdateUI_KingdomInfo();
    exploring->UpdateUI_SpAp();
    exploring->UpdateUI_QuestInfo();
    exploring->Init_StageInfo();
    exploring->UpdateUI_Stage();
}

static const Windows world{
    {"world-area",
     [] {
         User::CurArea = User::GetArea("AreaN0000");
         CpUI_Area::Show(true);
     }},
    {"world-explore", ShowExploring, 2},
    {"world-explore-ready",
     [] {
         Party::m_FriendList = User::FriendList;
         CpUI_ExploreReady::Show(true);
     }},
    {"world-stage", [] { ShowStage(2, 3); }},
    {"world-stage-boss", [] { ShowStage(9, 3); }},
    {"world-stage-locked", [] { ShowStage(6, 0, false); }},
    {"world-stage-two-stars", [] { ShowStage(4, 2); }},
    {"world-quick-battle",
     [] {
         ShowStage(2, 3);
         Press(eCmd::AM_UseQuickBattle);
     },
     2},
    {"world-quick-battles",
     [] {
         ShowStage(5, 3);
         Press(eCmd::AM_UseQuickBattle_5);
     },
     7},
    {"world-coming-soon", [] { CSBox::Open(""); }},
    {"world-ranking-friends", [] { UIMgr::Show(eUI::BattleInfo, 0); }},
    {"world-ranking-all", [] { UIMgr::Show(eUI::BattleInfo, 1); }},
    {"world-ranking-rewards", [] { UIMgr::Show(eUI::BattleInfo, 2); }},
    {"world-ranking-real-time", [] { UIMgr::Show(eUI::BattleInfo, 11); }},
    {"world-ranking-real-time-rewards", [] { UIMgr::Show(eUI::BattleInfo, 13); }},
};
