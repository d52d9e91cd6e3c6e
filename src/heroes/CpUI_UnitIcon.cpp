/*
 * Draws a unit's portrait with its marks from whatever is known: an owned unit, a table row, bare
 * numbers or just a picture name. Every overload goes through ShowPortrait and the other small
 * helpers, which pass over a ring, element or class mark that the template lacks. Icons are used
 * again for other units, so each overload also has to hide or replace what an earlier one may have
 * left.
 */
#include "heroes/CpUI_UnitIcon.h"

#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "heroes/UnitProfile.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"
#include "ui/UIMgr.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_UnitIcon)

namespace {

constexpr std::string_view Portraits = "UITexture_Icon_Unit";
using Icon::Show;

}

std::string CpUI_UnitIcon::LevelToString(eGrade grade, std::uint8_t byLevel, std::uint8_t byUpgrade) {
    // Only logged; the level is still worked out with the grade as it is.
    if (!Icon::IsGrade(grade)) CpDebug::Log("invalid Grade");
    return CUnitInfo::CheckLvMax(grade, byLevel, byUpgrade) ? "Max" : ToText(byLevel);
}
// Pets don't transcend.
std::string CpUI_UnitIcon::LevelToStringPet(eGrade grade, std::uint8_t byLevel, std::uint8_t) {
    // A pet's byUpgrade is its plus number, so it mustn't count when the highest level is checked.
    return LevelToString(grade, byLevel, 0);
}

void CpUI_UnitIcon::UpdateUI(const Shared<CUnitInfo>& unitInfo, bool bShowLabel, bool bLvMax,
                             bool bAttributePixel) {
    // m_UnitInfo isn't touched here and goes on holding the last valid unit.
    if (!unitInfo || !unitInfo->IsValid()) {
        Show(m_Icon, false);
        Show(m_Lv, false);
        return Show(m_Attribute, false);
    }
    m_UnitInfo = unitInfo;
    const CUnitData& tbl = *unitInfo->tbl;
    const UNIT_DATA& data = unitInfo->data;
    bool bPet = unitInfo->IsPet();

    ShowPortrait(Portraits, tbl.IconCode);
    // An upgrade of 0 hides the ring, and so a pet never gets one.
    ShowRing(bPet ? 0 : data.byUpgrade);
    ShowElement(UnitProfile::Get_AttributeSpr_L(tbl.attribute), bAttributePixel);
    SetClass(tbl.classType, true);
    Icon::SetStars(m_Grade, tbl.grade);
    if (bShowLabel && m_Lv) {
        // Both functions have the same signature, which is why the pet's takes an upgrade that it
        // doesn't use. Without bLvMax the number stands even at the highest level.
        auto ToLevel = bPet ? LevelToStringPet : LevelToString;
        m_Lv->SetText(
            AtLevel(bLvMax ? ToLevel(tbl.grade, data.byLevel, data.byUpgrade) : ToText(data.byLevel)));
    }
    Show(m_Lv, bShowLabel);
    // The same choice as in CpUI_TooltipUnitEvolution::NameOf, so that icon and card agree on the
    // plus number.
    int nEnchant = bPet ? data.byUpgrade : data.byEnchant;
    if (nEnchant) Utility::SetTextWithFont(m_ulEnchant, fmt::format("+{}", nEnchant));
    Show(m_ulEnchant, nEnchant != 0);
}

void CpUI_UnitIcon::UpdateUI(Row<CUnitData> tbl, bool bPixelControl) {
    if (!tbl) return;
    m_Tbl = tbl;
    // On the CharBoard the marks keep the sizes of the template even if the caller didn't ask for
    // it.
    bool bNaturalSize = !bPixelControl && UIMgr::CurUIState() != eUI::CharBoard;
    SetClass(tbl->classType, bNaturalSize);
    // SetClass changes only the picture, so the mark has to be switched on here.
    Show(m_Type, true);
    ShowPortrait(Portraits, tbl->IconCode);
    ShowElement(UnitProfile::Get_AttributeSpr_S(tbl->attribute), bNaturalSize);
    // A table row says nothing of a level, and an icon used before may still show one.
    Show(m_Lv, false);
    Show(m_Grade, false);
}

void CpUI_UnitIcon::UpdateUI(std::string_view code, eGrade Grade, eAttribute Attribute, std::uint8_t byLevel,
                             std::uint8_t byUpgrade) {
    ShowPortrait(Portraits, code);
    ShowRing(byUpgrade);
    ShowElement(UnitProfile::Get_AttributeSpr_S(Attribute), false);
    Icon::SetStars(m_Grade, Grade);
    // Written without a check, so templates used with this overload need the level label.
    m_Lv->SetText(AtLevel(LevelToString(Grade, byLevel, byUpgrade)));
    m_Lv->SetActive(true);
}

void CpUI_UnitIcon::UpdateUI_Icon(std::string_view strIcon, std::uint8_t byUpgrade) {
    Show(m_Attribute, false);
    Show(m_Lv, false);
    if (strIcon.empty())
        ShowPortrait(m_strQuestion, "icon_question");
    else
        ShowPortrait(Portraits, strIcon);
    // Runs for the question mark as well, so that a ring from the previous unit goes away when
    // byUpgrade is 0.
    ShowRing(byUpgrade);
}

void CpUI_UnitIcon::ShowPortrait(std::string_view strBundle, std::string_view strIcon) {
    CpTweenCmd::Texture(m_Icon, strBundle, strIcon);
    m_Icon->SetActive(true);
}

void CpUI_UnitIcon::ShowRing(std::uint8_t byUpgrade) {
    if (!m_usTrans) return;
    // The ring follows the portrait, wherever the template has put that.
    m_usTrans->Owner().SetPosition(m_Icon->Owner().Position());
    constexpr int Rings = 5;
    m_usTrans->SetPicture(byUpgrade <= Rings ? fmt::format("Img_Line_Transcendence{}", byUpgrade) : "");
    // An upgrade of 3 shows "Img_Line_Transcendence3"; at 0 the picture is set too, but stays
    // hidden.
    m_usTrans->SetActive(byUpgrade != 0);
}

void CpUI_UnitIcon::ShowElement(std::string_view strPicture, bool bNaturalSize) {
    if (!m_Attribute) return;
    m_Attribute->SetPicture(strPicture);
    // Otherwise the size that the sprite already has is kept.
    if (bNaturalSize) m_Attribute->SetNaturalSize();
    m_Attribute->SetActive(true);
}

// A list shows whoever comes next in the same icon: who has no class mustn't keep the mark of another.
void CpUI_UnitIcon::SetClass(eClassType classType, bool bNaturalSize) {
    if (!m_Type) return;
    m_Type->SetPicture(UnitProfile::Get_ClassSpr_S(classType));
    if (bNaturalSize) m_Type->SetNaturalSize();
}
