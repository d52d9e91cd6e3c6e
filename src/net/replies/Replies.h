/*
 * Declares the functions that receive the server's replies, grouped by the source file that
 * defines them. Each takes one record by const reference and returns nothing, so a handler has to
 * deal with a refusal itself, as the caller can't learn of it. The record's type tells which reply
 * it is for, and a result code inside it may split that further.
 */
#pragma once

#include "net/protocol/BattleAction.h"
#include "net/protocol/BattleRoom.h"
#include "net/protocol/Card.h"
#include "net/protocol/Chat.h"
#include "net/protocol/EndlessDungeon.h"
#include "net/protocol/Friend.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Guild.h"
#include "net/protocol/Item.h"
#include "net/protocol/Login.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Note.h"
#include "net/protocol/Party.h"
#include "net/protocol/Raid.h"
#include "net/protocol/SoulStone.h"
#include "net/protocol/Unit.h"
#include "net/protocol/User.h"

// The handlers that do more than to hand a reply on. HandlerTable.cpp says when they get it.

namespace Net {

// LoginReplies.cpp: from the login to the game server, and how a session ends
void Net_Login(const LOGIN_RES_S_TO_C& recv);
void Net_Register(const REGIST_RES_S_TO_C& recv);
void Net_SelectKingdom(const SELECT_KINGDOM_RES_S_TO_C& recv);
void Net_ServerInfoNotice(const SERVER_INFO_NOTICE_S_TO_C& recv);
void Net_GameVersionCheck(const GAME_VERSION_CHECK_RES_S_TO_C& recv);
void Net_CloseSocketNotice(const CLOSE_SOCKET_NOTICE_S_TO_C& recv);
void Net_AccountChangeRes(const USER_ACCOUNT_CHANGE_RES_S_TO_C& recv);

// LoadChain.cpp: everything about the player, one request after the other
void Net_UserInfo(const USERINFO_RES_S_TO_C& recv);
void Net_PartyInfo(const PARTYINFO_RES_S_TO_C& recv);
void Net_UnitInven(const UNITINVEN_RES_S_TO_C& recv);
void Net_PetInven(const PETINVEN_RES_S_TO_C& recv);
void Net_ItemInven(const ITEMINVEN_RES_S_TO_C& recv);
void Net_CardInven(const CARDINVEN_RES_S_TO_C& recv);
void Net_PieceInven(const PIECEINVEN_RES_S_TO_C& recv);
void Net_SoulStoneInven(const SOULSTONEINVEN_RES_S_TO_C& recv);
void Net_FriendInfo(const FRIENDINFO_RES_S_TO_C& recv);
void Net_GiftInfo(const GIFTINFO_RES_S_TO_C& recv);
void Net_NoteInfo(const NOTEINFO_RES_S_TO_C& recv);
void Net_BattleRoomTicket(const BATTLE_ROOM_TICKET_INFO_RES_S_TO_C& recv);

// PossessionReplies.cpp
void Net_AddUnit(const ADD_UNIT_RES_S_TO_C& recv);
// The five replies about places differ only in the count that they set; each also brings the new
// gem balance.
void Net_AddUnitSlot(const ADD_UNITSLOT_RES_S_TO_C& recv);
void Net_AddPetSlot(const ADD_PETSLOT_RES_S_TO_C& recv);
void Net_AddItemSlot(const ADD_ITEMSLOT_RES_S_TO_C& recv);
void Net_AddCardSlot(const ADD_CARDSLOT_RES_S_TO_C& recv);
void Net_AddSoulStoneSlot(const ADD_SOUL_STONE_SLOT_RES_S_TO_C& recv);
// Unlike the SP potion below, this one may set a halted automatic replay going again.
void Net_UseApPotion(const USE_AP_POTION_RES_S_TO_C& recv);
void Net_UseSpPotion(const USE_SP_POTION_RES_S_TO_C& recv);
// Serves heroes and pets alike, told apart by what the upgrade window noted.
void Net_UpgradeUnit(const UPGRADE_UNIT_RES_S_TO_C& recv);
// Opens the reward window with the rerolled item, and uses up a ticket if that was the price.
void Net_ItemResetOption(const ITEM_RESET_OPTION_RES_S_TO_C& recv);

// RaidReplies.cpp
void Net_ActBuffAddRes(const ACT_BUFF_ADD_RES_S_TO_C& recv);
// Needs both units looked up in the real-time raid, like its counterpart above.
void Net_ActBuffRemoveRes(const ACT_BUFF_REMOVE_RES_S_TO_C& recv);
void Net_InDunUpdateCountRes(const INDUN_UPDATE_COUNT_RES_S_TO_C& recv);
// One record feeds both the player's raid data and the raid's schedule.
void Net_RaidInfoRes(const RAID_INFO_RES_S_TO_C& recv);
void Net_EndlessDungeonInfoRes(const ENDLESS_DUNGEON_INFO_RES_S_TO_C& recv);

// GuildReplies.cpp: the guild, and its channel in the chat
void Net_GuildInfo(const GUILD_INFO_RES_S_TO_C& recv);
// Two results arrive here, the members' log and that of the wars.
void Net_GuildWarLog(const GUILD_LOG_WAR_RESULT_RES_S_TO_C& recv);
void Net_GuildMatching(const GUILD_WAR_MATCHING_RES_S_TO_C& recv);
// This reply and the next carry byResult instead of nResult, and judge it differently from the
// guild's other replies.
void Net_Guild_Chat_ConnetRes(const CHAT_GUILD_CONNECT_RES_S_TO_C& recv);
void Net_Chat_DisconnectGuildChannel(const CHAT_GUILD_DISCONNECT_RES_S_TO_C& recv);

}
