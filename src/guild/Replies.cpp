/*
 * Sorts what the server says about guilds to the functions that take it in. The table of On
 * entries pairs a record type with its receiver and, for most, with options that name the result
 * meaning success and the texts for some refusals. GUILD_INFO_RES_S_TO_C and
 * GUILD_LOG_WAR_RESULT_RES_S_TO_C serve several questions, so their receivers look the result up
 * in a second table through HandOn. The two static objects at the end are not called by any
 * function here: the one hands over the receivers, the other the function that empties the guild's
 * data.
 */
#include "player/Replies.h"
#include "battle/stage/Flow.h"
#include "guild/Guild.h"
#include "guild/GuildBoard.h"
#include "guild/GuildDay.h"
#include "guild/GuildRaid.h"
#include "guild/GuildSkills.h"
#include "guild/GuildWar.h"
#include "net/Handler.h"
#include "player/Forgets.h"
#include "social/Chatting.h"

namespace Net {

using enum NET_RESULT;

// One record answers every question about a guild, and its result tells which.

template <class Record> struct Answer {
    NET_RESULT result;
    // A plain function pointer, which lets the tables be constexpr; it must take the very record
    // type of the table.
    void (*receive)(const Record& recv);
};
template <class Record, std::size_t N>
static void HandOn(const Answer<Record> (&answers)[N], const Record& recv) {
    // Rows are tried from the top and the first match wins, so a result listed twice would reach
    // its first receiver alone.
    auto answer = std::ranges::find_if(answers, [&](auto& a) { return recv.nResult == a.result; });
    // A result without a row gives the end of the table and the record is dropped in silence. That
    // is why a new kind of answer needs its row before its receiver can run from here.
    if (answer != std::end(answers)) answer->receive(recv);
}

// The nine results here are the same nine that the Net_GuildInfo entry lists in .only and
// .besides; a new one belongs in both places. Three of them share Guild::RecvGuildInfo, which
// reads nResult again to tell founding and joining from a plain look at the guild.
static void RecvInfo(const GUILD_INFO_RES_S_TO_C& recv) {
    static constexpr Answer<GUILD_INFO_RES_S_TO_C> answers[] = {
        {RES_GUILD_INFO_SUCCESS, Guild::RecvGuildInfo},
        {RES_GUILD_CREATE_SUCCESS, Guild::RecvGuildInfo},
        {RES_GUILD_JOIN_INFO_SUCESS, Guild::RecvGuildInfo},
        {RES_GUILD_FIND_SUCCESS, Guild::RecvFindGuild},
        {RES_GUILD_FIND_INFO_SUCESS, Guild::RecvFindGuildInfo},
        {RES_GUILD_ASK_LIST_SUCCESS, Guild::RecvGuildAskList},
        {RES_GUILD_WAR_MYGUILD_SUCCESS, Guild::RecvGuildWarMyGuild},
        {RES_GUILD_WAR_WARGUILD_SUCCESS, Guild::RecvGuildWarGuild},
        {RES_GUILD_FRIST_CONNECT_SUCCESS, Guild::RecvGuildFristConnectInfo},
    };
    // For example, RES_GUILD_ASK_LIST_SUCCESS stops at the sixth row and goes to RecvGuildAskList,
    // while RES_GUILD_CREATE_FAILED matches none; its text comes from the Net_GuildInfo entry.
    HandOn(answers, recv);
}

// The Net_GuildWarLog entry names no success result, so this table decides which records are used:
// the members' results, the guild's results, and nothing else.
static void RecvWarLog(const GUILD_LOG_WAR_RESULT_RES_S_TO_C& recv) {
    static constexpr Answer<GUILD_LOG_WAR_RESULT_RES_S_TO_C> answers[] = {
        {RES_GUILD_LOG_WAR_MEMBER_RESULT_SUCCESS, Guild::RecvGuildWarMemberLog},
        {RES_GUILD_LOG_WAR_RESULT_SUCCESS, Guild::RecvGuildWarLog},
    };
    HandOn(answers, recv);
}

// Its channel in the chat opens with it.
static void RecvData(const GUILD_DATA_INFO_RES_S_TO_C& recv) {
    User::RecvGuildDataInfo(recv);
    // Connects unless the player has no guild while the chat still has a guild channel. With
    // channel 7 for the player it connects whatever the chat holds; with 0 and 0 it connects too;
    // with 0 for the player and 7 for the chat nothing is done.
    if (User::m_GuildInfo.m_nGuildChannel != 0 || Chatting::m_nGuildChannel == 0)
        Chatting::ConnectGuildChannel();
}

// What a member does, or wants the guild to do. Each has a success of its own.
static ReplyOptions Asked(NET_RESULT success, List<std::pair<NET_RESULT, std::string_view>> texts = {}) {
    // One success and, if need be, a text key per refusal: Net_GuildAccept pairs
    // RES_GUILD_ACCEPT_FAILED with STR_MSG_GUILD39, the text Cmd_GD_Accept shows for a full guild.
    // The list comes by value and is moved on. Entries with several good results or another
    // .release write their options out instead.
    return {.hide = eHide::Before, .only = success, .texts = std::move(texts), .release = NothingWaits};
}

// Net_GuildJoin lists three refusals in .besides, since RecvGuildJoin has work to do on them, such
// as taking a full guild off the offers; a text here could not do that. Net_GuildDataInfo and
// Net_GuildServerNotice have no options, and RecvGuildServerNotice tells the results apart by
// itself. Updates such as Net_GuildUpdateExpPoint name a success but no .release. Receivers that
// need nothing from the record, such as RecvGuildAttend, are wrapped in a lambda because a
// receiver is called with it.
static const Handlers guild{
    On<GUILD_DATA_INFO_RES_S_TO_C>("Net_GuildDataInfo", RecvData),
    On<GUILD_RECOMMEND_RES_S_TO_C>("Net_GuildRecommend", Guild::RecvGuildRecommend, Asked(RES_SUCCESS)),
    On<GUILD_JOIN_RES_S_TO_C>("Net_GuildJoin", Guild::RecvGuildJoin,
                              {.hide = eHide::Before,
                               .only = RES_GUILD_JOIN_SUCCESS,
                               .besides = {RES_GUILD_JOIN_ASK_SUCCESS, RES_GUILD_JOIN_FAILED,
                                           RES_GUILD_JOIN_FAILED_MEMBER_MAX, RES_GUILD_JOIN_MORE_TIME},
                               .release = NothingWaits}),
    On<GUILD_JOIN_CANCLE_RES_S_TO_C>(
        "Net_GuildJoinCancle", [](const auto&) { Guild::RecvGuildJoinCancle(); },
        Asked(RES_GUILD_JOIN_CANCLE_SUCCESS)),
    On<GUILD_STATE_CHANGE_RES_S_TO_C>("Net_GuildStateChange", Guild::RecvGuildStateChange,
                                      Asked(RES_GUILD_STATE_CHANGE_SUCCESS)),
    On<GUILD_ACCEPT_RES_S_TO_C>(
        "Net_GuildAccept", Guild::RecvGuildAccept,
        Asked(RES_GUILD_ACCEPT_SUCCESS, {{RES_GUILD_ACCEPT_FAILED, "STR_MSG_GUILD39"}})),
    On<GUILD_REFUSAL_RES_S_TO_C>("Net_GuildRefusal", Guild::RecvGuildRefusal,
                                 Asked(RES_GUILD_REFUSAL_SUCCESS)),
    On<GUILD_SECEDE_RES_S_TO_C>(
        "Net_GuildSecede", Guild::RecvGuildSecede,
        Asked(RES_GUILD_SECEDE_SUCCESS, {{RES_GUILD_SECEDE_FAILED, "STR_MSG_GUILD21"}})),
    On<GUILD_INTRODUCE_CHANGE_RES_S_TO_C>("Net_GuildIntroduceChange", Guild::RecvGuildIntroduce,
                                          Asked(RES_GUILD_INTRODUCE_CHANGE_SUCCESS)),
    On<GUILD_NOTICE_CHANGE_RES_S_TO_C>("Net_GuildNoticeChange", Guild::RecvGuildNotice,
                                       Asked(RES_GUILD_NOTICE_CHANGE_SUCCESS)),
    On<GUILD_MEMBER_KICK_RES_S_TO_C>("Net_GuildMemberKick", Guild::RecvGuildMemberKick,
                                     Asked(RES_GUILD_MEMBER_KICK_SUCCESS)),
    On<GUILD_GRADE_CHANGE_RES_S_TO_C>("Net_GuildGradeChange", Guild::RecvGuildGradeChange,
                                      Asked(RES_GUILD_GRADE_CHANGE_SUCCESS)),
    On<GUILD_SERVER_NOTICE_RES_S_TO_C>("Net_GuildServerNotice", Guild::RecvGuildServerNotice),
    On<GUILD_ATTEND_RES_S_TO_C>(
        "Net_GuildAttend", [](const auto&) { Guild::RecvGuildAttend(); },
        Asked(RES_GUILD_ATTEND_SUCCESS, {{RES_GUILD_ATTEND_FAILED, "STR_MSG_GUILD48"}})),
    On<GUILD_ATTEND_REWARD_RES_S_TO_C>(
        "Net_GuildAttendReward", Guild::RecvGuildAttendReward,
        Asked(RES_GUILD_ATTEND_REWARD_SUCCESS, {{RES_GUILD_ATTEND_REWARD_FAILED, "STR_MSG_GUILD49"}})),
    On<GUILD_CONTRIBUTE_RES_S_TO_C>(
        "Net_GuildContribute", Guild::RecvGuildContribute,
        Asked(RES_GUILD_CONTRIBUTE_SUCCESS, {{RES_GUILD_CONTRIBUTE_MORE_COST, "STR_MSG_GUILD56"},
                                             {RES_GUILD_CONTRIBUTE_FAILED, "STR_MSG_GUILD50"}})),
    On<GUILD_UPDATE_EXP_POINT_RES_S_TO_C>(
        "Net_GuildUpdateExpPoint", Guild::RecvGuildUpdateExpPoint,
        {.hide = eHide::Before, .only = RES_GUILD_UPDATE_EXP_POINT_SUCCESS}),
    On<GUILD_UPDATE_REPUTE_RES_S_TO_C>("Net_GuildUpdateRepute", Guild::RecvGuildUpdateRepute,
                                       {.hide = eHide::Before, .only = RES_GUILD_UPDATE_REPUTE_SUCCESS}),
    On<GUILD_SKILL_RESET_RES_S_TO_C>(
        "Net_GuildSkillReset", Guild::RecvGuildSkillReset,
        Asked(RES_GUILD_SKILL_RESET_SUCCESS, {{RES_GUILD_SKILL_RESET_MORE_COST, "STR_MSG_GUILD59"}})),
    On<GUILD_SKILL_UP_RES_S_TO_C>(
        "Net_GuildSkillUp", Guild::RecvGuildSkillUp,
        Asked(RES_GUILD_SKILL_UP_SUCCESS, {{RES_GUILD_SKILL_UP_MORE_GP, "STR_MSG_GUILD59"},
                                           {RES_GUILD_SKILL_UP_MORE_SP, "STR_MSG_GUILD58"}})),
    On<GUILD_LV_UP_RES_S_TO_C>(
        "Net_GuildLvUp", Guild::RecvGuildLvUp,
        Asked(RES_GUILD_LV_UP_SUCCESS, {{RES_GUILD_LV_UP_MORE_EXP, "STR_MSG_GUILD60"}})),
    On<GUILD_RAID_ENTER_RES_S_TO_C>("Net_GuildRaidEnterRes", Guild::RecvGuild_RaidEnterRes,
                                    Asked(RES_SUCCESS)),
    On<GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C>("Net_GuildInitRemainRaidCntRes",
                                              Guild::RecvGuild_InitRemainRaidCntRes, Asked(RES_SUCCESS)),
    On<GUILD_RANK_RES_S_TO_C>("Net_GuildRankDataRes", Guild::RecvGuildRankData,
                              Asked(RES_GUILD_RANK_DATA_SUCCESS)),
    On<GUILD_RAID_POINT_UPDATE_RES_S_TO_C>(
        "Net_GuildRaidPointUpdate", Guild::RecvGuildRaidPointUpdate,
        {.hide = eHide::Before, .only = RES_GUILD_RAID_POINT_UPDATE_SUCCESS}),
    On<GUILD_WAR_BATTLEROOM_RES_S_TO_C>(
        "Net_GuildBattleRoom", Guild::RecvGuildWarBattleRoom,
        {.hide = eHide::Before, .only = RES_GUILD_BATTLE_ROOM_DATA_SUCCESS, .release = Stage::TakeRefusal}),
    On<GUILD_RAID_RANK_RES_S_TO_C>("Net_GuildRaidRankDataRes", Guild::RecvGuildRaidRankData,
                                   Asked(RES_GUILD_RAID_RANK_DATA_SUCCESS)),
    On<GUILD_WAR_MATCH_PARTY_RES_S_TO_C>("Net_GuildWarEnemyPartyRes", Guild::RecvGuildWarMatchParty,
                                         OrReason),
    On<GUILD_WAR_MATCH_ITEM_RES_S_TO_C>("Net_GuildWarEnemyPartyItemRes", Guild::RecvGuildWarMatchPartyItem,
                                        Asked(RES_SUCCESS)),
    On<GUILD_WAR_ENEMY_CHECK_RES_S_TO_C>("Net_GuildWarEnemyCheckRes", Guild::RecvGuildWarEnemyCheckData,
                                         {.hide = eHide::Before}),
    On<GUILD_WAR_REWARD_RES_S_TO_C>(
        "Net_GuildWarRewardRes", Guild::RecvGuildWarReward,
        Asked(RES_GUILD_WAR_REWARD_SUCCESS, {{RES_ITEM_INVEN_NEED_EMPTY_SLOT, "HT_STORE_12_1"},
                                             {RES_GUILD_WAR_REWARD_FAILED, "STR_GUILDWAR_MSG016"}})),
    On<GUILD_RAID_REWARD_RES_S_TO_C>(
        "Net_GuildRaidRewardRes", Guild::RecvGuildRaidReward,
        Asked(RES_GUILD_RAID_REWARD_SUCCESS, {{RES_GUILD_RAID_REWARD_FAILED, "STR_GUILDWAR_MSG016"}})),
    On<GUILD_BOARD_INFO_RES_S_TO_C>(
        "Net_GuildBoardInfoRes", GuildBoard::RecvGuildBoardInfoRes,
        {.hide = eHide::Before, .texts = {{RES_GUILD_BOARD_INFO_FAILED, "STR_REFUSED"}}}),
    On<GUILD_BOARD_WRITE_RES_S_TO_C>(
        "Net_GuildBoardWriteRes", GuildBoard::RecvGuildBoardWriteRes,
        Asked(RES_GUILD_BOARD_WRITE_SUCCESS, {{RES_GUILD_BOARD_WRITE_FAILED, "STR_Review07"}})),
    On<GUILD_BOARD_DELETE_RES_S_TO_C>("Net_GuildBoardDeleteRes", GuildBoard::RecvGuildBoardDeleteRes,
                                      Asked(RES_GUILD_BOARD_DELETE_SUCCESS)),
    On<GUILD_BOARD_NOTICE_RES_S_TO_C>("Net_GuildBoardNoticeRes", GuildBoard::RecvGuildBoardNoticeRes,
                                      Asked(RES_GUILD_BOARD_NOTICE_SUCCESS)),
    On<GUILD_INFO_RES_S_TO_C>(
        "Net_GuildInfo", RecvInfo,
        {.hide = eHide::Before,
         .only = RES_GUILD_INFO_SUCCESS,
         .besides = {RES_GUILD_CREATE_SUCCESS, RES_GUILD_JOIN_INFO_SUCESS, RES_GUILD_FIND_SUCCESS,
                     RES_GUILD_FIND_INFO_SUCESS, RES_GUILD_ASK_LIST_SUCCESS, RES_GUILD_WAR_MYGUILD_SUCCESS,
                     RES_GUILD_WAR_WARGUILD_SUCCESS, RES_GUILD_FRIST_CONNECT_SUCCESS},
         .texts = {{RES_GUILD_CREATE_FAILED, "STR_MSG_GUILD29"},
                   {RES_GUILD_NAME_ORVERLAP, "STR_MSG_GUILD27"},
                   {RES_NEED_MORE_FOUND, "STR_MSG_GUILD05"},
                   {RES_GUILD_NAME_UNSERVICEABILITY, "STR_MSG_GUILD38"}},
         .release = NothingWaits}),
    On<GUILD_WAR_MATCHING_RES_S_TO_C>("Net_GuildMatching", Guild::RecvGuildWarMatching,
                                      {.only = RES_GUILD_WAR_MATCHING_SUCCESS,
                                       .texts = {{RES_GUILD_WAR_MATCHING_FAILED, "STR_GUILDWAR_NO_OPPONENT"},
                                                 {RES_GUILD_MATCHING_SUNDAY, "STR_GUILDWAR_MSG14"},
                                                 {RES_GUILD_WAR_MATCHING_MORE_NUM, "STR_GUILD79"}},
                                       .release = NothingWaits}),
    On<GUILD_LOG_WAR_RESULT_RES_S_TO_C>("Net_GuildWarLog", RecvWarLog, {.hide = eHide::Before}),
};

// Handed to Forgets as the way to empty the guild's data. Whatever the guild code keeps about one
// player needs a line here, or it outlasts the reset.
static const Forgets forgets{[] {
    Guild::m_Guild = Guild::m_FindGuild = {};
    Guild::m_RecommendList.clear();
    // Pointers, because a braced list of the members themselves would hold copies, and clearing
    // those would leave the real lists full.
    for (Guild::Members* members : {&Guild::m_MemberList, &Guild::m_AskList, &Guild::m_FindMemberList})
        members->clear();
    Guild::m_bGuildLoading = false;
    Guild::m_MyGuildRankData = {};
    Guild::m_MyBattleRoom = Guild::m_WarBattleRoom = {};
    Guild::m_MyWarMemberList.clear();
    Guild::m_WarMemberList.clear();
    Guild::m_aGuildRaidRankData.clear();
    Guild::m_MyGuildRaidRankData = {};
    // The board's entries belong to the guild as well, though they are kept under GuildBoard
    // rather than Guild.
    GuildBoard::m_ContentsList.clear();
}};

}
