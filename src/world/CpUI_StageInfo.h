#pragma once

#include "data/tables/StageTbl.h"
#include "heroes/CpUI_UnitIcon.h"
#include "ui/slots/CpUI_ItemSlot.h"

// A stage as a small sign: its number, its name, its stars and its last reward. The map has one for each
// stage of an area and fills it; items that can be found on the way say with it where.

class CpUI_StageInfo : public Component {
public:
    // Where an item is found: strStage is the code of a stage, or the picture of another kind of content. The
    // sign is hidden for a place that it can't show.
    void UpdateUI_ExploreInfo(eQuestNaviType type, std::string_view strStage);
    // What bringing the stage to its last level gives; grey as long as the stage is locked.
    void GetMaxRewardTex(const CStageData& stage, bool bUnlock);

    // The picture of an element without its ending, _On or _Off; empty for none.
    static std::string_view GetStageIconName(eAttribute attribute);
    // 0 to 3 stars; none for any other rank.
    static std::string GetStarName(int byRank);

    Ref<Label> m_ulName;       // of a stage
    Ref<Label> m_ulCenterName; // of other content
    Ref<Label> m_ulNumber, m_ulMove;
    Ref<Picture> m_utStageIcon;
    Ref<Sprite> m_usStageRank;
    Ref<Label> m_ulReward;
    Ref<Sprite> m_usReward;
    Ref<Object> m_goStageInfo, m_goReward; // one of them is shown
    Ref<Sprite> m_usStageFrame;
    Ref<CpUI_ItemSlot> m_RewardMaxItem;
    Ref<CpUI_UnitIcon> m_RewardMaxUnit;
    FIELDS(m_ulName, m_ulCenterName, m_ulNumber, m_ulMove, m_utStageIcon, m_usStageRank, m_ulReward,
           m_usReward, m_goStageInfo, m_goReward, m_usStageFrame, m_RewardMaxItem, m_RewardMaxUnit)

private:
    void UpdateUI_Stage(std::string_view strStage);
    void UpdateUI_EtcStage(std::string_view strTitle, std::string_view strIcon);
};
