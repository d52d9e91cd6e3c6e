/*
 * Fills the rows of ranking lists, one kind for players and one for the rewards of a tier. A raid
 * row passes name, level, place and hero to ShowPlayer, which can also be called without a raid
 * score, and then adds the score. A reward row shows the tier's mark and range and sends each
 * reward through ShowReward. The free functions do the parts that other windows can use too.
 */
#include "world/RankingRows.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "lobby/UserProfile.h"
#include "platform/base/ReadValue.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/ShownReward.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUI_BattleInfo_Rank_Item)
REGISTER(CpUI_BattleInfo_Reward_Item)

namespace {

constexpr int Medals = 3;

// "1,001 - 2,000" stands in the table with the commas of the English.
std::string RangeOf(const CRankRewData& tier) {
    // The text is taken apart at its spaces: "1,001" loses its comma, is read as 1001 and is
    // written anew by ToText, while "-" is no number and stays as it is.
    List<std::string> words = Split(tier.Descript, ' ');
    for (std::string& word : words) {
        int nPlace = 0;
        // The comma has to go before the reading; a word that turns out to be no number loses its
        // commas as well.
        std::erase(word, ',');
        if (ReadValue(word, nPlace)) word = ToText(nPlace, "n0");
    }
    return fmt::format("{}", fmt::join(words, " "));
}

// The 0 in the name is fixed, so the mark has to be a single digit. ShowRank passes 1 to 3, and
// the reward row passes at most 4.
void ShowMark(const Ref<Picture>& mark, int nMark) {
    CpTweenCmd::Texture(mark, "UITexture_Icon_Rank", fmt::format("Img_Raid_Reward0{}", nMark));
}

}

void ShowRank(const Ref<Picture>& medal, const Ref<Label>& number, int nRanking) {
    // A place of 0 or less gets no medal either and is written as a number; windows that want "-"
    // for 0 use ToPlace.
    bool bMedal = nRanking >= 1 && nRanking <= Medals;
    if (bMedal) ShowMark(medal, nRanking);
    medal->SetActive(bMedal);
    Utility::SetTextWithFont(number, bMedal ? "" : ToText(nRanking, "n0"));
}

std::string ToPlace(int nRanking) { return nRanking == 0 ? "-" : ToText(nRanking, "n0"); }
std::string ToPercent(int nPercent) { return fmt::format("({}%)", nPercent); }

void ShowHero(const Ref<CpUI_UnitIcon>& icon, const LEADER_UNIT_DATA& hero) {
    // The icon takes a CUnitInfo, so a passing one is built from the three values that a ranking
    // carries. If it isn't valid, the icon is hidden and not updated.
    auto leader = Shared<CUnitInfo>::Make();
    leader->tbl = UnitTbl::GetData(hero.wIdx);
    leader->data.byLevel = hero.byLevel;
    leader->data.byUpgrade = hero.byUpgrade;
    icon->SetActive(leader->IsValid());
    if (leader->IsValid()) icon->UpdateUI(leader, false, true, false);
}

LEADER_UNIT_DATA OwnLeader(eParty party) {
    Shared<CUnitInfo> hero = UserProfile::OwnFace(party);
    if (!hero) return {};
    return {.wIdx = hero->data.wIdx, .byLevel = hero->data.byLevel, .byUpgrade = hero->data.byUpgrade};
}

void CpUI_BattleInfo_Rank_Item::UpdateUI(const RAID_RANK_DATA& data) {
    ShowPlayer(data.szUserName, data.byLevel, data.nRanking, data.LeaderUnitData);
    Utility::SetTextWithFont(m_UserScore, ToText(data.nScore, "n0"));
}

void CpUI_BattleInfo_Rank_Item::ShowPlayer(const Text<14>& szName, int nLevel, int nRanking,
                                           const LEADER_UNIT_DATA& hero) {
    // The player's own row is known by the name alone; it gets another colour and no button for a
    // visit.
    bool bOwn = szName == User::GameID;
    Utility::SetTextWithFont(m_UserName, std::string(szName), false);
    m_UserName->SetTint(Color::FromHex(bOwn ? 0xF6C865 : 0xFFFFFF));
    Utility::SetTextWithFont(m_UserLevel, AtLevel(nLevel));

    ShowRank(m_RankMark, m_UserRank, nRanking);

    m_CmdVisit->SetActive(!bOwn);
    ShowHero(m_UnitIcon, hero);
}

void CpUI_BattleInfo_Reward_Item::UpdateUI(const CRankRewData& tier) {
    // Tiers 1 to 3 have marks of their own, and all later ones share the fourth: tier 7 shows mark
    // 4 together with its range of places.
    ShowMark(m_Texture_RankMark, std::min(tier.nIdx, Medals + 1));
    Utility::SetTextWithFont(m_ClassText, tier.nIdx > Medals ? RangeOf(tier) : "");
    // The row has three slots and three labels, so a tier must not hold more rewards than that.
    for (int i = 0; i < std::ssize(tier.aReward); ++i)
        ShowReward(i, tier.aReward[i].nType, tier.aReward[i].Code, tier.aReward[i].nValue);
}

void CpUI_BattleInfo_Reward_Item::ShowReward(int i, eRewardType nType, std::string_view Code, int nCount) {
    ShownReward shown = ShownReward::Of(nType, Code, nCount);
    // An empty reward hides its slot and blanks its label, which clears what the row showed
    // before.
    m_aItemSlot[i]->SetActive(static_cast<bool>(shown));
    Utility::SetTextWithFont(
        m_aReward[i],
        shown ? fmt::format("{} {}{}", shown.Name(), ToText(nCount, "n0"), KW::Get("STR_MSG_PIECE")) : "");
    if (shown.hero) m_aItemSlot[i]->UpdateData(shown.hero->tbl);
    if (shown.item) m_aItemSlot[i]->UpdateMsgData(shown.item, nCount);
}
