/*
 * Connects the arena's messages from the server with the functions that handle them. The table
 * pairs each message type with a name, a receiver and, where needed, options on accepted results,
 * texts for refusals and the end of waiting. Most receivers belong to BattleArena or User and keep
 * what they get in shared state; the short ones stand in the table itself. The options matter most
 * for requests that follow one another, as the display for waiting has to last through all the
 * steps and still go away when one is refused.
 */
#include "player/Replies.h"
#include "arena/BattleArena.h"
#include "battle/RewardSys.h"
#include "lobby/NewAlram.h"
#include "net/Ask.h"
#include "net/Handler.h"
#include "net/protocol/KingdomWar.h"
#include "player/Forgets.h"
#include "scenes/SceneMgr.h"

namespace Net {

using enum NET_RESULT;

// One answer feeds two places: the player's arena data and the time of the last battle that
// NewAlram works with.
static void RecvArenaInfo(const BATTLE_ARENA_INFO_RES_S_TO_C& recv) {
    User::RecvBattleArenaData(recv);
    NewAlram::Update_BattleArenaLastTime(recv.tLastBattle);
}

// The way in has several steps, and so has a look at somebody. Whoever is refused at one waits no longer;
// later refusals are about a single opponent.
static constexpr auto WaitsNoLonger = [] {
    // Hides the display only while somebody waits for an answer; otherwise it is left alone.
    if (IsAwaited()) Connecting::Show(false);
};
// Shared by the lists and by the first step of a look at somebody. It must stay above the table,
// which uses it while being built: objects of one source file are initialized in the order of
// their definitions.
static const ReplyOptions ToLookAt{.hide = eHide::After, .release = NothingWaits};

// A receiver that ignores the result, such as the one for the season gift, relies on its entry
// being limited to RES_SUCCESS. Others, such as the ones for the counts and the class, have no
// such limit, because they look at nResult themselves. The equipment entry doesn't use ToLookAt:
// its receiver hides the display itself, and only after the last party. Before changing an entry's
// options, check what its receiver does with a failed result.
static const Handlers arena{
    On<BATTLE_ARENA_INFO_RES_S_TO_C>("Net_BattleArenaInfoRes", RecvArenaInfo),
    On<USER_UPDATE_CLASS_UP_S_TO_C>("Net_UserArenaClassUpdate", User::RecvUpdateArenaClass,
                                    {.strLog = "Net_UserArenaClassUpdate"}),
    On<KINGDOM_WAR_INFO_RES_S_TO_C>("Net_KingdomWarInfoRes", User::RecvKingdomWarData),
    On<ARENA_RANK_INFO_RES_S_TO_C>("Net_ArenaRankInfoRes", BattleArena::RecvArenaRankInfoRes),
    On<INCREASE_BATTLE_ARENA_SCORE_RES_S_TO_C>("Net_IncreaseBattleArenaScoreRes",
                                               BattleArena::RecvIncreaseArenaScoreRes),
    On<RECEIVE_BATTLE_ARENA_REWARD_RES_S_TO_C>("Net_ReceiveBattleArenaRewardRes",
                                               [](const auto& recv) { RewardSys::Take(recv.aGacha); },
                                               {.only = RES_SUCCESS,
                                                .texts = {{RES_ALREADY_RECEIVED_REWARD, "STR_MSG_GUILD49"}},
                                                .release = NothingWaits}),
    On<ARENA_CLASS_UP_RES_S_TO_C>("Net_BattleArenaClassUpRes", BattleArena::RecvBattleArenaClassUpRes),
    On<ARENA_USER_RANK_RES_S_TO_C>("Net_ArenaUserRankRes", BattleArena::RecvBattleArenaUserRankRes,
                                   {.release = WaitsNoLonger}),
    On<ARENA_FIND_MATCH_UNIT_RES_S_TO_C>("Net_ArenaFindMatchUnitRes",
                                         BattleArena::RecvBattleArenaFindMatchUnitRes),
    On<ARENA_FIND_MATCH_ITEM_RES_S_TO_C>("Net_ArenaFindMatchItemRes",
                                         BattleArena::RecvBattleArenaFindMatchItemRes),
    On<ARENA_UPDATE_COUNT_RES_S_TO_C>("Net_ArenaUpdateCountRes", BattleArena::RecvBattleArenaCountUpdateRes),
    On<ARENA_RANK_LIST_RES_S_TO_C>("Net_ArenaRankListRes", BattleArena::RecvBattleArenaRankListRes, ToLookAt),
    On<ARENA_USER_INFO_RES_S_TO_C>("Net_ArenaUserInfoRes", BattleArena::RecvBattleArenaUserInfoRes, ToLookAt),
    On<ARENA_USER_ITEM_INFO_RES_S_TO_C>(
        "Net_ArenaUserItemInfoRes", BattleArena::RecvBattleArenaUserItemInfoRes, {.release = WaitsNoLonger}),
    On<ARENA_BATTLE_RECORD_RES_S_TO_C>("Net_ArenaRecordRes", BattleArena::RecvBattleArenaRecordListRes,
                                       ToLookAt),
    On<ARENA_BATTLE_SEASON_RANK_RES_S_TO_C>("Net_ArenaSeasonRankRes",
                                            BattleArena::RecvBattleArenaSeasonRankListRes, ToLookAt),
    On<ARENA_BATTLE_RECORD_ALRAM_RES_S_TO_C>("Net_ArenaRecordAlramRes", BattleArena::RecvBattleArenaAlramRes,
                                             {.only = RES_SUCCESS}),
    On<ARENA_BATTLE_SEASON_GIFT_RES_S_TO_C>("Net_ArenaSeasonGiftRes",
                                            BattleArena::RecvBattleArenaSeasonGiftRes,
                                            {.only = RES_SUCCESS,
                                             .texts = {{RES_CALCULATE_BATTLE_ARENA_SEASON, "STR_CHECK000"}},
                                             .release = NothingWaits}),
    On<ENTER_BATTLE_ARENA_QUEUE_RES_S_TO_C>("Net_EnterBattleArenaQueueRes",
                                            [](const auto&) {
                                                // The answer may arrive after the player has left
                                                // the battle, and then no battle screen may open.
                                                if (SceneMgr::CurScene() == eScene::Battle)
                                                    UIMgr::Show(eUI::Battle, 3);
                                            }),
};

// The cool time is compared with the running time, so an old value would keep blocking fights.
// With 0 it counts as over.
static const Forgets forgets{[] { BattleArena::m_tCoolTime = 0; }};

}
