/*
 * Shows a hero of the collection book in a plain window. UnitProfile::Show is the way in: it opens
 * the tooltip, then the window, which fills its labels and skill rows from the same unit. Opening
 * in a state other than Book is only logged.
 */
#include "battle/units/SkillSys.h"
#include "data/KW.h"
#include "heroes/CpUI_SkillSlot.h"
#include "heroes/CpUI_UnitModel.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/UnitProfile.h"
#include "lobby/Book.h"
#include "pending/NotBuiltYet.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CpTweenCmd.h"
#include "ui/slots/Icon.h"

// In place of the hero's profile: who he is, where he is to be found, and what he can do.

class HeroProfileStandIn : public Window<HeroProfileStandIn> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "HeroProfileStandIn", .bFadeIn = false};
    // m_This is used only after Open() has succeeded; if it fails, nothing is filled in.
    static void Show(const CUnitInfo& unit) {
        if (Open()) m_This->UpdateUI(unit);
    }
    using Window::Close;

    void UpdateUI(const CUnitInfo& unit) {
        m_ulStory->SetText(unit.tbl->aDescription[CurLanguage]);
        std::string_view strWay = unit.tbl->aGetWay[CurLanguage];
        m_ulGetWay->SetText(strWay == NoCode ? KW::Get("STR_BOOK_MET") : strWay);
        std::size_t nRow = 0;
        // Six slots are tried for five rows, and rows fill without gaps: with only slots 0, 2 and
        // 6 valid, they go to rows 0, 1 and 2. The size check keeps a sixth valid skill from
        // running past the array.
        for (int nSlot : {0, 1, 2, 3, 4, 6})
            if (unit.aSkill[nSlot].IsValid() && nRow < m_aSkill.size())
                ShowSkill(*m_aSkill[nRow++], unit, nSlot);
        // Hides the rows left over, so that skills of the hero shown before don't stay.
        for (; nRow < m_aSkill.size(); ++nRow) m_aSkill[nRow]->SetActive(false);
    }

    Ref<Label> m_ulStory, m_ulGetWay;
    Array<Ref<CpUI_SkillSlot>, 5> m_aSkill;
    FIELDS(m_ulStory, m_ulGetWay, m_aSkill)

private:
    static void ShowSkill(const CpUI_SkillSlot& row, const CUnitInfo& unit, int nSlot) {
        Row<CSkillData> skill = unit.aSkill[nSlot].tbl;
        int nLevel = unit.data.aSkillLevel[nSlot];
        row.Owner().SetActive(true);
        CpTweenCmd::Texture(row.m_utSkillIcon, "UITexture_Icon_Skill", skill->icon);
        row.m_ulSkillName->SetText(fmt::format("{}   [F7ECD2]Lv.{}", skill->aName[CurLanguage], nLevel));
        row.m_ulSkillDesc->SetText(
            SkillSys::GetSkillDescription(Shared<CUnitInfo>::Make(unit), skill, nLevel));
    }
};
REGISTER(HeroProfileStandIn)

PENDING void UnitProfile::Show(bool bShow, int nUIState, bool) {
    if (!bShow) return HeroProfileStandIn::Close(true);
    // The null check has to come before IsValid(), which is called on the unit.
    if (nUIState != static_cast<int>(eType::Book) || !m_UnitInfo || !m_UnitInfo->IsValid())
        return NotBuiltYet();
    TooltipUnit::Show(true, m_UnitInfo, TooltipUnit::eState::Book);
    HeroProfileStandIn::Show(*m_UnitInfo);
}
PENDING void CpUI_UnitProfile::UpdateUI_State_Reset() {}
