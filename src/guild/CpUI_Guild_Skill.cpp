/*
 * Draws the guild's skills twice: those already learnt in one list, all that can be learnt in the
 * other. A skill is known throughout by its index in Guild::GuildSkills, which also picks its
 * level in m_Guild.aSkill, so both must keep the same order. UpdateUI collects the learnt indexes
 * before the lists read them.
 */
#include "guild/CpUI_Guild_Skill.h"

#include "battle/units/SkillSys.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "guild/Guild.h"
#include "guild/GuildSkills.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"
#include "ui/Rows.h"

REGISTER(CpUI_Guild_Skill_Item)
REGISTER(CpUI_Guild_Skill)

void CpUI_Guild_Skill_Item::UpdateUI(const CSkillData& skill, int nLevel) {
    Utility::SetTextWithFont(m_ulSkillName, fmt::format("{} {}", AtLevel(nLevel), skill.aName[CurLanguage]));
    CpTweenCmd::Texture(m_utSkill, "UITexture_Icon_Skill", skill.icon);
}

void CpUI_Guild_Skill::Show(bool bShow) {
    if (!bShow) return Hide();
    if (!Open()) return;
    // Only opening sends this list to its start. UpdateUI just refills it, so a Redraw leaves the
    // player at the skill he was looking at.
    m_This->m_CpUIListInfoSkill->ShowFromStart(static_cast<int>(Guild::GuildSkills().size()));
    m_This->UpdateUI();
}

void CpUI_Guild_Skill::Redraw() {
    if (IsShow()) m_This->UpdateUI();
}

int CpUI_Guild_Skill::SkillAt(int nRow) {
    int nSkill = IsShow() ? m_This->m_CpUIListInfoSkill->GetDataIdx(nRow) : -1;
    // A closed window gives -1, which passes the comparison unchanged; an index past the last
    // skill becomes -1 too.
    return nSkill < std::ssize(Guild::GuildSkills()) ? nSkill : -1;
}

void CpUI_Guild_Skill::OnCreated() {
    MakeRows<CpUI_Guild_Skill_Item>(&m_CpUIListMySkill->Owner(), "Guild_Skill_Learnt", m_aMySkill);
    MakeRows<CpUI_Guild_Skill_Item>(&m_CpUIListInfoSkill->Owner(), "Guild_Skill_Item", m_aInfoSkill);
    m_CpUIListMySkill->onUpdateList = [this](int nListIdx, int nDataIdx) {
        // Goes through two indexes: with levels 0, 2, 1 the learnt list holds 1 and 2, so its
        // first row shows skill 1 at level 2.
        if (auto* skill = EntryFor(m_aMySkill[nListIdx], m_aHaveGuildSkill, nDataIdx))
            m_aMySkill[nListIdx]->UpdateUI(*Guild::GuildSkills()[*skill], Guild::m_Guild.aSkill[*skill]);
    };
    m_CpUIListInfoSkill->onUpdateList = [this](int nListIdx, int nDataIdx) {
        UpdateUI_Slot_InfoSkill(nListIdx, nDataIdx);
    };
}

void CpUI_Guild_Skill::UpdateUI() {
    m_ulGP->SetText(ToText(Guild::m_Guild.nPoint, "n0"));
    m_ulSP->SetText(ToText(Guild::m_Guild.bySkillPoint));
    m_goBtnReset->SetActive(Guild::GetGuildGrade() == eGuildGrade::eGD_Master);

    auto nSkills = static_cast<int>(Guild::GuildSkills().size());
    // Built anew each time, since a reset can take skills away as well as add none. It must be
    // complete before the list below asks for its rows.
    m_aHaveGuildSkill.clear();
    for (int i = 0; i < nSkills; ++i)
        if (Guild::m_Guild.aSkill[i] > 0) m_aHaveGuildSkill.push_back(i);
    m_ulEmpty->SetActive(m_aHaveGuildSkill.empty());
    m_CpUIListMySkill->ShowFromStart(static_cast<int>(m_aHaveGuildSkill.size()));
    m_CpUIListInfoSkill->UpdateListAll();
}

void CpUI_Guild_Skill::UpdateUI_Slot_InfoSkill(int nListIdx, int nDataIdx) {
    const Ref<CpUI_Guild_Skill_Item>& row = m_aInfoSkill[nListIdx];
    // The list is kept in a local because the entry found below points into it and is used to the
    // end of the method.
    List<Row<CSkillData>> aSkill = Guild::GuildSkills();
    auto* skill = EntryFor(row, aSkill, nDataIdx);
    if (!skill) return;
    int nLevel = Guild::m_Guild.aSkill[nDataIdx];
    row->UpdateUI(**skill, nLevel);
    // What nobody has learnt does nothing yet.
    std::string strInfo = SkillSys::GetGuildSkillDescription(*skill, std::max(nLevel, 1));
    // A learnt skill shows its present effect; at level 0 the effect of level 1 is wrapped in the
    // text for what comes next.
    Utility::SetTextWithFont(row->m_ulSkillInfo,
                             nLevel > 0 ? strInfo : Format(KW::Get("STR_GUILD_SKILL_NEXT"), strInfo));
    row->m_ulSkillCost->SetText(ToText(Guild::SkillUpCost(**skill, nLevel), "n0"));
    // Everybody can read effect and cost, but only the master gets the button.
    row->m_goBtn->SetActive(Guild::GetGuildGrade() == eGuildGrade::eGD_Master);
}
