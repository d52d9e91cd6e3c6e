#pragma once

#include "platform/ui/Anchor.h"
#include "platform/ui/Sprite.h"

// The bar above a siege object of a raid: its energy, fifty to a segment.

class CUnit;

class Headinfo_RaidObject : public Component {
public:
    // None when there is no interface, or no template for it.
    static Ref<Headinfo_RaidObject> InitHeadInfo(const Ref<CUnit>& Unit);
    // The raid's tutorial points at it.
    void ShowSelect(bool bShow);

    Ref<Anchor> m_HeadInfoRoot;
    Ref<Object> m_goGage;
    Ref<Sprite> m_Energy; // the whole bar. What is missing lies over it:
    Ref<Sprite> m_HPGage, m_HPGageAfter;
    Ref<Sprite> m_Type;
    Ref<Object> m_Select_Skill;
    FIELDS(m_HeadInfoRoot, m_goGage, m_Energy, m_HPGage, m_HPGageAfter, m_Type, m_Select_Skill)

    void OnAfterUpdate() override;

private:
    Ref<CUnit> m_Unit;
};
