/*
 * Changes the working copy m_TempParty and decides who may take a place in it. CheckAddMember is
 * the gate that AddMember passes before it touches anything, and the leader's mark is kept up on
 * the way in and out. The rules depend on the kind in m_eParty and on the window's Purpose.
 * Applying goes through ProcLeaveUI, cancelling through MakeTempParty.
 */
#include "party/EditParty.h"

#include "battle/Stage.h"
#include "modes/TrialTower.h"
#include "party/CpUI_Party.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// The rules for who may stand beside whom, and the window's buttons for editing.

namespace {

using CParty = CPartyInfo::CParty;
using eState = CpUI_Party::eState;

// A base code of "-1" matches nobody, not even the hero himself, so for him only the serial tells
// that he is already there.
bool IsSameHero(const CUnitInfo& unit, const CParty::CMember& member) {
    Shared<CUnitInfo> other = member.unit();
    return other && other->IsValid() && other->tbl->strPartyBaseCode != "-1" &&
           other->tbl->strPartyBaseCode == unit.tbl->strPartyBaseCode;
}

void PlaySlots() {
    if (CpUI_Party::IsShow()) CpUI_Party::m_This->PlaySlots();
}

}

namespace Party {

// The rules

bool AllFight() { return m_eParty == eParty::EndlessDungeon || m_eParty == eParty::Raid; }

// The order decides which reason is given when several hold. A hero who is already in the party
// usually matches himself by base code and yields SameUnit; PartyAlready is left for those whom
// that comparison can't match.
ePartyAddResult CheckAddMember(const Shared<CUnitInfo>& unit, int nPartyIdx, int nMemberIdx) {
    using enum ePartyAddResult;
    Shared<CParty> party = m_TempParty.Item(nPartyIdx);
    if (!unit || !unit->IsValid() || !party || !party->Item(nMemberIdx)) return Fail;
    // Both sides must agree: a pet fits only the pet's place, and a hero only the others.
    if (unit->IsPet() != (nMemberIdx == int(ePartyPos::Pet))) return Fail;

    auto isHe = [&](auto& member) { return member->serial == unit->data.Serial; };
    auto isSame = [&](auto& member) { return IsSameHero(*unit, *member); };
    auto anywhere = [&](const auto& fits) {
        return std::ranges::any_of(m_TempParty.m_aParty,
                                   [&](auto& other) { return std::ranges::any_of(other->m_aMember, fits); });
    };
    bool bHere = std::ranges::any_of(party->m_aMember, isHe);
    // His own party is left out here, so that the checks further down can give the reason for it.
    if (AllFight() && !bHere && anywhere(isHe)) return UseAlready;
    if (m_eParty == eParty::BattleArena && anywhere(isSame)) return SameUnit_BattleArena;
    if (std::ranges::any_of(party->m_aMember, isSame)) return SameUnit;
    if (bHere) return PartyAlready;
    bool bForTrial = CpUI_Party::Purpose == eState::EnterTrialTower;
    return bForTrial && !TrialTower::TrialEnterCheck(unit->data.Serial) ? TrialForbid : Success;
}

ePartyAddResult AddMember(const Shared<CUnitInfo>& unit, int nPartyIdx, int nMemberIdx, bool bUpdateUI) {
    ePartyAddResult result = CheckAddMember(unit, nPartyIdx, nMemberIdx);
    if (result != ePartyAddResult::Success) return result;
    CParty& party = *m_TempParty.m_aParty[nPartyIdx];
    CParty::CMember& member = *party.m_aMember[nMemberIdx];
    member.Init(true);
    member.serial = unit->data.Serial;
    member.SetUnit(unit);
    bool bLed = std::ranges::any_of(party.m_aMember, [](auto& other) { return other->bLeader; });
    // The first hero to join a party without a leader leads it. A pet never does.
    member.bLeader = !bLed && !unit->IsPet();
    if (bUpdateUI) UpdateUI();
    return result;
}

void HandLeaderOn(CParty& party, int nMemberIdx) {
    if (!party.m_aMember[nMemberIdx]->bLeader) return;
    party.m_aMember[nMemberIdx]->bLeader = false;
    // The loop ends before the pet's place. When no other hero is left, nobody leads until
    // AddMember brings the next one.
    for (int i = 0; i < int(ePartyPos::Pet); ++i)
        if (i != nMemberIdx && party.m_aMember[i]->IsValid()) {
            party.m_aMember[i]->bLeader = true;
            return;
        }
}

void RemoveMember(int nPartyIdx, int nMemberIdx) {
    CParty& party = *m_TempParty.m_aParty[nPartyIdx];
    // Must run while he is still in his place, because it reads his leader's mark.
    HandLeaderOn(party, nMemberIdx);
    party.m_aMember[nMemberIdx]->Init(true);
    UpdateUI();
}

void SwapMembers(int nFirst, int nSecond) {
    auto& members = m_TempParty.CurParty()->m_aMember;
    // The whole members change places, so the leader's mark goes along with its hero.
    std::swap(*members[nFirst], *members[nSecond]);
    // Whoever has made room for a friend comes back to where that friend has been.
    int& rPrev = m_UnitPrevPlace.nMemberIdx;
    bool bHere = m_UnitPrevPlace.nPartyIdx == m_TempParty.m_byCurPartyIdx;
    // The sum less one place gives the other: when 1 and 4 are swapped, 1 becomes 5 - 1 = 4.
    if (bHere && (rPrev == nFirst || rPrev == nSecond)) rPrev = nFirst + nSecond - rPrev;
    UpdateUI();
}

// The buttons

void StartEditParty() {
    InitPartyFriend();
    ProcLeaveUI(true);
    ProcEnterUI();
    Cmd_ToParty(int(eState::EditParty));
    PlaySlots();
}

void ApplyEditParty() {
    bool bForTrial = CpUI_Party::Purpose == eState::EnterTrialTower && Stage::m_Stage;
    // A party that the floor refuses isn't applied, and the player stays in editing.
    if (bForTrial && !TrialTower::TrialEnterCheck(Stage::m_Stage->tbl))
        return MsgBox::Notice(KW::Get("STR_MSG_TRIALTOWER02"));
    if (ProcLeaveUI(true)) Cmd_Return();
    PlaySlots();
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Edit_Party_0, Edit_Party_3, Edit_Party_4);
}

void CancleEditParty() {
    MakeTempParty();
    Cmd_Return();
    PlaySlots();
}

static void ShowParty(int nIdx) {
    m_TempParty.m_byCurPartyIdx = static_cast<std::uint8_t>(nIdx);
    UpdateUI();
}
// Adding 4 is a step back that never goes below 0: from 0 to 4, from 3 to 7 % 5 = 2.
void PrevParty() { ShowParty((m_TempParty.m_byCurPartyIdx + 4) % 5); }
void NextParty() { ShowParty((m_TempParty.m_byCurPartyIdx + 1) % 5); }
void SelectParty(int nIdx) {
    if (!m_TempParty.Item(nIdx)) return;
    // A tap on the party that is already shown leaves the friend alone.
    if (nIdx != m_TempParty.m_byCurPartyIdx) InitPartyFriend();
    ShowParty(nIdx);
}

}
