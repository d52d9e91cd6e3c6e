/*
 * Shows the result window for each kind of battle without fighting one. Gain lays out rewards,
 * gold and experience; ShowResult builds the stage, sets the figures of the heroes and starts
 * RewardSys. ShowVictory, ShowDefeat, ShowFloor and ShowGuildWar join these for their kinds of
 * battle. It all passes through statics of RewardSys, Stage, CpUI_Reward and User, so an entry
 * sets what is special to it before the call that shows the result.
 */
#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/SetMatch.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "guild/Guild.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Reward.h"
#include "tour/Windows.h"
#include "tour/windows/Won.h"

// What a battle of each kind ends with.

namespace {

using enum RewardSys::eType;

void Gain(int nRewards = 3) {
    const REWARD all[] = {Won(eRewardType::Unit, 17),     Won(eRewardType::Item, 75),
                          Won(eRewardType::Item, 54, 20), Won(eRewardType::Card, 100),
                          Won(eRewardType::Gem, 3, 50),   Won(eRewardType::HeroCoin, 2, 400)};
    RewardSys::Init();
    // Takes the first nRewards of the list, so the number may run from 0 to 6. With 3 these are
    // the unit and the two items.
    std::copy_n(all, nRewards, RewardSys::m_aReward.begin());
    RewardSys::m_nGold = 12'495;
    RewardSys::m_nExp = 1'320;
}

void GainLevels(int nLevels) {
    RewardSys::m_bLvUp = true;
    // The player's level itself stays as it is, and the gain comes from lowering the level before:
    // at level 40, a gain of 2 gives 38.
    RewardSys::m_nLvBefore = User::data.byLevel - nLevels;
}

void ShowResult(Row<CStageData> tbl, RewardSys::eType type) {
    // An empty place in the party gives a null hero and is passed over before CheckLvMax
    // dereferences it. Heroes at their highest level gain nothing.
    for (const auto& member : User::aParty[eParty::Normal]->CurParty()->m_aMember)
        if (Shared<CUnitInfo> hero = member->unit(); hero && !CUnitInfo::CheckLvMax(*hero))
            hero->data.nExp += 150;
    User::bAutoReplay = false;
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = tbl;
    Stage::m_Stage->m_Data.byLevel = 3;
    // Two thirds of what the dungeon needs, so the bar is partly full: 100 gives 66. The
    // multiplication comes first, because 2 / 3 alone is 0 in whole numbers.
    Stage::m_Stage->m_Data.wExp = static_cast<std::uint16_t>(tbl->nDungeonExp * 2 / 3);
    // The two arrays go together place by place: the second hero has 340 and a new level, the
    // fourth 120 and none, the sixth 0 and none.
    CpUI_Reward::m_aUnitExp = {340, 340, 340, 120, 340, 0};
    CpUI_Reward::m_aLvUp = {false, true, false, false, true, false};
    RewardSys::Begin(type);
}
void ShowVictory(std::string_view strStage, int nStars = 0, int nRewards = 3, RewardSys::eType type = Win) {
    Gain(nRewards);
    RewardSys::m_byClearRank = nStars;
    ShowResult(StageTbl::GetData(strStage), type);
}
// The advice waits for the server, and nobody here does.
void ShowDefeat(std::string_view strStage, RewardSys::eType type = Lose) {
    RewardSys::Init();
    // 1 means that the first defeat is already past.
    User::data.byFirstDefeat = 1;
    ShowResult(StageTbl::GetData(strStage), type);
    // The present is put in and the advice drawn by hand after the result has begun, in place of
    // the answer that is not waited for.
    RewardSys::m_aReward[0] = Won(eRewardType::Item, 26);
    CpUI_Reward::UpdateUI_DefeatGuide();
}
void ShowFloor(int nFloor, RewardSys::eType type) {
    // A lost run gets no rewards, but Gain still sets its gold and experience.
    Gain(type == EndlessWin ? 3 : 0);
    Stage::m_nAccmulateGoldInStage = 48'200;
    Stage::m_EndlessDungeonClock.Start();
    // A floor has its row in a table of its own, but is handed on as a stage row, so ShowResult
    // needs no case for it.
    ShowResult(EndlessDungeonTbl::GetData(static_cast<std::uint16_t>(nFloor)), type);
}
void ShowGuildWar(int nWon, int nLost) {
    Stage::m_SetMatch.nAllyWinSetCnt = nWon;
    Stage::m_SetMatch.nEnemyWinSetCnt = nLost;
    // Guild wars show no rewards and no stars, only the sets won and lost that were set above.
    ShowVictory("GuildWar0", 0, 0, GuildWar_Win);
}

constexpr float All = 5; // everything is there

const Windows results{
    {"result-normal", [] { ShowVictory("Stage1004", 3, 3); }, All},
    {"result-normal-six", [] { ShowVictory("Stage1004", 2, 6); }, All},
    {"result-normal-nothing", [] { ShowVictory("Stage1004", 1, 0); }, All},
    {"result-normal-level-up",
     [] {
         Gain();
         GainLevels(2);
         RewardSys::m_byClearRank = 3;
         ShowResult(StageTbl::GetData("Stage1004"), Win);
     },
     All},
    {"result-normal-highest",
     [] {
         // Level 200 holds only while the result is being set up. The real level is kept in nLevel
         // and put back after it.
         int nLevel = std::exchange(User::data.byLevel, U8(200));
         ShowVictory("Stage1004", 3, 1);
         User::data.byLevel = nLevel;
     },
     All},
    {"result-normal-home",
     [] {
         Gain(1);
         // Raised only for this result and lowered right after it, so that the entries that follow
         // are not taken for the lobby event.
         RewardSys::m_bLobbyEvent = true;
         ShowResult(StageTbl::GetData("Stage1004"), Win);
         RewardSys::m_bLobbyEvent = false;
     },
     All},
    {"result-normal-lost", [] { ShowDefeat("Stage1004"); }, 3},
    {"result-tutorial", [] { ShowVictory("Tuto00001"); }, All},
    {"result-labyrinth", [] { ShowVictory("LabyrF001"); }, All},
    {"result-labyrinth-lost", [] { ShowDefeat("LabyrF001"); }, 3},
    {"result-raid", [] { ShowVictory("StageRai0", 0, 6); }, All},
    {"result-raid-lost", [] { ShowDefeat("StageRai0"); }, 3},
    {"result-wanted",
     [] {
         GainLevels(1);
         ShowVictory("Wanted000", 0, 1);
     },
     All},
    {"result-wanted-lost", [] { ShowDefeat("Wanted000"); }, 3},
    {"result-tower", [] { ShowVictory("TowerN000", 0, 2); }, All},
    {"result-tower-lost", [] { ShowDefeat("TowerN000"); }, 3},
    {"result-event", [] { ShowVictory("EventD101"); }, All},
    {"result-event-lost", [] { ShowDefeat("EventD101"); }, 3},
    {"result-defence", [] { ShowVictory("DefDg0000"); }, All},
    {"result-defence-lost", [] { ShowDefeat("DefDg0000"); }, 3},
    {"result-raid-real-time", [] { ShowVictory("RealRai00", 0, 4); }, All},
    {"result-raid-real-time-lost", [] { ShowDefeat("RealRai00", RealRaid_Lose); }, 3},
    {"result-arena",
     [] {
         // A smaller number is a better rank, so going from 1120 to 1080 is a climb of 40 places.
         User::BattleArenaData.nOldRanking = 1'120;
         User::BattleArenaData.nRanking = 1'080;
         ShowVictory("StageBa00", 0, 0, BattleArena_Win);
     },
     5},
    {"result-arena-no-climb",
     [] {
         // Both ranks are 80, so there is no climb to show.
         User::BattleArenaData.nOldRanking = User::BattleArenaData.nRanking = 80;
         ShowVictory("StageBa00", 0, 0, BattleArena_Win);
     },
     3},
    {"result-arena-lost", [] { ShowDefeat("StageBa00", BattleArena_Lose); }, 2},
    {"result-guild-war-1", [] { ShowGuildWar(2, 1); }, 3},
    {"result-guild-war-2", [] { ShowGuildWar(2, 0); }, 3},
    {"result-guild-war-3", [] { ShowGuildWar(3, 0); }, 3},
    {"result-guild-war-lost", [] { ShowDefeat("GuildWar0", GuildWar_Lose); }, 2},
    {"result-hall", [] { ShowVictory("HeroHall0", 0, 0, HallOfHeros_Win); }, 3},
    {"result-hall-lost", [] { ShowDefeat("HeroHall0", HallOfHeros_Lose); }, 2},
    {"result-endless", [] { ShowFloor(5, EndlessWin); }, 4.5f},
    {"result-endless-last",
     [] {
         GainLevels(1);
         ShowFloor(50, EndlessWin);
     },
     All},
    {"result-endless-lost", [] { ShowFloor(12, EndlessLose); }, 2},
    {"result-guild-raid",
     [] {
         auto member = Shared<GUILD_MEMBER_DATA>::Make();
         member->szName = Text<14>(User::GameID);
         // Replaces the whole member list by one member who bears the player's name.
         Guild::m_MemberList = {member};
         Stage::m_nAllyAccuDamage = 2'483'910;
         ShowDefeat("GuildRai0", GuildRaid);
     },
     3},
};

// The text is the beginning that all names above share, not the name of one entry.
const OnScreen afterBattle{eUI::StageClear, {"result"}};
// The player chooses by touch how to go on.
const BackLeads nowhere{{"result"}, {CpUI_Reward::IsPlay}};

}
