#pragma once

#include "net/protocol/Party.h"
#include "player/model/CUnitInfo.h"

// The five parties that a player keeps for one purpose, with six places each: five heroes and a pet.

class CPartyInfo {
public:
    class CParty {
    public:
        class CMember {
        public:
            std::int64_t serial = 0; // 0 for nobody
            bool bLeader = false;
            bool bFriend = false; // the place of the friend who comes along

            bool IsValid() const { return serial != 0; }
            // The hero or the pet. None as soon as somebody else has its place in the player's list.
            Shared<CUnitInfo> unit() const;
            void SetUnit(Shared<CUnitInfo> unit) { m_unit = std::move(unit); }
            // An opponent's record stays and is cleared instead.
            void Init(bool bSetUnitNull);

        private:
            Shared<CUnitInfo> m_unit;
        };

        Array<Own<CMember>, 6> m_aMember; // by ePartyPos

        // None outside.
        Shared<CMember> Item(int nIdx) const;
        Shared<CUnitInfo> Leader() const;
    };

    eParty m_eParty = eParty::Normal;
    std::uint8_t m_byCurPartyIdx = 0;
    Array<Own<CParty>, 5> m_aParty;

    // None outside.
    Shared<CParty> Item(int nIdx) const;
    Shared<CParty> CurParty() const { return Item(m_byCurPartyIdx); }

    void Init(bool bSetUnitNull);
    // Members keep sharing their heroes. None is logged and changes nothing.
    void Copy(const Shared<CPartyInfo>& src);
    // Finds the members among the player's heroes and pets. Who is no longer there leaves the party, and the
    // first of the others leads it in his place.
    void UpdateParty();
};
