/*
 * Fills a card with the hero's name, level, power, experience and marks, and has his model stand
 * in it. UpdateUI does it all in one pass and needs a valid unit; otherwise it hides the card and
 * changes nothing else. NameOf is static, so that a name can be had without a card.
 */
#include "heroes/CpUI_TooltipUnitEvolution.h"

#include "core/Utility.h"
#include "heroes/LevelFromExp.h"
#include "heroes/UnitProfile.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_TooltipUnitEvolution)

namespace {

// By eAttribute.
constexpr Array<std::string_view, 5> backgrounds{"Img_Char_ProfileBg_tree", "Img_Char_ProfileBg_fire",
                                                 "Img_Char_ProfileBg_ground", "Img_Char_ProfileBg_metal",
                                                 "Img_Char_ProfileBg_water"};

// Pets are left out, because their byUpgrade is the plus number in NameOf. An upgrade of 7 still
// shows badge 5, the highest there is.
void ShowTranscendence(const Ref<Sprite>& badge, const CUnitInfo& info) {
    constexpr int Badges = 5;
    bool bTranscended = info.data.byUpgrade > 0 && !info.IsPet();
    badge->SetActive(bTranscended);
    if (!bTranscended) return;
    badge->SetPicture(fmt::format("Img_Unit_Transcendence_{}", std::min<int>(info.data.byUpgrade, Badges)));
    badge->SetNaturalSize();
}

}

std::string CpUI_TooltipUnitEvolution::NameOf(const CUnitInfo& info) {
    // A pet counts in byUpgrade, a hero in byEnchant; at 0 the bare name is returned, without
    // "+0".
    int nMore = info.IsPet() ? info.data.byUpgrade : info.data.byEnchant;
    std::string strName(info.tbl->aName[CurLanguage]);
    return nMore > 0 ? fmt::format("{} +{}", strName, nMore) : strName;
}

void CpUI_TooltipUnitEvolution::UpdateUI(const Shared<CUnitInfo>& unitInfo) {
    bool bThere = unitInfo && unitInfo->IsValid();
    m_Scale->SetActive(bThere);
    // Leaves before m_EvUnitInfo is set, so that it goes on naming the one shown before.
    if (!bThere) return;
    m_EvUnitInfo = unitInfo;
    const CUnitInfo& info = *unitInfo;

    Utility::SetTextWithFont(m_UnitName, NameOf(info));
    m_Lv->SetText(fmt::format("{}/{}", AtLevel(info.data.byLevel), CUnitInfo::GetMaxLevel(info)));
    m_ulPower->SetText(ToText(CUnitInfo::Calc_Power(info), "n0"));
    // An attribute outside the table has no background; the picture then stays as it was.
    if (info.tbl->attribute < eAttribute::CNT)
        CpTweenCmd::Texture(m_utAttributeBG, "UITexture_Etc", backgrounds[info.tbl->attribute]);
    float fExp = LevelFromExp(info).fShare;
    m_ExpGage->SetFillAmount(fExp);
    // The rate is optional in a template. A share of 0.5 reads "50%".
    if (m_ExpRate) m_ExpRate->SetText(fmt::format("{}%", ToWhole<int>(fExp * 100)));
    Icon::SetStars(m_Grade, info.tbl->grade);
    m_Class->SetPicture(UnitProfile::Get_ClassSpr_S(info.tbl->classType));
    m_Attribute->SetPicture(UnitProfile::Get_AttributeSpr_L(info.tbl->attribute));
    ShowTranscendence(m_usTranscendence, info);
    m_Model->Show(unitInfo);
}
