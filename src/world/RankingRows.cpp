#include "world/RankingRows.h"

#include "core/Utility.h"
#include "player/User.h"
#include "rewards/ShownReward.h"
#include "ui/CpTweenCmd.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUI_BattleInfo_Rank_Item)
REGISTER(CpUI_BattleInfo_Reward_Item)

namespace {

constexpr int Medals = 3;

void ShowMark(const Ref<Picture>& mark, int nMark) {
    CpTweenCmd::Texture(mark, "UITexture_Icon_Rank", fmt::format("Img_Raid_Reward0{}", nMark));
}

}

void CpUI_BattleInfo_Rank_Item::UpdateUI(const RAID_RANK_DATA& data) {
    bool bOwn = data.szUserName == User::GameID;
    Utility::SetTextWithFont(m_UserName, std::string(data.szUserName), false);
    m_UserName->SetTint(Color::FromHex(bOwn ? 0xF6C865 : 0xFFFFFF));
    Utility::SetTextWithFont(m_UserLevel, fmt::format("Lv.{}", data.byLevel));
    Utility::SetTextWithFont(m_UserScore, ToText(data.nScore, "n0"));

    bool bMedal = data.nRanking >= 1 && data.nRanking <= Medals;
    if (bMedal) ShowMark(m_RankMark, data.nRanking);
    m_RankMark->SetActive(bMedal);
    Utility::SetTextWithFont(m_UserRank, bMedal ? "" : ToText(data.nRanking));

    auto leader = Shared<CUnitInfo>::Make();
    leader->tbl = UnitTbl::GetData(data.LeaderUnitData.wIdx);
    leader->data.byLevel = data.LeaderUnitData.byLevel;
    leader->data.byUpgrade = data.LeaderUnitData.byUpgrade;
    m_CmdVisit->SetActive(!bOwn);
    m_UnitIcon->SetActive(leader->IsValid());
    if (leader->IsValid()) m_UnitIcon->UpdateUI(leader, false, true, false);
}

void CpUI_BattleInfo_Reward_Item::UpdateUI(const CRankRewData& tier) {
    ShowMark(m_Texture_RankMark, std::min(tier.nIdx, Medals + 1));
    Utility::SetTextWithFont(m_ClassText, tier.nIdx > Medals ? tier.Descript : "");
    for (int i = 0; i < std::ssize(tier.aReward); ++i) {
        const sRankRewardInfo& reward = tier.aReward[i];
        ShownReward shown = ShownReward::Of(reward.nType, reward.Code, reward.nValue);
        m_aItemSlot[i]->SetActive(static_cast<bool>(shown));
        Utility::SetTextWithFont(m_aReward[i], shown ? shown.Name() : "");
        if (shown.hero) m_aItemSlot[i]->UpdateData(shown.hero->tbl);
        if (shown.item) m_aItemSlot[i]->UpdateMsgData(shown.item, reward.nValue);
    }
}
