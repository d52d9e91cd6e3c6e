/*
 * Brings a friend's hero into the current party and gives the place back later. A touched row goes
 * through SelectFriend: if a friend already has a place in the party, TakeAlong merely exchanges
 * him, otherwise AskForPlace waits until PlaceFriend is told a place. PlaceFriend notes whom it
 * displaces in m_UnitPrevSerial and m_UnitPrevPlace, and FriendUnitChange uses these to put him
 * back. InitPartyFriend undoes the whole choice.
 */
#include "core/debug/CpDebug.h"
#include "net/Net.h"
#include "party/CpUI_Party.h"
#include "party/CpUI_Party_Friend_Item.h"
#include "party/EditParty.h"
#include "player/Possessions.h"
#include "player/User.h"

// A friend's hero comes along into one battle. Whoever makes room for him comes back afterwards.

namespace {

using CParty = CPartyInfo::CParty;
using eState = CpUI_Party::eState;

constexpr int NoPlace = -1;

// Dereferences without a check, so the current index must belong to a party; MakeTempParty falls
// back to 0 for that.
CParty& CurParty() { return *Party::m_TempParty.CurParty(); }

int PlaceOfFriend() {
    const auto& members = CurParty().m_aMember;
    for (int i = 0; i < int(ePartyPos::Pet); ++i)
        if (members[i]->bFriend) return i;
    return NoPlace;
}

void ClearFriendMarks() {
    for (Own<CParty>& party : Party::m_TempParty.m_aParty)
        for (auto& member : party->m_aMember) member->bFriend = false;
}

// Friends are told by their places in m_FriendList, for the rows scroll.
Shared<CFriend> FriendAt(int nIdx) {
    const List<Shared<CFriend>>& friends = Party::m_FriendList;
    return nIdx >= 0 && nIdx < std::ssize(friends) ? friends[nIdx] : nullptr;
}

bool IsChosen(const CFriend& who) { return who.data.szFriendName == User::PartyFriendID; }

void Drop() {
    if (CpUI_Party::UIState == eState::SelectingFriend) CpUI_Party::UIState = CpUI_Party::Purpose;
    Party::InitPartyFriend();
    Party::UpdateUI();
}

void Mark(int nIdx) {
    if (CpUI_Party::IsShow()) CpUI_Party::m_This->SelectFriend(nIdx);
}

void AskForPlace(const CFriend& who, int nIdx) {
    CpUI_Party::UIState = eState::SelectingFriend;
    User::PartyFriendID = who.data.szFriendName;
    Party::m_nSelectingIdx = nIdx;
    Party::UpdateUI();
    Mark(nIdx);
}

void TakeAlong(const CFriend& who, int nIdx) {
    User::PartyFriendID = who.data.szFriendName;
    User::PartyFriendUnit = Shared<CUnitInfo>::Make(*who.LeaderUnit);
    Party::m_nCurSelFriendIdx = nIdx;
    Party::UpdateUI();
    Mark(nIdx);
    FRIEND_ITEM_SET_REQ_C_TO_S req;
    req.szFriendName = User::PartyFriendID;
    Net::Send(req);
}

// Only while nobody else has come there. The stored place keeps the friend's mark, for the server still
// thinks that he has it: so the next save tells it.
void PutBack(CPartyInfo& parties, const Party::PartyPlace& place, const Shared<CUnitInfo>& unit) {
    CParty& party = *parties.m_aParty[place.nPartyIdx];
    auto& member = *party.m_aMember[place.nMemberIdx];
    bool bElsewhere =
        std::ranges::any_of(party.m_aMember, [&](auto& other) { return other->serial == unit->data.Serial; });
    // If hero 7 left place 1 and stands in place 3 of the same party by now, putting him back
    // would double him.
    if (member.IsValid() || bElsewhere) return;
    // He gets the lead back, so whoever took it over meanwhile has to lose it, or two would lead.
    if (place.bLeader)
        for (auto& other : party.m_aMember) other->bLeader = false;
    member.serial = unit->data.Serial;
    member.SetUnit(unit);
    member.bLeader = place.bLeader;
    member.bFriend = true;
}

}

namespace Party {

void SelectFriend(int nListIdx) {
    if (nListIdx < 0 || !CpUI_Party::IsShow()) return Drop();
    if (m_ReEnter) return;
    int nIdx = CpUI_Party::m_This->m_CpUIList_Friend->GetDataIdx(nListIdx);
    Shared<CFriend> who = FriendAt(nIdx);
    if (!who) return CpDebug::Log("큰일남 FriendList 잘못된 인덱스");
    if (IsChosen(*who)) return Drop(); // a second touch
    bool bResting = who->data.tExplore > Clock::UtcSeconds();
    if (bResting || !who->LeaderUnit->IsValid()) return;
    if (PlaceOfFriend() == NoPlace)
        AskForPlace(*who, nIdx);
    else
        TakeAlong(*who, nIdx);
}

void PlaceFriend(int nPos) {
    Shared<CFriend> who = FriendAt(m_nSelectingIdx);
    auto heroes = std::span(CurParty().m_aMember).first(int(ePartyPos::Pet));
    if (!who || nPos < 0 || nPos >= std::ssize(heroes)) return;
    auto& member = *heroes[nPos];
    auto nOwn = std::ranges::count_if(heroes, [](auto& hero) { return hero->IsValid(); });
    // With a single hero at place 0, place 0 is refused, but the empty place 2 is accepted.
    if (nOwn == 1 && member.IsValid()) return; // a friend doesn't fight alone

    // Has to run before member.serial is read: if the earlier hero comes back to nPos, he is the
    // one who makes room again. It also zeroes m_UnitPrevSerial, so the new serial can only be
    // stored afterwards.
    FriendUnitChange(); // who had made room in another party
    ClearFriendMarks();
    m_nCurSelMemSlotIdx = nPos;
    m_UnitPrevSerial = member.serial;
    // Takes bLeader down before HandLeaderOn and Init touch the member, so that PutBack can
    // restore it.
    m_UnitPrevPlace = {m_eParty, m_TempParty.m_byCurPartyIdx, nPos, member.bLeader};
    HandLeaderOn(CurParty(), nPos);
    member.Init(true);
    member.bFriend = true;
    CpUI_Party::UIState = CpUI_Party::Purpose;
    // The exchange is done before TakeAlong begins, so its UpdateUI finds no friend waiting for a
    // place.
    TakeAlong(*who, std::exchange(m_nSelectingIdx, NoPlace));
}

void SetFriendSlot(int nPartyIdx, int nMemberIdx) {
    auto& members = m_TempParty.m_aParty[nPartyIdx]->m_aMember;
    // At most one mark is left in this party; an index outside it, such as -1, clears them all.
    for (int i = 0; i < std::ssize(members); ++i) members[i]->bFriend = i == nMemberIdx;
    m_TempParty.UpdateParty();
    UpdateUI();
}

void InitPartyFriend() {
    User::PartyFriendID.clear();
    User::PartyFriendUnit = Shared<CUnitInfo>::Make();
    m_nCurSelFriendIdx = m_nSelectingIdx = NoPlace;
    // PutBack sets bFriend on the place it fills, in the copies as well, so their marks are
    // cleared after it.
    FriendUnitChange();
    ClearFriendMarks();
    Mark(NoPlace);
}

void FriendUnitChange() {
    m_TempUnitSerial = 0;
    // Zeroing the serial while reading it keeps a second call from putting the same hero back
    // again.
    Shared<CUnitInfo> unit = User::GetUnit(std::exchange(m_UnitPrevSerial, 0));
    if (!unit) return;
    PutBack(*User::aParty[m_UnitPrevPlace.type], m_UnitPrevPlace, unit);
    // If he left a raid party while normal ones are being changed now, only the stored raid party
    // gets him.
    if (m_eParty == m_UnitPrevPlace.type) PutBack(m_TempParty, m_UnitPrevPlace, unit);
}

}
