/*
 * Takes the server's replies for features from the party to the guild, and some calls that go with
 * them. A reply mostly brings a packet by const reference; the function logs its own name and
 * returns with the packet unread. NotBuiltYet gets only the place of the call, so the log tells
 * which reply came but not what was in it. No function here relies on another having run before.
 * Store::ProcShowEventUnit does more than log: it also empties a list.
 */
#include "arena/BattleArena.h"
#include "crafting/CardMix.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "crafting/ItemDismantle.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "guild/Guild.h"
#include "guild/GuildBoard.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenUnit.h"
#include "inventory/InvenItem.h"
#include "lobby/Book.h"
#include "lobby/ConnectReward.h"
#include "lobby/GoldTree.h"
#include "lobby/UserProfile.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "modes/CpUI_RealTimeRaid.h"
#include "modes/EndlessDungeon.h"
#include "modes/Raid.h"
#include "modes/RealTimeRaid.h"
#include "modes/WantedSys.h"
#include "party/Party.h"
#include "pending/NotBuiltYet.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Store_Reward.h"
#include "social/CharBoard.h"
#include "social/Chatting.h"
#include "social/CpUI_Chatting.h"
#include "social/Friend.h"
#include "social/Gift.h"
#include "social/Note.h"
#include "store/Package.h"
#include "store/RefreshStore.h"
#include "store/Store.h"
#include "tooltips/TooltipItem.h"
#include "world/AreaMap.h"
#include "world/BattleInfo.h"
#include "world/WorldMap.h"

// Who receives the server's replies, in features that aren't built yet. Whoever builds one takes it out of
// here.

PENDING void Party::RecvExplorerInfoRes(const EXPLORER_INFO_RES_S_TO_C&) { NotBuiltYet(); }
// Party.cpp has weak definitions of the party replies too. That links because every copy is weak;
// an ordinary definition in a third place would win over both.
PENDING void Party::RecvUpdatePartyInfo(const UPDATE_PARTYINFO_RES_S_TO_C&) { NotBuiltYet(); }
// Units sold or extracted aren't taken out of any list here, and what BuyGP bought isn't added.
PENDING void Party::RecvSellUnit(const SELL_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Party::RecvExtractUnitRes(const EXTRACT_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Party::RecvBuyGP(const BUY_GP_RES_S_TO_C&) { NotBuiltYet(); }

// Selling an item, selling a card and dismantling all leave the inventory as it was before the
// reply.
PENDING void InvenItem::RecvSellItemRes(const SELL_ITEM_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void InvenItem::RecvSellCardRes(const SELL_CARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void InvenItem::RecvDismantleItemRes(const DISMANTLE_ITEM_RES_S_TO_C&) { NotBuiltYet(); }

// Unit and pet upgrades share one packet type, so only the function that is called tells them
// apart. Keep two functions, or the log can no longer show which it was.
PENDING void UnitUpgrade::RecvUpgradeUnit(const UPGRADE_UNIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UnitUpgrade::RecvUpgradePet(const UPGRADE_UNIT_RES_S_TO_C&) { NotBuiltYet(); }

// The matching requests for evolution, succession and transcendence in Growth.cpp only log as
// well, so neither end changes a unit.
PENDING void UnitEvolution::RecvUnitEvolutionRes(const EVOLUTION_UNIT_RES_S_TO_C&) { NotBuiltYet(); }

// The name is linked letter by letter, Succesion with a single s in the middle; a definition that
// is to win over this one has to be spelled the same.
PENDING void UnitSuccession::RecvUnitSuccesionRes(const SUCCESSION_UNIT_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void UnitTranscendence::RecvUnitTranscendenceRes(const TRANSCENDENCE_UNIT_RES_S_TO_C&) {
    NotBuiltYet();
}

// The picker calls of the same class are in HeroTooltip.cpp; building the feature means taking
// lines out of both places.
PENDING void UnitEnchant::RecvUnitEnchantRes(const UNIT_ENCHANT_RES_S_TO_C&) { NotBuiltYet(); }

// Also in Heroes.cpp, and weak there too. The unit's aSkillLevel, which the hero window in
// HeroPanel.cpp reads, isn't touched.
PENDING void UnitProfile::RecvUnitSkillLvUp(const UNIT_SKILL_LV_UP_RES_S_TO_C&) { NotBuiltYet(); }

// Shares its name with ItemUpgrade::RecvItemUpgrade below, but class and packet differ, so they
// are separate symbols. Only this one has a second weak definition, in Heroes.cpp.
PENDING void MedalUpgrade::RecvItemUpgrade(const MEDAL_UPGRADE_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void ItemUpgrade::RecvItemUpgrade(const ITEM_UPGRADE_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void ItemDismantle::RecvItemDismantle(const ITEM_DISMANTLE_RES_S_TO_C&) { NotBuiltYet(); }

// Mixing cards or soul stones neither uses up the ingredients nor adds a result here.
PENDING void CardMix::RecvCardMix(const CARD_MIX_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void SoulStoneMix::RecvSoulStoneMix(const SOUL_STONE_MIX_RES_S_TO_C&) { NotBuiltYet(); }

// Neither the comment nor the leader unit is stored, so User::data keeps what it had.
PENDING void UserProfile::RecvUpdateComment(const UPDATE_COMMENT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UserProfile::RecvUpdateLeaderUnitRes(const LEADER_UNIT_UPDATE_RES_S_TO_C&) { NotBuiltYet(); }

// Whether a unit can be bought and the purchase itself come as two replies. The second doesn't
// check that the first has arrived.
PENDING void Book::RecvCanBuyUnit(const BUY_UNIT_CAN_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Book::RecvBuyUnit(const BUY_UNIT_RES_S_TO_C&) { NotBuiltYet(); }

// The tree's other reply, the one with the server time, is in GoldTree.cpp.
PENDING void GoldTree::RecvGoldTreeTakeRes(const GOLDTREE_TAKE_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void ConnectReward::RecvConnectRewardTakeRes(const CONNECTREWARD_TAKE_RES_S_TO_C&) { NotBuiltYet(); }

// Progress from the packet isn't recorded. Tutorial::StepsToCome in Quests.cpp doesn't need it: it
// goes by cleared stages and its own table of lessons.
PENDING void Tutorial::RecvTutorial(const TUTORIAL_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Tutorial::RecvTutorial_IgnoreQuater(const TUTORIAL_IGNORE_QUATER_RES_S_TO_C&) { NotBuiltYet(); }

// An update, a reward and a chapter update each leave a log line; neither quest progress nor a
// reward reaches the player's data from here.
PENDING void Quest::RecvQuestUpdateRes(const QUEST_UPDATE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Quest::RecvQuestRewardRes(const QUEST_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Quest::RecvQuestUpdateChapterRes(const QUEST_UPDATE_CHAPTER_S_TO_C&) { NotBuiltYet(); }

// Waiting, the master's info, entering, starting and leaving are separate replies. No step is
// remembered, so they are taken in any order and any number of times.
PENDING void RealTimeRaid::RecvEnterWait(const INDUN_ENTER_WAIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvMasterInfo(const INDUN_MASTER_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::EnterRealTimeRaid(const INDUN_ENTER_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::StartBattle(const INDUN_START_BATTLE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::LeaveDungeonRes(const INDUN_LEAVE_DUNGEON_RES_S_TO_C&) { NotBuiltYet(); }
// From here on the replies are about single acts in a battle. Each packet means one more call to
// NotBuiltYet, so a busy raid makes the log long.
PENDING void RealTimeRaid::RecvActMoveToPosRes(const ACT_MOVE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvActActionRes(const ACT_ACTION_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvActFireBulletRes(const ACT_FIRE_BULLET_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvActAttackRes(const ACT_ATTACK_HIT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RealTimeRaid::RecvActSkillRes(const ACT_SKILL_HIT_RES_S_TO_C&) { NotBuiltYet(); }
// A packet with a list of hits leaves one log line, just like the single hit above, so counting
// lines doesn't count hits.
PENDING void RealTimeRaid::RecvActSkillListRes(const ACT_SKILL_HIT_LIST_RES_S_TO_C&) { NotBuiltYet(); }

// The schedule isn't kept, so a later reply is treated just like the first.
PENDING void Raid::RecvRaidSchedule(const RAID_INFO_RES_S_TO_C&) { NotBuiltYet(); }

// Creating or entering a room sets up no room data here. CBattleRoomData::UpdateData, in
// Player.cpp, only logs as well.
PENDING void BattleRecord::RecvCreateBattleRoomRes(const CREATE_BATTLE_ROOM_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvEnterBattleRoomRes(const ENTER_BATTLE_ROOM_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvBattleRoomMsgRes(const BATTLE_ROOM_MSG_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvBRUserDataRes(const BATTLE_ROOM_UPDATE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvBRInfoRes(const BATTLE_ROOM_INFO_RES_S_TO_C&) { NotBuiltYet(); }
// One reward and all rewards have a function each, and neither pays anything out.
PENDING void BattleRecord::RecvBattleRecordRewardRes(const BATTLE_RECORD_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleRecord::RecvBattleRecordAllRewardRes(const BATTLE_RECORD_ALL_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}
// The replies from here on deal with summoned heroes. No count, cooldown or level is kept here, so
// the three resets have nothing to set back.
PENDING void BattleRecord::RecvSummonHeroRes(const SUMMON_HERO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvResetSummonCountRes(const RESET_SUMMON_COUNT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvResetSummonCooldownRes(const RESET_SUMMON_COOL_DOWN_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleRecord::RecvResetSummonLevelRes(const RESET_SUMMON_LEVEL_RES_S_TO_C&) { NotBuiltYet(); }
// Showing a reward and receiving it are two replies whose names differ in one word; look closely
// at which one a log line means.
PENDING void BattleRecord::RecvShowSummonRewardRes(const SHOW_SUMMON_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleRecord::RecvReceiveSummonRewardRes(const RECEIVE_SUMMON_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}

// The overall ranking and the friends' ranking come separately and may arrive in either order,
// since neither is kept.
PENDING void
EndlessDungeon::RecvTotalEndlessDungeonRankInfoRes(const TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void
EndlessDungeon::RecvFriendEndlessDungeonRankInfoRes(const FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void
EndlessDungeon::RecvReceiveEndlessDungeonRewardRes(const RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}

// No count of tries is held here, so the reset reply that follows changes nothing.
PENDING void WantedSys::RecvWantedInfoRes(const WANTEDINFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void WantedSys::RecvWantedCntResetRes(const WANTED_COUNT_RESET_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void WantedSys::RecvWantedArrestedRes(const WANTED_ARRESTED_RES_S_TO_C&) { NotBuiltYet(); }

// Rank and score come apart from each other. The score isn't added to anything, so the same reply
// twice differs from once only in the log.
PENDING void BattleArena::RecvArenaRankInfoRes(const ARENA_RANK_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleArena::RecvIncreaseArenaScoreRes(const INCREASE_BATTLE_ARENA_SCORE_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvReceiveBattleArenaRewardRes(const RECEIVE_BATTLE_ARENA_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvBattleArenaClassUpRes(const ARENA_CLASS_UP_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleArena::RecvBattleArenaUserRankRes(const ARENA_USER_RANK_RES_S_TO_C&) { NotBuiltYet(); }
// An opponent's units and items come in two replies, this one and the next. Nothing here joins
// them or waits for the second.
PENDING void BattleArena::RecvBattleArenaFindMatchUnitRes(const ARENA_FIND_MATCH_UNIT_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvBattleArenaFindMatchItemRes(const ARENA_FIND_MATCH_ITEM_RES_S_TO_C&) {
    NotBuiltYet();
}
// The count isn't stored, so whatever limits arena fights can't learn of the update from here.
PENDING void BattleArena::RecvBattleArenaCountUpdateRes(const ARENA_UPDATE_COUNT_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvBattleArenaRankListRes(const ARENA_RANK_LIST_RES_S_TO_C&) { NotBuiltYet(); }
// A player's info and items are split over two functions too, in the same way as a found match.
PENDING void BattleArena::RecvBattleArenaUserInfoRes(const ARENA_USER_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleArena::RecvBattleArenaUserItemInfoRes(const ARENA_USER_ITEM_INFO_RES_S_TO_C&) {
    NotBuiltYet();
}
// The list of past fights and the alarm about them, further down, are independent: neither of them
// raises an alarm here.
PENDING void BattleArena::RecvBattleArenaRecordListRes(const ARENA_BATTLE_RECORD_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvBattleArenaSeasonRankListRes(const ARENA_BATTLE_SEASON_RANK_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void BattleArena::RecvBattleArenaAlramRes(const ARENA_BATTLE_RECORD_ALRAM_RES_S_TO_C&) {
    NotBuiltYet();
}
// A season gift ends as a log line: no item is added and no window opens.
PENDING void BattleArena::RecvBattleArenaSeasonGiftRes(const ARENA_BATTLE_SEASON_GIFT_RES_S_TO_C&) {
    NotBuiltYet();
}

// Rewards for a raid and for the kingdom war reach the area map through different functions, each
// with its own packet type; neither is credited.
PENDING void AreaMap::RecvReceiveRaidRewardRes(const RECEIVE_RAID_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void AreaMap::RecvKingdomWarAreaInfoRes(const KINGDOM_WAR_AREA_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void AreaMap::RecvReceiveKingdomWarRewardRes(const RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C&) {
    NotBuiltYet();
}

// Raids have an overall ranking and one among friends, the kingdom war a single one. All three are
// dropped.
PENDING void BattleInfo::RecvTotalRaidRankInfoRes(const TOTAL_RAID_RANK_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleInfo::RecvFriendRaidRankInfoRes(const FRIEND_RAID_RANK_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void BattleInfo::RecvKingdomWarRankInfoRes(const KINGDOM_WAR_RANK_INFO_RES_S_TO_C&) { NotBuiltYet(); }

// The gift isn't handed over and the map isn't redrawn.
PENDING void WorldMap::RecvAreaGift(const AREA_GIFT_RES_S_TO_C&) { NotBuiltYet(); }

// Results of a search are dropped, for friends and explorers alike, so a search that found nobody
// looks the same here as one that did.
PENDING void Friend::RecvFindFriendRes(const FIND_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvFindExplorerRes(const FIND_EXPLORER_RES_S_TO_C&) { NotBuiltYet(); }
// This and the three replies after it leave User::FriendAcceptList alone.
// Friend::UpdateFriendAlarm goes by that list, so the alarm stays on after an accepted or rejected
// request until something else empties it.
PENDING void Friend::RecvInviteFriendRes(const INVITE_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvAcceptFriendRes(const ACCEPT_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvRejectFriendRes(const REJECT_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvDeleteFriendRes(const DELETE_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvHCoinToFriendRes(const HCOIN_TO_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvExploreWithFriendRes(const EXPLORE_WITH_FRIEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Friend::RecvVisitUserRes(const VISIT_USER_RES_S_TO_C&) { NotBuiltYet(); }

// The list of notes isn't changed, neither when one is inserted nor when one is deleted.
PENDING void Note::RecvInsertNoteRes(const INSERT_NOTE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Note::RecvDeleteNoteRes(const DELETE_NOTE_RES_S_TO_C&) { NotBuiltYet(); }

// Receiving one gift and receiving all of them are separate functions; a gift is neither credited
// nor taken off a list by either.
PENDING void Gift::RecvSendGiftRes(const SEND_GIFT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Gift::RecvReceiveGiftRes(const RECEIVE_GIFT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Gift::RecvReceiveAllGiftsRes(const RECEIVE_ALL_GIFTS_RES_S_TO_C&) { NotBuiltYet(); }
// The name has no Recv, yet it takes a packet like the others; a test has to ask for
// Gift::AddGiftRes.
PENDING void Gift::AddGiftRes(const ADD_GIFT_RES_S_TO_C&) { NotBuiltYet(); }

// A text just written isn't added to the board, a recommendation isn't counted, and a deleted text
// isn't removed.
PENDING void CharBoard::RecvCharBoardInfoRes(const CHARBOARD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void CharBoard::RecvCharBoardWriteRes(const CHARBOARD_WRITE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void CharBoard::RecvCharBoardRecommendRes(const CHARBOARD_RECOMMEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void CharBoard::RecvCharBoardDeleteRes(const CHARBOARD_DELETE_RES_S_TO_C&) { NotBuiltYet(); }

// RecvChatInfo takes CONNECT_RES_S_TO_C. Neither this nor a change of channel leaves a current
// channel behind.
PENDING void Chatting::RecvChatInfo(const CONNECT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Chatting::Recv_ChatChanel_Change(const CHANGE_CHANNEL_RES_S_TO_C&) { NotBuiltYet(); }
// The message itself is lost: two broadcasts leave two equal log lines and no text.
PENDING void Chatting::RecvBroadCastingMsg(const BROADCASTING_MSG_S_TO_C&) { NotBuiltYet(); }
PENDING void Chatting::RecvGuildChattingInfoRes(const GUILD_CHAT_INFO_RES_S_TO_C&) { NotBuiltYet(); }

// A purchase and the two gacha replies have a function each, and none of them adds goods to the
// inventory.
PENDING void Store::RecvUseStoreRes(const USE_STORE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::RecvUseStoreGachaRes(const USE_STORE_GACHA_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::RecvUseStoreGacha11Res(const USE_STORE_GACHA_11_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::RecvCheckSubscribeRes(const CHECK_SUBSCRIBE_RES_S_TO_C&) { NotBuiltYet(); }
// Adevertise is spelled this way in the symbol, so keep it when the real function is written.
PENDING void Store::RecvUseAdevertiseRes(const USE_ADVERTISE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Store::RecvMileageGift(const MILEAGE_GIFT_RES_S_TO_C&) { NotBuiltYet(); }

// Drawing, buying and renewing are answered apart. What is on offer isn't replaced after a
// renewal, nor marked as sold after a purchase.
PENDING void RefreshStore::RecvStoreGacha(const REFRESH_STORE_GACHA_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RefreshStore::RecvBuyItem(const REFRESH_STORE_BUY_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void RefreshStore::RecvRenewalItem(const REFRESH_STORE_RENEWAL_RES_S_TO_C&) { NotBuiltYet(); }

// Seven functions here take GUILD_INFO_RES_S_TO_C: these five and two of the guild war. The type
// doesn't tell what was asked for, so calling the right function is what matters, and the compiler
// won't notice a mix-up.
PENDING void Guild::RecvGuildInfo(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvFindGuild(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvFindGuildInfo(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildAskList(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildFristConnectInfo(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRecommend(const GUILD_RECOMMEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildJoin(const GUILD_JOIN_RES_S_TO_C&) { NotBuiltYet(); }
// Brings no packet: that it is called is the whole message.
PENDING void Guild::RecvGuildJoinCancle() { NotBuiltYet(); }
// A change of state, an acceptance, a refusal and leaving all pass without updating the player's
// guild.
PENDING void Guild::RecvGuildStateChange(const GUILD_STATE_CHANGE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildAccept(const GUILD_ACCEPT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRefusal(const GUILD_REFUSAL_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildSecede(const GUILD_SECEDE_RES_S_TO_C&) { NotBuiltYet(); }
// The new introduction and, below it, the new notice are dropped, so earlier texts aren't replaced
// from here.
PENDING void Guild::RecvGuildIntroduce(const GUILD_INTRODUCE_CHANGE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildNotice(const GUILD_NOTICE_CHANGE_RES_S_TO_C&) { NotBuiltYet(); }
// The member list isn't touched: a kicked member stays in it, and a changed grade isn't entered.
PENDING void Guild::RecvGuildMemberKick(const GUILD_MEMBER_KICK_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildGradeChange(const GUILD_GRADE_CHANGE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildServerNotice(const GUILD_SERVER_NOTICE_RES_S_TO_C&) { NotBuiltYet(); }
// Called without a packet too, unlike the attendance reward that follows it.
PENDING void Guild::RecvGuildAttend() { NotBuiltYet(); }
PENDING void Guild::RecvGuildAttendReward(const GUILD_ATTEND_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
// Contributions, experience points and repute come one by one. No totals are kept, so their order
// makes no difference.
PENDING void Guild::RecvGuildContribute(const GUILD_CONTRIBUTE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildUpdateExpPoint(const GUILD_UPDATE_EXP_POINT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildUpdateRepute(const GUILD_UPDATE_REPUTE_RES_S_TO_C&) { NotBuiltYet(); }
// Neither a reset nor a raise changes a guild skill here, and the guild's own level isn't changed
// by RecvGuildLvUp.
PENDING void Guild::RecvGuildSkillReset(const GUILD_SKILL_RESET_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildSkillUp(const GUILD_SKILL_UP_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildLvUp(const GUILD_LV_UP_RES_S_TO_C&) { NotBuiltYet(); }
// These five raid replies have weak copies in Guild.cpp, next to the raid's commands. Whoever
// builds the raid should clear both places.
PENDING void Guild::RecvGuild_RaidEnterRes(const GUILD_RAID_ENTER_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuild_InitRemainRaidCntRes(const GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void Guild::RecvGuildRaidPointUpdate(const GUILD_RAID_POINT_UPDATE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRaidRankData(const GUILD_RAID_RANK_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRaidReward(const GUILD_RAID_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRankData(const GUILD_RANK_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildWarMatching(const GUILD_WAR_MATCHING_RES_S_TO_C&) { NotBuiltYet(); }
// The player's own guild and the other one come in the same packet type, so only the function
// keeps the two sides apart.
PENDING void Guild::RecvGuildWarMyGuild(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildWarGuild(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildWarBattleRoom(const GUILD_WAR_BATTLEROOM_RES_S_TO_C&) { NotBuiltYet(); }
// The guild's log and the members' log share a packet type too; once more the function called is
// the only difference.
PENDING void Guild::RecvGuildWarLog(const GUILD_LOG_WAR_RESULT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildWarMemberLog(const GUILD_LOG_WAR_RESULT_RES_S_TO_C&) { NotBuiltYet(); }
// The party to fight and its items come in two replies, and neither is held until the other
// arrives.
PENDING void Guild::RecvGuildWarMatchParty(const GUILD_WAR_MATCH_PARTY_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildWarMatchPartyItem(const GUILD_WAR_MATCH_ITEM_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildWarEnemyCheckData(const GUILD_WAR_ENEMY_CHECK_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildWarReward(const GUILD_WAR_REWARD_RES_S_TO_C&) { NotBuiltYet(); }

// The board's four replies are doubled in Guild.cpp, where its commands and its Show are.
PENDING void GuildBoard::RecvGuildBoardInfoRes(const GUILD_BOARD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void GuildBoard::RecvGuildBoardWriteRes(const GUILD_BOARD_WRITE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void GuildBoard::RecvGuildBoardDeleteRes(const GUILD_BOARD_DELETE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void GuildBoard::RecvGuildBoardNoticeRes(const GUILD_BOARD_NOTICE_RES_S_TO_C&) { NotBuiltYet(); }

// An item's cards and slots stay as they were after equipping, unequipping or adding a slot, so a
// tooltip drawn from that item shows no difference.
PENDING void TooltipItem::RecvEquipItemCard(const EQUIP_CARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void TooltipItem::RecvUnequipItemCard(const UNEQUIP_CARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void TooltipItem::RecvAddItemCardSlot(const ADD_ITEM_CARDSLOT_RES_S_TO_C&) { NotBuiltYet(); }
// What a random box held isn't added to the inventory, and VIP experience isn't credited.
PENDING void TooltipItem::RecvUseRandomBoxRes(const ITEM_USE_RANDOMBOX_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void TooltipItem::RecvUseVipExpRes(const ITEM_USE_VIPEXP_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void TooltipItem::RecvMakePiece(const MAKE_PIECE_RES_S_TO_C&) { NotBuiltYet(); }
// Here the popup class takes the reply itself; the pieces above go through the tooltip.
PENDING void CpUI_ItemMake_Popup::RecvItemMake(const ITEM_MAKE_RES_S_TO_C&) { NotBuiltYet(); }

// What else the handlers of replies call

PENDING void Tutorial::TutorialStoryStart() { NotBuiltYet(); }
// Nothing is set up for the daily packages, and calling it again does no more than the first time.
PENDING void Package::Init_DailyPackage() { NotBuiltYet(); }
// The copy in Party.cpp stands next to StopReEnter, which is only there. Both are weak, so either
// may be kept.
PENDING void Party::StartReEnter() { NotBuiltYet(); }
PENDING void CpUI_InvenItem::UpdateUI() { NotBuiltYet(); }
// Pickers.cpp has the same weak line, while the item inventory's UpdateUI above has its definition
// here.
PENDING void CpUI_InvenUnit::UpdateUI() { NotBuiltYet(); }
PENDING void CpUI_Area_EndlessDungeon::UpdateUI() { NotBuiltYet(); }
PENDING void CpUI_Chatting::SetAutoGuildBtn() { NotBuiltYet(); }
PENDING void CpUI_Chatting::PressNormal() { NotBuiltYet(); }
// Hiding is silent, so a caller can close the screen at any time without adding to the log.
PENDING void CpUI_RealTimeRaid::Show(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}
// The kind of reward isn't looked at, so each one leaves the same log line.
PENDING void CpUI_Store_Reward::Show(bool bShow, eRewardType) {
    if (bShow) NotBuiltYet();
}
// No argument is read, so a null item gets the same answer as any other: an empty Ref, which the
// caller has to test before using the tooltip.
PENDING Ref<TooltipItem> TooltipItem::Show(const Shared<CItem>&, eUIState, eTTSide) {
    NotBuiltYet();
    return {};
}
// Empties the list on each call though no unit is shown. Units collected before are gone
// afterwards, and the result is false whether there were any or not.
PENDING bool Store::ProcShowEventUnit() {
    NotBuiltYet();
    m_aEventUnitTbl.clear();
    return false;
}
