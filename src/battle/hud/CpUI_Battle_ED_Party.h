#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "player/model/CPartyInfo.h"

// A party of the endless dungeon in a list: who is in it, and how strong they are together.

class CpUI_Battle_ED_Party : public Component {
public:
    void UpdateUI(const CPartyInfo::CParty& party, std::string_view strTeam);

    Array<Ref<CpUI_UnitIcon>, 6> m_aUnitIcon; // by ePartyPos
    Ref<Label> m_ulPower, m_ulTeam;
    FIELDS(m_aUnitIcon, m_ulPower, m_ulTeam)
};
