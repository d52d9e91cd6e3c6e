/*
 * Decides what a tap in the party window does, by the state in CpUI_Party::UIState. A tap on a
 * place arrives in ClickPartyMember and one on the list in ClickUnitSlot; each finds the member or
 * unit first and then hands it to a helper. The party worked on is the current one of
 * Party::m_TempParty, while units picked for selling or extracting gather as serials in
 * Party::m_SelectList_Unit. CancelChoice leads back out of the states that wait for a choice.
 */
#include "core/Def.h"
#include "core/debug/CpDebug.h"
#include "heroes/UnitProfile.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/MsgBox.h"

// What a tap on a place of the party or on a hero in the list does.

namespace {

using CParty = CPartyInfo::CParty;
using eState = CpUI_Party::eState;

constexpr int Pet = static_cast<int>(ePartyPos::Pet);

void OpenProfile(const Shared<CUnitInfo>& unit) {
    if (!unit || !unit->IsValid()) return;
    Party::m_LastSelectUnit = unit->data.Serial;
    UnitProfile::m_UnitInfo = unit;
    UIMgr::Show(eUI::UnitProfile);
}

// A place of the party

void TakeOut(int nPos) {
    Party::m_nCurSelMemSlotIdx = nPos;
    Party::RemoveMember(Party::m_TempParty.m_byCurPartyIdx, nPos);
}

// Only who edits a party chooses its leader.
void GoOnEditing() {
    eState purpose = CpUI_Party::Purpose;
    UIMgr::Show(eUI::Party, CpUI_Party::IsEditing(purpose) ? purpose : eState::EditParty);
}

void MakeLeader(CParty& party, int nPos) {
    // A refused tap leaves the old leader. Otherwise the loop writes every place, so a tap on 2
    // marks 2 and clears the mark of whoever had it.
    if (nPos == Pet || !party.m_aMember[nPos]->IsValid()) return;
    Party::m_nCurSelMemSlotIdx = nPos;
    for (int i = 0; i < std::ssize(party.m_aMember); ++i) party.m_aMember[i]->bLeader = i == nPos;
}

// A hero of the list

// The first free place, -1 for none. Where all parties fight, no friend comes along.
int FreePlaceFor(const CUnitInfo& unit) {
    const auto& members = Party::m_TempParty.CurParty()->m_aMember;
    if (unit.IsPet()) return members[Pet]->IsValid() ? -1 : Pet;
    // A friend's place counts as taken even with nobody valid in it. With 0 filled, 1 kept for a
    // friend and 2 empty the result is 2, or 1 when all parties fight.
    for (int i = 0; i < Pet; ++i)
        if (!members[i]->IsValid() && (Party::AllFight() || !members[i]->bFriend)) return i;
    return -1;
}

constexpr std::pair<Party::ePartyAddResult, std::string_view> Refusals[] = {
    {Party::ePartyAddResult::UseAlready, "STR_MSG_PARTY01"},
    {Party::ePartyAddResult::SameUnit, "STR_MSG_PARTY02"},
    {Party::ePartyAddResult::SameUnit_BattleArena, "STR_MSG_PARTY03"},
    {Party::ePartyAddResult::TrialForbid, "STR_MSG_PARTY05"},
};

void PutIn(const Shared<CUnitInfo>& unit) {
    Party::m_LastSelectUnit = unit->data.Serial;
    int nPos = FreePlaceFor(*unit);
    if (nPos < 0) return;
    auto result = Party::AddMember(unit, Party::m_TempParty.m_byCurPartyIdx, nPos);
    if (result == Party::ePartyAddResult::Success) return CpUI_Party::m_This->PopSlot(nPos);
    // Results without a line in the table stay silent.
    for (auto [refusal, strKey] : Refusals)
        if (refusal == result) MsgBox::Notice(KW::Get(strKey));
}

void Choose(const Shared<CUnitInfo>& unit, int nListIdx) {
    if (!Party::CanGiveAway(unit)) return;
    List<std::int64_t>& chosen = Party::m_SelectList_Unit;
    bool bExtract = CpUI_Party::UIState == eState::ExtractHero;
    // Remove does two jobs: a second tap takes the unit out, and a failed removal shows that it is
    // new. The limits below hold only for new ones, so a choice can still be undone at the limit.
    bool bNew = !chosen.Remove(unit->data.Serial);
    if (bNew) {
        if (std::ssize(chosen) >= Def::SELL_MAX) return;
        // The unit isn't in the list yet, so its own points are added: with two chosen, 10 + 5 =
        // 15 are needed and 14 are refused.
        if (bExtract && Party::GetExtractCost() + Party::EXTRACT_COST > User::data.nGp)
            return MsgBox::Notice(KW::Get("STR_EXTRACTION_06"));
        Party::m_LastSelectUnit = unit->data.Serial;
        chosen.push_back(unit->data.Serial);
    }
    CpUI_Party& window = *CpUI_Party::m_This;
    window.Select_Unit(nListIdx, bNew);
    bExtract ? window.UpdateUI_ExtractHero() : window.UpdateUI_SellHero();
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Extract_Essence_0, Extract_Essence_2, Extract_Essence_3);
}

}

namespace Party {

void ClickPartyMember(int nPos) {
    CParty& party = *m_TempParty.CurParty();
    Shared<CParty::CMember> member = party.Item(nPos);
    if (!member) return;
    // The order counts. While a friend is being placed or a leader chosen, a tap on a friend's
    // place must serve that choice and not reach SelectFriend(-1) below.
    if (CpUI_Party::UIState == eState::SelectingFriend) return PlaceFriend(nPos);
    if (CpUI_Party::UIState == eState::SelectLeader) {
        MakeLeader(party, nPos);
        return GoOnEditing();
    }
    if (member->bFriend) return SelectFriend(-1);
    if (CpUI_Party::IsEditing(CpUI_Party::UIState)) return TakeOut(nPos);
    if (member->IsValid()) return OpenProfile(member->unit());
    if (CpUI_Party::UIState != eState::HeroManagement) UIMgr::Show(eUI::Party, eState::EditParty);
}

bool CancelChoice() {
    switch (CpUI_Party::UIState) {
    case eState::SelectLeader: GoOnEditing(); return true;
    case eState::SelectingFriend: SelectFriend(-1); return true;
    case eState::SellHero: CancleSellUnit(); return true;
    case eState::ExtractHero: CancleExtractUnit(); return true;
    default: return false;
    }
}

void ClickUnitSlot(int nListIdx) {
    if (!CpUI_Party::IsShow()) return;
    bool bPets = CpUI_Party::ListState == CpUI_Party::eListState::Pet;
    // The tapped place in the list isn't the place in the player's data; Choose still needs the
    // first one to mark the slot.
    int nIdx = CpUI_Party::m_This->m_CpUIList_Unit->GetDataIdx(nListIdx);
    Shared<CUnitInfo> unit = bPets ? User::GetPetAt(nIdx) : User::GetUnitAt(nIdx);
    if (!unit || nIdx >= (bPets ? User::data.byPetSlotCnt : User::data.byUnitSlotCnt)) return;
    if (!unit->IsValid()) return CpDebug::Log("오류");
    switch (CpUI_Party::UIState) {
    case eState::HeroManagement: return OpenProfile(unit);
    case eState::EditParty:
    case eState::EditBattleArenaParty:
    case eState::EnterBattleArena_Atk:
    case eState::EditGuildWarParty: return PutIn(unit);
    case eState::SellHero:
    case eState::ExtractHero: return Choose(unit, nListIdx);
    default: return;
    }
}

}
