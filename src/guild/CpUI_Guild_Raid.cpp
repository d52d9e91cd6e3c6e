/*
 * Draws the guild raid window: the left side sums up points, seals, entries and reward, the right
 * side lists members or guilds by what they have done. UpdateUI_Info fills the left and can be
 * called by itself, while UpdateUI fills the right and only acts when the tab changes. Redraw gets
 * round that by forgetting the tab first. The lists call the slot methods for their rows, which
 * read the sorted m_aMember or the ranking kept in Guild.
 */
#include "guild/CpUI_Guild_Raid.h"

#include "core/Def.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/VipTbl.h"
#include "guild/Guild.h"
#include "guild/GuildRaid.h"
#include "platform/base/Sort.h"
#include "player/User.h"
#include "ui/CpTweenCmd.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"
#include "world/RankingRows.h"
#include "world/RankingTimes.h"

REGISTER(CpUI_Guild_Raid)

namespace {

struct Seal {
    int nLowest; // of the points that it is for
    std::string_view strPicture;
};
// Has to run from the highest threshold to the lowest, because ShowPoints takes the first entry
// that the points reach. The last one, at 1, catches whatever is above zero.
constexpr Seal seals[] = {
    {Def::GUILD_RAID_S_RANK, "Img_Rank_S"}, {Def::GUILD_RAID_A_RANK, "Img_Rank_A"},
    {Def::GUILD_RAID_B_RANK, "Img_Rank_B"}, {Def::GUILD_RAID_C_RANK, "Img_Rank_C"},
    {Def::GUILD_RAID_D_RANK, "Img_Rank_D"}, {1, "Img_Rank_F"},
};

void ShowPoints(const Ref<Label>& points, const Ref<Picture>& seal, int nPoints) {
    Utility::SetTextWithFont(points, ToText(nPoints, "n0"));
    // With 0 points no entry fits and the picture for no rank is used; a single point already
    // reaches the last entry.
    auto found = std::ranges::find_if(seals, [=](const Seal& each) { return nPoints >= each.nLowest; });
    CpTweenCmd::Texture(seal, "UITexture_Etc",
                        found == std::end(seals) ? "Img_Rank_none" : found->strPicture);
}

bool HasReward(const GUILD_MEMBER_DATA& player) {
    // Three things must hold: the reward has not been taken, the guild scored in the previous
    // round, and the daily ranking is not being counted at the moment.
    return player.byRaidReward != 1 && Guild::m_Guild.nRaidOldPoint > 0 &&
           !RankingTimes::IsCounting(RankingTimes::ePeriod::Day);
}

}

void CpUI_Guild_Raid::Show(bool bShow, SubState nState) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    UpdateUI_Info();
    // If the window is already open on this tab, UpdateUI returns at once and only the left side
    // is refreshed.
    m_This->UpdateUI(nState);
}

void CpUI_Guild_Raid::Redraw() {
    if (!IsShow()) return;
    UpdateUI_Info();
    // The exchange passes on the old tab and leaves CNT behind before UpdateUI starts. Passing
    // m_eUIState as it is would meet the early return there, and the list would keep its old rows.
    m_This->UpdateUI(std::exchange(m_This->m_eUIState, eUIGRaid::CNT));
}

void CpUI_Guild_Raid::OnCreated() {
    MakeRows<CpUI_Guild_Info_Item>(&m_CpUIListMember->Owner(), "Guild_Info_Item", m_aGuildMember);
    MakeRows<CpUI_Guild_War_Slot>(&m_CpUIListRank->Owner(), "Guild_War_Slot", m_aGuildRank);
    // Each button carries the number of its row, not of the guild, since rows are filled with
    // other guilds as the list scrolls; GuildAt turns it into a name.
    for (int i = 0; i < std::ssize(m_aGuildRank); ++i) m_aGuildRank[i]->SetButton(eCmd::GD_FindGuildRaid, i);
    m_CpUIListMember->onUpdateList = [this](int nRow, int nData) { UpdateUI_Slot_Member(nRow, nData); };
    m_CpUIListRank->onUpdateList = [this](int nRow, int nData) { UpdateUI_Slot_Rank(nRow, nData); };
}

std::string CpUI_Guild_Raid::GuildAt(int nRow) {
    // The name is taken from the row itself, so it matches what the player sees even if the
    // ranking has been replaced since.
    if (!m_This || nRow < 0 || nRow >= std::ssize(m_This->m_aGuildRank)) return "";
    return m_This->m_aGuildRank[nRow]->GuildName();
}

void CpUI_Guild_Raid::UpdateUI_Info() {
    Shared<GUILD_MEMBER_DATA> player = Guild::GetMyGuildInfo();
    // Callable from outside at any time, so it checks for itself that there is a window, a guild
    // and an own record.
    if (!m_This || Guild::m_Guild.nSeq == 0 || !player) return;
    const GUILD_RANK_DATA& own = Guild::m_MyGuildRaidRankData;
    Utility::SetTextWithFont(m_This->m_ulGRank, ToText(own.nRanking, "n0"));
    Utility::SetTextWithFont(m_This->m_ulRankPercent, Guild::TopPercent(own.nRanking, own.nLastRank));
    ShowPoints(m_This->m_ulGRaidPoint, m_This->m_utGRank, Guild::m_Guild.nRaidPoint);
    ShowPoints(m_This->m_ulOldRank, m_This->m_utOldRank, Guild::m_Guild.nRaidOldPoint);
    Utility::SetTextWithFont(m_This->m_ulMyRaidPoint, Format(KW::Get("STR_MESSAGE_24"), player->nRaidPoint));
    m_This->m_ulRewardBtn->SetPicture(HasReward(*player) ? "Button" : "ButtonGray");
    Utility::SetTextWithFont(
        m_This->m_ulCount,
        fmt::format("{} / {}", player->byRaidCnt,
                    User::MostEntries(Def::GUILD_MAX_RAID_CNT, eVipContentsType::eVCT_GuildRaid)));
    // Worked out once for each call, so the text stands still until the left side is filled again.
    Duration left = RankingTimes::UntilEnd(RankingTimes::ePeriod::Day);
    Utility::SetTextWithFont(m_This->m_ulRemainTime,
                             Format(KW::Get("STR_GUILDRAID04"), left.hours, left.minutes));
}

void CpUI_Guild_Raid::UpdateUI(eUIGRaid tab) {
    if (tab == m_eUIState) return;
    m_eUIState = tab;
    bool bGuilds = tab == eUIGRaid::RANK;
    ShowTabs(m_aTab, tab);
    // The parent is switched rather than the list, so whatever else lies under it comes and goes
    // with it.
    m_CpUIListMember->Owner().Parent()->SetActive(!bGuilds);
    m_CpUIListRank->Owner().Parent()->SetActive(bGuilds);
    if (bGuilds) return m_CpUIListRank->ShowFromStart(static_cast<int>(Guild::m_aGuildRaidRankData.size()));
    m_aMember = Guild::m_MemberList;
    // Comparing b with a puts high scores first: 300 stands before 120. The slot method relies on
    // this order, as it takes the rank from the index.
    Sort(m_aMember, [](auto& a, auto& b) { return int(b->nRaidPoint) <=> int(a->nRaidPoint); });
    m_CpUIListMember->ShowFromStart(static_cast<int>(m_aMember.size()));
}

void CpUI_Guild_Raid::UpdateUI_Slot_Member(int nListIdx, int nDataIdx) {
    const Ref<CpUI_Guild_Info_Item>& row = m_aGuildMember[nListIdx];
    auto* member = EntryFor(row, m_aMember, nDataIdx);
    if (!member) return;
    row->UpdateUI(**member);
    // The icon gives way to the rank; this must follow the row's own UpdateUI to have the last
    // word.
    row->m_Icon->SetActive(false);
    row->m_ulRank->SetActive(true);
    row->m_goBtnInfo->SetActive(ToText((*member)->szName) != User::GameID);
    // Indexes start at 0 and places at 1. Members with equal points still get different places,
    // one after the other.
    ShowRank(row->m_utRank, row->m_ulRank, nDataIdx + 1);
    row->m_ulScore->SetActive(true);
    Utility::SetTextWithFont(row->m_ulScore, ToText((*member)->nRaidPoint, "n0"));
}

void CpUI_Guild_Raid::UpdateUI_Slot_Rank(int nListIdx, int nDataIdx) {
    const Ref<CpUI_Guild_War_Slot>& row = m_aGuildRank[nListIdx];
    if (auto* guild = EntryFor(row, Guild::m_aGuildRaidRankData, nDataIdx)) row->UpdateUI(*guild);
}
