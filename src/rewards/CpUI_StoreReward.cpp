/*
 * Reveals a hero or an item with timed sounds and tweens, or lets a message box grow. Show opens
 * the window and UpdateUI chooses by state; heroes and items both end in Reveal, with their panel
 * and grade. m_UnitInfo or m_ItemInfo must be valid by then, or nothing is revealed.
 */
#include "rewards/CpUI_StoreReward.h"

#include "core/Utility.h"
#include "core/resources/SoundMgr.h"
#include "ui/CpTweenCmd.h"
#include "ui/PlaceInRow.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_StoreReward)

static void Grow(const Ref<Panel>& panel, float fDelay) {
    // Only the size is set back here; the fade shows only if the panel is transparent beforehand.
    panel->Owner().SetScale(0.5f);
    CpTweenCmd::Alpha(panel, 0.3f, 1, fDelay);
    CpTweenCmd::Scale(panel, 0.2f, Vec3(1), fDelay);
}

Ref<CpUI_StoreReward> CpUI_StoreReward::Show(bool bShow, eUIState nState) {
    if (!bShow) {
        Close();
        return {};
    }
    // Has to be asked before Open, so that the background fades in only for a new window.
    bool bNew = !m_This;
    if (!Open()) return {};
    if (bNew) CpTweenCmd::Alpha(m_This->m_BG, 0.3f, 1);
    m_This->UpdateUI(nState);
    return m_This;
}

void CpUI_StoreReward::UpdateUI(eUIState nState) {
    if (nState == eUIState::Etc) return Grow(m_MsgBox, 0);
    if (nState == eUIState::Unit && m_UnitInfo && m_UnitInfo->IsValid()) {
        SoundMgr::PlayUIEffectSound("Gamble_1");
        // Timed to follow the grade, which Reveal brings in at 2.3 seconds.
        SoundMgr::PlayUIEffectSound("Gamble_2", 2.35f);
        m_UnitSlot->UpdateUI(m_UnitInfo, false);
        Reveal(m_Unit, m_UnitInfo->tbl->grade);
    }
    if (nState == eUIState::Item && m_ItemInfo && m_ItemInfo->IsValid()) {
        ShowItem(*m_ItemInfo->m_Tbl);
        Reveal(m_Item, m_ItemInfo->m_Tbl->nGrade);
    }
}

void CpUI_StoreReward::ShowItem(const CItemData& item) {
    // Cards share a picture for each grade; other items have icons of their own.
    CpTweenCmd::Texture(m_ItemIcon, "UITexture_Icon_Item",
                        item.itemType == eItemType::Card ? Icon::WithGrade("Icon_Card0000", item.nGrade)
                                                         : item.iconResCode);
    m_ItemIconGrade->SetPicture(Icon::GetGradeSpriteName(&item));
    Utility::SetTextWithFont(m_ItemName, item.aName[CurLanguage]);
    // Grades count from zero, so grade 2 shows three marks, 50 apart. An unknown grade shows none.
    int nCount = Icon::IsGrade(item.nGrade) ? static_cast<int>(item.nGrade) + 1 : 0;
    for (int i = 0; i < std::ssize(m_ItemGrade); ++i) {
        m_ItemGrade[i]->SetActive(i < nCount);
        m_ItemGrade[i]->SetX(PlaceInRow(i, nCount, 50));
    }
}

void CpUI_StoreReward::Reveal(const Ref<Panel>& panel, eGrade grade) {
    constexpr float Comes = 2, GradeComes = 2.3f;
    constexpr std::string_view pictures[] = {"Img_Grade_Normal", "Img_Grade_Magic",  "Img_Grade_Rare",
                                             "Img_Grade_Master", "Img_Grade_Unique", "Img_Grade_Legend"};
    // The panel's fade takes 0.3 seconds from 2, so it ends just as the grade begins to grow.
    Grow(panel, Comes);
    Grow(m_Grade, GradeComes);
    CpTweenCmd::Alpha(m_TouchScreen, 0.8f, 1, GradeComes, Curve::EaseInOut, PlayStyle::PingPong);
    // The grade is used as an index into six pictures below, so anything else has to stop here.
    if (!Icon::IsGrade(grade)) return;
    auto nGrade = static_cast<std::size_t>(grade);
    m_GradeImg->SetPicture(pictures[nGrade]);
    // Two neighbouring grades share an effect: 0 and 1 the first, 2 and 3 the second, 4 and 5 the
    // third.
    for (std::size_t i = 0; i < m_Effect.size(); ++i) m_Effect[i]->SetActive(i == nGrade / 2);
}
