/*
 * Draws a stage, or another kind of content, as a sign with picture, name and number.
 * UpdateUI_ExploreInfo sorts by type: a stage goes to UpdateUI_Stage, content with a title to
 * UpdateUI_EtcStage, and the rest hides the sign. Both ways empty the name labels of the other, so
 * one sign can serve for either in turn. GetMaxRewardTex and the two static name functions don't
 * depend on that path.
 */
#include "world/CpUI_StageInfo.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "rewards/ShownReward.h"
#include "ui/CpTweenCmd.h"
#include "world/WorldMap.h"

REGISTER(CpUI_StageInfo)

namespace {

constexpr std::string_view StageIcons = "UITexture_Icon_Etc";

// Empty for a place that has no sign.
std::string_view TitleOf(eQuestNaviType type) {
    using enum eQuestNaviType;
    constexpr std::pair<eQuestNaviType, std::string_view> titles[] = {
        {Endless, "STR_TITLE_04"},      {Wanted, "STR_TITLE_06"},      {Raid, "STR_TITLE_05"},
        {HallOfHeroes, "STR_TITLE_26"}, {BattleArena, "STR_TITLE_07"},
    };
    auto found = std::ranges::find(titles, type, &std::pair<eQuestNaviType, std::string_view>::first);
    return found != std::end(titles) ? found->second : "";
}

// On the map a difficulty is chosen first.
std::string DifficultyOf(std::string_view strStage) {
    // Two spaces set it off from the stage number; a difficulty of 0 or less adds nothing.
    int nDifficulty = WorldMap::Get_DifficultyOf(strStage);
    return nDifficulty > 0 ? fmt::format("  {}", WorldMap::DifficultyName(nDifficulty)) : "";
}

void Tint(std::initializer_list<Ref<Widget>> parts, bool bUnlock) {
    constexpr Color Locked{0.66f, 0.66f, 0.66f, 1};
    // An open stage gets the default colour rather than being skipped, so a sign that was grey
    // doesn't stay grey.
    for (const Ref<Widget>& part : parts)
        if (part) part->SetTint(bUnlock ? Color() : Locked);
}

}

std::string_view CpUI_StageInfo::GetStageIconName(eAttribute attribute) {
    constexpr std::string_view names[] = {"Img_Material_Tree_Worldmap", "Img_Material_Fire_Worldmap",
                                          "Img_Material_Ground_Worldmap", "Img_Material_Metal_Worldmap",
                                          "Img_Material_Water_Worldmap"};
    // The names have to stand in the order of eAttribute's values. A negative value would turn
    // huge as size_t, so the one comparison below catches both ends.
    auto at = static_cast<std::size_t>(attribute);
    return at < std::size(names) ? names[at] : "";
}

std::string CpUI_StageInfo::GetStarName(int byRank) {
    // Rank 2 gives Img_RN_StageStar_02, while 7 or -1 gives Img_RN_StageStar_00.
    return fmt::format("Img_RN_StageStar_0{}", byRank >= 1 && byRank <= 3 ? byRank : 0);
}

void CpUI_StageInfo::GetMaxRewardTex(const CStageData& stage, bool bUnlock) {
    ShownReward::Of(stage.nMaxlv_Kind, stage.Maxlv_Code, stage.nMaxlv_Count)
        .ShowOn(m_RewardMaxItem, m_RewardMaxUnit);
    Tint({m_RewardMaxItem->m_Icon, m_RewardMaxItem->m_Count, m_RewardMaxItem->m_Upgrade}, bUnlock);
    Tint({m_RewardMaxUnit->m_Icon, m_RewardMaxUnit->m_Lv, m_RewardMaxUnit->m_Attribute}, bUnlock);
}

void CpUI_StageInfo::UpdateUI_ExploreInfo(eQuestNaviType type, std::string_view strStage) {
    if (type == eQuestNaviType::Stage)
        UpdateUI_Stage(strStage);
    else if (std::string_view strTitle = TitleOf(type); !strTitle.empty())
        UpdateUI_EtcStage(KW::Get(strTitle), strStage);
    else
        SetActive(false);
    Utility::SetTextWithFont(m_ulMove, KW::Get("STR_QUEST_02"));
}

void CpUI_StageInfo::UpdateUI_EtcStage(std::string_view strTitle, std::string_view strIcon) {
    Utility::SetTextWithFont(m_ulCenterName, strTitle);
    CpTweenCmd::Texture(m_utStageIcon, StageIcons, strIcon);
    m_utStageIcon->SetNaturalSize();
    Utility::SetTextWithFont(m_ulName, "");
    Utility::SetTextWithFont(m_ulNumber, "");
    SetActive(true);
}

void CpUI_StageInfo::UpdateUI_Stage(std::string_view strStage) {
    Row<CStageData> stage = StageTbl::GetData(strStage);
    // An unknown code hides the sign; a known one shows it again after such a call.
    SetActive(static_cast<bool>(stage));
    if (!stage) return;
    Utility::SetTextWithFont(m_ulName, stage->Name[CurLanguage]);
    Utility::SetTextWithFont(m_ulCenterName, "");

    bool bOpen = WorldMap::Get_CanStageEnter(strStage);
    CpTweenCmd::Texture(m_utStageIcon, StageIcons,
                        fmt::format("{}{}", GetStageIconName(stage->attribute), bOpen ? "_On" : "_Off"));
    m_utStageIcon->SetNaturalSize();

    // Only the last digit counts: 13 shows as 3, while 10 and 20 leave 0, the boss.
    int nStage = WorldMap::Get_StageIdxFromStage_Pure(strStage) % 10;
    Utility::SetTextWithFont(m_ulNumber,
                             fmt::format("{}{} - {}{}", bOpen ? "[-]" : "[929292]",
                                         WorldMap::Get_AreaNumberOf(strStage),
                                         nStage == 0 ? "BOSS" : ToText(nStage), DifficultyOf(strStage)));
    Utility::ResizeLabel(m_ulNumber);
    // m_usStageFrame may be empty. The fifth of each ten stages gets the other frame.
    if (m_usStageFrame) m_usStageFrame->SetPicture(nStage == 5 ? "Frame_Worldmap_01" : "Frame_Worldmap_00");
}
