/*
 * Fills one row of the list with the party's icons, its power and its name.
 */
#include "battle/hud/CpUI_Battle_ED_Party.h"

#include "core/Utility.h"
#include "party/Party.h"

REGISTER(CpUI_Battle_ED_Party)

void CpUI_Battle_ED_Party::UpdateUI(const CPartyInfo::CParty& party, std::string_view strTeam) {
    for (std::size_t i = 0; i < m_aUnitIcon.size(); ++i) {
        Shared<CUnitInfo> unit = party.m_aMember[i]->unit();
        bool bThere = unit && unit->IsValid();
        // An icon without a valid unit is hidden and not updated, as there is nobody to read from.
        m_aUnitIcon[i]->SetActive(bThere);
        if (bThere) m_aUnitIcon[i]->UpdateUI(unit, true, true, true);
    }
    m_ulPower->SetText(ToText(Party::GetPower(party), "n0"));
    Utility::SetTextWithFont(m_ulTeam, strTeam);
}
