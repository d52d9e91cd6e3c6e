/*
 * Runs the guild war on the client: its ranking and reward, the application for a war, the battle
 * map and the way into a fight. The battle map is put together from three replies in a fixed
 * order: both battle rooms, then the player's guild, then the opponent's, each reply asking for
 * the next. A fight likewise starts in steps: the enemy's parties, their equipment for the
 * preview, and a last check by the server. All steps share the rooms, member lists and enemy party
 * declared in the header, so each relies on what the one before has stored. Replies that would
 * open a window first test whether the player still waits for them.
 */
#include "guild/GuildWar.h"

#include "battle/RewardSys.h"
#include "core/Def.h"
#include "guild/Ask.h"
#include "guild/CpUI_Guild_War.h"
#include "guild/CpUI_Guild_War_Info.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/CpUI_Guild_War_Preview.h"
#include "modes/ModeEntry.h"
#include "net/protocol/NetResult.h"
#include "party/Party.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/RankingTimes.h"

using namespace Guild;

namespace {

constexpr int Parties = 3;

// None for who isn't in the war.
const GUILD_BATTLE_ROOM_USER_DATA* PlaceOf(const GUILD_BATTLE_ROOM_DATA& room, std::string_view strName) {
    // Entries without a name are passed over, so an empty strName finds nobody.
    auto place = std::ranges::find_if(
        room.aUserData, [&](auto& user) { return !user.szUser.Empty() && ToText(user.szUser) == strName; });
    return place == room.aUserData.end() ? nullptr : &*place;
}
int FlagsOf(const GUILD_BATTLE_ROOM_DATA& room, std::string_view strName) {
    const GUILD_BATTLE_ROOM_USER_DATA* place = PlaceOf(room, strName);
    // 0 stands both for somebody who isn't in the war and for somebody who has no flags left.
    return place ? place->byFlag : 0;
}

// Keeps the order of the given list and shares its entries, so a change to a member shows in both
// lists.
Members ThoseIn(const GUILD_BATTLE_ROOM_DATA& room, const Members& all) {
    Members fighting;
    std::ranges::copy_if(all, std::back_inserter(fighting),
                         [&](auto& member) { return PlaceOf(room, ToText(member->szName)) != nullptr; });
    return fighting;
}

// The best of the arena first; who has no rank there comes last.
std::uint32_t ArenaOrder(const GUILD_MEMBER_DATA& member) {
    // Rank 1 becomes 0 and rank 2 becomes 1, while 0, no rank, wraps around to the largest
    // unsigned value and so sorts behind every real rank.
    return static_cast<std::uint32_t>(int(member.nArenaRank)) - 1;
}

// Both kinds of log end up in the same list, so it is emptied before the named entries are copied.
void TakeLog(const GUILD_LOG_WAR_RESULT_RES_S_TO_C& recv) {
    m_aGuildWarLogData.clear();
    std::ranges::copy_if(recv.aLogData, std::back_inserter(m_aGuildWarLogData),
                         [](auto& entry) { return !entry.szGuildName.Empty(); });
}

// Why the player can't attack this member now; nothing when he can.
std::string_view WhyNotAttack(const std::string& strEnemy) {
    // Also catches names that aren't in the opponent's room, because they have 0 flags as well.
    if (FindWarGuildUserFlag(strEnemy) == 0) return "STR_GUILDWAR_MSG04";
    if (IsInWarBattle(strEnemy)) return "STR_GUILDWAR_MSG09";
    // Goes by the list made for the battle map, not by membership: somebody in the guild without a
    // place in the room can't attack.
    bool bTakesPart = std::ranges::any_of(
        m_MyWarMemberList, [](auto& member) { return ToText(member->szName) == User::GameID; });
    return bTakesPart ? "" : "STR_GUILDWAR_MSG13";
}

bool HasAttacksLeft() {
    Shared<GUILD_MEMBER_DATA> own = GetMyGuildInfo();
    // Only chooses the text after the server has refused. Without an own entry the count is
    // unknown, and the general text is used.
    return !own || own->byWarCnt < AttacksOfEach;
}

}

namespace Guild {

int FindGuildUserFlag(std::string_view strName) { return FlagsOf(m_MyBattleRoom, strName); }
int FindWarGuildUserFlag(std::string_view strName) { return FlagsOf(m_WarBattleRoom, strName); }
bool IsInWarBattle(std::string_view strName) {
    const GUILD_BATTLE_ROOM_USER_DATA* place = PlaceOf(m_WarBattleRoom, strName);
    return place && place->tBattleTime > 0;
}
// With nFlag 2 and three sprites, the first two get flag01 and the last one flag00.
void ShowFlags(std::span<const Ref<Sprite>> aFlag, int nFlag) {
    for (int i = 0; i < std::ssize(aFlag); ++i)
        aFlag[i]->SetPicture(i < nFlag ? "Img_guildbattle_flag01" : "Img_guildbattle_flag00");
}

std::int64_t GetWarTime() {
    // The time from now to nWarTime turns negative once that moment has passed. If GUILD_WAR_TIME
    // were 25200, an hour into the war would give -3600 + 25200 = 21600 seconds. After the end it
    // stays at 0, which the methods below take as too late.
    return std::max<std::int64_t>(
        User::SecondsBetween(User::ServerTime(), m_MyBattleRoom.nWarTime) + Def::GUILD_WAR_TIME, 0);
}

// The ranking

void SendGuild_RankData() { SendOnceForGuild<GUILD_RANK_REQ_C_TO_S>(); }

void RecvGuildRankData(const GUILD_RANK_RES_S_TO_C& recv) {
    constexpr int Rewards = 15;
    m_aGuildRankData.clear();
    std::ranges::copy_if(recv.aRankData, std::back_inserter(m_aGuildRankData),
                         [](auto& guild) { return !guild.szGuildName.Empty(); });
    m_MyGuildRankData = recv.myRankData;
    m_aGuildWarRewData.clear();
    // The table's rows are numbered from 1. Missing ones are skipped, so a position in the list
    // need not match a rank.
    for (int i = 1; i <= Rewards; ++i)
        if (Row<CRankRewData> reward = GWarRewTbl::GetData(i)) m_aGuildWarRewData.push_back(reward);
    if (Net::IsAwaited()) UIMgr::Show(eUI::GuildWar);
}

void SendGuild_WarReward() {
    if (RankingTimes::IsCounting(RankingTimes::ePeriod::Week))
        return MsgBox::Mention(KW::Get("STR_CHECK000"));
    // Without a rank in the period that was counted there is no reward.
    if (m_MyGuildRankData.nOldRanking == 0) return MsgBox::Notice(KW::Get("STR_GUILDWAR_MSG015"));
    Shared<GUILD_MEMBER_DATA> own = GetMyGuildInfo();
    if (!own) return;
    if (own->byWarReward == 1) return MsgBox::Notice(KW::Get("STR_GUILDWAR_MSG016"));
    SendOnceForGuild<GUILD_WAR_REWARD_REQ_C_TO_S>();
}

void RecvGuildWarReward(const GUILD_WAR_REWARD_RES_S_TO_C& recv) {
    // Set before the window is updated, as the button is to show that the reward is taken.
    if (Shared<GUILD_MEMBER_DATA> own = GetMyGuildInfo()) own->byWarReward = 1;
    CpUI_Guild_War::Update_RewardBtn();
    RewardSys::Take(recv.aGacha);
}

// The way into a war

void SendGuildWarMatching() {
    using enum eGuildGrade;
    auto state = eGuildWarState(int(m_Guild.byWarState));
    // Comes before the check of the grade: every member may go to a running war's map, but only
    // the master and his deputy may apply for one.
    if (state == eGuildWarState::Fight) return SendGuild_WarBattleRoomData();
    // The result of a fight leads here, too, and he may have been expelled meanwhile.
    if (UIMgr::CurUIState() == eUI::Battle) return Cmd_ToLobby();
    if (GetGuildGrade() != eGD_Master && GetGuildGrade() != eGD_ViceMaster)
        return MsgBox::Notice(KW::Get("STR_MSG_GUILD31"));
    // An application is already under way; RecvGuildWarMatching has set this state.
    if (state == eGuildWarState::Ask) return MsgBox::Notice(KW::Get("STR_GUILDWAR_MSG01"));
    if (std::ssize(m_MemberList) < Def::GUILD_WAR_MINIMUM) return MsgBox::Notice(KW::Get("STR_GUILD79"));

    GUILD_WAR_MATCHING_REQ_C_TO_S req;
    // The full number of members, even when the list of names below has to stop at the end of its
    // array: with 60 members and 50 places it would say 60 and name 50.
    req.nMemberCnt = std::ssize(m_MemberList);
    req.nWarPoint = m_Guild.nWarPoint;
    req.szGuildName = m_Guild.szName;
    for (int i = 0; i < std::min(std::ssize(m_MemberList), std::ssize(req.aGuildMemberData)); ++i)
        req.aGuildMemberData[i].szName = m_MemberList[i]->szName;
    Net::SendOnce(req);
}

void RecvGuildWarMatching(const GUILD_WAR_MATCHING_RES_S_TO_C& recv) {
    m_Guild.byWarState = int(eGuildWarState::Ask);
    m_Guild.tWarAskTime = recv.tWarTime;
    CpUI_Guild_War::Update_Btn();
}

// The first of three requests; the replies below send the other two, and the last of them opens
// the map.
void SendGuild_WarBattleRoomData() {
    GUILD_WAR_BATTLEROOM_REQ_C_TO_S req;
    req.szMyGuildName = m_Guild.szName;
    req.szWarGuildName = m_Guild.szWarName;
    SendOnce(req);
}

void RecvGuildWarBattleRoom(const GUILD_WAR_BATTLEROOM_RES_S_TO_C& recv) {
    // The rooms must be in place before the member lists arrive, since ThoseIn picks the fighters
    // by them.
    m_MyBattleRoom = recv.MyBattleRoom;
    m_WarBattleRoom = recv.WarBattleRoom;
    const GUILD_INFO& own = User::m_GuildInfo;
    // The request is the one for ordinary guild information, sent under a message number of the
    // war's own so that its answer can be told apart.
    AskNext(GUILD_INFO_REQ_C_TO_S{.nSeq = own.m_nGuildChannel, .szGuildName = own.m_szGuildName},
            MSGT_GUILD::_GUILD_WAR_MYGUILD_DATA_REQ_C_TO_S);
}

void RecvGuildWarMyGuild(const GUILD_INFO_RES_S_TO_C& recv) {
    // Refreshes the player's guild as a whole, not just for the war. The opponent's name for the
    // next request is taken from this new data.
    m_Guild = recv.GuildData;
    m_MemberList = MembersOf(recv);
    m_MyWarMemberList = ThoseIn(m_MyBattleRoom, m_MemberList);
    std::ranges::stable_sort(m_MyWarMemberList, {}, [](auto& member) { return ArenaOrder(*member); });
    AskNext(GUILD_INFO_REQ_C_TO_S{.szGuildName = m_Guild.szWarName},
            MSGT_GUILD::_GUILD_WAR_WARGUILD_DATA_REQ_C_TO_S);
}

void RecvGuildWarGuild(const GUILD_INFO_RES_S_TO_C& recv) {
    m_WarGuild = recv.GuildData;
    m_WarMemberList = ThoseIn(m_WarBattleRoom, MembersOf(recv));
    // Pairs compare by their first part, and false comes before true: whoever still has flags
    // stands ahead of all who have none, and the arena's rank decides within each group. A member
    // of rank 50 with a flag comes before one of rank 1 without.
    std::ranges::stable_sort(m_WarMemberList, {}, [](auto& member) {
        return std::pair(FindWarGuildUserFlag(ToText(member->szName)) == 0, ArenaOrder(*member));
    });
    // The data has been taken by now; only the opening is left out when nobody waits for it.
    if (!Net::IsAwaited()) return;
    // After a battle the map belongs to another scene, so the lobby has to be loaded, with the map
    // as the window to open there.
    if (SceneMgr::CurScene() == eScene::Battle)
        SceneMgr::ChangeScene(eScene::Lobby, eUI::GuildWarInfo, false, 0);
    else
        UIMgr::Show(eUI::GuildWarInfo);
}

void SendGuild_WarLogData() {
    m_aGuildWarLogData.clear(); // it may hold fights
    SendOnce(GUILD_LOG_WAR_RESULT_REQ_C_TO_S());
}
void RecvGuildWarLog(const GUILD_LOG_WAR_RESULT_RES_S_TO_C& recv) {
    TakeLog(recv);
    CpUI_Guild_War::RecvLogInfo();
}

void RecvGuildWarMemberLog(const GUILD_LOG_WAR_RESULT_RES_S_TO_C& recv) {
    TakeLog(recv);
    // The fights have a window of their own, while RecvGuildWarLog hands the same list to the
    // war's window.
    if (Net::IsAwaited()) CpUI_Guild_War_Log::Show(true);
}

// The way into a fight

void SendGuild_WarEnemyParty(const std::string& strEnemy) {
    if (GetWarTime() == 0) return MsgBox::Notice(KW::Get("STR_GUILD84"));
    // Attacks are made with the arena's party, which must exist and have a hero in it. The order
    // matters: the item is read only after the party is known to be there.
    if (!User::aParty[eParty::BattleArena] || !Party::HasHero(*User::aParty[eParty::BattleArena]->Item(0)))
        return MsgBox::Notice(KW::Get("STR_GUILD78"));
    if (strEnemy.empty()) return;
    if (std::string_view strWhyNot = WhyNotAttack(strEnemy); !strWhyNot.empty())
        return MsgBox::Notice(KW::Get(strWhyNot));
    GUILD_WAR_MATCH_PARTY_REQ_C_TO_S req;
    req.szName = strEnemy;
    Net::SendOnce(req);
}

void RecvGuildWarMatchParty(const GUILD_WAR_MATCH_PARTY_RES_S_TO_C& recv) {
    if (!Net::IsAwaited()) return;
    // A new object for each enemy, so that no equipment of an earlier one remains. It must stand
    // before the requests below, whose replies write into it.
    m_WarEnemyParty = Shared<CBAUserInfo>::Make();
    m_WarEnemyParty->strName = ToText(recv.szName);
    m_WarEnemyParty->nLv = recv.wUserLv;
    for (int i = 0; i < Parties; ++i) {
        m_WarEnemyParty->TakeParty(i, recv.aParty_Unit[i], recv.byLeaderIdx[i]);
        // One request for each of the three parties. The reply repeats the index, which tells
        // where the equipment belongs.
        GUILD_WAR_MATCH_ITEM_REQ_C_TO_S req;
        req.byPartyIdx = i;
        Ask(req);
    }
}

void RecvGuildWarMatchPartyItem(const GUILD_WAR_MATCH_ITEM_RES_S_TO_C& recv) {
    // An index outside the three parties is left aside.
    if (recv.byPartyIdx < Parties) m_WarEnemyParty->TakeEquip(recv.byPartyIdx, recv.aEquip, recv.aSoulStone);
    // The first piece opens the preview. Later ones refresh it while it is open, even if nothing
    // is awaited any more.
    if (Net::IsAwaited() || CpUI_Guild_War_Preview::IsShow()) CpUI_Guild_War_Preview::Show(true);
}

void SendGuild_WarEnemyCheck() {
    // Asked again, as the war may have ended while the player looked at the preview.
    if (GetWarTime() == 0) return MsgBox::Notice(KW::Get("STR_GUILD84"));
    GUILD_WAR_ENEMY_CHECK_REQ_C_TO_S req;
    req.szTargetName = m_WarEnemyParty->strName;
    SendOnceForGuild(req);
}

void RecvGuildWarEnemyCheckData(const GUILD_WAR_ENEMY_CHECK_RES_S_TO_C& recv) {
    using enum NET_RESULT;
    // Without this a late answer could start a fight that the player has turned away from.
    if (!Net::IsAwaited()) return;
    switch (NET_RESULT(int(recv.nResult))) {
    case RES_GUILD_WAR_ENEMY_CHECK_SUCCESS: return ModeEntry::EnterMatch("GuildWar0", m_WarEnemyParty);
    // The result gives no reason, so the player's own count of attacks decides between the two
    // texts.
    case RES_GUILD_WAR_ENEMY_CHECK_FAILED:
        return MsgBox::Notice(
            KW::Get(HasAttacksLeft() ? "STR_GUILDWAR_NO_START" : "STR_GUILDWAR_NO_ATTACKS"));
    case RES_GUILD_WAR_ENEMY_MORE_HP:
    case RES_GUILD_WAR_ENEMY_BATTLE: return MsgBox::Notice(KW::Get("STR_GUILDWAR_MSG09"));
    default: return MsgBox::Notice(KW::Get("STR_REFUSED"));
    }
}

void GuildWarOpen(bool bShow, int nValue) { CpUI_Guild_War::Show(bShow, CpUI_Guild_War::eGuildWar(nValue)); }
void GuildWarInfoOpen(bool bShow) { CpUI_Guild_War_Info::Show(bShow); }

}

void Cmd_GD_Request_War() { SendGuild_RankData(); }
void Cmd_GD_Enter_War() { SendGuildWarMatching(); }
void Cmd_GD_Open_War(int nTab) { UIMgr::Show(eUI::GuildWar, nTab, false); }
void Cmd_GD_War_Reward() { SendGuild_WarReward(); }
void Cmd_GD_FindGuildWar(int nRow) {
    if (std::string strGuild = CpUI_Guild_War::GuildAt(nRow); !strGuild.empty()) SendGuildInfoFind(strGuild);
}
void Cmd_GD_Enter_War_Battle(int nRow) { SendGuild_WarEnemyParty(CpUI_Guild_War_Info::EnemyAt(nRow)); }
void Cmd_GD_Start_Guild_War() { SendGuild_WarEnemyCheck(); }
void Cmd_GD_Log_Request() {
    // The same request as in SendGuild_WarLogData, but under the number for the members' fights.
    Ask(GUILD_LOG_WAR_RESULT_REQ_C_TO_S(), MSGT_GUILD::_GUILD_LOG_WAR_MEMBER_RESULT_REQ_C_TO_S);
}
