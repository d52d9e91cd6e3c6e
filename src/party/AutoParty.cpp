#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "player/Possessions.h"
#include "quests/Tutorial.h"
#include "ui/MsgBox.h"

// The strongest party that the rules allow.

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

// In this order, as long as there are places from nPos on and before nEnd.
void Fill(const List<Shared<CUnitInfo>>& units, int nPos, int nEnd) {
    int nParty = Party::m_TempParty.m_byCurPartyIdx;
    for (const Shared<CUnitInfo>& unit : units) {
        if (nPos == nEnd || !unit->IsValid()) return;
        if (Party::AddMember(unit, nParty, nPos, false) == Party::ePartyAddResult::Success) ++nPos;
    }
}

}

namespace Party {

bool AutoParty() {
    InitPartyFriend();
    CPartyInfo::CParty& party = *m_TempParty.CurParty();
    const CPartyInfo::CParty before = party;
    for (auto& member : party.m_aMember) member->Init(true);
    Sort_AutoParty(User::m_aUnit);
    Sort_AutoParty(User::m_aPet);
    Fill(User::m_aUnit, 0, Pet);
    Fill(User::m_aPet, Pet, Pet + 1);
    bool bFilled = HasHero(party);
    if (!bFilled) {
        // The adventures need their party, even if a floor of the tower lets nobody in.
        if (HasHero(before)) party = before;
        bool bTower = CpUI_Party::Purpose == CpUI_Party::eState::EnterTrialTower;
        MsgBox::Notice(KW::Get(bTower ? "STR_PARTY_TOWER_NOBODY" : "STR_PARTY_NOBODY"));
    }
    UpdateUI();
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Edit_Party_0, Edit_Party_2, Edit_Party_3);
    return bFilled;
}

bool SimpleAutoParty() { return AutoParty() && ProcLeaveUI(true); }

}
