#include "heroes/AbilitySources.h"
#include "party/EditParty.h"
#include "player/Possessions.h"
#include "quests/Tutorial.h"
#include "ui/MsgBox.h"

// The strongest party that the rules allow: shields in front, bows and wands behind.

namespace {

constexpr int Pet = static_cast<int>(ePartyPos::Pet);

// In what order heroes are taken: the strongest first, and of equals whoever has been there longer.
struct Strength {
    Shared<CUnitInfo> unit;
    int nPower = 0, nGrade = 0, nLevel = 0;
    float fAbility = 0;

    explicit Strength(const Shared<CUnitInfo>& unit) : unit(unit) {
        if (!unit->IsValid()) return;
        nPower = CUnitInfo::Calc_Power(*unit);
        nGrade = static_cast<int>(unit->tbl->grade);
        nLevel = unit->data.byLevel;
        for (eAbility ability : {eAbility::AD, eAbility::ADDef, eAbility::Health_Max})
            fAbility += CUnitInfo::Calc_Ability(*unit, ability);
    }
    auto Rank() const {
        return std::tuple(!unit->IsValid(), -nPower, -nGrade, -nLevel, -fAbility,
                          std::int64_t(unit->data.tDate));
    }
};

void Sort_AutoParty(List<Shared<CUnitInfo>>& units) {
    List<Strength> strengths;
    for (const Shared<CUnitInfo>& unit : units) strengths.emplace_back(unit);
    Sort(strengths, [](auto& lhs, auto& rhs) { return lhs.Rank() <=> rhs.Rank(); });
    std::ranges::transform(strengths, units.begin(), &Strength::unit);
}

// Some only make others stronger.
bool CanFight(const CUnitInfo& unit) { return unit.IsPet() || unit.tbl->classType < eClassType::Etc; }

// In this order, as long as there are places from nPos on and before nEnd.
void Fill(const List<Shared<CUnitInfo>>& units, int nPos, int nEnd) {
    int nParty = Party::m_TempParty.m_byCurPartyIdx;
    for (const Shared<CUnitInfo>& unit : units) {
        if (nPos == nEnd || !unit->IsValid()) return;
        if (!CanFight(*unit)) continue;
        if (Party::AddMember(unit, nParty, nPos, false) == Party::ePartyAddResult::Success) ++nPos;
    }
}

// The chosen heroes take the places of their classes, and the first of them leads.
void LineUp(CPartyInfo::CParty& party) {
    constexpr int Front = static_cast<int>(ePartyPos::BackLeft), Back = Pet - Front;
    List<Shared<CUnitInfo>> heroes;
    for (auto& member : std::span(party.m_aMember).first(Pet)) {
        if (member->IsValid()) heroes.push_back(member->unit());
        member->Init(true);
    }
    Sort(heroes, [](auto& lhs, auto& rhs) {
        return std::tuple(lhs->tbl->attackType, lhs->tbl->classType) <=>
               std::tuple(rhs->tbl->attackType, rhs->tbl->classType);
    });
    int nHeroes = static_cast<int>(heroes.size());
    auto isForFront = [](auto& unit) { return unit->tbl->attackType == eAttackType::Melee; };
    int nForFront = static_cast<int>(std::ranges::count_if(heroes, isForFront));
    int nInFront = std::clamp(nForFront, std::max(nHeroes - Back, 0), Front);
    Fill(heroes, 0, nInFront);
    Fill(List<Shared<CUnitInfo>>(heroes.begin() + nInFront, heroes.end()), Front, Pet);
}

}

namespace Party {

void AutoParty() {
    InitPartyFriend();
    CPartyInfo::CParty& party = *m_TempParty.CurParty();
    const CPartyInfo::CParty before = party;
    for (auto& member : party.m_aMember) member->Init(true);
    StrengthenAll();
    Sort_AutoParty(User::m_aUnit);
    Sort_AutoParty(User::m_aPet);
    Fill(User::m_aUnit, 0, Pet);
    LineUp(party);
    Fill(User::m_aPet, Pet, Pet + 1);
    if (!HasHero(party) && HasHero(before)) {
        party = before; // a floor of the tower lets in nobody whom the player has
        MsgBox::Notice(KW::Get("STR_MSG_TRIALTOWER02"));
    }
    UpdateUI();
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Edit_Party_0, Edit_Party_2, Edit_Party_3);
}

void SimpleAutoParty() {
    AutoParty();
    ProcLeaveUI(true);
}

}
