/*
 * Draws the guild war window: the guild's standing, the button that leads to a war, the reward
 * button, and a list of wars, guilds or rewards. Update_UI fills it all for the tab in
 * m_eGuildWar; for the war tab it also asks the server for the log, whose answer comes back
 * through RecvLogInfo. The button updates and RecvLogInfo can be called from outside and do
 * nothing without a window. OnUpdate keeps the two clocks running.
 */
#include "guild/CpUI_Guild_War.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "guild/GuildDay.h"
#include "guild/GuildWar.h"
#include "platform/base/Date.h"
#include "player/User.h"
#include "ui/Figures.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"
#include "ui/TimeLeft.h"
#include "world/RankingTimes.h"

REGISTER(CpUI_Guild_War)

namespace {

// What the button that leads to a war looks like, by eGuildWarState.
struct Face {
    std::string_view strPicture, strCaption;
};
// Update_Btn uses byWarState directly as the index, so the order here has to follow
// eGuildWarState.
constexpr Face faces[] = {
    {"Button", "STR_GUILDWAR05"},
    {"ButtonGray", "STR_GUILDWAR06"},
    {"Button", "STR_GUILDWAR04"},
};

bool IsWaiting() { return Guild::m_Guild.byWarState == int(Guild::eGuildWarState::Ask); }

}

void CpUI_Guild_War::Show(bool bShow, eGuildWar tab) {
    if (!bShow) return Close();
    // Set before opening, since Update_UI and the row callbacks choose their data by it.
    m_eGuildWar = tab;
    if (Open()) m_This->Update_UI();
}

void CpUI_Guild_War::OnCreated() {
    MakeRows<CpUI_Guild_War_Slot>(&m_CpUIList->Owner(), "Guild_War_Slot", m_aGuildWarSlot);
    // As the rows are reused while scrolling, the button sends the row's number and GuildAt finds
    // the guild it shows.
    for (int i = 0; i < std::ssize(m_aGuildWarSlot); ++i)
        m_aGuildWarSlot[i]->SetButton(eCmd::GD_FindGuildWar, i);
    m_CpUIList->Init();
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) { UpdateUI_Slot(nListIdx, nDataIdx); };
    // Unlike the war slots, the reward rows are not made here; m_aItem_Reward has to be filled by
    // the time this list is drawn.
    m_CpUIList_Reward->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_BattleInfo_Reward_Item>& row = m_aItem_Reward[nListIdx];
        if (auto* reward = EntryFor(row, Guild::m_aGuildWarRewData, nDataIdx)) row->UpdateUI(**reward);
    };
}

void CpUI_Guild_War::Update_UI() {
    ShowTabs(m_aTap, m_eGuildWar);
    ShowGuild();
    Update_Btn();
    Update_RewardBtn();
    // ShowList below draws whatever log is already held; RecvLogInfo draws it again once the
    // answer is there.
    if (m_eGuildWar == eGuildWar::WarInfo) Guild::SendGuild_WarLogData();
    ShowList();
}

void CpUI_Guild_War::ShowGuild() {
    const GUILD_DATA& guild = Guild::m_Guild;
    Utility::SetTextWithFont(m_ulGuildName, ToText(guild.szName), false);
    m_ulLV->SetText(AtLevel(guild.nLv));
    m_ulGp->SetText(ToText(guild.nPoint, "n0"));
    m_ulSP->SetText(ToText(guild.bySkillPoint));
    float fShare = Guild::ShareOfLevel();
    m_ulExpPercent->SetText(fmt::format("{}%", ToWhole<int>(fShare * 100)));
    m_usGauge->SetFillAmount(fShare);

    const GUILD_RANK_DATA& rank = Guild::m_MyGuildRankData;
    // A last place of 0 means there is no ranking to stand in, so place 0 is passed on whatever
    // nRanking says. With nRanking 5 and nLastRank 40 it is place 5.
    m_ulGuildWarRank->SetText(ToPlace(rank.nLastRank == 0 ? 0 : rank.nRanking));
    m_ulGuildWarRankPercent->SetText(Guild::TopPercent(rank.nRanking, rank.nLastRank));
    m_ulOldWarRank->SetText(ToPlace(rank.nLastOldRank == 0 ? 0 : rank.nOldRanking));
    m_ulOldWarRankPercent->SetText(Guild::TopPercent(rank.nOldRanking, rank.nLastOldRank));
    m_ulGuildWarPoint->SetText(Format(KW::Get("STR_MESSAGE_24"), rank.nPoint));
}

void CpUI_Guild_War::ShowList() {
    bool bRewards = m_eGuildWar == eGuildWar::Reward;
    m_goRewards->SetActive(bRewards);
    m_goGuilds->SetActive(!bRewards);
    m_ulEmpty->SetActive(false); // nobody knows whether there are wars before the server has answered
    if (bRewards)
        m_CpUIList_Reward->ShowFromStart(std::ssize(Guild::m_aGuildWarRewData));
    else
        m_CpUIList->ShowFromStart(m_eGuildWar == eGuildWar::Rank ? std::ssize(Guild::m_aGuildRankData)
                                                                 : std::ssize(Guild::m_aGuildWarLogData));
}

// Wars and guilds share the same row widgets, so the tab decides which data the index belongs to.
// The choice has to match the one in ShowList, which sets the number of rows.
void CpUI_Guild_War::UpdateUI_Slot(int nListIdx, int nDataIdx) {
    const Ref<CpUI_Guild_War_Slot>& row = m_aGuildWarSlot[nListIdx];
    if (m_eGuildWar == eGuildWar::WarInfo) {
        if (auto* war = EntryFor(row, Guild::m_aGuildWarLogData, nDataIdx)) row->UpdateUI(*war);
    } else if (auto* guild = EntryFor(row, Guild::m_aGuildRankData, nDataIdx)) {
        row->UpdateUI(*guild);
    }
}

void CpUI_Guild_War::RecvLogInfo() {
    // The answer may arrive after the window has gone.
    if (!m_This) return;
    m_This->ShowList();
    // Has to follow ShowList, which hides this label. The tab is checked as well, because the
    // player may have moved on while waiting.
    m_This->m_ulEmpty->SetActive(m_eGuildWar == eGuildWar::WarInfo && Guild::m_aGuildWarLogData.empty());
}

std::string CpUI_Guild_War::GuildAt(int nListIdx) {
    if (!m_This || nListIdx < 0 || nListIdx >= std::ssize(m_This->m_aGuildWarSlot)) return "";
    return m_This->m_aGuildWarSlot[nListIdx]->GuildName();
}

void CpUI_Guild_War::Update_Btn() {
    int nState = Guild::m_Guild.byWarState;
    // A state beyond the table leaves the button as it was instead of reading past the end.
    if (!m_This || nState >= std::ssize(faces)) return;
    m_This->m_usGuildWarbtn->SetPicture(faces[nState].strPicture);
    Utility::SetTextWithFont(m_This->m_ulGuildWarbtn, KW::Get(faces[nState].strCaption));
    // Shown only while waiting, the same condition under which OnUpdate writes its text.
    m_This->m_ulGuildWarEndTime->SetActive(IsWaiting());
}

void CpUI_Guild_War::Update_RewardBtn() {
    if (!m_This) return;
    Shared<GUILD_MEMBER_DATA> own = Guild::GetMyGuildInfo();
    // The guild needs a place in the previous ranking, the player must not have taken the reward
    // yet, and the weekly count must be over.
    bool bReward = own && own->byWarReward == 0 && Guild::m_MyGuildRankData.nOldRanking != 0 &&
                   !RankingTimes::IsCounting(RankingTimes::ePeriod::Week);
    m_This->m_usReward->SetPicture(bReward ? "Button" : "ButtonGray");
}

static std::string UntilEnd(std::int64_t nSeconds) {
    // Nothing is shown once the time is up. With 90061 seconds left there is a day to show, so the
    // text gets 1 day, 1 hour and 1 minute and drops the second; 3661 seconds give 1 hour, 1
    // minute and 1 second.
    if (nSeconds <= 0) return "";
    Duration left(static_cast<double>(nSeconds));
    return left.days > 0 ? Format(KW::Get("STR_GUILDWAR16"), left.days, left.hours, left.minutes)
                         : Format(KW::Get("STR_GUILDWAR03"), left.hours, left.minutes, left.seconds);
}

void CpUI_Guild_War::OnUpdate() {
    // From now to the end, so it shrinks to zero and below, where UntilEnd gives an empty text.
    std::int64_t tLeft = User::SecondsBetween(User::ServerTime(), Guild::m_Guild.tWarRankTime);
    Utility::SetTextWithFont(m_ulGuildRankEndTime, UntilEnd(tLeft));
    if (!IsWaiting()) return;
    // Here the request comes first and the present second, so this clock counts up from the moment
    // the guild asked.
    std::int64_t tWaiting = User::SecondsBetween(Guild::m_Guild.tWarAskTime, User::ServerTime());
    Utility::SetTextWithFont(m_ulGuildWarEndTime,
                             fmt::format("{} {}", KW::Get("STR_GUILDWAR09"), TimeOnClock(tWaiting)));
}
