#pragma once

#include "heroes/CpUI_UnitModel.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"

// A hero in person with his name, level and power: in the hero's panel, before and after in the growth
// windows, and in the waiting room of the raid. Each window places its cards in its template:
//
//     <HeroCard name="m_SelectUnit" at="-300 0"/>
//
//     m_SelectUnit->UpdateUI(hero);

class CpUI_TooltipUnitEvolution : public Component {
public:
    // Hides the card for none.
    void UpdateUI(const Shared<CUnitInfo>& unitInfo);
    // Nobody stands there any more.
    void Init() { m_Model->Show({}); }

    // What he is called, with what he has been enchanted to.
    static std::string NameOf(const CUnitInfo& info);

    Shared<CUnitInfo> m_EvUnitInfo; // who was shown last; the window may clear it

    Ref<Object> m_Scale; // all that is to be seen
    Ref<CpUI_UnitModel> m_Model;
    Ref<Label> m_UnitName, m_Lv, m_ulPower, m_ExpRate;
    Ref<Picture> m_utAttributeBG;
    Ref<Sprite> m_ExpGage, m_Grade, m_Class, m_Attribute, m_usTranscendence;
    FIELDS(m_Scale, m_Model, m_UnitName, m_Lv, m_ulPower, m_ExpRate, m_utAttributeBG, m_ExpGage, m_Grade,
           m_Class, m_Attribute, m_usTranscendence)
};
