#include "party/Party.h"

#include "player/User.h"

int Party::GetFirstPartyIdx(eParty type) {
    constexpr int None = 255;
    const Shared<CPartyInfo>& parties = User::aParty[type];
    if (!parties) return None;
    auto first = std::ranges::find_if(parties->m_aParty, [](const Own<CPartyInfo::CParty>& party) {
        return std::ranges::any_of(party->m_aMember, [](const auto& member) { return member->IsValid(); });
    });
    return first == parties->m_aParty.end() ? None : static_cast<int>(first - parties->m_aParty.begin());
}
