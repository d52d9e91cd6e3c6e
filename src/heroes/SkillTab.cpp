/*
 * Fills the skill tab with one row for each valid skill and keeps it current as the hero learns.
 * SkillSlots settles which skills appear and in what order; a row is a place in that list, not a
 * slot number, and UpdateUI_SkillUp has to translate back. NextLevel sorts a skill into open, too
 * early or at its end, and the cover, the term and the price follow from that. In the book the
 * rows offer buttons to go up and down a level.
 */
#include "battle/presentation/EffectMgr.h"
#include "battle/units/SkillSys.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/Growth.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitTranscendence.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"
#include "ui/HeldButton.h"

// The tab of a hero's profile on which he learns.

namespace {

// Slot 5 is passed over: the list goes from 4 to this one.
constexpr int SpecialSkill = 6;

// What is to be said of the next level.
enum class eNext { Open, Max, TooEarly };

eNext NextLevel(const CUnitInfo& unit, int nSlot) {
    // A skill that can't rise has a step of 0 and so stays at 0 here, whatever its level.
    int nReached = unit.aSkill[nSlot].tbl->nSkillUpLvAdjust * unit.data.aSkillLevel[nSlot];
    bool bCan = SkillSys::CanSkillLvUp(unit, nSlot);
    // With a step of 1, level 5 of 5 is the end. A product of 0 also counts as the end if
    // CanSkillLvUp agrees; if it doesn't, the answer is TooEarly.
    if (nReached >= SkillSys::GetSkillLvMax(nSlot, unit) || (bCan && nReached == 0)) return eNext::Max;
    return bCan ? eNext::Open : eNext::TooEarly;
}

void ShowName(const CpUI_SkillSlot& line, const CUnitInfo& unit, int nSlot, bool bBook) {
    const CSkillData& skill = *unit.aSkill[nSlot].tbl;
    int nLevel = unit.GetSkillLevel(nSlot);
    // In the book a skill without steps reads as MAX from the start.
    bool bMax = nLevel >= SkillSys::GetSkillLvMax(nSlot, unit) || (bBook && skill.nSkillUpLvAdjust == 0);
    std::string strLevel = bMax ? AtLevel("MAX") : AtLevel(nLevel);
    std::string_view strName = skill.aName[CurLanguage];
    Utility::SetTextWithFont(line.m_ulSkillName, bBook ? fmt::format("{} {}", strLevel, strName)
                                                       : fmt::format("{} {}", strName, strLevel));
}

void ShowNextLevel(const CpUI_SkillSlot& line, const CUnitInfo& unit, int nSlot) {
    eNext next = NextLevel(unit, nSlot);
    // The cover lies over a skill at its end as well as over one whose time hasn't come.
    line.m_goSkillDisable->SetActive(next != eNext::Open);
    line.m_ulSkillTerm->SetText(
        next == eNext::Max
            ? AtLevel("MAX")
            : Format(KW::Get("STR_SKILL_FROM"), AtLevel(SkillSys::NeedUnitLvForNextSkillLvUp(unit, nSlot))));

    const CSkillData& skill = *unit.aSkill[nSlot].tbl;
    // A skill without steps has no price. At the end of the others the price goes only once the
    // hero has transcended as far as he can.
    bool bCost =
        skill.nSkillUpLvAdjust != 0 && (next != eNext::Max || unit.data.byUpgrade != UnitTranscendence::Most);
    int nCost = skill.CostAfter(unit.data.aSkillLevel[nSlot]);
    line.m_usGold->SetActive(bCost);
    line.m_ulCostValue->SetActive(bCost);
    line.m_ulCostValue->SetText(Growth::PriceText(nCost));
}

}

List<int> UnitProfile::SkillSlots(const CUnitInfo& unit) {
    List<int> slots;
    for (int nSlot : {0, 1, 2, 3, 4, SpecialSkill})
        if (unit.aSkill[nSlot].IsValid()) slots.push_back(nSlot);
    return slots;
}

void CpUI_UnitProfile::UpdateUI_Skill(const CUnitInfo& unit) {
    List<int> slots = UnitProfile::SkillSlots(unit);
    int nActive = 0, nPassive = 0;
    for (std::size_t i = 0; i < m_cpSkill.size(); ++i) {
        const CpUI_SkillSlot& line = *m_cpSkill[i];
        // Rows are reused from one hero to the next, so those left over have to be hidden.
        line.Owner().SetActive(i < slots.size());
        if (i >= slots.size()) continue;
        Row<CSkillData> skill = unit.aSkill[slots[i]].tbl;
        CpTweenCmd::Texture(line.m_utSkillIcon, "UITexture_Icon_Skill", skill->icon);
        bool bActive = skill->type == eSkillType::Active;
        // Active and passive skills are counted apart: active, passive, active become 1, 1, 2. The
        // special one has its own label and moves neither count.
        line.m_ulSkillType->SetText(slots[i] == SpecialSkill
                                        ? std::string(KW::Get("STR_SKILL_SPECIAL"))
                                        : Format(KW::Get(bActive ? "STR_SKILL_ACTIVE" : "STR_SKILL_PASSIVE"),
                                                 ++(bActive ? nActive : nPassive)));
        ShowName(line, unit, slots[i], m_bBook);
        Utility::SetTextWithFont(
            line.m_ulSkillDesc,
            SkillSys::GetSkillDescription(UnitProfile::m_UnitInfo, skill, unit.GetSkillLevel(slots[i])));
        line.m_goSkillEnable->SetActive(!m_bBook);
        line.m_usSkillLevelUp->SetActive(m_bBook);
        line.m_usSkillLevelDown->SetActive(m_bBook);
        bool bHighest = skill->nSkillUpLvAdjust == 0 || NextLevel(unit, slots[i]) == eNext::TooEarly;
        line.m_usSkillLevelUp->SetPicture(bHighest ? "ButtonGray" : "ButtonBlue");
        // Level 1 is the lowest, so the way down turns blue from level 2.
        line.m_usSkillLevelDown->SetPicture(unit.data.aSkillLevel[slots[i]] > 1 ? "ButtonBlue"
                                                                                : "ButtonGray");
        ShowNextLevel(line, unit, slots[i]);
    }
}

void CpUI_UnitProfile::UpdateUI_SkillAlram(const CUnitInfo& unit) {
    auto CanLearn = [&](int nSlot) {
        // The step is tested too, because CanSkillLvUp alone may say yes to a skill that has none,
        // as NextLevel also allows for.
        return unit.aSkill[nSlot].tbl->nSkillUpLvAdjust != 0 && SkillSys::CanSkillLvUp(unit, nSlot);
    };
    m_usSkillAlram->SetActive(!m_bBook && std::ranges::any_of(UnitProfile::SkillSlots(unit), CanLearn));
}

void CpUI_UnitProfile::UpdateUI_SkillUp(int nSkillIdx) {
    // The reply may come after the profile has closed, and what follows relies on the window and
    // its hero.
    if (!IsShow()) return;
    const CUnitInfo& unit = *UnitProfile::m_UnitInfo;
    // The mark is refreshed on whatever tab is open; the rows and the effect matter only on the
    // skill tab.
    m_This->UpdateUI_SkillAlram(unit);
    if (m_eUIState != eUIState::Skill) return;
    m_This->UpdateUI_Skill(unit);
    List<int> slots = UnitProfile::SkillSlots(unit);
    // Turns the slot into its row: with slots 0, 1 and 3, slot 3 gives 2. The test below keeps the
    // index within the rows that exist.
    auto nRow = static_cast<std::size_t>(std::ranges::find(slots, nSkillIdx) - slots.begin());
    if (nRow < m_This->m_cpSkill.size())
        EffectMgr::CreateUIEffect("UI_SkillUp", &m_This->m_cpSkill[nRow]->m_utSkillIcon->Owner());
}

// Who holds the button of a skill learns on and on.
class CpUI_Unitprofile_OnPress : public HeldButton {
public:
    CpUI_Unitprofile_OnPress() : HeldButton(0.5f) {}

    int m_nIdx = 0;
    FIELDS(m_nIdx)

private:
    // Each repeat asks to raise the same slot again; whether that is still possible isn't decided
    // here.
    void DoAgain() override { UnitProfile::SendSkillLvUp(m_nIdx); }
};
REGISTER(CpUI_Unitprofile_OnPress)
