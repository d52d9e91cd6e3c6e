/*
 * Fills another player's parties from separate server records and finds the leader among the
 * members. TakeParty has to come before TakeEquip for the same party, because equipment goes to
 * the heroes it has placed.
 */
#include "player/model/CBAUserInfo.h"

#include "player/model/CItem.h"

int CBAUserInfo::LeaderIdx() const {
    Shared<CPartyInfo::CParty> party = CurParty();
    if (!party) return -1;
    auto leader = std::ranges::find_if(party->m_aMember, [](auto& member) { return member->bLeader; });
    return leader == party->m_aMember.end() ? -1 : static_cast<int>(leader - party->m_aMember.begin());
}

void CBAUserInfo::TakeParty(int nParty, std::span<const UNIT_DATA> aUnit, int nLeader) {
    Shared<CPartyInfo::CParty> party = m_Party.Item(nParty);
    if (!party) return;
    for (int i = 0; i < std::min(std::ssize(aUnit), std::ssize(party->m_aMember)); ++i) {
        // A new hero keeps nothing of the equipment of the one before him.
        auto unit = Shared<CUnitInfo>::Make();
        unit->UpdateData(aUnit[i], false);
        party->m_aMember[i]->SetUnit(unit);
        // An nLeader outside the places filled here marks none of them.
        party->m_aMember[i]->bLeader = i == nLeader;
    }
}

void CBAUserInfo::TakeEquip(int nParty, std::span<const UNIT_ITEM_DATA> aEquip,
                            std::span<const ITEM_DATA> aSoulStone) {
    Shared<CPartyInfo::CParty> party = m_Party.Item(nParty);
    if (!party) return;
    for (int i = 0; i < std::min(std::ssize(aEquip), std::ssize(party->m_aMember)); ++i)
        if (Shared<CUnitInfo> unit = party->m_aMember[i]->unit()) unit->UpdateEquipData(aEquip[i]);
    for (int i = 0; i < std::min(std::ssize(aSoulStone), std::ssize(m_SoulScroll.m_aEquip)); ++i)
        m_SoulScroll.m_aEquip[i]->UpdateItem(aSoulStone[i], ItemTbl::GetData(aSoulStone[i].wIdx));
    // Comes after the loop, so that the abilities are worked out from all the stones just taken.
    m_SoulScroll.UpdateAbility();
}
