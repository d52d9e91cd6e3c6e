#include "net/Handler.h"
#include "net/protocol/Arena.h"
#include "net/protocol/BattleAction.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/BattleRoom.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/Card.h"
#include "net/protocol/CharBoard.h"
#include "net/protocol/Chat.h"
#include "net/protocol/EndlessDungeon.h"
#include "net/protocol/Explore.h"
#include "net/protocol/Friend.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Guild.h"
#include "net/protocol/Item.h"
#include "net/protocol/KingdomWar.h"
#include "net/protocol/Login.h"
#include "net/protocol/Note.h"
#include "net/protocol/Party.h"
#include "net/protocol/Quest.h"
#include "net/protocol/Raid.h"
#include "net/protocol/SoulStone.h"
#include "net/protocol/Store.h"
#include "net/protocol/System.h"
#include "net/protocol/Unit.h"
#include "net/protocol/User.h"
#include "net/protocol/Wanted.h"
#include "player/Replies.h"

namespace Net {

// For messages that need no answer.
static constexpr auto Nothing = [](const auto&) {};

void AddHandlerTable() {
    static const Handler table[] = {
        // Logging in, and the end of a session
        On<LOGIN_RES_S_TO_C>("Net_Login"),
        On<REGIST_RES_S_TO_C>("Net_Register"),
        On<SELECT_KINGDOM_RES_S_TO_C>("Net_SelectKingdom"),
        On<SERVER_INFO_NOTICE_S_TO_C>("Net_ServerInfoNotice"),
        On<GAME_VERSION_CHECK_RES_S_TO_C>("Net_GameVersionCheck"),
        On<CLOSE_SOCKET_NOTICE_S_TO_C>("Net_CloseSocketNotice", nullptr, {.line = LINE::LOGIN}),
        On<AUTHORIZE_KEY_RES_S_TO_C>("Net_RecvAuthorizeKey"),
        On<CLOSE_SOCKET_NOTICE_S_TO_C>("Net_CloseSocketNotice"),
        On<CLOSE_SOCKET_NOTICE_S_TO_C>("Net_CloseBattleSocketNotice", nullptr, {.line = LINE::BATTLE}),

        // Everything about the player, loaded after the login
        On<USERINFO_RES_S_TO_C>("Net_UserInfo"),
        On<PARTYINFO_RES_S_TO_C>("Net_PartyInfo"),
        On<UNITINVEN_RES_S_TO_C>("Net_UnitInven"),
        On<PETINVEN_RES_S_TO_C>("Net_PetInven"),
        On<ITEMINVEN_RES_S_TO_C>("Net_ItemInven"),
        On<CARDINVEN_RES_S_TO_C>("Net_CardInven"),
        On<ESSENCEINVEN_RES_S_TO_C>("Net_EssenceInven", User::RecvEssenceData),
        On<PIECEINVEN_RES_S_TO_C>("Net_PieceInven"),
        On<MEDALINVEN_RES_S_TO_C>("Net_MedalInven", User::RecvMedalData),
        On<SOULSCROLL_RES_S_TO_C>("Net_SoulScroll", User::RecvSoulScrollData),
        On<SOULSTONEINVEN_RES_S_TO_C>("Net_SoulStoneInven"),
        On<STAGEINFO_RES_S_TO_C>("Net_StageInfo", User::RecvStageInfo),
        On<QUESTINFO_RES_S_TO_C>("Net_QuestInfo", User::RecvQuestInfo),
        On<FRIENDINFO_RES_S_TO_C>("Net_FriendInfo"),
        On<GIFTINFO_RES_S_TO_C>("Net_GiftInfo"),
        On<REFRESH_STORE_INFO_RES_S_TO_C>("Net_RefreshStoreInfo", User::RecvRefreshStoreInfo),
        On<TRIAL_TOWER_INFO_RES_S_TO_C>("Net_TrialTowerInfo", User::RecvTrialTowerInfo),
        On<ATTENDANCE_INFO_RES_S_TO_C>("Net_AttendanceInfo", User::RecvAttendanceInfo),
        On<HERO_STONE_INFO_RES_S_TO_C>("Net_HeroStoneInfo", User::RecvHeroStoneInfo),
        On<GUILD_DATA_INFO_RES_S_TO_C>("Net_GuildDataInfo", User::RecvGuildDataInfo),
        On<OPTIONINFO_RES_S_TO_C>("Net_OptionInfo", User::RecvOptionInfo),
        On<PERIODGOODSINFO_RES_S_TO_C>("Net_PeriodGoodsInfo", User::RecvPeriodGoodsInfo),
        On<NOTEINFO_RES_S_TO_C>("Net_NoteInfo"),
        On<BATTLE_ROOM_TICKET_INFO_RES_S_TO_C>("Net_BattleRoomTicket"),
        On<BATTLE_ROOM_RES_S_TO_C>("Net_BattleRoomInfo"),

        // Possessions and currencies
        On<AP_UPDATE_RES_S_TO_C>("Net_ApUpdate", User::RecvAp),
        On<SP_UPDATE_RES_S_TO_C>("Net_SpUpdate", User::RecvSp),
        On<GP_UPDATE_RES_S_TO_C>("Net_GpUpdate", User::RecvGp),
        On<ADD_UNIT_RES_S_TO_C>("Net_AddUnit"),
        On<SELL_UNIT_RES_S_TO_C>("Net_SellUnit"),
        On<EXTRACT_UNIT_RES_S_TO_C>("Net_ExtractUnit"),
        On<EQUIP_ITEM_RES_S_TO_C>("Net_EquipItem", Nothing),
        On<UNEQUIP_ITEM_RES_S_TO_C>("Net_UnequipItem", Nothing),
        On<EQUIP_SOULSTONE_RES_S_TO_C>("Net_EquipSoulStone", Nothing),
        On<UNEQUIP_SOULSTONE_RES_S_TO_C>("Net_UnequipSoulStone", Nothing),
        On<ADD_ITEM_RES_S_TO_C>("Net_AddItem"),
        On<SELL_ITEM_RES_S_TO_C>("Net_SellItem"),
        On<DISMANTLE_ITEM_RES_S_TO_C>("Net_DismantleItem"),
        On<ADD_ITEMSLOT_RES_S_TO_C>("Net_AddItemSlot"),
        On<ADD_ITEM_CARDSLOT_RES_S_TO_C>("Net_AddItemCardSlot"),
        On<ADD_UNITSLOT_RES_S_TO_C>("Net_AddUnitSlot"),
        On<ADD_CARDSLOT_RES_S_TO_C>("Net_AddCardSlot"),
        On<ADD_SOUL_STONE_SLOT_RES_S_TO_C>("Net_AddSoulStoneSlot"),
        On<USE_AP_POTION_RES_S_TO_C>("Net_UseApPotion"),
        On<USE_SP_POTION_RES_S_TO_C>("Net_UseSpPotion"),
        On<BUY_GP_RES_S_TO_C>("Net_BuyGp"),
        On<EQUIP_CARD_RES_S_TO_C>("Net_EquipCard"),
        On<UNEQUIP_CARD_RES_S_TO_C>("Net_UnequipCard"),
        On<ADD_CARD_RES_S_TO_C>("Net_AddCard"),
        On<SELL_CARD_RES_S_TO_C>("Net_SellCard"),
        On<ADD_ESSENCE_RES_S_TO_C>("Net_AddEssence"),
        On<ADD_PIECE_RES_S_TO_C>("Net_AddPiece"),
        On<ADD_MEDAL_RES_S_TO_C>("Net_AddMedal"),
        On<ADD_SOUL_STONE_RES_S_TO_C>("Net_AddSoulStone"),
        On<ADD_PETSLOT_RES_S_TO_C>("Net_AddPetSlot"),

        // Growing heroes, crafting
        On<UPGRADE_UNIT_RES_S_TO_C>("Net_UpgradeUnit"),
        On<EVOLUTION_UNIT_RES_S_TO_C>("Net_EvolutionUnit"),
        On<SUCCESSION_UNIT_RES_S_TO_C>("Net_SuccessionUnit"),
        On<TRANSCENDENCE_UNIT_RES_S_TO_C>("Net_TranscendenceUnit"),
        On<UNIT_ENCHANT_RES_S_TO_C>("Net_UnitEnchant"),
        On<UNIT_SKILL_LV_UP_RES_S_TO_C>("Net_UnitSkillLvUp"),
        On<ITEM_MAKE_RES_S_TO_C>("Net_ItemMake"),
        On<ITEM_UPGRADE_RES_S_TO_C>("Net_ItemUpgrade"),
        On<ITEM_DISMANTLE_RES_S_TO_C>("Net_ItemDismantle"),
        On<ITEM_USE_RANDOMBOX_RES_S_TO_C>("Net_ItemUseRandomBox"),
        On<ITEM_USE_VIPEXP_RES_S_TO_C>("Net_ItemUseVipExp"),
        On<CARD_MIX_RES_S_TO_C>("Net_CardMix"),
        On<SOUL_STONE_MIX_RES_S_TO_C>("Net_SoulStoneMix"),

        // Stages, and news of the player
        On<UPDATE_COMMENT_RES_S_TO_C>("Net_UserUpdateComment"),
        On<ADD_STAGE_RES_S_TO_C>("Net_AddStage"),
        On<USER_DATA_UPDATE_RES_S_TO_C>("Net_UserDataUpdate", User::RecvUserData),
        On<USER_HERO_SUMMON_UPDATE_RES_S_TO_C>("Net_UserHeroSummonUpdate", User::RecvUserHeroSummonData),
        On<TUTORIAL_RES_S_TO_C>("Net_UserUpdateTutorial"),
        On<TUTORIAL_IGNORE_QUATER_RES_S_TO_C>("Net_UserUpdateTutorial_IgnoreQuater"),
        On<ENTER_STAGE_RES_S_TO_C>("Net_EnterStageRes"),
        On<EXPLORE_EVENT_RES_S_TO_C>("Net_ExploreEventRes"),
        On<LEAVE_STAGE_RES_S_TO_C>("Net_LeaveStageRes"),
        On<STAGE_LV_MAX_REWARD_RES_S_TO_C>("Net_StageLvMaxRewardRes"),
        On<RETRY_ENDLESS_DUNGEON_RES_S_TO_C>("Net_RetryEndlessDungeonRes"),
        On<RETRY_RAID_RES_S_TO_C>("Net_RetryRaidRes"),
        On<ENTER_NEXT_FLOOR_RES_S_TO_C>("Net_EnterNextFloorRes"),
        On<CONTINUE_STAGE_RES_S_TO_C>("Net_ContinueStageRes"),
        On<ACT_BOSS_TAKEOFF_RES_S_TO_C>("Net_ActBossTakeoffRes"),
        On<BATTLE_REWARD_RES_S_TO_C>("Net_BattleRewardRes"),

        // What units do in the real-time raid
        On<ACT_MOVE_RES_S_TO_C>("Net_ActMoveToPosRes"),
        On<ACT_ACTION_RES_S_TO_C>("Net_ActActionRes"),
        On<ACT_FIRE_BULLET_RES_S_TO_C>("Net_ActFireBulletRes"),
        On<ACT_ATTACK_HIT_RES_S_TO_C>("Net_ActAttackRes"),
        On<ACT_SKILL_HIT_RES_S_TO_C>("Net_ActSkillRes"),
        On<ACT_SKILL_HIT_LIST_RES_S_TO_C>("Net_ActSkillListRes"),
        On<ACT_BUFF_ADD_RES_S_TO_C>("Net_ActBuffAddRes"),
        On<ACT_BUFF_REMOVE_RES_S_TO_C>("Net_ActBuffRemoveRes"),

        // Hall of heroes
        On<CREATE_BATTLE_ROOM_RES_S_TO_C>("Net_CreateBattleRoomRes"),
        On<ENTER_BATTLE_ROOM_RES_S_TO_C>("Net_EnterBattleRoomRes"),
        On<BATTLE_ROOM_MSG_RES_S_TO_C>("Net_BattleRoomMsgRes"),
        On<BATTLE_ROOM_UPDATE_RES_S_TO_C>("Net_BRUserDataRes"),
        {"Net_BRInfoHeaderRes", LINE::GAME, MSGT_BATTLE::_BR_INFO_HEADER_RES_S_TO_C, Nothing},
        On<BATTLE_ROOM_INFO_RES_S_TO_C>("Net_BRInfoRes"),
        On<BATTLE_RECORD_REWARD_RES_S_TO_C>("Net_BattleRecordRewardRes"),
        On<BATTLE_RECORD_ALL_REWARD_RES_S_TO_C>("Net_BattleRecordAllRewardRes"),
        On<SUMMON_HERO_RES_S_TO_C>("Net_SummonHeroRes"),
        On<RESET_SUMMON_COUNT_RES_S_TO_C>("Net_ResetSummonCountRes"),
        On<RESET_SUMMON_COOL_DOWN_RES_S_TO_C>("Net_ResetSummonCooldownRes"),
        On<RESET_SUMMON_LEVEL_RES_S_TO_C>("Net_ResetSummonLevelRes"),
        On<SHOW_SUMMON_REWARD_RES_S_TO_C>("Net_ShowSummonRewardRes"),
        On<RECEIVE_SUMMON_REWARD_RES_S_TO_C>("Net_ReceiveSummonRewardRes"),
        On<ENTER_BATTLE_ARENA_QUEUE_RES_S_TO_C>("Net_EnterBattleArenaQueueRes"),

        // Quests, friends, parties, notes, gifts, bounties, comments on heroes
        On<VISIT_USER_RES_S_TO_C>("Net_VisitUserRes"),
        On<UPDATE_PARTYINFO_RES_S_TO_C>("Net_UpdatePartyInfoRes"),
        On<QUEST_UPDATE_RES_S_TO_C>("Net_QuestUpdateRes"),
        On<QUEST_REWARD_RES_S_TO_C>("Net_QuestRewardRes"),
        On<QUEST_UPDATE_CHAPTER_S_TO_C>("Net_QuestUpdateChapterRes"),
        On<FIND_FRIEND_RES_S_TO_C>("Net_FindFriendRes"),
        On<INVITE_FRIEND_RES_S_TO_C>("Net_InviteFriendRes"),
        On<ACCEPT_FRIEND_RES_S_TO_C>("Net_AcceptFriendRes"),
        On<REJECT_FRIEND_RES_S_TO_C>("Net_RejectFriendRes"),
        On<DELETE_FRIEND_RES_S_TO_C>("Net_DeleteFriendRes"),
        On<HCOIN_TO_FRIEND_RES_S_TO_C>("Net_HCoinToFriendRes"),
        On<EXPLORE_WITH_FRIEND_RES_S_TO_C>("Net_ExploreWithFriendRes"),
        On<EXPLORER_INFO_RES_S_TO_C>("Net_ExplorerInfoRes"),
        On<FIND_EXPLORER_RES_S_TO_C>("Net_FindExplorerRes"),
        On<INSERT_NOTE_RES_S_TO_C>("Net_InsertNoteRes"),
        On<DELETE_NOTE_RES_S_TO_C>("Net_DeleteNoteRes"),
        On<SEND_GIFT_RES_S_TO_C>("Net_SendGiftRes"),
        On<RECEIVE_GIFT_RES_S_TO_C>("Net_ReceiveGiftRes"),
        On<RECEIVE_ALL_GIFTS_RES_S_TO_C>("Net_ReceiveAllGiftsRes"),
        On<ADD_GIFT_RES_S_TO_C>("Net_AddGiftRes"),
        On<WANTEDINFO_RES_S_TO_C>("Net_WantedInfoRes"),
        On<WANTED_COUNT_RESET_RES_S_TO_C>("Net_WantedCntResetRes"),
        On<WANTED_ARRESTED_RES_S_TO_C>("Net_WanteArrestedRes"),
        On<CHARBOARD_INFO_RES_S_TO_C>("Net_CharBoardInfoRes"),
        On<CHARBOARD_WRITE_RES_S_TO_C>("Net_CharBoardWriteRes"),
        On<CHARBOARD_RECOMMEND_RES_S_TO_C>("Net_CharBoardRecommendRes"),
        On<CHARBOARD_DELETE_RES_S_TO_C>("Net_CharBoardDeleteRes"),

        // Arena
        On<USER_UPDATE_CLASS_UP_S_TO_C>("Net_UserArenaClassUpdate"),
        On<BATTLE_ARENA_INFO_RES_S_TO_C>("Net_BattleArenaInfoRes", User::RecvBattleArenaData),
        On<ARENA_RANK_INFO_RES_S_TO_C>("Net_ArenaRankInfoRes"),
        On<INCREASE_BATTLE_ARENA_SCORE_RES_S_TO_C>("Net_IncreaseBattleArenaScoreRes"),
        On<RECEIVE_BATTLE_ARENA_REWARD_RES_S_TO_C>("Net_ReceiveBattleArenaRewardRes"),
        On<ARENA_CLASS_UP_RES_S_TO_C>("Net_BattleArenaClassUpRes"),
        On<ARENA_USER_RANK_RES_S_TO_C>("Net_ArenaUserRankRes"),
        On<ARENA_FIND_MATCH_UNIT_RES_S_TO_C>("Net_ArenaFindMatchUnitRes"),
        On<ARENA_FIND_MATCH_ITEM_RES_S_TO_C>("Net_ArenaFindMatchItemRes"),
        On<ARENA_UPDATE_COUNT_RES_S_TO_C>("Net_ArenaUpdateCountRes"),
        On<ARENA_RANK_LIST_RES_S_TO_C>("Net_ArenaRankListRes"),
        On<ARENA_USER_INFO_RES_S_TO_C>("Net_ArenaUserInfoRes"),
        On<ARENA_USER_ITEM_INFO_RES_S_TO_C>("Net_ArenaUserItemInfoRes"),
        On<ARENA_BATTLE_RECORD_RES_S_TO_C>("Net_ArenaRecordRes"),
        On<ARENA_BATTLE_SEASON_RANK_RES_S_TO_C>("Net_ArenaSeasonRankRes"),
        On<ARENA_BATTLE_RECORD_ALRAM_RES_S_TO_C>("Net_ArenaRecordAlramRes"),
        On<ARENA_BATTLE_SEASON_GIFT_RES_S_TO_C>("Net_ArenaSeasonGiftRes"),

        // Raids, kingdom war, endless dungeon
        On<DEFEATGUIDE_RES_S_TO_C>("Net_ReceiveDefeatGuideRes"),
        On<RAID_INFO_RES_S_TO_C>("Net_RaidInfoRes"),
        On<TOTAL_RAID_RANK_INFO_RES_S_TO_C>("Net_TotalRaidRankInfoRes"),
        On<FRIEND_RAID_RANK_INFO_RES_S_TO_C>("Net_FriendRaidRankInfoRes"),
        On<RECEIVE_RAID_REWARD_RES_S_TO_C>("Net_ReceiveRaidRewardRes"),
        On<INDUN_UPDATE_COUNT_RES_S_TO_C>("Net_InDunUpdateCountRes"),
        On<KINGDOM_WAR_INFO_RES_S_TO_C>("Net_KingdomWarInfoRes", User::RecvKingdomWarData),
        On<KINGDOM_WAR_RANK_INFO_RES_S_TO_C>("Net_KingdomWarRankInfoRes"),
        On<KINGDOM_WAR_AREA_INFO_RES_S_TO_C>("Net_KingdomWarAreaInfoRes"),
        On<RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C>("Net_ReceiveKingdomWarRewardRes"),
        On<ENDLESS_DUNGEON_INFO_RES_S_TO_C>("Net_EndlessDungeonInfoRes"),
        On<TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C>("Net_TotalEndlessDungeonRankInfoRes"),
        On<FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C>("Net_FriendEndlessDungeonRankInfoRes"),
        On<RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C>("Net_ReceiveEndlessDungeonRewardRes"),
        On<INDUN_ENTER_WAIT_RES_S_TO_C>("Net_InDunEnterWaitRes"),
        On<INDUN_LEAVE_DUNGEON_RES_S_TO_C>("Net_InDunLeaveDungeonRes"),
        On<INDUN_MASTER_INFO_RES_S_TO_C>("Net_InDunMasterInfoRes"),
        On<INDUN_ENTER_RES_S_TO_C>("Net_InDunEnterRes"),
        On<INDUN_READY_COMPLETE_RES_S_TO_C>("Net_InDunReadyCompleteRes", Nothing),
        On<INDUN_START_BATTLE_RES_S_TO_C>("Net_InDunStartBattleRes"),
        On<INDUN_END_RES_S_TO_C>("Net_InDunEndRes", Nothing),

        // Chat and notices
        On<MAINTENANCE_NOTICE_S_TO_C>("Net_Notice"),
        On<MESSAGE_NOTICE_S_TO_C>("Net_NoticeMessage"),
        On<GUILD_CHAT_INFO_RES_S_TO_C>("Net_GuildChatInfoRes"),
        On<CONNECT_RES_S_TO_C>("Net_Chat_ConnectRes"),
        On<CHANGE_CHANNEL_RES_S_TO_C>("Net_Chat_ChangeChanel"),
        On<NOTICE_MSG_S_TO_C>("Net_Chat_NoticeRes"),
        On<BROADCASTING_MSG_S_TO_C>("Net_Chat_BroadCastingRes"),
        On<CHAT_GUILD_CONNECT_RES_S_TO_C>("Net_Guild_Chat_ConnetRes"),
        On<CHAT_GUILD_DISCONNECT_RES_S_TO_C>("Net_Chat_DisconnectGuildChannel"),

        // Guild
        On<GUILD_INFO_RES_S_TO_C>("Net_GuildInfo"),
        On<GUILD_RECOMMEND_RES_S_TO_C>("Net_GuildRecommend"),
        On<GUILD_JOIN_RES_S_TO_C>("Net_GuildJoin"),
        On<GUILD_JOIN_CANCLE_RES_S_TO_C>("Net_GuildJoinCancle"),
        On<GUILD_STATE_CHANGE_RES_S_TO_C>("Net_GuildStateChange"),
        On<GUILD_ACCEPT_RES_S_TO_C>("Net_GuildAccept"),
        On<GUILD_REFUSAL_RES_S_TO_C>("Net_GuildRefusal"),
        On<GUILD_SECEDE_RES_S_TO_C>("Net_GuildSecede"),
        On<GUILD_INTRODUCE_CHANGE_RES_S_TO_C>("Net_GuildIntroduceChange"),
        On<GUILD_NOTICE_CHANGE_RES_S_TO_C>("Net_GuildNoticeChange"),
        On<GUILD_MEMBER_KICK_RES_S_TO_C>("Net_GuildMemberKick"),
        On<GUILD_GRADE_CHANGE_RES_S_TO_C>("Net_GuildGradeChange"),
        On<GUILD_SERVER_NOTICE_RES_S_TO_C>("Net_GuildServerNotice"),
        On<GUILD_ATTEND_RES_S_TO_C>("Net_GuildAttend"),
        On<GUILD_ATTEND_REWARD_RES_S_TO_C>("Net_GuildAttendReward"),
        On<GUILD_CONTRIBUTE_RES_S_TO_C>("Net_GuildContribute"),
        On<GUILD_UPDATE_EXP_POINT_RES_S_TO_C>("Net_GuildUpdateExpPoint"),
        On<GUILD_UPDATE_REPUTE_RES_S_TO_C>("Net_GuildUpdateRepute"),
        On<GUILD_WAR_MATCHING_RES_S_TO_C>("Net_GuildMatching"),
        On<GUILD_SKILL_RESET_RES_S_TO_C>("Net_GuildSkillReset"),
        On<GUILD_SKILL_UP_RES_S_TO_C>("Net_GuildSkillUp"),
        On<GUILD_LV_UP_RES_S_TO_C>("Net_GuildLvUp"),
        On<GUILD_RAID_ENTER_RES_S_TO_C>("Net_GuildRaidEnterRes"),
        On<GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C>("Net_GuildInitRemainRaidCntRes"),
        On<GUILD_RANK_RES_S_TO_C>("Net_GuildRankDataRes"),
        On<GUILD_RAID_POINT_UPDATE_RES_S_TO_C>("Net_GuildRaidPointUpdate"),
        On<GUILD_WAR_BATTLEROOM_RES_S_TO_C>("Net_GuildBattleRoom"),
        On<GUILD_LOG_WAR_RESULT_RES_S_TO_C>("Net_GuildWarLog"),
        On<GUILD_RAID_RANK_RES_S_TO_C>("Net_GuildRaidRankDataRes"),
        On<GUILD_WAR_MATCH_PARTY_RES_S_TO_C>("Net_GuildWarEnemyPartyRes"),
        On<GUILD_WAR_MATCH_ITEM_RES_S_TO_C>("Net_GuildWarEnemyPartyItemRes"),
        On<GUILD_WAR_ENEMY_CHECK_RES_S_TO_C>("Net_GuildWarEnemyCheckRes"),
        On<GUILD_WAR_REWARD_RES_S_TO_C>("Net_GuildWarRewardRes"),
        On<GUILD_RAID_REWARD_RES_S_TO_C>("Net_GuildRaidRewardRes"),
        On<GUILD_BOARD_INFO_RES_S_TO_C>("Net_GuildBoardInfoRes"),
        On<GUILD_BOARD_WRITE_RES_S_TO_C>("Net_GuildBoardWriteRes"),
        On<GUILD_BOARD_DELETE_RES_S_TO_C>("Net_GuildBoardDeleteRes"),
        On<GUILD_BOARD_NOTICE_RES_S_TO_C>("Net_GuildBoardNoticeRes"),

        // Account, store, timed rewards, profile
        On<USER_QUADRUPLE_RES_S_TO_C>("Net_QuadRupleUpdate"),
        On<REGISTRATIONID_RES_S_TO_C>("Net_RegistrationIdRes", Nothing),
        On<GOLDTREE_TAKE_RES_S_TO_C>("Net_GoldTreeTakeRes"),
        On<SERVER_TIME_RES_S_TO_C>("Net_ServerTimeRes", User::ServerTimeRes),
        On<USER_ACCOUNT_CHANGE_RES_S_TO_C>("Net_AccountChangeRes"),
        On<LABYRINTH_DUNGEON_DATA_S_TO_C>("Net_RabyrinthDungeonData"),
        On<GOOGLEPLAY_DATA_RES_S_TO_C>("Net_GooglePlayDataRes"),
        On<GOOGLEPLAY_QUEST_DATA_RES_S_TO_C>("Net_GooglePlayQuestDataRes"),
        On<BUY_UNIT_CAN_RES_S_TO_C>("Net_CanBuyUnit"),
        On<BUY_UNIT_RES_S_TO_C>("Net_BuyUnit"),
        On<LEADER_UNIT_UPDATE_RES_S_TO_C>("Net_LeaderUnitUpdateRes"),
        On<CONNECTREWARD_TAKE_RES_S_TO_C>("Net_ConnectRewardTakeRes"),
        On<MAKE_PIECE_RES_S_TO_C>("Net_MakePieceRes"),
        On<MEDAL_UPGRADE_RES_S_TO_C>("Net_MedalUpgradeRes"),
        On<VIP_UPDATE_RES_S_TO_C>("Net_VipUpdateRes"),
        On<VIP_REWARD_RES_S_TO_C>("Net_VipRewardRes"),
        On<AREA_GIFT_RES_S_TO_C>("Net_AreaGift"),
        On<MILEAGE_GIFT_RES_S_TO_C>("Net_MileageGift"),
        On<COUPON_RES_S_TO_C>("Net_CouponRewardRes", Nothing,
                              {.texts = {{NET_RESULT::RES_SUCCESS, "STR_COUPON_DES_02"},
                                         {NET_RESULT::RES_WRONG_NUMBER, "STR_COUPON_DES_03"},
                                         {NET_RESULT::RES_USED_COUPON, "STR_COUPON_DES_04"},
                                         {NET_RESULT::RES_COUPON_EXPIRED, "STR_COUPON_DES_05"}}}),
        On<USE_STORE_RES_S_TO_C>("Net_UseStoreRes"),
        On<USE_STORE_GACHA_RES_S_TO_C>("Net_UseStoreGachaRes"),
        On<USE_STORE_GACHA_11_RES_S_TO_C>("Net_UseStoreGacha11Res"),
        On<CHECK_SUBSCRIBE_RES_S_TO_C>("Net_CheckSubscribeRes"),
        On<REFRESH_STORE_GACHA_RES_S_TO_C>("Net_RefreshStoreGachaRes"),
        On<REFRESH_STORE_BUY_RES_S_TO_C>("Net_RefreshStoreBuyRes"),
        On<REFRESH_STORE_RENEWAL_RES_S_TO_C>("Net_RefreshStoreRenewalRes"),
        On<USE_ADVERTISE_RES_S_TO_C>("Net_UseAdvertiseRes"),

        // New options for an item
        On<ITEM_RESET_OPTION_RES_S_TO_C>("Net_ItemResetOption"),
    };
    for (const Handler& handler : table) AddHandler(handler);
}

}
