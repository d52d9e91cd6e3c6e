#pragma once

#include "net/protocol/BattleRoom.h"
#include "net/protocol/Card.h"
#include "net/protocol/Explore.h"
#include "net/protocol/Friend.h"
#include "net/protocol/Gift.h"
#include "net/protocol/Item.h"
#include "net/protocol/Note.h"
#include "net/protocol/Party.h"
#include "net/protocol/Quest.h"
#include "net/protocol/SoulStone.h"
#include "net/protocol/Unit.h"
#include "player/User.h"

// What the server tells about the player: the features that receive its replies pass them on to these.

class CStage;

namespace User {

void RecvUserInfo(const USERINFO_RES_S_TO_C& recv);

// Progress and other players, loaded after login
void RecvPartyInfo(const PARTYINFO_RES_S_TO_C& recv);
void RecvStageInfo(const STAGEINFO_RES_S_TO_C& recv);
// A stage has opened by that which is being played, if any.
void RecvAddStage(const ADD_STAGE_RES_S_TO_C& recv, const Shared<CStage>& played);
// The quest of the story that the player is at; none when the reply has none.
Shared<CQuest> RecvQuestInfo(const QUESTINFO_RES_S_TO_C& recv);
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
void RecvAttendanceInfo(const ATTENDANCE_INFO_RES_S_TO_C& recv);
void RecvHeroStoneInfo(const HERO_STONE_INFO_RES_S_TO_C& recv);
void RecvUserHeroSummonData(const USER_HERO_SUMMON_UPDATE_RES_S_TO_C& recv);
void RecvGuildDataInfo(const GUILD_DATA_INFO_RES_S_TO_C& recv);
void RecvRefreshStoreInfo(const REFRESH_STORE_INFO_RES_S_TO_C& recv);
void RecvPeriodGoodsInfo(const PERIODGOODSINFO_RES_S_TO_C& recv);
void KeepBattleRoom(const BATTLE_ROOM_DATA& record); // in the place of what was known of it
void RecvBattleRoomInfo(const BATTLE_ROOM_RES_S_TO_C& recv);

// New balances and counts
void RecvUserData(const USER_DATA_UPDATE_RES_S_TO_C& recv);
void RecvVipUpdateRes(const VIP_UPDATE_RES_S_TO_C& recv);

}
