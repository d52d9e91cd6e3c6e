#pragma once

#include "heroes/CpUI_AbilityData.h"
#include "heroes/CpUI_SkillSlot.h"
#include "platform/ui/ScrollView.h"
#include "player/model/CUnitInfo.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ChainSlot.h"

// The window of a hero's profile, beside the hero's panel. It shows UnitProfile::m_UnitInfo: what he can do,
// what he is made of, his story, and whom he is stronger with.

class CpUI_UnitProfile : public Window<CpUI_UnitProfile> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_UnitProfile"};

    enum class eUIState { Skill, Ability, Story, Chain, CNT };
    static inline eUIState m_eUIState = eUIState::Skill; // the open tab, also of the next time

    // For one of the player's heroes, or for one whom he looks at in the collection book.
    static void Show(bool bShow, bool bBook);
    // Nothing happens while it is hidden.
    static void UpdateUI();
    static void UpdateUI_Panel(); // only the open tab
    // The skill in this slot has another level.
    static void UpdateUI_SkillUp(int nSkillIdx);
    // As it is for a hero of the player's.
    static void UpdateUI_State_Reset();

    Array<Ref<Sprite>, 4> m_aTabImg; // by eUIState, as the next one
    Array<Ref<Object>, 4> m_aTabInfo;
    Ref<Sprite> m_usSkillAlram; // there is something to learn
    Ref<Object> m_goOwn, m_goBook;

    Array<Ref<CpUI_SkillSlot>, 5> m_cpSkill;

    Ref<Label> m_ulPowerValue, m_ulAttribute, m_ulClass;
    Ref<Sprite> m_usAttribute, m_usClass;
    Ref<Object> m_goDescBtn, m_goDetails; // whether the parts of each value are shown
    Ref<ScrollView> m_udpAbility;
    Ref<Object> m_goAbility;

    Ref<Label> m_StoryText, m_ulGetWay;
    Array<Ref<CpUI_ChainSlot>, 3> m_cpChain;
    FIELDS(m_aTabImg, m_aTabInfo, m_usSkillAlram, m_goOwn, m_goBook, m_cpSkill, m_ulPowerValue, m_ulAttribute,
           m_ulClass, m_usAttribute, m_usClass, m_goDescBtn, m_goDetails, m_udpAbility, m_goAbility,
           m_StoryText, m_ulGetWay, m_cpChain)

private:
    void Redraw();
    void UpdateUI_Tab(const CUnitInfo& unit);
    void UpdateUI_Skill(const CUnitInfo& unit);
    void UpdateUI_SkillAlram(const CUnitInfo& unit);
    void UpdateUI_Ability(const CUnitInfo& unit);
    void UpdateUI_Story(const CUnitInfo& unit);
    void UpdateUI_Chain(const CUnitInfo& unit);
    void Check_Tutorial();

    void ShowWho(const CUnitInfo& unit);
    CpUI_AbilityData& AbilityLine(std::size_t nLine);

    bool m_bBook = false;
    List<Ref<CpUI_AbilityData>> m_Ability;
};
