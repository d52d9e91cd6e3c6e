#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "player/model/CBAUserInfo.h"

// Who fights with which parties, as players see it of themselves and of each other before and around a match,
// in the arena and in guild wars.

// Five heroes and a pet, with a mark on their leader.
class CpUI_PartyRow : public Component {
public:
    void UpdateUI(const CPartyInfo::CParty& party);

    Array<Ref<CpUI_UnitIcon>, 6> m_cpUnit; // by ePartyPos
    Ref<Object> m_goLeader;
    FIELDS(m_cpUnit, m_goLeader)
};

// A player's parties, one below the other around the middle of the object.
class CpUI_PartyGrid : public Component {
public:
    static constexpr float Pitch = 104; // from row to row

    // The first ones.
    void UpdateUI(const CPartyInfo& parties, int nParties);

    Array<Ref<CpUI_PartyRow>, 5> m_cpParty;
    FIELDS(m_cpParty)
};

// Somebody who fights: his leader, level and name, and his strength. A template may leave out his place and
// his class in the arena.
class CpUI_Contender : public Component {
public:
    void UpdateUI(const CBAUserInfo& player, const Shared<CUnitInfo>& leader, int nPower);

    // As an opponent is described, with the parties that he has for the arena. They fight in guild wars, too.
    static CBAUserInfo Myself();

    Ref<CpUI_UnitIcon> m_cpLeader; // hidden when there is none
    Ref<Label> m_ulName, m_ulPower, m_ulRank;
    Ref<Picture> m_utClass;
    FIELDS(m_cpLeader, m_ulName, m_ulPower, m_ulRank, m_utClass)
};

// The player against somebody else, each with his first parties.
class CpUI_BothSides : public Component {
public:
    void UpdateUI(const CBAUserInfo& enemy, int nParties);

    // The player's and the other's
    Array<Ref<CpUI_Contender>, 2> m_cpWho;
    Array<Ref<CpUI_PartyGrid>, 2> m_cpParties;
    Ref<Picture> m_utVersus;
    FIELDS(m_cpWho, m_cpParties, m_utVersus)
};
