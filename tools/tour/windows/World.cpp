/*
 * Shows single stages of the world map, quick battles and the rankings of raids and wars. Stages
 * are prepared in the player's own data before their window opens. Where a server has to answer,
 * the entry waits for a sign of it in the data, so that the window is not seen half filled.
 */
#include "player/User.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"
#include "world/BattleInfo.h"
#include "world/CpUI_WorldMap.h"
#include "world/WorldMap.h"

static void ShowStage(int nStage, int nStars, bool bUnlock = true) {
    constexpr std::string_view strArea = "AreaN0000";
    // A reference into the player's area, so the changes below stay there after the entry.
    CStage& stage = *User::GetArea(strArea)->aStage[nStage];
    stage.bUnlock = bUnlock;
    stage.m_Data.byRank = nStars;
    // Two fifths of the experience the stage asks for: 250 would give 100. The multiplication has
    // to come first, as 2 / 5 alone is 0 in whole numbers.
    stage.m_Data.wExp = stage.tbl->nDungeonExp * 2 / 5;
    WorldMap::m_strCurAreaCode = strArea;
    UIMgr::Show(eUI::World);
    Press(eCmd::EnterMission, nStage);
}

// Until the server has answered all of it.
static void FightQuickly(int nStage, eCmd button) {
    ShowStage(nStage, 3);
    Press(button);
    // Serves one battle and five alike: the flag for five must be down and no answer may be
    // outstanding.
    Await([] { return !CpUI_WorldMap::m_bDoingQuickBattle_5 && CpUI_WorldMap::m_nQuickBattleWaitCnt == 0; });
}

static void ShowRanking(CpUI_BattleInfo::eUIState state) {
    UIMgr::Show(eUI::BattleInfo, state);
    // Each state has its own list, and an empty one counts as not yet answered. The reward pages
    // have no list to wait for and are shown without this.
    Await([=] { return !BattleInfo::RankList[state].empty(); });
}

using enum CpUI_BattleInfo::eUIState;

static const Windows world{
    {"world-quick-battle", [] { FightQuickly(2, eCmd::AM_UseQuickBattle); }},
    {"world-quick-battles", [] { FightQuickly(5, eCmd::AM_UseQuickBattle_5); }},
    {"world-ranking-friends", [] { ShowRanking(Raid_Rank_Friend); }},
    {"world-ranking-all", [] { ShowRanking(Raid_Rank_Total); }},
    {"world-ranking-rewards", [] { UIMgr::Show(eUI::BattleInfo, Raid_Reward); }},
    {"world-ranking-real-time", [] { ShowRanking(Real_Raid_Rank_Friend); }},
    {"world-ranking-real-time-rewards", [] { UIMgr::Show(eUI::BattleInfo, Real_Raid_Reward); }},
    {"world-ranking-claimed",
     [] {
         ShowRanking(Raid_Rank_Friend);
         Press(eCmd::ReceiveRaidReward);
         // The claim is through once the reward state of the first raid has become 0.
         Await([] { return User::aRaid[0].byRewardState == 0; });
     },
     3},
    {"world-ranking-war-friends", [] { ShowRanking(Guild_Raid_Member); }},
    {"world-ranking-war-all", [] { ShowRanking(KingdomWar_Rank_Total); }},
    {"world-ranking-war-rewards", [] { UIMgr::Show(eUI::BattleInfo, KingdomWar_Reward); }},
    {"world-stage", [] { ShowStage(2, 3); }},
    {"world-stage-boss", [] { ShowStage(9, 3); }},
    {"world-stage-locked", [] { ShowStage(6, 0, false); }},
    {"world-stage-two-stars", [] { ShowStage(4, 2); }},
};
