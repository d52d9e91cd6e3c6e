#pragma once

#include "net/protocol/Card.h"
#include "net/protocol/Item.h"
#include "net/protocol/SoulStone.h"
#include "net/protocol/Unit.h"
#include "player/User.h"

// What the server tells about the player: the handlers of its replies pass them on to these.

namespace User {

void RecvUserInfo(const USERINFO_RES_S_TO_C& recv);
void ServerTimeRes(const SERVER_TIME_RES_S_TO_C& recv);

// Progress and other players, loaded after login
void RecvPartyInfo(const PARTYINFO_RES_S_TO_C& recv);
void RecvStageInfo(const STAGEINFO_RES_S_TO_C& recv);
void RecvAddStage(const ADD_STAGE_RES_S_TO_C& recv);
void RecvQuestInfo(const QUESTINFO_RES_S_TO_C& recv);
void RecvFriendInfo(const FRIENDINFO_RES_S_TO_C& recv);
void RecvGiftInfo(const GIFTINFO_RES_S_TO_C& recv);
void RecvNoteInfo(const NOTEINFO_RES_S_TO_C& recv);

// Possessions, loaded after login: heroes first, then items, then cards, so that each finds who holds it
void RecvUnitData(const UNITINVEN_RES_S_TO_C& recv);
void RecvPetData(const PETINVEN_RES_S_TO_C& recv);
void RecvItemData(const ITEMINVEN_RES_S_TO_C& recv);
void RecvCardData(const CARDINVEN_RES_S_TO_C& recv);
void RecvEssenceData(const ESSENCEINVEN_RES_S_TO_C& recv);
void RecvPieceData(const PIECEINVEN_RES_S_TO_C& recv);
void RecvMedalData(const MEDALINVEN_RES_S_TO_C& recv);
void RecvSoulScrollData(const SOULSCROLL_RES_S_TO_C& recv);
void RecvSoulStoneData(const SOULSTONEINVEN_RES_S_TO_C& recv);

// Records of the game modes
void RecvOptionInfo(const OPTIONINFO_RES_S_TO_C& recv);
void RecvBattleArenaData(const BATTLE_ARENA_INFO_RES_S_TO_C& recv);
void RecvUpdateArenaClass(const USER_UPDATE_CLASS_UP_S_TO_C& recv);
void RecvRaidData(const RAID_INFO_RES_S_TO_C& recv);
void RecvKingdomWarData(const KINGDOM_WAR_INFO_RES_S_TO_C& recv);
void RecvEndlessDungeonData(const ENDLESS_DUNGEON_INFO_RES_S_TO_C& recv);
void RecvTrialTowerInfo(const TRIAL_TOWER_INFO_RES_S_TO_C& recv);
void RecvAttendanceInfo(const ATTENDANCE_INFO_RES_S_TO_C& recv);
void RecvHeroStoneInfo(const HERO_STONE_INFO_RES_S_TO_C& recv);
void RecvUserHeroSummonData(const USER_HERO_SUMMON_UPDATE_RES_S_TO_C& recv);
void RecvGuildDataInfo(const GUILD_DATA_INFO_RES_S_TO_C& recv);
void RecvRefreshStoreInfo(const REFRESH_STORE_INFO_RES_S_TO_C& recv);
void RecvPeriodGoodsInfo(const PERIODGOODSINFO_RES_S_TO_C& recv);
void RecvBattleRoomInfo(const BATTLE_ROOM_RES_S_TO_C& recv);

// New balances and counts
void RecvAp(const AP_UPDATE_RES_S_TO_C& recv);
void RecvSp(const SP_UPDATE_RES_S_TO_C& recv);
void RecvGp(const GP_UPDATE_RES_S_TO_C& recv);
void RecvUserData(const USER_DATA_UPDATE_RES_S_TO_C& recv);
void RecvUpdateQuadRuple(const USER_QUADRUPLE_RES_S_TO_C& recv);
void RecvVipUpdateRes(const VIP_UPDATE_RES_S_TO_C& recv);

// Totals for the phone's games service
void RecvGoogleData(const GOOGLEPLAY_DATA_RES_S_TO_C& recv);
void RecvGoogleQuestData(const GOOGLEPLAY_QUEST_DATA_RES_S_TO_C& recv);

}
