/*
 * Binds the server's messages about raids, the hall of heroes, dungeons and bounties to the
 * functions that take them in. Each of the three tables pairs a message with its name, its
 * receiver and, where needed, options for results and waiting. Many receivers belong to the modes
 * themselves; the small ones here stand in where one message concerns several places, or where a
 * value must be converted first. They store the data before they redraw, so that the screens can
 * show what is new. At the end, forgets puts the state that these modes keep back to its
 * beginning.
 */
#include "player/Replies.h"
#include "battle/stage/ActionReplies.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_Area_EndlessDungeon.h"
#include "modes/CpUI_TrialTower.h"
#include "modes/EndlessDungeon.h"
#include "modes/Labyrinth.h"
#include "modes/Raid.h"
#include "modes/RealTimeRaid.h"
#include "modes/TrialTower.h"
#include "modes/WantedSys.h"
#include "net/Handler.h"
#include "player/Forgets.h"

namespace Net {

using enum NET_RESULT;

// Does nothing unless the lobby is shown, so a message that arrives on another screen changes only
// the data.
static void RedrawLobbyAlarms() {
    if (CpUI_Lobby::IsShow()) CpUI_Lobby::UpdateUI_Alram();
}

// Raids

static void RecvRaidInfo(const RAID_INFO_RES_S_TO_C& recv) {
    // User gets the whole message, and before the alarms are redrawn; Raid takes from it just the
    // opening times and whether the raid is active.
    User::RecvRaidData(recv);
    RedrawLobbyAlarms();
    Raid::RecvRaidSchedule(recv);
}

// The message gives the buff's time in milliseconds, and the Stage is handed seconds: 2500 becomes
// 2.5. The message can't be changed, so a copy carries the new time. Whoever sends a buff to the
// Stage by another way has to convert it as well.
static void RecvBuffAdd(const ACT_BUFF_ADD_RES_S_TO_C& recv) {
    constexpr float Millisecond = 0.001f;
    ACT_BUFF_ADD_RES_S_TO_C buff = recv;
    buff.fTime = recv.fTime * Millisecond;
    Stage::RecvActBuffAddRes(buff);
}

// Moves, motions, shots and hits go through RealTimeRaid, which notes a sign of life for each of
// them; the two buff messages reach the Stage without touching that time. Added buffs take the way
// through RecvBuffAdd for the sake of their time, while removed ones need no change.
// INDUN_READY_COMPLETE and INDUN_END are bound to Nothing: the fight begins with
// INDUN_START_BATTLE, where StartBattle sets m_bBattleStart and wakes the units that are played
// here.
static const Handlers raids{
    On<RAID_INFO_RES_S_TO_C>("Net_RaidInfoRes", RecvRaidInfo),
    On<INDUN_UPDATE_COUNT_RES_S_TO_C>("Net_InDunUpdateCountRes", RealTimeRaid::RecvEntries, OrReason),
    On<ACT_BUFF_ADD_RES_S_TO_C>("Net_ActBuffAddRes", RecvBuffAdd),
    On<ACT_BUFF_REMOVE_RES_S_TO_C>("Net_ActBuffRemoveRes", Stage::RecvActBuffRemoveRes),
    On<ACT_MOVE_RES_S_TO_C>("Net_ActMoveToPosRes", RealTimeRaid::RecvActMoveToPosRes),
    On<ACT_ACTION_RES_S_TO_C>("Net_ActActionRes", RealTimeRaid::RecvActActionRes),
    On<ACT_FIRE_BULLET_RES_S_TO_C>("Net_ActFireBulletRes", RealTimeRaid::RecvActFireBulletRes),
    On<ACT_ATTACK_HIT_RES_S_TO_C>("Net_ActAttackRes", RealTimeRaid::RecvActAttackRes),
    On<ACT_SKILL_HIT_RES_S_TO_C>("Net_ActSkillRes", RealTimeRaid::RecvActSkillRes),
    On<ACT_SKILL_HIT_LIST_RES_S_TO_C>("Net_ActSkillListRes", RealTimeRaid::RecvActSkillListRes),
    On<INDUN_ENTER_WAIT_RES_S_TO_C>("Net_InDunEnterWaitRes", RealTimeRaid::RecvEnterWait),
    On<INDUN_LEAVE_DUNGEON_RES_S_TO_C>("Net_InDunLeaveDungeonRes", RealTimeRaid::LeaveDungeonRes),
    On<INDUN_MASTER_INFO_RES_S_TO_C>("Net_InDunMasterInfoRes", RealTimeRaid::RecvMasterInfo),
    On<INDUN_ENTER_RES_S_TO_C>("Net_InDunEnterRes", RealTimeRaid::EnterRealTimeRaid),
    On<INDUN_START_BATTLE_RES_S_TO_C>("Net_InDunStartBattleRes", RealTimeRaid::StartBattle),
    On<INDUN_READY_COMPLETE_RES_S_TO_C>("Net_InDunReadyCompleteRes", Nothing),
    On<INDUN_END_RES_S_TO_C>("Net_InDunEndRes", Nothing),
};

// Hall of heroes

static void RecvRooms(const BATTLE_ROOM_RES_S_TO_C& recv) {
    // The rooms are stored first, so that the alarms can already count on them.
    BattleRecord::RecvRooms(recv);
    RedrawLobbyAlarms();
}

// The replies to the three resets are bound to Nothing below, so this notice is where their effect
// arrives. User takes it in before the screen is redrawn.
static void RecvSummoning(const USER_HERO_SUMMON_UPDATE_RES_S_TO_C& recv) {
    User::RecvUserHeroSummonData(recv);
    BattleRecord::UpdateUI();
}

// A summon is answered twice, by SUMMON_HERO and by CREATE_BATTLE_ROOM, and Cmd_BR_SummonHero
// waits on the second. That is why SUMMON_HERO has EndSummon as its release, which hides the
// waiting for the room, while the other releases in this table are NothingWaits. The texts pair a
// result with the key of its words, such as RES_ALREADY_HAS_ROOM with STR_MESSAGE_68.
static const Handlers hallOfHeroes{
    On<BATTLE_ROOM_RES_S_TO_C>("Net_BattleRoomInfo", RecvRooms),
    On<USER_HERO_SUMMON_UPDATE_RES_S_TO_C>("Net_UserHeroSummonUpdate", RecvSummoning),
    On<HERO_STONE_INFO_RES_S_TO_C>("Net_HeroStoneInfo", User::RecvHeroStoneInfo),
    {"Net_BRInfoHeaderRes", LINE::GAME, MSGT_BATTLE::_BR_INFO_HEADER_RES_S_TO_C, Nothing},
    On<CREATE_BATTLE_ROOM_RES_S_TO_C>("Net_CreateBattleRoomRes", BattleRecord::RecvCreateBattleRoomRes,
                                      {.hide = eHide::Before, .only = RES_SUCCESS, .release = NothingWaits}),
    On<ENTER_BATTLE_ROOM_RES_S_TO_C>("Net_EnterBattleRoomRes", BattleRecord::RecvEnterBattleRoomRes,
                                     {.hide = eHide::Before}),
    On<BATTLE_ROOM_MSG_RES_S_TO_C>("Net_BattleRoomMsgRes", BattleRecord::RecvBattleRoomMsgRes,
                                   {.only = RES_SUCCESS}),
    On<BATTLE_ROOM_UPDATE_RES_S_TO_C>("Net_BRUserDataRes", BattleRecord::RecvBRUserDataRes,
                                      {.only = RES_SUCCESS}),
    On<BATTLE_ROOM_INFO_RES_S_TO_C>("Net_BRInfoRes", BattleRecord::RecvBRInfoRes,
                                    {.hide = eHide::Before,
                                     .only = RES_SUCCESS,
                                     .texts = {{RES_INVALID_BATTLE_ROOM, "STR_MESSAGE_27_34"}},
                                     .release = NothingWaits}),
    On<BATTLE_RECORD_REWARD_RES_S_TO_C>("Net_BattleRecordRewardRes", BattleRecord::RecvBattleRecordRewardRes,
                                        {.only = RES_SUCCESS,
                                         .texts = {{RES_ALREADY_RECEIVED_REWARD, "STR_MSG_NOMOREGIFT00"}},
                                         .release = NothingWaits}),
    On<BATTLE_RECORD_ALL_REWARD_RES_S_TO_C>("Net_BattleRecordAllRewardRes",
                                            BattleRecord::RecvBattleRecordAllRewardRes),
    On<SUMMON_HERO_RES_S_TO_C>("Net_SummonHeroRes", BattleRecord::RecvSummonHeroRes,
                               {.only = RES_SUCCESS,
                                .texts = {{RES_ALREADY_HAS_ROOM, "STR_MESSAGE_68"}},
                                .release = BattleRecord::EndSummon}),
    On<RESET_SUMMON_COUNT_RES_S_TO_C>("Net_ResetSummonCountRes", Nothing, OrReason),
    On<RESET_SUMMON_COOL_DOWN_RES_S_TO_C>("Net_ResetSummonCooldownRes", Nothing, OrReason),
    On<RESET_SUMMON_LEVEL_RES_S_TO_C>("Net_ResetSummonLevelRes", Nothing, OrReason),
    On<SHOW_SUMMON_REWARD_RES_S_TO_C>("Net_ShowSummonRewardRes", BattleRecord::RecvShowSummonRewardRes,
                                      {.only = RES_SUCCESS,
                                       .texts = {{RES_NEED_MORE_HEROSUMMON_EXP, "STR_MSG_HOH07"}},
                                       .release = NothingWaits}),
    On<RECEIVE_SUMMON_REWARD_RES_S_TO_C>("Net_ReceiveSummonRewardRes",
                                         BattleRecord::RecvReceiveSummonRewardRes,
                                         {.only = RES_SUCCESS,
                                          .texts = {{RES_ITEM_INVEN_NEED_EMPTY_SLOT, "STR_MSG_ERRUNUIT"}},
                                          .release = NothingWaits}),
};

// Dungeons and bounties

static void RecvEndlessDungeon(const ENDLESS_DUNGEON_INFO_RES_S_TO_C& recv) {
    // Replaces the whole record, so nothing of the former one remains; the alarms and the
    // dungeon's own screen follow.
    User::EndlessDungeon = recv.EndlessDungeonData;
    RedrawLobbyAlarms();
    CpUI_Area_EndlessDungeon::UpdateUI();
}

static void RecvTrialTower(const TRIAL_TOWER_INFO_RES_S_TO_C& recv) {
    User::m_TrialTower = recv.tower;
    // Turns a moment of the server's clock into one of the game's running time. With 300 seconds
    // left and a running time of 1000, m_tTrialTime becomes 1300; a moment that is past gives 0.
    // Later the time left can be told from the running time alone.
    std::int64_t remaining = User::SecondsBetween(User::ServerTime(), recv.tower.tTrialtower_day);
    TrialTower::m_tTrialTime = remaining > 0 ? remaining + User::RunningTime() : 0;
    CpUI_TrialTower::Refresh();
}

// The labyrinth's message brings a single value to keep, so a lambda stores it in place and
// nothing is redrawn. The others go to their modes, except for the two that are handled above.
static const Handlers dungeons{
    On<ENDLESS_DUNGEON_INFO_RES_S_TO_C>("Net_EndlessDungeonInfoRes", RecvEndlessDungeon),
    On<TRIAL_TOWER_INFO_RES_S_TO_C>("Net_TrialTowerInfo", RecvTrialTower),
    On<LABYRINTH_DUNGEON_DATA_S_TO_C>(
        "Net_RabyrinthDungeonData",
        [](const auto& recv) { User::data.labyrinth_clear_data = recv.nDungeonClearData; }, OrReason),
    On<TOTAL_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C>("Net_TotalEndlessDungeonRankInfoRes",
                                                   EndlessDungeon::RecvTotalEndlessDungeonRankInfoRes,
                                                   {.only = RES_SUCCESS}),
    On<FRIEND_ENDLESS_DUNGEON_RANK_INFO_RES_S_TO_C>("Net_FriendEndlessDungeonRankInfoRes",
                                                    EndlessDungeon::RecvFriendEndlessDungeonRankInfoRes,
                                                    {.only = RES_SUCCESS}),
    On<RECEIVE_ENDLESS_DUNGEON_REWARD_RES_S_TO_C>(
        "Net_ReceiveEndlessDungeonRewardRes", EndlessDungeon::RecvReceiveEndlessDungeonRewardRes,
        {.texts = {{RES_ALREADY_RECEIVED_REWARD, "STR_MSG_NOMOREGIFT00"}}, .release = NothingWaits}),
    On<WANTEDINFO_RES_S_TO_C>("Net_WantedInfoRes", WantedSys::RecvWantedInfoRes,
                              {.hide = eHide::Before, .only = RES_SUCCESS, .release = NothingWaits}),
    On<WANTED_COUNT_RESET_RES_S_TO_C>("Net_WantedCntResetRes", WantedSys::RecvWantedCntResetRes, OrReason),
    On<WANTED_ARRESTED_RES_S_TO_C>("Net_WanteArrestedRes", WantedSys::RecvWantedArrestedRes),
};

// Whatever these modes keep of a player belongs in here, or it would outlast him. Without a
// selected stone CanSummonHero refuses until one is clicked again, and a trial time of 0 is the
// same value that RecvTrialTower sets when no time is left.
static const Forgets forgets{[] {
    BattleRecord::m_BattleRecordInfo = {};
    BattleRecord::m_CurSelectedHeroStone = nullptr;
    Labyrinth::Init();
    EndlessDungeon::EndlessDungeonRankList = {};
    TrialTower::m_tTrialTime = 0;
}};

}
