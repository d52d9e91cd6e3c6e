/*
 * Joins the messages of the servers to the features that receive them, as one long list of rows.
 * On turns a row into a Handler that unpacks the packet, sets the clock if the record carries a
 * time, and lets IsReceived judge the result by the row's options. AddHandler files it by line,
 * type and id, where Handle looks for it when a packet comes. The table has to be added before the
 * first packet is handled, since Handle merely logs a message without a row.
 */
#include "account/UserConfirm_Key.h"
#include "arena/BattleArena.h"
#include "battle/stage/ActionReplies.h"
#include "battle/stage/Replies.h"
#include "core/NoticeMgr.h"
#include "core/scenes/SceneMgr.h"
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
#include "inventory/InvenItem.h"
#include "lobby/Book.h"
#include "lobby/ConnectReward.h"
#include "lobby/GoldTree.h"
#include "lobby/UserProfile.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "modes/EndlessDungeon.h"
#include "modes/Raid.h"
#include "modes/RealTimeRaid.h"
#include "modes/WantedSys.h"
#include "net/Handler.h"
#include "net/Net.h"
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
#include "net/replies/Replies.h"
#include "party/Party.h"
#include "platform/services/GamesService.h"
#include "player/Possessions.h"
#include "player/Replies.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "social/CharBoard.h"
#include "social/Chatting.h"
#include "social/Friend.h"
#include "social/Gift.h"
#include "social/Note.h"
#include "store/RefreshStore.h"
#include "store/Store.h"
#include "tooltips/TooltipItem.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/AreaMap.h"
#include "world/BattleInfo.h"
#include "world/WorldMap.h"

namespace Net {

using enum NET_RESULT;

// For messages that need no answer.
static constexpr auto Nothing = [](const auto&) {};

// Empty, yet it has an effect: IsReceived looks at whether a release is set, not at what it does.
// With this one, results other than success are kept from the receiver, and the player is told the
// reason or at least STR_REFUSED. It suits replies for which no window or lock has to be freed.
static constexpr auto NothingWaits = [] {};
// For replies that bring a change whatever their result; a refusal must bring none.
static const ReplyOptions MayBeRefused{.release = NothingWaits};
// Without a release or texts the player hears nothing of a failure; it goes to the developer log
// alone. The sentence is the same for the rows that share these options, so it doesn't show which
// of them has failed.
static const ReplyOptions OrLogged{.only = RES_SUCCESS, .strFailure = "Can't Recive Subscribe Data"};

// After the last blow only the reply leads out of a battle. On the world map nothing waits for it.
static void LeaveBattle() {
    // Serves as the release of BATTLE_REWARD_RES_S_TO_C. IsReceived calls it before it shows the
    // notice, so the way to the lobby has begun when the player reads why the reward was refused.
    // In other scenes he stays where he is and just gets the notice.
    if (SceneMgr::CurScene() == eScene::Battle) Cmd_ToLobby();
}

// Files the rows one by one through AddHandler, so a row for a message that already has one on the
// same line replaces it, whereas a Handlers object would throw. The same message may stand here
// several times for different lines, as CLOSE_SOCKET_NOTICE_S_TO_C does. The handlers are copied,
// since the elements of an initializer_list are const.
static void AddHandlers(std::initializer_list<Handler> rows) {
    for (const Handler& handler : rows) AddHandler(handler);
}

// The options of a row decide what its receiver may rely on. Without options it gets failures too
// and has to look at the result itself. With MayBeRefused it sees success alone, and the player is
// told of the rest. With just an only, other results vanish without a word. Many guild messages
// have a success code of their own, which must be the one named in only. COUPON_RES_S_TO_C has a
// text even for RES_SUCCESS, so its receiver isn't called. Net_BRInfoHeaderRes is a bare Handler
// without a record, so neither clock nor result is read from it.
void AddHandlerTable() {
    // Logging in, and the end of a session
    AddHandlers({
        On<LOGIN_RES_S_TO_C>("Net_Login", Net_Login),
        On<REGIST_RES_S_TO_C>("Net_Register", Net_Register,
                              {.hide = eHide::After,
                               .texts = {{RES_FAILED, "HT_LOGIN_0_1"},
                                         {RES_EXIST_ACCOUNT, "HT_LOGIN_0_1"},
                                         {RES_EXIST_NAME, "HT_LOGIN_0_1"},
                                         {RES_TRANSFER_USED_AUTHKEY, "STR_QMX_SDK_TRANSFER_FAIL_00"},
                                         {RES_TRANSFER_INVAILD_AUTHKEY, "STR_QMX_SDK_TRANSFER_FAIL_01"},
                                         {RES_TRANSFER_INVALID_ACCOUNT, "STR_QMX_SDK_TRANSFER_FAIL_02"}}}),
        On<SELECT_KINGDOM_RES_S_TO_C>("Net_SelectKingdom", Net_SelectKingdom, {.hide = eHide::Before}),
        On<SERVER_INFO_NOTICE_S_TO_C>("Net_ServerInfoNotice", Net_ServerInfoNotice),
        On<GAME_VERSION_CHECK_RES_S_TO_C>("Net_GameVersionCheck", Net_GameVersionCheck),
        On<CLOSE_SOCKET_NOTICE_S_TO_C>("Net_CloseSocketNotice", Net_CloseSocketNotice, {.line = LINE::LOGIN}),
        On<AUTHORIZE_KEY_RES_S_TO_C>("Net_RecvAuthorizeKey", UserConfirm_Key::RecvKeyInfo, MayBeRefused),
        On<CLOSE_SOCKET_NOTICE_S_TO_C>("Net_CloseSocketNotice", Net_CloseSocketNotice),
        On<CLOSE_SOCKET_NOTICE_S_TO_C>("Net_CloseBattleSocketNotice",
                                       [](const auto&) { Disconnect(LINE::BATTLE); }, {.line = LINE::BATTLE}),
    });

    // Everything about the player, loaded after the login
    AddHandlers({
        On<USERINFO_RES_S_TO_C>("Net_UserInfo", Net_UserInfo),
        On<PARTYINFO_RES_S_TO_C>("Net_PartyInfo", Net_PartyInfo),
        On<UNITINVEN_RES_S_TO_C>("Net_UnitInven", Net_UnitInven, {.only = RES_SUCCESS}),
        On<PETINVEN_RES_S_TO_C>("Net_PetInven", Net_PetInven, {.only = RES_SUCCESS}),
        On<ITEMINVEN_RES_S_TO_C>("Net_ItemInven", Net_ItemInven, {.only = RES_SUCCESS}),
        On<CARDINVEN_RES_S_TO_C>("Net_CardInven", Net_CardInven, {.only = RES_SUCCESS}),
        On<ESSENCEINVEN_RES_S_TO_C>("Net_EssenceInven", User::RecvEssenceData),
        On<PIECEINVEN_RES_S_TO_C>("Net_PieceInven", Net_PieceInven, {.only = RES_SUCCESS}),
        On<MEDALINVEN_RES_S_TO_C>("Net_MedalInven", User::RecvMedalData),
        On<SOULSCROLL_RES_S_TO_C>("Net_SoulScroll", User::RecvSoulScrollData),
        On<SOULSTONEINVEN_RES_S_TO_C>("Net_SoulStoneInven", Net_SoulStoneInven, {.only = RES_SUCCESS}),
        On<STAGEINFO_RES_S_TO_C>("Net_StageInfo", User::RecvStageInfo),
        On<QUESTINFO_RES_S_TO_C>("Net_QuestInfo", User::RecvQuestInfo),
        On<FRIENDINFO_RES_S_TO_C>("Net_FriendInfo", Net_FriendInfo, {.only = RES_SUCCESS}),
        On<GIFTINFO_RES_S_TO_C>("Net_GiftInfo", Net_GiftInfo),
        On<REFRESH_STORE_INFO_RES_S_TO_C>("Net_RefreshStoreInfo", User::RecvRefreshStoreInfo),
        On<TRIAL_TOWER_INFO_RES_S_TO_C>("Net_TrialTowerInfo", User::RecvTrialTowerInfo),
        On<ATTENDANCE_INFO_RES_S_TO_C>("Net_AttendanceInfo", User::RecvAttendanceInfo),
        On<HERO_STONE_INFO_RES_S_TO_C>("Net_HeroStoneInfo", User::RecvHeroStoneInfo),
        On<GUILD_DATA_INFO_RES_S_TO_C>("Net_GuildDataInfo", User::RecvGuildDataInfo),
        On<OPTIONINFO_RES_S_TO_C>("Net_OptionInfo", User::RecvOptionInfo),
        On<PERIODGOODSINFO_RES_S_TO_C>("Net_PeriodGoodsInfo", User::RecvPeriodGoodsInfo),
        On<NOTEINFO_RES_S_TO_C>("Net_NoteInfo", Net_NoteInfo, {.only = RES_SUCCESS}),
        On<BATTLE_ROOM_TICKET_INFO_RES_S_TO_C>("Net_BattleRoomTicket", Net_BattleRoomTicket,
                                               {.only = RES_SUCCESS}),
        On<BATTLE_ROOM_RES_S_TO_C>("Net_BattleRoomInfo", User::RecvBattleRoomInfo, {.only = RES_SUCCESS}),
    });

    // Possessions and currencies
    AddHandlers({
        On<AP_UPDATE_RES_S_TO_C>("Net_ApUpdate", User::RecvAp),
        On<SP_UPDATE_RES_S_TO_C>("Net_SpUpdate", User::RecvSp),
        On<GP_UPDATE_RES_S_TO_C>("Net_GpUpdate", User::RecvGp),
        On<ADD_UNIT_RES_S_TO_C>("Net_AddUnit", Net_AddUnit),
        On<SELL_UNIT_RES_S_TO_C>("Net_SellUnit", Party::RecvSellUnit, MayBeRefused),
        On<EXTRACT_UNIT_RES_S_TO_C>("Net_ExtractUnit", Party::RecvExtractUnitRes, MayBeRefused),
        On<EQUIP_ITEM_RES_S_TO_C>("Net_EquipItem", Nothing),
        On<UNEQUIP_ITEM_RES_S_TO_C>("Net_UnequipItem", Nothing),
        On<EQUIP_SOULSTONE_RES_S_TO_C>("Net_EquipSoulStone", Nothing),
        On<UNEQUIP_SOULSTONE_RES_S_TO_C>("Net_UnequipSoulStone", Nothing),
        On<ADD_ITEM_RES_S_TO_C>("Net_AddItem", [](const auto& recv) { User::AddItem(recv.Item, true); }),
        On<SELL_ITEM_RES_S_TO_C>("Net_SellItem", InvenItem::RecvSellItemRes, MayBeRefused),
        On<DISMANTLE_ITEM_RES_S_TO_C>("Net_DismantleItem", InvenItem::RecvDismantleItemRes, MayBeRefused),
        On<ADD_ITEMSLOT_RES_S_TO_C>("Net_AddItemSlot", Net_AddItemSlot, MayBeRefused),
        On<ADD_ITEM_CARDSLOT_RES_S_TO_C>("Net_AddItemCardSlot", TooltipItem::RecvAddItemCardSlot,
                                         MayBeRefused),
        On<ADD_UNITSLOT_RES_S_TO_C>("Net_AddUnitSlot", Net_AddUnitSlot, MayBeRefused),
        On<ADD_CARDSLOT_RES_S_TO_C>("Net_AddCardSlot", Net_AddCardSlot, MayBeRefused),
        On<ADD_SOUL_STONE_SLOT_RES_S_TO_C>("Net_AddSoulStoneSlot", Net_AddSoulStoneSlot, MayBeRefused),
        On<USE_AP_POTION_RES_S_TO_C>("Net_UseApPotion", Net_UseApPotion, {.only = RES_SUCCESS}),
        On<USE_SP_POTION_RES_S_TO_C>("Net_UseSpPotion", Net_UseSpPotion, {.only = RES_SUCCESS}),
        On<BUY_GP_RES_S_TO_C>("Net_BuyGp", Party::RecvBuyGP, MayBeRefused),
        On<EQUIP_CARD_RES_S_TO_C>("Net_EquipCard", TooltipItem::RecvEquipItemCard, MayBeRefused),
        On<UNEQUIP_CARD_RES_S_TO_C>("Net_UnequipCard", TooltipItem::RecvUnequipItemCard),
        On<ADD_CARD_RES_S_TO_C>("Net_AddCard", [](const auto& recv) { User::AddCard(recv.Card, true); },
                                {.strLog = "Net_AddCard"}),
        On<SELL_CARD_RES_S_TO_C>("Net_SellCard", InvenItem::RecvSellCardRes, MayBeRefused),
        On<ADD_ESSENCE_RES_S_TO_C>("Net_AddEssence",
                                   [](const auto& recv) { User::AddEssence(recv.Essence, true); }),
        On<ADD_PIECE_RES_S_TO_C>("Net_AddPiece", [](const auto& recv) { User::AddPiece(recv.Piece, true); }),
        On<ADD_MEDAL_RES_S_TO_C>("Net_AddMedal", [](const auto& recv) { User::AddMedal(recv.Medal, true); }),
        On<ADD_SOUL_STONE_RES_S_TO_C>("Net_AddSoulStone",
                                      [](const auto& recv) { User::AddSoulStone(recv.SoulStone, true); }),
        On<ADD_PETSLOT_RES_S_TO_C>("Net_AddPetSlot", Net_AddPetSlot, MayBeRefused),
    });

    // Growing heroes, crafting
    AddHandlers({
        On<UPGRADE_UNIT_RES_S_TO_C>("Net_UpgradeUnit", Net_UpgradeUnit, MayBeRefused),
        On<EVOLUTION_UNIT_RES_S_TO_C>("Net_EvolutionUnit", UnitEvolution::RecvUnitEvolutionRes, MayBeRefused),
        On<SUCCESSION_UNIT_RES_S_TO_C>("Net_SuccessionUnit", UnitSuccession::RecvUnitSuccesionRes,
                                       MayBeRefused),
        On<TRANSCENDENCE_UNIT_RES_S_TO_C>("Net_TranscendenceUnit",
                                          UnitTranscendence::RecvUnitTranscendenceRes, MayBeRefused),
        On<UNIT_ENCHANT_RES_S_TO_C>("Net_UnitEnchant", UnitEnchant::RecvUnitEnchantRes, MayBeRefused),
        On<UNIT_SKILL_LV_UP_RES_S_TO_C>("Net_UnitSkillLvUp", UnitProfile::RecvUnitSkillLvUp, MayBeRefused),
        On<ITEM_MAKE_RES_S_TO_C>("Net_ItemMake", CpUI_ItemMake_Popup::RecvItemMake,
                                 {.strLog = "Net_ItemMake"}),
        On<ITEM_UPGRADE_RES_S_TO_C>("Net_ItemUpgrade", ItemUpgrade::RecvItemUpgrade, MayBeRefused),
        On<ITEM_DISMANTLE_RES_S_TO_C>("Net_ItemDismantle", ItemDismantle::RecvItemDismantle,
                                      {.release = NothingWaits, .strLog = "Net_ItemDismantle"}),
        On<ITEM_USE_RANDOMBOX_RES_S_TO_C>("Net_ItemUseRandomBox", TooltipItem::RecvUseRandomBoxRes,
                                          MayBeRefused),
        On<ITEM_USE_VIPEXP_RES_S_TO_C>("Net_ItemUseVipExp", TooltipItem::RecvUseVipExpRes),
        On<CARD_MIX_RES_S_TO_C>("Net_CardMix", CardMix::RecvCardMix, MayBeRefused),
        On<SOUL_STONE_MIX_RES_S_TO_C>("Net_SoulStoneMix", SoulStoneMix::RecvSoulStoneMix, MayBeRefused),
    });

    // Stages, and news of the player
    AddHandlers({
        On<UPDATE_COMMENT_RES_S_TO_C>("Net_UserUpdateComment", UserProfile::RecvUpdateComment),
        On<ADD_STAGE_RES_S_TO_C>("Net_AddStage", User::RecvAddStage),
        On<USER_DATA_UPDATE_RES_S_TO_C>("Net_UserDataUpdate", User::RecvUserData),
        On<USER_HERO_SUMMON_UPDATE_RES_S_TO_C>("Net_UserHeroSummonUpdate", User::RecvUserHeroSummonData),
        On<TUTORIAL_RES_S_TO_C>("Net_UserUpdateTutorial", Tutorial::RecvTutorial, MayBeRefused),
        On<TUTORIAL_IGNORE_QUATER_RES_S_TO_C>("Net_UserUpdateTutorial_IgnoreQuater",
                                              Tutorial::RecvTutorial_IgnoreQuater, MayBeRefused),
        On<ENTER_STAGE_RES_S_TO_C>("Net_EnterStageRes", Stage::RecvEnterStageRes),
        On<EXPLORE_EVENT_RES_S_TO_C>("Net_ExploreEventRes", Stage::RecvExploreEventRes),
        On<LEAVE_STAGE_RES_S_TO_C>("Net_LeaveStageRes", Stage::RecvLeaveStageRes),
        On<STAGE_LV_MAX_REWARD_RES_S_TO_C>("Net_StageLvMaxRewardRes", Stage::RecvStageLvMaxRewardRes),
        On<RETRY_ENDLESS_DUNGEON_RES_S_TO_C>("Net_RetryEndlessDungeonRes", Stage::RecvRetryEndlessDungeonRes),
        On<RETRY_RAID_RES_S_TO_C>("Net_RetryRaidRes", Stage::RecvRetryRaidRes),
        On<ENTER_NEXT_FLOOR_RES_S_TO_C>("Net_EnterNextFloorRes", Stage::RecvEnterNextFloorRes),
        On<CONTINUE_STAGE_RES_S_TO_C>("Net_ContinueStageRes", Stage::RecvContinueStageRes),
        On<ACT_BOSS_TAKEOFF_RES_S_TO_C>("Net_ActBossTakeoffRes", Stage::RecvActBossTakeoffRes),
        On<BATTLE_REWARD_RES_S_TO_C>("Net_BattleRewardRes", Stage::RecvBattleRewardRes,
                                     {.release = LeaveBattle}),
    });

    // What units do in the real-time raid
    AddHandlers({
        On<ACT_MOVE_RES_S_TO_C>("Net_ActMoveToPosRes", RealTimeRaid::RecvActMoveToPosRes),
        On<ACT_ACTION_RES_S_TO_C>("Net_ActActionRes", RealTimeRaid::RecvActActionRes),
        On<ACT_FIRE_BULLET_RES_S_TO_C>("Net_ActFireBulletRes", RealTimeRaid::RecvActFireBulletRes),
        On<ACT_ATTACK_HIT_RES_S_TO_C>("Net_ActAttackRes", RealTimeRaid::RecvActAttackRes),
        On<ACT_SKILL_HIT_RES_S_TO_C>("Net_ActSkillRes", RealTimeRaid::RecvActSkillRes),
        On<ACT_SKILL_HIT_LIST_RES_S_TO_C>("Net_ActSkillListRes", RealTimeRaid::RecvActSkillListRes),
        On<ACT_BUFF_ADD_RES_S_TO_C>("Net_ActBuffAddRes", Net_ActBuffAddRes),
        On<ACT_BUFF_REMOVE_RES_S_TO_C>("Net_ActBuffRemoveRes", Net_ActBuffRemoveRes),
    });

    // Hall of heroes
    AddHandlers({
        On<CREATE_BATTLE_ROOM_RES_S_TO_C>("Net_CreateBattleRoomRes", BattleRecord::RecvCreateBattleRoomRes),
        On<ENTER_BATTLE_ROOM_RES_S_TO_C>("Net_EnterBattleRoomRes", BattleRecord::RecvEnterBattleRoomRes),
        On<BATTLE_ROOM_MSG_RES_S_TO_C>("Net_BattleRoomMsgRes", BattleRecord::RecvBattleRoomMsgRes),
        On<BATTLE_ROOM_UPDATE_RES_S_TO_C>("Net_BRUserDataRes", BattleRecord::RecvBRUserDataRes),
        {"Net_BRInfoHeaderRes", LINE::GAME, MSGT_BATTLE::_BR_INFO_HEADER_RES_S_TO_C, Nothing},
        On<BATTLE_ROOM_INFO_RES_S_TO_C>("Net_BRInfoRes", BattleRecord::RecvBRInfoRes),
        On<BATTLE_RECORD_REWARD_RES_S_TO_C>("Net_BattleRecordRewardRes",
                                            BattleRecord::RecvBattleRecordRewardRes),
        On<BATTLE_RECORD_ALL_REWARD_RES_S_TO_C>("Net_BattleRecordAllRewardRes",
                                                BattleRecord::RecvBattleRecordAllRewardRes),
        On<SUMMON_HERO_RES_S_TO_C>("Net_SummonHeroRes", BattleRecord::RecvSummonHeroRes),
        On<RESET_SUMMON_COUNT_RES_S_TO_C>("Net_ResetSummonCountRes", BattleRecord::RecvResetSummonCountRes),
        On<RESET_SUMMON_COOL_DOWN_RES_S_TO_C>("Net_ResetSummonCooldownRes",
                                              BattleRecord::RecvResetSummonCooldownRes),
        On<RESET_SUMMON_LEVEL_RES_S_TO_C>("Net_ResetSummonLevelRes", BattleRecord::RecvResetSummonLevelRes),
        On<SHOW_SUMMON_REWARD_RES_S_TO_C>("Net_ShowSummonRewardRes", BattleRecord::RecvShowSummonRewardRes),
        On<RECEIVE_SUMMON_REWARD_RES_S_TO_C>("Net_ReceiveSummonRewardRes",
                                             BattleRecord::RecvReceiveSummonRewardRes),
        On<ENTER_BATTLE_ARENA_QUEUE_RES_S_TO_C>("Net_EnterBattleArenaQueueRes",
                                                [](const auto&) { UIMgr::Show(eUI::Battle, 3); }),
    });

    // Quests, friends, parties, notes, gifts, bounties, comments on heroes
    AddHandlers({
        On<VISIT_USER_RES_S_TO_C>("Net_VisitUserRes", Friend::RecvVisitUserRes, {.hide = eHide::Before}),
        On<UPDATE_PARTYINFO_RES_S_TO_C>("Net_UpdatePartyInfoRes", Party::RecvUpdatePartyInfo, MayBeRefused),
        On<QUEST_UPDATE_RES_S_TO_C>("Net_QuestUpdateRes", Quest::RecvQuestUpdateRes),
        On<QUEST_REWARD_RES_S_TO_C>("Net_QuestRewardRes", Quest::RecvQuestRewardRes,
                                    {.release = CpUI_QuestMent::Close}),
        On<QUEST_UPDATE_CHAPTER_S_TO_C>("Net_QuestUpdateChapterRes", Quest::RecvQuestUpdateChapterRes),
        On<FIND_FRIEND_RES_S_TO_C>("Net_FindFriendRes", Friend::RecvFindFriendRes),
        On<INVITE_FRIEND_RES_S_TO_C>("Net_InviteFriendRes", Friend::RecvInviteFriendRes),
        On<ACCEPT_FRIEND_RES_S_TO_C>("Net_AcceptFriendRes", Friend::RecvAcceptFriendRes, MayBeRefused),
        On<REJECT_FRIEND_RES_S_TO_C>("Net_RejectFriendRes", Friend::RecvRejectFriendRes, MayBeRefused),
        On<DELETE_FRIEND_RES_S_TO_C>("Net_DeleteFriendRes", Friend::RecvDeleteFriendRes, MayBeRefused),
        On<HCOIN_TO_FRIEND_RES_S_TO_C>("Net_HCoinToFriendRes", Friend::RecvHCoinToFriendRes, MayBeRefused),
        On<EXPLORE_WITH_FRIEND_RES_S_TO_C>("Net_ExploreWithFriendRes", Friend::RecvExploreWithFriendRes,
                                           {.strLog = "Net_ExploreWithFriendRes"}),
        On<EXPLORER_INFO_RES_S_TO_C>("Net_ExplorerInfoRes", Party::RecvExplorerInfoRes,
                                     {.strLog = "Net_ExploreWithFriendRes"}),
        On<FIND_EXPLORER_RES_S_TO_C>("Net_FindExplorerRes", Friend::RecvFindExplorerRes,
                                     {.hide = eHide::Before}),
        On<INSERT_NOTE_RES_S_TO_C>("Net_InsertNoteRes", Note::RecvInsertNoteRes),
        On<DELETE_NOTE_RES_S_TO_C>("Net_DeleteNoteRes", Note::RecvDeleteNoteRes),
        On<SEND_GIFT_RES_S_TO_C>("Net_SendGiftRes", Gift::RecvSendGiftRes),
        On<RECEIVE_GIFT_RES_S_TO_C>("Net_ReceiveGiftRes", Gift::RecvReceiveGiftRes),
        On<RECEIVE_ALL_GIFTS_RES_S_TO_C>("Net_ReceiveAllGiftsRes", Gift::RecvReceiveAllGiftsRes,
                                         {.hide = eHide::Before}),
        On<ADD_GIFT_RES_S_TO_C>("Net_AddGiftRes", Gift::AddGiftRes),
        On<WANTEDINFO_RES_S_TO_C>("Net_WantedInfoRes", WantedSys::RecvWantedInfoRes),
        On<WANTED_COUNT_RESET_RES_S_TO_C>("Net_WantedCntResetRes", WantedSys::RecvWantedCntResetRes),
        On<WANTED_ARRESTED_RES_S_TO_C>("Net_WanteArrestedRes", WantedSys::RecvWantedArrestedRes),
        On<CHARBOARD_INFO_RES_S_TO_C>("Net_CharBoardInfoRes", CharBoard::RecvCharBoardInfoRes,
                                      {.hide = eHide::Before}),
        On<CHARBOARD_WRITE_RES_S_TO_C>("Net_CharBoardWriteRes", CharBoard::RecvCharBoardWriteRes,
                                       {.hide = eHide::Before}),
        On<CHARBOARD_RECOMMEND_RES_S_TO_C>("Net_CharBoardRecommendRes", CharBoard::RecvCharBoardRecommendRes,
                                           {.hide = eHide::Before}),
        On<CHARBOARD_DELETE_RES_S_TO_C>("Net_CharBoardDeleteRes", CharBoard::RecvCharBoardDeleteRes,
                                        {.hide = eHide::Before, .only = RES_SUCCESS}),
    });

    // Arena
    AddHandlers({
        On<USER_UPDATE_CLASS_UP_S_TO_C>("Net_UserArenaClassUpdate", User::RecvUpdateArenaClass,
                                        {.strLog = "Net_UserArenaClassUpdate"}),
        On<BATTLE_ARENA_INFO_RES_S_TO_C>("Net_BattleArenaInfoRes", User::RecvBattleArenaData),
        On<ARENA_RANK_INFO_RES_S_TO_C>("Net_ArenaRankInfoRes", BattleArena::RecvArenaRankInfoRes),
        On<INCREASE_BATTLE_ARENA_SCORE_RES_S_TO_C>("Net_IncreaseBattleArenaScoreRes",
                                                   BattleArena::RecvIncreaseArenaScoreRes),
        On<RECEIVE_BATTLE_ARENA_REWARD_RES_S_TO_C>("Net_ReceiveBattleArenaRewardRes",
                                                   BattleArena::RecvReceiveBattleArenaRewardRes),
        On<ARENA_CLASS_UP_RES_S_TO_C>("Net_BattleArenaClassUpRes", BattleArena::RecvBattleArenaClassUpRes),
        On<ARENA_USER_RANK_RES_S_TO_C>("Net_ArenaUserRankRes", BattleArena::RecvBattleArenaUserRankRes),
        On<ARENA_FIND_MATCH_UNIT_RES_S_TO_C>("Net_ArenaFindMatchUnitRes",
                                             BattleArena::RecvBattleArenaFindMatchUnitRes),
        On<ARENA_FIND_MATCH_ITEM_RES_S_TO_C>("Net_ArenaFindMatchItemRes",
                                             BattleArena::RecvBattleArenaFindMatchItemRes),
        On<ARENA_UPDATE_COUNT_RES_S_TO_C>("Net_ArenaUpdateCountRes",
                                          BattleArena::RecvBattleArenaCountUpdateRes),
        On<ARENA_RANK_LIST_RES_S_TO_C>("Net_ArenaRankListRes", BattleArena::RecvBattleArenaRankListRes),
        On<ARENA_USER_INFO_RES_S_TO_C>("Net_ArenaUserInfoRes", BattleArena::RecvBattleArenaUserInfoRes),
        On<ARENA_USER_ITEM_INFO_RES_S_TO_C>("Net_ArenaUserItemInfoRes",
                                            BattleArena::RecvBattleArenaUserItemInfoRes),
        On<ARENA_BATTLE_RECORD_RES_S_TO_C>("Net_ArenaRecordRes", BattleArena::RecvBattleArenaRecordListRes),
        On<ARENA_BATTLE_SEASON_RANK_RES_S_TO_C>("Net_ArenaSeasonRankRes",
                                                BattleArena::RecvBattleArenaSeasonRankListRes),
        On<ARENA_BATTLE_RECORD_ALRAM_RES_S_TO_C>("Net_ArenaRecordAlramRes",
                                                 BattleArena::RecvBattleArenaAlramRes),
        On<ARENA_BATTLE_SEASON_GIFT_RES_S_TO_C>("Net_ArenaSeasonGiftRes",
                                                BattleArena::RecvBattleArenaSeasonGiftRes),
    });

    // Raids, kingdom war, endless dungeon
    AddHandlers({
        On<DEFEATGUIDE_RES_S_TO_C>("Net_ReceiveDefeatGuideRes", Stage::RecvDefeatGuideRewardRes),
        On<RAID_INFO_RES_S_TO_C>("Net_RaidInfoRes", Net_RaidInfoRes),
        On<TOTAL_RAID_RANK_INFO_RES_S_TO_C>("Net_TotalRaidRankInfoRes", BattleInfo::RecvTotalRaidRankInfoRes),
        On<FRIEND_RAID_RANK_INFO_RES_S_TO_C>("Net_FriendRaidRankInfoRes",
                                             BattleInfo::RecvFriendRaidRankInfoRes),
        On<RECEIVE_RAID_REWARD_RES_S_TO_C>("Net_ReceiveRaidRewardRes", AreaMap::RecvReceiveRaidRewardRes),
        On<INDUN_UPDATE_COUNT_RES_S_TO_C>("Net_InDunUpdateCountRes", Net_InDunUpdateCountRes,
                                          {.only = RES_SUCCESS}),
        On<KINGDOM_WAR_INFO_RES_S_TO_C>("Net_KingdomWarInfoRes", User::RecvKingdomWarData),
        On<KINGDOM_WAR_RANK_INFO_RES_S_TO_C>("Net_KingdomWarRankInfoRes",
                                             BattleInfo::RecvKingdomWarRankInfoRes),
        On<KINGDOM_WAR_AREA_INFO_RES_S_TO_C>("Net_KingdomWarAreaInfoRes", AreaMap::RecvKingdomWarAreaInfoRes),
        On<RECEIVE_KINGDOM_WAR_REWARD_RES_S_TO_C>("Net_ReceiveKingdomWarRewardRes",
                                                  AreaMap::RecvReceiveKingdomWarRewardRes),
        On<ENDLESS_DUNGEON_INFO_RES_S_TO_C>("Net_EndlessDungeonInfoRes", Net_EndlessDungeonInfoRes),
        On<TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C>("Net_TotalEndlessDungeonRankInfoRes",
                                                       EndlessDungeon::RecvTotalEndlessDungeonRankInfoRes),
        On<FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C>("Net_FriendEndlessDungeonRankInfoRes",
                                                        EndlessDungeon::RecvFriendEndlessDungeonRankInfoRes),
        On<RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C>("Net_ReceiveEndlessDungeonRewardRes",
                                                      EndlessDungeon::RecvReceiveEndlessDungeonRewardRes),
        On<INDUN_ENTER_WAIT_RES_S_TO_C>("Net_InDunEnterWaitRes", RealTimeRaid::RecvEnterWait),
        On<INDUN_LEAVE_DUNGEON_RES_S_TO_C>("Net_InDunLeaveDungeonRes", RealTimeRaid::LeaveDungeonRes),
        On<INDUN_MASTER_INFO_RES_S_TO_C>("Net_InDunMasterInfoRes", RealTimeRaid::RecvMasterInfo),
        On<INDUN_ENTER_RES_S_TO_C>("Net_InDunEnterRes", RealTimeRaid::EnterRealTimeRaid),
        On<INDUN_READY_COMPLETE_RES_S_TO_C>("Net_InDunReadyCompleteRes", Nothing),
        On<INDUN_START_BATTLE_RES_S_TO_C>("Net_InDunStartBattleRes", RealTimeRaid::StartBattle),
        On<INDUN_END_RES_S_TO_C>("Net_InDunEndRes", Nothing),
    });

    // Chat and notices
    AddHandlers({
        On<MAINTENANCE_NOTICE_S_TO_C>(
            "Net_Notice",
            [](const auto& recv) { NoticeMgr::Show(true, "", recv.nMin, CpUI_Notice::eNoticeType::Auto); }),
        On<MESSAGE_NOTICE_S_TO_C>("Net_NoticeMessage",
                                  [](const auto& recv) {
                                      // The words come from the server, so the minutes are 0.
                                      // MAINTENANCE_NOTICE_S_TO_C does the opposite: it passes an
                                      // empty text and the minutes, and shows the notice as Auto
                                      // instead of Manual.
                                      NoticeMgr::Show(true, ToText(recv.szMessage), 0,
                                                      CpUI_Notice::eNoticeType::Manual);
                                  }),
        On<GUILD_CHAT_INFO_RES_S_TO_C>("Net_GuildChatInfoRes", Chatting::RecvGuildChattingInfoRes),
        On<CONNECT_RES_S_TO_C>("Net_Chat_ConnectRes", Chatting::RecvChatInfo,
                               {.only = RES_SUCCESS, .strFailure = "Can't Connect Chatting Server"}),
        On<CHANGE_CHANNEL_RES_S_TO_C>("Net_Chat_ChangeChanel", Chatting::Recv_ChatChanel_Change,
                                      {.only = RES_SUCCESS, .strFailure = "Can't Change Chat Chanel"}),
        On<NOTICE_MSG_S_TO_C>("Net_Chat_NoticeRes", Chatting::RecvNoticeMsg,
                              {.strLog = "Net_Chat_NoticeRes"}),
        On<BROADCASTING_MSG_S_TO_C>("Net_Chat_BroadCastingRes", Chatting::RecvBroadCastingMsg),
        On<CHAT_GUILD_CONNECT_RES_S_TO_C>("Net_Guild_Chat_ConnetRes", Net_Guild_Chat_ConnetRes),
        On<CHAT_GUILD_DISCONNECT_RES_S_TO_C>("Net_Chat_DisconnectGuildChannel",
                                             Net_Chat_DisconnectGuildChannel),
    });

    // Guild
    AddHandlers({
        On<GUILD_INFO_RES_S_TO_C>("Net_GuildInfo", Net_GuildInfo,
                                  {.hide = eHide::Before,
                                   .texts = {{RES_GUILD_CREATE_FAILED, "STR_MSG_GUILD29"},
                                             {RES_GUILD_NAME_ORVERLAP, "STR_MSG_GUILD27"},
                                             {RES_NEED_MORE_FOUND, "STR_MSG_GUILD05"},
                                             {RES_GUILD_NAME_UNSERVICEABILITY, "STR_MSG_GUILD38"}}}),
        On<GUILD_RECOMMEND_RES_S_TO_C>("Net_GuildRecommend", Guild::RecvGuildRecommend,
                                       {.only = RES_SUCCESS}),
        On<GUILD_JOIN_RES_S_TO_C>("Net_GuildJoin", Guild::RecvGuildJoin, {.hide = eHide::Before}),
        On<GUILD_JOIN_CANCLE_RES_S_TO_C>("Net_GuildJoinCancle",
                                         [](const auto&) { Guild::RecvGuildJoinCancle(); },
                                         {.hide = eHide::Before, .only = RES_GUILD_JOIN_CANCLE_SUCCESS}),
        On<GUILD_STATE_CHANGE_RES_S_TO_C>("Net_GuildStateChange", Guild::RecvGuildStateChange,
                                          {.hide = eHide::Before, .only = RES_GUILD_STATE_CHANGE_SUCCESS}),
        On<GUILD_ACCEPT_RES_S_TO_C>("Net_GuildAccept", Guild::RecvGuildAccept,
                                    {.hide = eHide::Before,
                                     .only = RES_GUILD_ACCEPT_SUCCESS,
                                     .texts = {{RES_GUILD_ACCEPT_FAILED, "STR_MSG_GUILD39"}}}),
        On<GUILD_REFUSAL_RES_S_TO_C>("Net_GuildRefusal", Guild::RecvGuildRefusal,
                                     {.hide = eHide::Before, .only = RES_GUILD_REFUSAL_SUCCESS}),
        On<GUILD_SECEDE_RES_S_TO_C>("Net_GuildSecede", Guild::RecvGuildSecede, {.hide = eHide::Before}),
        On<GUILD_INTRODUCE_CHANGE_RES_S_TO_C>(
            "Net_GuildIntroduceChange", Guild::RecvGuildIntroduce,
            {.hide = eHide::Before, .only = RES_GUILD_INTRODUCE_CHANGE_SUCCESS}),
        On<GUILD_NOTICE_CHANGE_RES_S_TO_C>("Net_GuildNoticeChange", Guild::RecvGuildNotice,
                                           {.hide = eHide::Before, .only = RES_GUILD_NOTICE_CHANGE_SUCCESS}),
        On<GUILD_MEMBER_KICK_RES_S_TO_C>("Net_GuildMemberKick", Guild::RecvGuildMemberKick,
                                         {.hide = eHide::Before, .only = RES_GUILD_MEMBER_KICK_SUCCESS}),
        On<GUILD_GRADE_CHANGE_RES_S_TO_C>("Net_GuildGradeChange", Guild::RecvGuildGradeChange,
                                          {.hide = eHide::Before, .only = RES_GUILD_GRADE_CHANGE_SUCCESS}),
        On<GUILD_SERVER_NOTICE_RES_S_TO_C>("Net_GuildServerNotice", Guild::RecvGuildServerNotice),
        On<GUILD_ATTEND_RES_S_TO_C>("Net_GuildAttend", [](const auto&) { Guild::RecvGuildAttend(); },
                                    {.hide = eHide::Before,
                                     .only = RES_GUILD_ATTEND_SUCCESS,
                                     .texts = {{RES_GUILD_ATTEND_FAILED, "STR_MSG_GUILD48"}}}),
        On<GUILD_ATTEND_REWARD_RES_S_TO_C>("Net_GuildAttendReward", Guild::RecvGuildAttendReward,
                                           {.hide = eHide::Before,
                                            .only = RES_GUILD_ATTEND_REWARD_SUCCESS,
                                            .texts = {{RES_GUILD_ATTEND_REWARD_FAILED, "STR_MSG_GUILD49"}}}),
        On<GUILD_CONTRIBUTE_RES_S_TO_C>("Net_GuildContribute", Guild::RecvGuildContribute,
                                        {.hide = eHide::Before,
                                         .only = RES_GUILD_CONTRIBUTE_SUCCESS,
                                         .texts = {{RES_GUILD_CONTRIBUTE_MORE_COST, "STR_MSG_GUILD56"},
                                                   {RES_GUILD_CONTRIBUTE_FAILED, "STR_MSG_GUILD50"}}}),
        On<GUILD_UPDATE_EXP_POINT_RES_S_TO_C>(
            "Net_GuildUpdateExpPoint", Guild::RecvGuildUpdateExpPoint,
            {.hide = eHide::Before, .only = RES_GUILD_UPDATE_EXP_POINT_SUCCESS}),
        On<GUILD_UPDATE_REPUTE_RES_S_TO_C>("Net_GuildUpdateRepute", Guild::RecvGuildUpdateRepute,
                                           {.hide = eHide::Before, .only = RES_GUILD_UPDATE_REPUTE_SUCCESS}),
        On<GUILD_WAR_MATCHING_RES_S_TO_C>("Net_GuildMatching", Net_GuildMatching,
                                          {.texts = {{RES_GUILD_MATCHING_SUNDAY, "STR_GUILDWAR_MSG14"},
                                                     {RES_GUILD_WAR_MATCHING_MORE_NUM, "STR_GUILD79"}}}),
        On<GUILD_SKILL_RESET_RES_S_TO_C>("Net_GuildSkillReset", Guild::RecvGuildSkillReset,
                                         {.hide = eHide::Before,
                                          .only = RES_GUILD_SKILL_RESET_SUCCESS,
                                          .texts = {{RES_GUILD_SKILL_RESET_MORE_COST, "STR_MSG_GUILD59"}}}),
        On<GUILD_SKILL_UP_RES_S_TO_C>("Net_GuildSkillUp", Guild::RecvGuildSkillUp,
                                      {.hide = eHide::Before,
                                       .only = RES_GUILD_SKILL_UP_SUCCESS,
                                       .texts = {{RES_GUILD_SKILL_UP_MORE_GP, "STR_MSG_GUILD59"},
                                                 {RES_GUILD_SKILL_UP_MORE_SP, "STR_MSG_GUILD58"}}}),
        On<GUILD_LV_UP_RES_S_TO_C>("Net_GuildLvUp", Guild::RecvGuildLvUp,
                                   {.hide = eHide::Before,
                                    .only = RES_GUILD_LV_UP_SUCCESS,
                                    .texts = {{RES_GUILD_LV_UP_MORE_EXP, "STR_MSG_GUILD60"}}}),
        On<GUILD_RAID_ENTER_RES_S_TO_C>("Net_GuildRaidEnterRes", Guild::RecvGuild_RaidEnterRes,
                                        {.hide = eHide::Before, .only = RES_SUCCESS}),
        On<GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C>("Net_GuildInitRemainRaidCntRes",
                                                  Guild::RecvGuild_InitRemainRaidCntRes,
                                                  {.hide = eHide::Before, .only = RES_SUCCESS}),
        On<GUILD_RANK_RES_S_TO_C>("Net_GuildRankDataRes", Guild::RecvGuildRankData,
                                  {.hide = eHide::Before, .only = RES_GUILD_RANK_DATA_SUCCESS}),
        On<GUILD_RAID_POINT_UPDATE_RES_S_TO_C>(
            "Net_GuildRaidPointUpdate", Guild::RecvGuildRaidPointUpdate,
            {.hide = eHide::Before, .only = RES_GUILD_RAID_POINT_UPDATE_SUCCESS}),
        On<GUILD_WAR_BATTLEROOM_RES_S_TO_C>(
            "Net_GuildBattleRoom", Guild::RecvGuildWarBattleRoom,
            {.hide = eHide::Before, .only = RES_GUILD_BATTLE_ROOM_DATA_SUCCESS}),
        On<GUILD_LOG_WAR_RESULT_RES_S_TO_C>("Net_GuildWarLog", Net_GuildWarLog, {.hide = eHide::Before}),
        On<GUILD_RAID_RANK_RES_S_TO_C>("Net_GuildRaidRankDataRes", Guild::RecvGuildRaidRankData,
                                       {.hide = eHide::Before, .only = RES_GUILD_RAID_RANK_DATA_SUCCESS}),
        On<GUILD_WAR_MATCH_PARTY_RES_S_TO_C>("Net_GuildWarEnemyPartyRes", Guild::RecvGuildWarMatchParty,
                                             {.only = RES_SUCCESS}),
        On<GUILD_WAR_MATCH_ITEM_RES_S_TO_C>("Net_GuildWarEnemyPartyItemRes",
                                            Guild::RecvGuildWarMatchPartyItem, {.only = RES_SUCCESS}),
        On<GUILD_WAR_ENEMY_CHECK_RES_S_TO_C>("Net_GuildWarEnemyCheckRes", Guild::RecvGuildWarEnemyCheckData,
                                             {.hide = eHide::Before}),
        On<GUILD_WAR_REWARD_RES_S_TO_C>("Net_GuildWarRewardRes", Guild::RecvGuildWarReward,
                                        {.hide = eHide::Before,
                                         .only = RES_GUILD_WAR_REWARD_SUCCESS,
                                         .texts = {{RES_ITEM_INVEN_NEED_EMPTY_SLOT, "HT_STORE_12_1"},
                                                   {RES_GUILD_WAR_REWARD_FAILED, "STR_GUILDWAR_MSG016"}}}),
        On<GUILD_RAID_REWARD_RES_S_TO_C>("Net_GuildRaidRewardRes", Guild::RecvGuildRaidReward,
                                         {.hide = eHide::Before,
                                          .only = RES_GUILD_RAID_REWARD_SUCCESS,
                                          .texts = {{RES_GUILD_RAID_REWARD_FAILED, "STR_GUILDWAR_MSG016"}}}),
        On<GUILD_BOARD_INFO_RES_S_TO_C>("Net_GuildBoardInfoRes", GuildBoard::RecvGuildBoardInfoRes,
                                        {.hide = eHide::Before}),
        On<GUILD_BOARD_WRITE_RES_S_TO_C>("Net_GuildBoardWriteRes", GuildBoard::RecvGuildBoardWriteRes,
                                         {.hide = eHide::Before}),
        On<GUILD_BOARD_DELETE_RES_S_TO_C>("Net_GuildBoardDeleteRes", GuildBoard::RecvGuildBoardDeleteRes,
                                          {.hide = eHide::Before}),
        On<GUILD_BOARD_NOTICE_RES_S_TO_C>("Net_GuildBoardNoticeRes", GuildBoard::RecvGuildBoardNoticeRes,
                                          {.hide = eHide::Before}),
    });

    // Account, store, timed rewards, profile
    AddHandlers({
        On<USER_QUADRUPLE_RES_S_TO_C>("Net_QuadRupleUpdate", User::RecvUpdateQuadRuple),
        On<REGISTRATIONID_RES_S_TO_C>("Net_RegistrationIdRes", Nothing),
        On<GOLDTREE_TAKE_RES_S_TO_C>(
            "Net_GoldTreeTakeRes", GoldTree::RecvGoldTreeTakeRes,
            {.texts = {{RES_FAILED, "STR_MSG_CONNECTINGREWARD00"}}, .release = NothingWaits}),
        On<SERVER_TIME_RES_S_TO_C>("Net_ServerTimeRes", User::ServerTimeRes),
        On<USER_ACCOUNT_CHANGE_RES_S_TO_C>("Net_AccountChangeRes", Net_AccountChangeRes),
        On<LABYRINTH_DUNGEON_DATA_S_TO_C>(
            "Net_RabyrinthDungeonData",
            [](const auto& recv) { User::data.labyrinth_clear_data = recv.nDungeonClearData; }, MayBeRefused),
        On<GOOGLEPLAY_DATA_RES_S_TO_C>("Net_GooglePlayDataRes",
                                       [](const auto& recv) {
                                           // Asked when the reply arrives, not when the request
                                           // was sent: whoever has signed out of Google Play in
                                           // between doesn't get the data into his record. The
                                           // reply then passes without a notice.
                                           if (GamesService::IsSignedIn()) User::RecvGoogleData(recv);
                                       }),
        On<GOOGLEPLAY_QUEST_DATA_RES_S_TO_C>("Net_GooglePlayQuestDataRes",
                                             [](const auto& recv) {
                                                 // The same condition as for the data above. Quest
                                                 // data comes in a message of its own, so it has to
                                                 // ask for itself whether the player is signed in at
                                                 // that moment.
                                                 if (GamesService::IsSignedIn())
                                                     User::RecvGoogleQuestData(recv);
                                             }),
        On<BUY_UNIT_CAN_RES_S_TO_C>("Net_CanBuyUnit", Book::RecvCanBuyUnit),
        On<BUY_UNIT_RES_S_TO_C>("Net_BuyUnit", Book::RecvBuyUnit),
        On<LEADER_UNIT_UPDATE_RES_S_TO_C>("Net_LeaderUnitUpdateRes", UserProfile::RecvUpdateLeaderUnitRes),
        On<CONNECTREWARD_TAKE_RES_S_TO_C>("Net_ConnectRewardTakeRes", ConnectReward::RecvConnectRewardTakeRes,
                                          MayBeRefused),
        On<MAKE_PIECE_RES_S_TO_C>("Net_MakePieceRes", TooltipItem::RecvMakePiece),
        On<MEDAL_UPGRADE_RES_S_TO_C>("Net_MedalUpgradeRes", MedalUpgrade::RecvItemUpgrade, MayBeRefused),
        On<VIP_UPDATE_RES_S_TO_C>("Net_VipUpdateRes", User::RecvVipUpdateRes),
        On<VIP_REWARD_RES_S_TO_C>("Net_VipRewardRes", Nothing),
        On<AREA_GIFT_RES_S_TO_C>("Net_AreaGift", WorldMap::RecvAreaGift),
        On<MILEAGE_GIFT_RES_S_TO_C>("Net_MileageGift", Store::RecvMileageGift),
        On<COUPON_RES_S_TO_C>("Net_CouponRewardRes", Nothing,
                              {.texts = {{RES_SUCCESS, "STR_COUPON_DES_02"},
                                         {RES_WRONG_NUMBER, "STR_COUPON_DES_03"},
                                         {RES_USED_COUPON, "STR_COUPON_DES_04"},
                                         {RES_COUPON_EXPIRED, "STR_COUPON_DES_05"}}}),
        On<USE_STORE_RES_S_TO_C>("Net_UseStoreRes", Store::RecvUseStoreRes, MayBeRefused),
        On<USE_STORE_GACHA_RES_S_TO_C>("Net_UseStoreGachaRes", Store::RecvUseStoreGachaRes, MayBeRefused),
        On<USE_STORE_GACHA_11_RES_S_TO_C>("Net_UseStoreGacha11Res", Store::RecvUseStoreGacha11Res,
                                          MayBeRefused),
        On<CHECK_SUBSCRIBE_RES_S_TO_C>("Net_CheckSubscribeRes", Store::RecvCheckSubscribeRes, OrLogged),
        On<REFRESH_STORE_GACHA_RES_S_TO_C>("Net_RefreshStoreGachaRes", RefreshStore::RecvStoreGacha,
                                           OrLogged),
        On<REFRESH_STORE_BUY_RES_S_TO_C>("Net_RefreshStoreBuyRes", RefreshStore::RecvBuyItem, OrLogged),
        On<REFRESH_STORE_RENEWAL_RES_S_TO_C>("Net_RefreshStoreRenewalRes", RefreshStore::RecvRenewalItem,
                                             OrLogged),
        On<USE_ADVERTISE_RES_S_TO_C>("Net_UseAdvertiseRes", Store::RecvUseAdevertiseRes, OrLogged),
    });

    // New options for an item
    AddHandlers({
        On<ITEM_RESET_OPTION_RES_S_TO_C>("Net_ItemResetOption", Net_ItemResetOption, MayBeRefused),
    });
}

}
