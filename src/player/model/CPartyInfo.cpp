/*
 * Ties the places of a party, which remember serials, to the shared unit objects of the player.
 * UpdateParty looks up each serial again and stores the unit it finds; unit() checks at each
 * reading that a member's serial still matches, so an outdated place yields nobody rather than
 * another hero.
 */
#include "player/model/CPartyInfo.h"

#include "player/Possessions.h"

// None outside.
template <class T, std::size_t N> static Shared<T> At(const Array<Own<T>, N>& entries, int nIdx) {
    if (nIdx < 0 || nIdx >= static_cast<int>(N)) return nullptr;
    return entries[nIdx];
}

Shared<CUnitInfo> CPartyInfo::CParty::CMember::unit() const {
    // Opponents' members have no serial.
    return m_unit && (serial == 0 || m_unit->data.Serial == serial) ? m_unit : nullptr;
}

// With false the unit object itself is emptied, and everyone who shares it sees that. Parties of
// the player's own heroes therefore need true, or the heroes would be wiped from his list as well.
void CPartyInfo::CParty::CMember::Init(bool bSetUnitNull) {
    serial = 0;
    bLeader = bFriend = false;
    if (bSetUnitNull)
        m_unit = nullptr;
    else if (m_unit)
        m_unit->Init();
}

Shared<CPartyInfo::CParty::CMember> CPartyInfo::CParty::Item(int nIdx) const { return At(m_aMember, nIdx); }

Shared<CUnitInfo> CPartyInfo::CParty::Leader() const {
    // Also none when the flagged member's unit no longer matches its serial.
    auto leader = std::ranges::find_if(m_aMember, [](auto& member) { return member->bLeader; });
    return leader == m_aMember.end() ? nullptr : (*leader)->unit();
}

Shared<CPartyInfo::CParty> CPartyInfo::Item(int nIdx) const { return At(m_aParty, nIdx); }

void CPartyInfo::Init(bool bSetUnitNull) {
    m_byCurPartyIdx = 0;
    for (Own<CParty>& party : m_aParty)
        for (auto& member : party->m_aMember) member->Init(bSetUnitNull);
}

void CPartyInfo::Copy(const Shared<CPartyInfo>& src) {
    if (src)
        *this = *src;
    else
        Log::Write("Copy Fail");
}

// Whoever has led the party may be gone.
static void ChooseLeader(CPartyInfo::CParty& party) {
    if (std::ranges::any_of(party.m_aMember, [](auto& member) { return member->bLeader; })) return;
    // The span ends before the pet's place, so a pet is never chosen here.
    auto heroes = std::span(party.m_aMember).first(int(ePartyPos::Pet));
    auto first = std::ranges::find_if(heroes, [](auto& member) { return member->IsValid(); });
    if (first != heroes.end()) (*first)->bLeader = true;
}

void CPartyInfo::UpdateParty() {
    for (Own<CParty>& party : m_aParty) {
        for (int i = 0; i < std::ssize(party->m_aMember); ++i) {
            CParty::CMember& member = *party->m_aMember[i];
            Shared<CUnitInfo> unit = User::GetUnit(member.serial, i == int(ePartyPos::Pet));
            member.SetUnit(unit && unit->IsValid() ? unit : nullptr);
            // Asked after SetUnit, so it judges the unit just found. Serial and leadership go
            // together, because ChooseLeader steps in only when no flag is left. The places don't
            // close up: with serials 7 (leader), 0 and 9, losing 7 leaves 0, 0, 9, and the third
            // place leads.
            if (member.IsValid() && !member.unit()) {
                member.serial = 0;
                member.bLeader = false;
            }
        }
        ChooseLeader(*party);
    }
}
