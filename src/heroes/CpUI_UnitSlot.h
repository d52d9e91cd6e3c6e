#pragma once

#include "heroes/CpUI_UnitIcon.h"

// An entry of every list of heroes: name, portrait, experience and what the hero wears. The list sets the
// frame and the marks of its own; a template may leave out gauges and equipment.

class CpUI_UnitSlot : public Component {
public:
    // Nothing happens for none and for an empty place. Without bUpdateEquip no place is marked as ready for
    // equipment.
    void UpdateUI(const Shared<CUnitInfo>& info, bool bUpdateEquip);
    // Only what it wears, with a mark on each empty place that the player has something for.
    void UpdateUI_Equip(const Shared<CUnitInfo>& info);
    // An opponent with what is left of his health.
    void UpdateUI_HP(const Shared<CUnitInfo>& info, int nCurrentHp, int nMaxHp);
    // Whether it is marked as new.
    void Update_NewAlram(const Shared<CUnitInfo>& info);

    Ref<CpUI_UnitIcon> m_CpUI_UnitIcon;
    Ref<Label> m_name;
    Ref<Sprite> m_exp_gage;
    Ref<Object> m_goEquip;          // pets have none
    Array<Ref<Picture>, 4> m_equip; // by eEquipSlot
    Array<Ref<Sprite>, 4> m_equip_enable;
    Ref<Sprite> m_hp_gauge_bg, m_hp_gauge;
    Ref<Label> m_hp_rate;
    Ref<Object> m_goNewObj;
    Ref<Sprite> m_usNew;
    // For the list alone
    Ref<Object> m_root, m_info;
    Ref<Sprite> m_mask, m_grade_bg, m_select, m_party, m_leader;
    FIELDS(m_CpUI_UnitIcon, m_name, m_exp_gage, m_goEquip, m_equip, m_equip_enable, m_hp_gauge_bg, m_hp_gauge,
           m_hp_rate, m_goNewObj, m_usNew, m_root, m_info, m_mask, m_grade_bg, m_select, m_party, m_leader)

private:
    void MakeRoom(bool bPet);
    void ShowWho(const Shared<CUnitInfo>& info);
    void ShowExperience(const CUnitInfo& info);
    void HideEquipMarks();
};
