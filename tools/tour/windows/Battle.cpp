/*
 * Puts up the screens of a battle without a fight. ShowScreen makes a stage in memory, fills it
 * with five heroes and the boss, if the stage has one, and shows the battle's interface over a
 * plain backdrop. Other helpers add a banner, advice, a find or an opponent, and many entries
 * finish with a change of their own. All of it works on the shared state of Stage, UnitMgr and
 * User: what the screen must find is set before ShowScreen, and changes to its units come after,
 * since it makes them anew.
 */
#include "battle/BattleMsg.h"
#include "battle/CpUI_Battle.h"
#include "battle/CpUI_BattleEndless.h"
#include "battle/CpUI_BattleOption.h"
#include "battle/CpUI_StageClear.h"
#include "battle/CpUI_Tutorial_Lose.h"
#include "battle/Statistics.h"
#include "battle/presentation/CpUI_SkillHighlight.h"
#include "battle/stage/Director.h"
#include "battle/stage/SetMatch.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Stamina.h"
#include "battle/stage/Team.h"
#include "battle/units/UnitMgr.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "data/tables/StageTbl.h"
#include "lobby/CpUI_Lobby.h"
#include "modes/BRMsg.h"
#include "modes/RealTimeRaid.h"
#include "platform/assets/Assets.h"
#include "platform/base/Random.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "social/Chatting.h"
#include "tour/Windows.h"
#include "world/CpUI_ExploreEvent_AddSpApExpLvUp.h"

namespace {

void Join(std::string_view strCode, ePartyPos pos, eUnitType side = eUnitType::Ally) {
    constexpr int Level = 40;
    Shared<CUnitInfo> info = Stage::MakeInfo(UnitTbl::GetData(strCode), Level);
    // Without info for the code nobody joins, so there may be fewer units than calls.
    if (info) UnitMgr::CreateUnit(info, side, pos)->UpdateAbility();
}

// Five heroes in a fight: one has a full gauge, one is hurt, one can't do anything.
void FillParty() {
    UnitMgr::ClearAll();
    constexpr std::string_view heroes[] = {"Mordet000", "Sivra0000", "Dunho0000", "Pettrel00", "Keld00000"};
    for (std::size_t i = 0; i < std::size(heroes); ++i) Join(heroes[i], static_cast<ePartyPos>(i));
    for (int i = 0; i < UnitMgr::GetAllyCnt(); ++i) {
        CUnit& hero = *UnitMgr::GetAllyAt(i);
        hero.m_UnitInfo->data.Serial = i + 1;
        // The five gauges become 0, full, 600, full and 1200.
        hero.m_UnitInfo->data.nSpecial = i == 1 || i == 3 ? SpecialGageMax : i * 300;
        hero.Skill()[i % 2].fTotalCooltime = 12;
        // The end of the wait is a time on the clock. Of 12 seconds the heroes have 0, 3, 6, 9 and
        // 12 left: the first is ready, the last has just begun.
        hero.Skill()[i % 2].fCooltime = Clock::Time() + 3.0f * static_cast<float>(i);
    }
    // Asked for by place and tested, because Join may have left somebody out.
    if (CUnit* hurt = UnitMgr::GetAllyAt(2).Get()) hurt->m_nCurHealth /= 3;
    if (CUnit* dead = UnitMgr::GetAllyAt(4).Get()) dead->m_nCurHealth = 0;
}

// The screen of a kind of stage, without a battlefield.
void ShowScreen(Row<CStageData> stage, CpUI_Battle::eUIState state = CpUI_Battle::eUIState::BattleStart) {
    CpUI_Lobby::Show(false);
    // Hangs below a root that ReturnToTown clears, so it goes away with the screen.
    Copy(ReadTemplate("backdrop", "<Panel><Shade color='8FB98AFF'/></Panel>"))
        ->SetParent(UIMgr::UIClipping());
    User::CurArea = User::GetArea(1);
    // A new stage for each screen, so that nothing is left of the one before.
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = stage;
    Stage::m_Stage->code = stage->Code;
    Stage::m_Stage->SetLevel(3);
    // Puts the stage at its last step, the one from which the boss is taken below.
    Stage::m_Stage->SetCurProcCnt(stage->nStepCnt);
    Stage::m_eState = Stage::eState::Battle;
    Stage::m_nOpeningType = 6; // it's over
    FillParty();
    // Steps count from 1 and the array from 0, within four entries: 3 steps read entry 2, no steps
    // entry 0, and 6 steps entry 3. nBossCode is an index into aMobCode and also the boss's
    // position; below zero there is no boss. This has to follow FillParty, which removes all
    // units.
    if (int nBoss = stage->aMobInfo[std::clamp(stage->nStepCnt, 1, 4) - 1].nBossCode; nBoss >= 0)
        Join(stage->aMobInfo[std::clamp(stage->nStepCnt, 1, 4) - 1].aMobCode[nBoss],
             static_cast<ePartyPos>(nBoss), eUnitType::Enemy);
    // Only now, as the enemy has just joined.
    Stage::RaidBoss = UnitMgr::GetEnemyAt(0);
    UIMgr::Show(eUI::Battle, state);
    // MeetEnemy holds for this one update of the steps. The state is put back before the screen is
    // shown again, so every entry goes on from Battle.
    Stage::m_eState = Stage::eState::MeetEnemy;
    CpUI_Battle::ProcUpdateStageStep(0.5f);
    Stage::m_eState = Stage::eState::Battle;
    CpUI_Battle::Show(true, state, true);
}
void ShowScreen(std::string_view strStage) { ShowScreen(StageTbl::GetData(strStage)); }

void ShowBanner(BattleMsg::eType type) {
    ShowScreen("Stage1004");
    // The pause of an entry picks the moment of the banner: MeetBoss is pictured after 0.9 seconds
    // as the warning and after 2 as the boss.
    BattleMsg::Show(true, type);
}
void ShowAdvice(Tutorial::eLoseType type) {
    ShowScreen("Stage1000");
    CpUI_Tutorial_Lose::Show(true, type);
}

using Find = CpUI_ExploreEvent_AddSpApExpLvUp;

void ShowFind(Find::eType type) {
    ShowScreen("Stage1000");
    // All four are set whatever the type, so a picture doesn't depend on which find was shown
    // before. They come before Show, which has to find them.
    Find::nTargetSp = 5;
    Find::nTargetAp = 1;
    Find::nTargetMoney = 120;
    Find::nTargetExp = 15;
    Find::Show(true, type);
}

// The player against himself.
void ShowMatch(std::string_view strStage, int nWinNeedSetCnt) {
    Stage::m_SetMatch.Enemy = Shared<CBAUserInfo>::Make();
    Stage::m_SetMatch.Enemy->strName = "Brannock";
    // Without an arena party of the player, the opponent stays as Make left him.
    if (const Shared<CPartyInfo>& parties = User::aParty[eParty::BattleArena])
        Stage::m_SetMatch.Enemy->m_Party.Copy(parties);
    Stage::ResetSetMatch(nWinNeedSetCnt);
    // After the reset, so that it doesn't have the last word on the set and the party.
    Stage::m_SetMatch.nCurSet = Stage::m_SetMatch.nEnemyPartyIdx = 1;
    Stage::m_eTimeOverState = Stage::eTimeOverState::Battle;
    Stage::m_fTimeOverCount = 95;
    // The opponent, the sets and the time are ready by now, so the screen can be built from them.
    // The arena's own part is updated afterwards, when there is a screen to hold it.
    ShowScreen(strStage);
    CpUI_Battle::UpdateArenaBattleInfo(true);
}

// So many heroes strike together; one alone is the wide one with the hammer.
template <int Heroes> void StrikeTogether() {
    ShowScreen("Stage1000");
    for (int i = 0; i < UnitMgr::GetAllyCnt(); ++i) {
        CUnit& hero = *UnitMgr::GetAllyAt(i);
        // FillParty leaves one hero hurt and one without health; here all must be able to strike.
        hero.m_nCurHealth = hero.MaxHealth();
        // Replaces the gauges of FillParty, where two are full. With Heroes at 2 the first two are
        // full and the other three empty.
        hero.m_UnitInfo->data.nSpecial = i < Heroes ? SpecialGageMax : 0;
    }
    // A unit is named only when one hero strikes alone; for two to five there is none.
    CpUI_SkillHighlight::Play(Heroes == 1 ? UnitTbl::GetData("Keld00000") : nullptr);
}

}

// Somebody comes into the room of the hall of heroes, or leaves it.
static void TellOfRoom(eBRMsg type, std::string_view strName, std::string_view strHero, int nDmg = 0) {
    // Goes in where such messages are received, so the screen tells of it in its usual way. The
    // damage stays 0 unless given, as for the two who enter.
    BRMsg::RecvBattleRoomMsg({.data = {.szName = Text<14>(strName),
                                       .wUnitIdx = U16(UnitTbl::GetData(strHero)->wIdx),
                                       .byType = U8(type),
                                       .nDmg = I32(nDmg)}});
}

// The player is back in the battle.
static bool Fights() { return !CpUI_BattleOption::IsShow() && UIMgr::CurUIState() == eUI::Battle; }

static const Windows battle{
    {"battle-advice", [] { ShowAdvice(Tutorial::eLoseType::Lose1_10); }, 1.5f},
    {"battle-advice-2", [] { ShowAdvice(Tutorial::eLoseType::Lose2_10); }, 1.5f},
    {"battle-banner-boss", [] { ShowBanner(BattleMsg::eType::MeetBoss); }, 2},
    {"battle-banner-chase", [] { ShowBanner(BattleMsg::eType::MeetRandomBoss); }, 2},
    {"battle-banner-clear", [] { ShowBanner(BattleMsg::eType::MissionClear); }},
    {"battle-banner-enemy", [] { ShowBanner(BattleMsg::eType::MeetEnemy); }},
    {"battle-banner-start", [] { ShowBanner(BattleMsg::eType::PartyToBattleReady); }, 0.5f},
    {"battle-banner-warning", [] { ShowBanner(BattleMsg::eType::MeetBoss); }, 0.9f},
    {"battle-normal", [] { ShowScreen("Stage1000"); }},
    {"battle-normal-boss", [] { ShowScreen("Stage1004"); }},
    {"battle-normal-banner",
     [] {
         // Starts in the state MeetBoss instead of the usual BattleStart, and the step that
         // belongs to it is called by hand.
         ShowScreen(StageTbl::GetData("Stage1004"), CpUI_Battle::eUIState::MeetBoss);
         CpUI_Battle::ProcMeetBoss();
     }},
    {"battle-normal-no-stamina",
     [] {
         ShowScreen("Stage1000");
         Stage::OfferStaminaOrLeave(0);
     }},
    {"battle-normal-reading",
     [] {
         ShowScreen("Stage1000");
         CpUI_Battle::ShowToolTip(true, UnitMgr::GetAllyAt(0), UnitMgr::GetAllyAt(0)->SkillAt(0));
     }},
    {"battle-normal-repeated",
     [] {
         ShowScreen("Stage1000");
         // Press needs a button that is really there, so the screen must be up before it.
         Press(eCmd::Toggle_AutoPlay);
     }},
    {"battle-normal-reserved",
     [] {
         ShowScreen("Stage1000");
         Stage::ReserveSkillStart(0, 0);
     }},
    {"battle-normal-chat",
     [] {
         ShowScreen("Stage1000");
         Chatting::RecvNoticeMsg({.byRank = U8(12),
                                  .szSendId = Text<14>("Edmund"),
                                  .szMsg = Text<65>("Has anybody beaten the Goblin King yet?")});
     }},
    {"battle-arena", [] { ShowMatch("StageBa00", 3); }},
    {"battle-defence", [] { ShowScreen("DefDg0014"); }},
    {"battle-defence-first",
     [] {
         User::data.nTutorial_IgnoreQuater = 0;
         ShowScreen("DefDg0000");
     }},
    {"battle-endless", [] { ShowScreen(EndlessDungeonTbl::GetData(std::uint16_t(12))); }},
    {"battle-endless-parties",
     [] {
         ShowScreen(EndlessDungeonTbl::GetData(std::uint16_t(12)),
                    CpUI_Battle::eUIState::SelectEndlessDungeonParty);
     }},
    {"battle-event", [] { ShowScreen("EventD302"); }},
    {"battle-find-gold", [] { ShowFind(Find::eType::ExpGold); }, 0.8f},
    {"battle-find-gold-gauge", [] { ShowFind(Find::eType::ExpGold); }, 1.8f},
    {"battle-find-level", [] { ShowFind(Find::eType::LevelUp); }, 0.8f},
    {"battle-find-stamina", [] { ShowFind(Find::eType::Sp); }, 1.8f},
    {"battle-find-valour", [] { ShowFind(Find::eType::Ap); }, 1.8f},
    {"battle-guild-raid", [] { ShowScreen("GuildRai0"); }},
    {"battle-guild-war", [] { ShowMatch("GuildWar0", 2); }},
    {"battle-hall",
     [] {
         ShowScreen("HeroHall0");
         TellOfRoom(eBRMsg::EnterFriend, "Anselm", "Keld00003");
         TellOfRoom(eBRMsg::LeaveFriend, "새벽별", "Sivra0003", 46'300);
         TellOfRoom(eBRMsg::EnterOther, "Wenzel", "Corvane03");
     }},
    {"battle-labyrinth", [] { ShowScreen("LabyrF001"); }},
    {"battle-pause",
     [] {
         ShowScreen("StageRai0");
         Press(eCmd::Opt_ShowBattle, 1);
     }},
    {"battle-raid", [] { ShowScreen("StageRai0"); }},
    {"battle-raid-real-time",
     [] {
         // With --german the entries run twice in one go; without this the second time would add
         // four more members.
         RealTimeRaid::m_aMember.clear();
         // The empty name stands for the player himself, who becomes the third of the four.
         for (std::string_view strName : {"Brannock", "Ysolde", "", "Tam"})
             RealTimeRaid::m_aMember.emplace_back().m_Data.szName = strName.empty() ? User::GameID : strName;
         ShowScreen("RealRai00");
         Stage::ReserveSkillStart(2, 0);
     }},
    {"battle-statistics",
     [] {
         ShowScreen("GuildRai0");
         // Goes over all units, so the boss has numbers as well as the heroes. They are filled in
         // before the statistics are made, and those are made before they are shown.
         for (const Ref<CUnit>& unit : UnitMgr::Units())
             for (float& value : unit->m_aStatistic) value = Random::Between(0.0f, 250'000.0f);
         Statistics::Init();
         Statistics::MakeNextStatistics();
         Statistics::MakeNextStatistics();
         Statistics::Show(true, 0);
     }},
    {"battle-together-1", StrikeTogether<1>},
    {"battle-together-2", StrikeTogether<2>},
    {"battle-together-3", StrikeTogether<3>},
    {"battle-together-4", StrikeTogether<4>},
    {"battle-together-5", StrikeTogether<5>},
    {"battle-tower", [] { ShowScreen("TowerN000"); }},
    {"battle-tutorial", [] { ShowScreen("Tuto00001"); }},
    {"battle-wanted", [] { ShowScreen("Wanted008"); }},
    {"stage-clear",
     [] {
         ShowScreen("Stage1000");
         CpUI_StageClear::Show(true, false);
     }},
};
// Matched by how names begin, so these two cover every entry above. An entry with another
// beginning wouldn't get the top bar of the battle.
static const OnScreen inBattle{eUI::Battle, {"battle", "stage-clear"}};
// In this order: the first Back opens the pause, the next returns to the battle.
static const BackLeads toThePause{{"battle", "stage-clear"}, {CpUI_BattleOption::IsShow, Fights}};
