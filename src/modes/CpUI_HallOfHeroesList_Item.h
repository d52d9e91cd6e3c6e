#pragma once

#include "player/model/CBattleRoomData.h"
#include "ui/commands/CpCmd.h"
#include "ui/slots/CpUI_ItemSlot.h"

// A battle in the list of the hall of heroes: whom somebody has summoned, and how long one can still join.

class CpUI_HallOfHeroesList_Item : public Component {
public:
    void UpdateUI(const CBattleRoomData& room);

    Ref<Label> m_ulUserName, m_ulDate, m_BtnText, m_ulTargetLevel, m_ulTargetName;
    Ref<CpCmd> m_BtnCmd, m_RewardCmd; // the second is there when the boss has fallen
    Ref<CpUI_ItemSlot> m_ItemIcon;    // the hero stone
    FIELDS(m_ulUserName, m_ulDate, m_BtnText, m_ulTargetLevel, m_ulTargetName, m_BtnCmd, m_RewardCmd,
           m_ItemIcon)
};
