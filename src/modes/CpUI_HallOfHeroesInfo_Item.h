#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "modes/BattleRecord.h"

// Somebody who has fought in a room of the hall of heroes, and what his part in it is.

class CpUI_HallOfHeroesInfo_Item : public Component {
public:
    void UpdateUI(const BattleRecord::CBattleRoom_Info& info, bool bMVP);

    Ref<Label> m_UserName, m_UserLevel, m_BattleCnt, m_Dmg, m_DmgRate;
    Ref<CpUI_UnitIcon> m_UnitIcon;
    Ref<Object> m_Mvp;
    FIELDS(m_UserName, m_UserLevel, m_BattleCnt, m_Dmg, m_DmgRate, m_UnitIcon, m_Mvp)
};
