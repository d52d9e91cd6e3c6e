#include "net/Handler.h"
#include "world/AreaMap.h"
#include "world/BattleInfo.h"
#include "world/WorldMap.h"

namespace Net {

static const Handlers world{
    On<TOTAL_RAID_RANK_INFO_RES_S_TO_C>("Net_TotalRaidRankInfoRes", BattleInfo::RecvTotalRaidRankInfoRes),
    On<FRIEND_RAID_RANK_INFO_RES_S_TO_C>("Net_FriendRaidRankInfoRes", BattleInfo::RecvFriendRaidRankInfoRes),
    On<KINGDOM_WAR_RANK_INFO_RES_S_TO_C>("Net_KingdomWarRankInfoRes", BattleInfo::RecvKingdomWarRankInfoRes),
    On<RECEIVE_RAID_REWARD_RES_S_TO_C>("Net_ReceiveRaidRewardRes", AreaMap::RecvReceiveRaidRewardRes),
    On<KINGDOM_WAR_AREA_INFO_RES_S_TO_C>("Net_KingdomWarAreaInfoRes", AreaMap::RecvKingdomWarAreaInfoRes),
    On<RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C>("Net_ReceiveKingdomWarRewardRes",
                                              AreaMap::RecvReceiveKingdomWarRewardRes),
    On<AREA_GIFT_RES_S_TO_C>("Net_AreaGift", WorldMap::RecvAreaGift),
};

}
