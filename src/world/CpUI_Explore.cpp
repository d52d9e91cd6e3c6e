/*
 * Fills the screen for exploring from Stage::m_Stage and the player's data. Init_StageInfo puts
 * the gauge and its marker straight to the present progress, and UpdateUI_Stage moves them on from
 * where they stand, so the first belongs before the second. Both need a stage in Stage::m_Stage.
 * The progress is worked out in one place, which keeps gauge, marker and percentage in agreement.
 */
#include "world/CpUI_Explore.h"

#include "battle/Stage.h"
#include "core/Utility.h"
#include "core/resources/ResourceMgr.h"
#include "data/KW.h"
#include "heroes/UnitProfile.h"
#include "player/User.h"
#include "player/model/CQuest.h"
#include "ui/CpTweenCmd.h"
#include "world/PlayerSigns.h"

REGISTER(CpUI_Explore)

namespace {

// Used in two ways: as the least scale in SetLength, and as a share of the full length where the
// marker starts.
constexpr float ShortestGauge = 0.01f;

float Progress() {
    constexpr int MostSteps = 100;
    // A longer stage counts as 100 steps, so 50 steps in a stage of 250 already make one half. A
    // negative count is taken as 0.
    int nSteps = std::min(Stage::m_Stage->tbl->nStepCnt, MostSteps);
    return ShareOf(static_cast<float>(std::max(0, Stage::m_Stage->CurProcCnt())), static_cast<float>(nSteps));
}
std::string Percent() { return fmt::format("{}%", ToWhole<int>(Progress() * 100)); }

void SetLength(const Ref<Sprite>& gauge, float fLength) {
    gauge->Owner().SetScale({std::max(fLength, ShortestGauge), 1, 1});
}

}

void CpUI_Explore::LoadRes() {
    m_Res = As<Template>(ResourceMgr::Load("UI", "Explore", eLoadType::AssetBundle));
}

void CpUI_Explore::UpdateKW() {
    PlayerSigns::ShowMenu(m_ulMenuUnit, m_ulMenuParty, m_ulMenuShop, m_ulMenuFriend);
    Utility::SetTextWithFont(m_ulMenuLobby, KW::Get("STR_MENU_LOBBY"));
    Utility::SetTextWithFont(m_ulMenuReturn, KW::Get("HT_OPTION_9_14"));
}

void CpUI_Explore::UpdateUI_KingdomInfo() {
    PlayerSigns::ShowKingdom(m_usKingdom, User::data.byKingdom != 0);
}

void CpUI_Explore::UpdateUI_SpAp() {
    PlayerSigns::ShowSp(m_ulSp, m_usSp);
    PlayerSigns::ShowAp(m_ulAp, m_usAp);
}

// As long as its text, and at the right edge of the screen.
void CpUI_Explore::UpdateUI_QuestInfo() {
    constexpr float RightEdge = 640, BesideText = 80, Icon = 50;
    const List<Shared<CQuest>>& story = User::QuestInfo[eQuestType::Story];
    // Without a story quest, or without its row in the table, the line keeps its former text and
    // place.
    if (story.empty() || !story[0]->m_Tbl) return;
    const CQuest& quest = *story[0];
    Utility::SetTextWithFont(m_ulQuestTitle,
                             fmt::format("{} [E2BA51]({} / {})", quest.m_Tbl->Purpose[CurLanguage],
                                         quest.m_Data.nGoalCnt, quest.m_Tbl->nTargetValue));
    Object& title = m_ulQuestTitle->Owner();
    // Measured after the text is set, as the width follows from it. A label 400 wide at scale 0.5
    // gives 200 + 80 = 280; the icon then goes to 640 - 280 = 360 and the title to 410.
    float fWidth = static_cast<float>(m_ulQuestTitle->Width()) * title.Scale().x + BesideText;
    Vec3 scale = m_usQuestBG->Owner().Scale();
    m_usQuestBG->Owner().SetScale({fWidth, scale.y, scale.z});
    m_usQuestIcon->Owner().SetX(RightEdge - fWidth);
    title.SetX(RightEdge - fWidth + Icon);
}

float CpUI_Explore::LengthOfGauge() const {
    // Taken from the picture in the atlas, so it stays the full length however far the gauge is
    // scaled.
    return m_usGauge->PictureAtlas()->Find(m_usGauge->PictureName())->NaturalSize().x;
}

void CpUI_Explore::Init_StageInfo() {
    constexpr float Apart = 6;
    const CStageData& stage = *Stage::m_Stage->tbl;
    Utility::SetTextWithFont(m_ulStageName, stage.Name[CurLanguage]);
    Utility::SetTextWithFont(m_ulLvValue, ToText(Stage::m_Stage->Level()));
    Utility::SetTextWithFont(m_ulCostSP, fmt::format("SP -{}", stage.nCostSP));
    m_usStageAttr->SetPicture(UnitProfile::Get_AttributeSpr_L(stage.attribute));
    m_usStageAttr->SetNaturalSize();
    // These two follow the texts and the natural size above, which can change the widths.
    Utility::SetLabelPos_Auto(Alignment::Right, m_ulLvValue, m_ulLvTitle, Apart);
    Utility::SetWidgetPosFromWidget(Alignment::Right, m_ulStageName, m_usStageAttr, Apart);

    // One length serves both, so the marker stands at the gauge's end: 0.4 of a gauge of 300 puts
    // it at 120.
    float fLength = Progress() * LengthOfGauge();
    Utility::SetTextWithFont(m_ulPercent, Percent());
    SetLength(m_usGauge, fLength);
    m_usChar->Owner().SetX(fLength);
}

void CpUI_Explore::UpdateUI_Stage() {
    constexpr float Walk = 1.5f;
    constexpr Color Black{0, 0, 0, 1};
    float fLength = LengthOfGauge(), fNow = Progress() * fLength;
    // At the first step the gauge and marker go back to the left, so that the walk below doesn't
    // set out from where an earlier one ended.
    if (Stage::m_Stage->CurProcCnt() <= 1) {
        SetLength(m_usGauge, 0);
        m_usChar->Owner().SetX(ShortestGauge * fLength);
        CpTweenCmd::Label(m_ulPercent, "0%", Black);
    }
    CpTweenCmd::Label(m_ulPercent, Percent(), Black, Walk);
    Vec3 marker = m_usChar->Owner().Position();
    // Marker and gauge share the target, the time and the linear curve; with any of them
    // different, the marker would drift from the gauge's end on the way.
    CpTweenCmd::Position(m_usChar, Walk, {fNow, marker.y, marker.z}, 0, Curve::Linear);
    CpTweenCmd::Scale(m_usGauge, Walk, {fNow, 1, 1}, 0, Curve::Linear);
}
