/*
 * Ties the server's replies about raid ranks, the kingdom war and area gifts to the functions that
 * receive them. The objects are static, so they are set up when the program starts and nothing
 * here has to be called. The lists named in the Forgets object are emptied when that is run.
 */
#include "net/Handler.h"
#include "player/Forgets.h"
#include "world/AreaMap.h"
#include "world/BattleInfo.h"
#include "world/WorldMap.h"

namespace Net {

using enum NET_RESULT;

// Shared by the two reward claims, so that a reward that was already received gives the same text
// for the raid and for the kingdom war.
static const ReplyOptions ClaimsReward{.texts = {{RES_ALREADY_RECEIVED_REWARD, "STR_MSG_NOMOREGIFT00"}},
                                       .release = NothingWaits};

static const Forgets forgets{[] {
    BattleInfo::RankList = {};
    AreaMap::KingdomWarAreaList.clear();
}};

// The three rank replies name RES_SUCCESS as their only result. The gift's reply names
// CloseAskedGift as its release, which RecvAreaGift also calls itself.
static const Handlers world{
    On<TOTAL_RAID_RANK_INFO_RES_S_TO_C>("Net_TotalRaidRankInfoRes", BattleInfo::RecvTotalRaidRankInfoRes,
                                        {.only = RES_SUCCESS}),
    On<FRIEND_RAID_RANK_INFO_RES_S_TO_C>("Net_FriendRaidRankInfoRes", BattleInfo::RecvFriendRaidRankInfoRes,
                                         {.only = RES_SUCCESS}),
    On<KINGDOM_WAR_RANK_INFO_RES_S_TO_C>("Net_KingdomWarRankInfoRes", BattleInfo::RecvKingdomWarRankInfoRes,
                                         {.only = RES_SUCCESS}),
    On<RECEIVE_RAID_REWARD_RES_S_TO_C>("Net_ReceiveRaidRewardRes", AreaMap::RecvReceiveRaidRewardRes,
                                       ClaimsReward),
    On<KINGDOM_WAR_AREA_INFO_RES_S_TO_C>("Net_KingdomWarAreaInfoRes", AreaMap::RecvKingdomWarAreaInfoRes,
                                         OrReason),
    On<RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C>("Net_ReceiveKingdomWarRewardRes",
                                              AreaMap::RecvReceiveKingdomWarRewardRes, ClaimsReward),
    On<AREA_GIFT_RES_S_TO_C>("Net_AreaGift", WorldMap::RecvAreaGift, {.release = WorldMap::CloseAskedGift}),
};

}
