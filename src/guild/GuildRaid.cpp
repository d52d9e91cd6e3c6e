/*
 * Leads the player from the raid's ranking into a fight, and keeps the scores and rewards that
 * come of it. Entering takes two steps: the request goes out if an entry is left, and the reply
 * names the time from which the day's stage is chosen. Without entries the player is asked whether
 * to buy new ones with gems. Replies update m_Guild, the player's own entry and the ranking lists,
 * from which the window is drawn.
 */
#include "guild/GuildRaid.h"

#include "core/Def.h"
#include "guild/Ask.h"
#include "guild/CpUI_Guild_Raid.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "modes/ModeEntry.h"
#include "player/ServerDate.h"
#include "player/User.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/RankingTimes.h"

void Guild::GuildRaidOpen(bool bShow, int nValue) { CpUI_Guild_Raid::Show(bShow, nValue); }
void Cmd_GD_Open_Raid(int nTab) { UIMgr::Show(eUI::GuildRaid, nTab); }
void Cmd_GD_Raid_Tab(int nTab) { UIMgr::Show(eUI::GuildRaid, nTab, false); }

// The ranking, with which the window opens

void Cmd_GD_Request_RaidRank() { Guild::AskForGuild<GUILD_RAID_RANK_REQ_C_TO_S>(); }

void Guild::RecvGuildRaidRankData(const GUILD_RAID_RANK_RES_S_TO_C& recv) {
    m_MyGuildRaidRankData = recv.myRankData;
    m_aGuildRaidRankData.clear();
    // Entries without a guild's name are dropped, so the list may be shorter than what the reply
    // holds.
    std::ranges::copy_if(recv.aRankData, std::back_inserter(m_aGuildRaidRankData),
                         [](const GUILD_RANK_DATA& guild) { return !guild.szGuildName.Empty(); });
    // An open window is only redrawn. A closed one opens only while the reply is still awaited, so
    // that a late ranking doesn't push itself in front of the player.
    if (CpUI_Guild_Raid::IsShow()) return CpUI_Guild_Raid::Redraw();
    if (Net::IsAwaited()) Cmd_GD_Open_Raid(0);
}

void Cmd_GD_FindGuildRaid(int nIdx) {
    if (std::string strName = CpUI_Guild_Raid::GuildAt(nIdx); !strName.empty())
        Guild::SendGuildInfoFind(strName);
}

// Entries

void Cmd_GD_Enter_Raid() {
    Shared<GUILD_MEMBER_DATA> player = Guild::GetMyGuildInfo();
    if (!player) return;
    if (player->byRaidCnt == 0)
        return MsgBox::Ask(Format(KW::Get("STR_GUILDRAID_MSG01"), Def::GUILD_INIT_RAID_CNT_COST),
                           eCmd::GD_InitRemainRaidCnt);
    // Kept apart because RecvGuildRaidPointUpdate overwrites nTopRaidPoint, and the earlier best
    // would be lost.
    Guild::m_nGuildRaidTopScore = player->nTopRaidPoint;
    Guild::SendOnce(GUILD_RAID_ENTER_REQ_C_TO_S());
}

void Guild::RecvGuild_RaidEnterRes(const GUILD_RAID_ENTER_RES_S_TO_C& recv) {
    constexpr int Sunday = 471; // the other days follow
    int nToday = ServerDate(recv.tTime).weekday;
    m_eToday = static_cast<eUIGuildDay>(nToday);
    // The stages stand in the table in the order of the weekdays, Sunday being 0: on a Wednesday
    // 471 + 3 gives stage 474.
    Row<CStageData> stage = StageTbl::GetData(static_cast<std::uint16_t>(Sunday + nToday));
    if (stage && Net::IsAwaited()) ModeEntry::Choose(eStageType::GuildRaid, ModeEntry::NewStage(stage), 0);
}

void Cmd_GD_InitRemainRaidCnt() {
    Shared<GUILD_MEMBER_DATA> player = Guild::GetMyGuildInfo();
    // Checked again, since entries may have come back while the question was open; then nothing is
    // bought.
    if (!player || player->byRaidCnt != 0) return;
    if (User::data.nGem < Def::GUILD_INIT_RAID_CNT_COST) return MsgBox::Notice(KW::Get("STR_MESSAGE_27_35"));
    Guild::SendOnce(GUILD_INIT_REMAIN_RAID_CNT_REQ_C_TO_S());
}

void Guild::RecvGuild_InitRemainRaidCntRes(const GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C& recv) {
    if (Shared<GUILD_MEMBER_DATA> player = GetMyGuildInfo()) player->byRaidCnt = recv.byRaidCnt;
    // The server sends what is left of the gems, not the price, so the amount is set and not
    // reduced.
    User::SetMoney(eMoneyType::Gem, recv.nGem);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    CpUI_Guild_Raid::UpdateUI_Info();
}

// What it brings

void Guild::RecvGuildRaidPointUpdate(const GUILD_RAID_POINT_UPDATE_RES_S_TO_C& recv) {
    // The guild's total is stored even when the player's own entry isn't found.
    m_Guild.nRaidPoint = recv.nGuildRaidPoint;
    Shared<GUILD_MEMBER_DATA> player = GetMyGuildInfo();
    if (!player) return;
    player->nRaidPoint = recv.nMemberRaidPoint;
    player->nTopRaidPoint = recv.nMemberTopRaidPoint;
}

void Cmd_GD_Raid_Reward() {
    // While the day's ranking is being counted, the old points aren't looked at yet.
    if (RankingTimes::IsCounting(RankingTimes::ePeriod::Day)) return MsgBox::Mention(KW::Get("STR_CHECK000"));
    if (Guild::m_Guild.nRaidOldPoint == 0) return MsgBox::Notice(KW::Get("STR_GUILDRAID_MSG05"));
    Shared<GUILD_MEMBER_DATA> player = Guild::GetMyGuildInfo();
    if (!player) return;
    if (player->byRaidReward == 1) return MsgBox::Notice(KW::Get("STR_GUILDWAR_MSG016"));
    Guild::SendOnceForGuild<GUILD_RAID_REWARD_REQ_C_TO_S>();
}

void Guild::RecvGuildRaidReward(const GUILD_RAID_REWARD_RES_S_TO_C&) {
    // From now on Cmd_GD_Raid_Reward refuses a second request.
    if (Shared<GUILD_MEMBER_DATA> player = GetMyGuildInfo()) player->byRaidReward = 1;
    CpUI_Guild_Raid::UpdateUI_Info();
}
