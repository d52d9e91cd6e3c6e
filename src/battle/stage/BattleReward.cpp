/*
 * Takes the server's answer to a battle and applies it to the player, the heroes, the stage and
 * the screens. RecvBattleRewardRes first finds out whether the stage or a quick battle was
 * waiting, then books what belongs to the player, and only then checks whether the stage is still
 * there. Results listed in IsOver lead to GoOn, the others to EndStage. The waiting flag and the
 * quick battle counter are shared with RefuseBattleReward, and an answer or a refusal uses up at
 * most one of them.
 */
#include "arena/BattleArena.h"
#include "battle/CpUI_Battle.h"
#include "battle/RewardSys.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Replies.h"
#include "battle/stage/Requests.h"
#include "battle/stage/SetMatch.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/resources/SoundMgr.h"
#include "heroes/AbilitySources.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/BattleRecord.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "platform/ui/Tapping.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"

// What a battle has brought.

namespace {

using namespace Stage;

// Heroes learn

// False when he can't learn any more.
bool Learn(CUnitInfo& hero, int nExp) {
    if (CUnitInfo::CheckLvMax(hero)) return false;
    hero.data.nExp = SumOf<int>(hero.data.nExp, nExp);
    return true;
}

// The abilities are worked out first, so that the health is filled up to the maximum of the new
// level. A unit that can't battle keeps the health it has.
void ShowLevelUp(CUnit& unit) {
    unit.UpdateAbility();
    if (unit.CanBattle()) unit.m_nCurHealth = unit.MaxHealth();
    SoundMgr::PlayUIEffectSound("Exp_LevelUp");
    EffectMgr::CreateEffect("Effect_Unit_Lv_Up", Ref<CUnit>(&unit));
}

// One index serves for three things: the experience in the answer, the serial in m_aFighters and
// the place in the party. The hero's own data is changed first, whether or not his unit is still
// on the field.
void TeachHeroes(const Array<I32, 6>& aExp, bool bGoesOn) {
    for (int i = 0; i < std::ssize(aExp); ++i) {
        Shared<CUnitInfo> hero = User::GetUnit(m_aFighters[i]);
        if (!hero) continue;
        // The order counts: UnitLevelUp has to see the experience that Learn has just added.
        bool bLearns = Learn(*hero, aExp[i]), bLvUp = CUnitInfo::UnitLevelUp(*hero);
        Ref<CUnit> ally = UnitMgr::GetAlly(static_cast<ePartyPos>(i));
        // Another unit may stand in this place by now. Then the hero keeps what he has learnt, but
        // nothing is shown or noted for the reward screen.
        if (!IsLive(ally) || ally->m_UnitInfo->data.Serial != m_aFighters[i]) continue;
        if (bLearns) {
            CpUI_Reward::m_aUnitExp[i] = SumOf<int>(CpUI_Reward::m_aUnitExp[i], aExp[i]);
            if (!bGoesOn) SoundMgr::PlayUIEffectSound("Exp_Up");
        }
        if (ally->m_eUnitState != eUnitState::Die) ally->ProcExpFont(aExp[i], bLvUp);
        // Added to what is there, so a level gained in an earlier battle of the stage isn't
        // forgotten when a later one brings none.
        CpUI_Reward::m_aLvUp[i] |= bLvUp;
        if (bLvUp) ShowLevelUp(*ally);
    }
}

// The player has left with them, and sees it the next time that he looks at them.
void TeachThoseWhoLeft(const Array<I32, 6>& aExp) {
    for (int i = 0; i < std::ssize(aExp); ++i) {
        Shared<CUnitInfo> hero = User::GetUnit(m_aFighters[i]);
        // Each step depends on the one before: a hero at the highest level learns nothing, and
        // only one who has gained a level is strengthened.
        if (hero && Learn(*hero, aExp[i]) && CUnitInfo::UnitLevelUp(*hero)) Strengthen(*hero);
    }
}

// The stage goes on

void Rest() {
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies())) {
        if (!IsLive(ally) || ally->IsPet() || !ally->CanBattle()) continue;
        ally->StandStill();
        ally->BattleRecoverHP(eRecoverType::Battle);
    }
}

// The heroes learn before they rest, so the recovery already counts with the abilities of a new
// level.
void ExploreOn(const BATTLE_REWARD_RES_S_TO_C& recv) {
    TeachHeroes(recv.aRewardUnitExp, true);
    Rest();
    ProcChangeState(eState::Explore);
    m_fAutoTimer = 0;
    m_fReStartTimer = 1.5f;
}

void TakeSets(const BATTLE_REWARD_RES_S_TO_C& recv) {
    m_SetMatch.nWinNeedSetCnt = recv.byWinNeedSetCnt;
    m_SetMatch.nCurSet = recv.byCurSet;
    m_SetMatch.nAllyWinSetCnt = recv.byAllyWinSetCnt;
    m_SetMatch.nEnemyWinSetCnt = recv.byEnemyWinSetCnt;
    m_SetMatch.nAllyPartyIdx = recv.byAllyPartyIdx;
    m_SetMatch.nEnemyPartyIdx = recv.byEnemyPartyIdx;
}

void BeginNextSet(const BATTLE_REWARD_RES_S_TO_C& recv) {
    if (IsMatch()) TakeSets(recv);
    // Places in battle are counted from this distance, so with 0 both sides are back where the way
    // began.
    m_fCurExploreDist = 0;
    ProcChangeState(eState::Explore);
}

void StopEnemies() {
    for (const Ref<CUnit>& enemy : List(UnitMgr::Enemies())) {
        if (!enemy->m_ActCtrl) continue;
        enemy->m_ActCtrl->StopMove();
        enemy->ProcMotionBroken();
    }
}

// With these results the stage isn't over yet, and nothing is paid.
bool IsOver(int nResult) {
    // GoOn has a case for each of these. A result that is added here needs one there too, because
    // its default does nothing and the stage would stand still.
    constexpr NET_RESULT goingOn[] = {NET_RESULT::RES_EXPLORE_CONTINUE, NET_RESULT::RES_BATTLE_ARENA_NEXT_SET,
                                      NET_RESULT::RES_INVALID_BATTLE_ROOM,
                                      NET_RESULT::RES_SELECT_ENDLESS_DUNGEON_PARTY,
                                      NET_RESULT::RES_SELECT_RAID_PARTY};
    return std::ranges::find(goingOn, static_cast<NET_RESULT>(nResult)) == std::end(goingOn);
}

void GoOn(const BATTLE_REWARD_RES_S_TO_C& recv) {
    switch (static_cast<NET_RESULT>(int(recv.nResult))) {
    case NET_RESULT::RES_EXPLORE_CONTINUE: return ExploreOn(recv);
    case NET_RESULT::RES_BATTLE_ARENA_NEXT_SET: return BeginNextSet(recv);
    case NET_RESULT::RES_INVALID_BATTLE_ROOM:
        return MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_MSG_HOH08"), "default", eCmd::Opt_ToArea);
    case NET_RESULT::RES_SELECT_ENDLESS_DUNGEON_PARTY:
        EndlessDungeonTimer(false, false);
        StopEnemies();
        return GoOnUnpaused(SendRetryEndlessDungeonReq);
    case NET_RESULT::RES_SELECT_RAID_PARTY: StopEnemies(); return GoOnUnpaused(SendRetryRaidReq);
    default: return;
    }
}

// The stage is over

void TakePlayersNumbers(const BATTLE_REWARD_RES_S_TO_C& recv) {
    // Gold and experience arrive as gains and are added; the other numbers are new totals and
    // replace the old ones. Adding those as well would count them twice.
    auto& data = User::data;
    User::SetMoney(eMoneyType::Gold, SumOf<int>(data.nMoney, recv.nRewardMoney));
    data.nExp = SumOf<int>(data.nExp, recv.nRewardExp);
    data.nDefenseClear = recv.nDefenseClear;
    data.nSpMax = recv.nUserSpMax;
    data.nSp = recv.nUserSp;
    data.nApMax = recv.nUserApMax;
    data.nAp = recv.nUserAp;
    data.byFriendMax = recv.byUserFriendMax;
    if (recv.byLvUp == 1) {
        // The level is noted before LevelUp, and only for the first rise since the flag was
        // cleared. Someone who goes from 10 to 11 on one floor and to 12 on the next still has 10
        // here. FillResult sets the flag, so it has to run after this.
        if (!RewardSys::m_bLvUp) RewardSys::m_nLvBefore = data.byLevel;
        User::LevelUp();
    }
    for (const REWARD_S& reward : recv.aReward) User::AddReward(reward);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}

void TakeTrialTower(const BATTLE_REWARD_RES_S_TO_C& recv) {
    TRIAL_TOWER_DATA& tower = User::m_TrialTower;
    tower.byTrialtower_NCnt = recv.byTrialNCnt;
    tower.byTrialtower_HCnt = recv.byTrialHCnt;
    tower.byTrialtower_ECnt = recv.byTrialECnt;
    tower.wTrialtower_normal = recv.wTrialtower_normal;
    tower.wTrialtower_hard = recv.wTrialtower_hard;
    tower.wTrialtower_extreme = recv.wTrialtower_extreme;
}

void TakeArenaRank(const BATTLE_REWARD_RES_S_TO_C& recv) {
    BATTLE_ARENA_DATA& arena = User::BattleArenaData;
    // Each exchange stores the new rank and hands back the one before: with 120 held and 95
    // received, nOldRanking becomes 120 and nRanking 95.
    arena.nOldRanking = std::exchange(arena.nRanking, recv.nBattleArenaRank);
    BattleArena::m_nOldMaxRanking = std::exchange(arena.nMaxRanking, recv.nBattleArenaMaxRank);
    BattleArena::m_nSeasonOldMaxRanking =
        std::exchange(arena.nSeasonMaxRanking, recv.nBattleArenaSeasonMaxRank);
    BattleArena::CalcBattleArenaPartyCnt();
}

void TakeProgress(CStage& stage, const BATTLE_REWARD_RES_S_TO_C& recv) {
    stage.SetLevel(recv.byStageLevel);
    stage.SetExp(recv.wStageExp);
    stage.m_Data.byRank = recv.byStageRank;
}

void TakeStagesNumbers(CStage& stage, const BATTLE_REWARD_RES_S_TO_C& recv) {
    TakeProgress(stage, recv);
    bool bWin = recv.byWin == 1;
    switch (stage.tbl->StageType) {
    case eStageType::Raid: User::data.byRaidCnt = recv.byRaidCnt; break;
    case eStageType::RealTimeRaid: User::data.byRealRaidCnt = recv.byRealRaidCnt; break;
    case eStageType::TrialTower: TakeTrialTower(recv); break;
    case eStageType::EventDungeon: User::data.byEventDungeon = recv.byEventDungeon; break;
    case eStageType::HallOfHeroes:
        // The room is marked as won before it is handed to the record, which would otherwise get
        // the old state. Without a win or a room nothing changes.
        if (!bWin || !m_BattleRoom) break;
        m_BattleRoom->m_BattleRoomData.byState = static_cast<std::uint8_t>(eBRState::Win);
        BattleRecord::TakeRoom(m_BattleRoom->m_BattleRoomData);
        break;
    case eStageType::BattleArena:
        if (bWin) TakeArenaRank(recv);
        break;
    default: break;
    }
}

void FillResult(const BATTLE_REWARD_RES_S_TO_C& recv) {
    RewardSys::m_aReward = recv.aReward;
    RewardSys::m_nExp = recv.nRewardExp;
    RewardSys::m_nGold = recv.nRewardMoney;
    RewardSys::m_nHCoin = recv.nRewardHcoin;
    RewardSys::m_nGp = recv.nRewardGp;
    RewardSys::m_nKWScore = recv.nRewardKWScore;
    RewardSys::m_byClearRank = recv.byStageClearRank;
    RewardSys::m_bLobbyEvent = recv.byLobbyEvent == 1;
    RewardSys::m_bLvUp |= recv.byLvUp == 1; // perhaps on a floor that showed no result
}

// Floors without a boss show no result.
bool ClimbsOn(const BATTLE_REWARD_RES_S_TO_C& recv) {
    // True only for a won floor of the endless dungeon whose boss type isn't Boss; the caller must
    // then leave out the reward state.
    if (StageType() != eStageType::EndlessDungeon || recv.byWin != 1) return false;
    if (m_Stage->tbl->bossType == eBossType::Boss) return false;
    // A negative amount counts as 0, so the sum for the stage can't be lowered by it.
    m_nAccmulateGoldInStage = SumOf<int>(m_nAccmulateGoldInStage, std::max<int>(recv.nRewardMoney, 0));
    GoOnUnpaused([] {
        if (ProcEnterNextFloor() == eNextFloor::Refused) Cmd_ToLobby();
    });
    return true;
}

// True when the defeat isn't the last word.
bool LearnsFromDefeat() {
    using enum eTutorial_0;
    bool bFirstGate = IsFirstTimeIn("Stage1009"), bSecondGate = IsFirstTimeIn("Stage2009");
    // Only this first lesson holds back the reward state. The advice further down merely sets
    // flags for later and returns false, so the result is shown as usual.
    if (bFirstGate && m_fLoseTutorialDelay < 0 && !Tutorial::CheckTutorial(Lose_Tutorial0)) {
        LoseTutorial(eLoseTutorialType::Bexa);
        Tutorial::StartTutorial(Lose_Tutorial0);
        return true;
    }
    bool bAdvised = bFirstGate && !Tutorial::CheckTutorial(Beginner_Package0);
    if (bAdvised) Tutorial::StartTutorial(Beginner_Package0);
    if (bAdvised || bSecondGate) {
        // If both could apply, the advice of the first gate goes before that of the second.
        Tutorial::m_eLoseType = bAdvised ? Tutorial::eLoseType::Lose1_10 : Tutorial::eLoseType::Lose2_10;
        Tutorial::m_bLoseTutorial = true;
    }
    return false;
}

// The result is filled in and the heroes are taught before ClimbsOn, since a floor that leads
// straight to the next one returns there and would lose both.
void EndStage(const BATTLE_REWARD_RES_S_TO_C& recv) {
    m_Result.bLvUp = recv.byLvUp == 1;
    if (StageType() == eStageType::GuildWar && recv.byWin == 1) TakeSets(recv);
    FillResult(recv);
    TeachHeroes(recv.aRewardUnitExp, false);
    if (ClimbsOn(recv)) return;
    Tapping::End(); // on skills, where something else comes now
    if (recv.byWin != 1 && LearnsFromDefeat()) return;
    ProcChangeState(eState::Reward);
}

// Quick battles are fought on the world map, by the party alone.

void UseTicket(const ITEM_S_S& ticket) {
    // The answer holds how many tickets are left, not how many were used, so the count is set and
    // not reduced. A ticket that is no longer in the inventory is passed over.
    if (Shared<CItem> item = User::GetItem(ticket.Serial, eFromType::Inven)) item->SetCount(ticket.nCnt);
}

// Returns what each has learnt.
Array<int, 6> TeachParty(const Array<I32, 6>& aExp) {
    // Places that are empty, hold a pet or hold a hero at the highest level stay at 0, and without
    // a party all of them do.
    Array<int, 6> aLearnt{};
    Shared<CPartyInfo::CParty> party =
        User::aParty[eParty::Normal] ? User::aParty[eParty::Normal]->CurParty() : nullptr;
    for (int i = 0; party && i < std::ssize(aExp); ++i) {
        Shared<CUnitInfo> hero = party->m_aMember[i]->unit();
        if (!hero || !hero->IsValid() || hero->IsPet()) continue;
        if (Learn(*hero, aExp[i])) aLearnt[i] = aExp[i];
        CpUI_Reward_QuickBattle::m_aLvUp[i] = CUnitInfo::UnitLevelUp(*hero);
    }
    return aLearnt;
}

void EndQuickBattle(const BATTLE_REWARD_RES_S_TO_C& recv) {
    using Result = CpUI_Reward_QuickBattle;
    if (!IsOver(recv.nResult)) return;
    TakePlayersNumbers(recv);
    UseTicket(recv.QuickBattleTicket);
    Array<int, 6> aLearnt = TeachParty(recv.aRewardUnitExp);
    if (CpUI_WorldMap::m_QuickBattleStage) TakeProgress(*CpUI_WorldMap::m_QuickBattleStage, recv);
    // Everything above belongs to the player and is booked wherever he is now. From here on it is
    // only about the screens of the world map.
    if (UIMgr::CurUIState() != eUI::World) return;
    CpUI_WorldMap::UpdateUI_Stages();
    if (!Net::IsAwaited() && !Result::IsShow()) return;
    int& rCount = CpUI_WorldMap::m_nQuickBattleRecvCnt;
    // The count may run past the array when many battles are fought. Such a battle gets no entry
    // of its own, but its experience is still added to the sums and it is still counted.
    if (rCount >= 0 && rCount < std::ssize(Result::m_aQBReward))
        Result::m_aQBReward[rCount] = {recv.aReward, recv.nRewardMoney};
    Result::m_nUserExp = SumOf<int>(Result::m_nUserExp, recv.nRewardExp);
    for (int i = 0; i < std::ssize(aLearnt); ++i)
        Result::m_aUnitExp[i] = SumOf<int>(Result::m_aUnitExp[i], aLearnt[i]);
    Result::Show(true);
    ++rCount;
    // With the flag cleared, TakePlayersNumbers notes the level afresh at the next rise.
    RewardSys::m_bLvUp = false;
}

bool TakeQuickBattle() {
    int& rWaiting = CpUI_WorldMap::m_nQuickBattleWaitCnt;
    // Uses up one awaited answer: with 2 waiting it returns true and leaves 1, with 0 it returns
    // false and the counter stays at 0.
    return rWaiting > 0 && rWaiting--;
}

}

namespace Stage {

void RecvBattleRewardRes(const BATTLE_REWARD_RES_S_TO_C& recv) {
    // In the real-time raid another phone may have reported the end first.
    bool bEndedByOther = StageType() == eStageType::RealTimeRaid && m_bBattle;
    // The flag is cleared as it is read, so a second answer to the same request isn't booked
    // again. An answer that the stage didn't wait for can only count for a quick battle.
    if (!std::exchange(m_bWaitRecvBattleRewardRes, false) && !bEndedByOther) {
        if (TakeQuickBattle()) EndQuickBattle(recv);
        return;
    }
    if (bEndedByOther) RememberFight();
    bool bOver = IsOver(recv.nResult);
    if (bOver) {
        TakePlayersNumbers(recv);
        User::data.byBattleArena_Class = recv.byBattleArenaClass;
        if (m_FoughtStage && m_FoughtStage->tbl) TakeStagesNumbers(*m_FoughtStage, recv);
        CpUI_WorldMap::UpdateUI_Stages();
    }
    // The numbers above are booked by now, so a player who has left the stage loses nothing; what
    // remains is to teach the heroes, without anything on the field.
    if ((!TakeResult() && !bEndedByOther) || !m_Stage || !m_Stage->tbl)
        return TeachThoseWhoLeft(recv.aRewardUnitExp);
    AdjustSkillCoolTimeForNetworkDelay();
    m_Result.bWin = recv.byWin == 1;
    bOver ? EndStage(recv) : GoOn(recv);
}

// Nothing is booked here. A refusal that the stage didn't wait for is counted against the quick
// battles, so that they don't wait for it any longer.
void RefuseBattleReward() {
    if (!std::exchange(m_bWaitRecvBattleRewardRes, false))
        TakeQuickBattle();
    else if (TakeResult())
        GiveUpStage();
}

}
