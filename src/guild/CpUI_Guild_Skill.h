#pragma once

#include "data/tables/SkillTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// What the guild has learnt, on the left, and all that it can learn. What GuildSkills.h asks the server for
// is asked here.

class CpUI_Guild_Skill_Item : public Component {
public:
    void UpdateUI(const CSkillData& skill, int nLevel);

    Ref<Picture> m_utSkill;
    Ref<Label> m_ulSkillName;
    // Only among all that can be learnt
    Ref<Label> m_ulSkillInfo, m_ulSkillCost;
    Ref<Object> m_goBtn; // the master raises it
    FIELDS(m_utSkill, m_ulSkillName, m_ulSkillInfo, m_ulSkillCost, m_goBtn)
};

class CpUI_Guild_Skill : public Window<CpUI_Guild_Skill> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Guild_Skill"};
    static void Show(bool bShow);
    // What has changed, while it is open.
    static void Redraw();
    // Which skill a row shows, as an index of Guild::GuildSkills; -1 for none.
    static int SkillAt(int nRow);

    void OnCreated() override;

    Ref<CpUIList> m_CpUIListMySkill, m_CpUIListInfoSkill;
    Ref<Label> m_ulGP, m_ulSP; // the guild's points, and how much it can still learn
    Ref<Label> m_ulEmpty;      // it has learnt nothing yet
    Ref<Object> m_goBtnReset;
    FIELDS(m_CpUIListMySkill, m_CpUIListInfoSkill, m_ulGP, m_ulSP, m_ulEmpty, m_goBtnReset)

private:
    void UpdateUI();
    void UpdateUI_Slot_InfoSkill(int nListIdx, int nDataIdx);

    Array<Ref<CpUI_Guild_Skill_Item>, 12> m_aMySkill;
    Array<Ref<CpUI_Guild_Skill_Item>, 10> m_aInfoSkill;
    List<int> m_aHaveGuildSkill; // indexes of those with a level
};
