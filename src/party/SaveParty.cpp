/*
 * Compares the edited copy Party::m_TempParty with the stored parties in User::aParty, sends the
 * difference and then stores the copy. ProcUpdatePartyInfo runs this for the kind in
 * Party::m_eParty, and SendChanges picks the message that covers the change: everything, one
 * party, the leaders or just the current index. Each saved change gets a number in m_aUnheard, by
 * which BeginEntry, EndEntry and SendAgain work out what to repeat from the stored parties.
 * RecvUpdatePartyInfo goes the other way, from the server's serials into the stored parties.
 */
#include "arena/CpUI_BattleArena.h"
#include "core/debug/CpDebug.h"
#include "net/Net.h"
#include "party/EditParty.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "quests/Tutorial.h"

// The parties on their way to the server and back. It is told as little as says everything.

namespace {

using CParty = CPartyInfo::CParty;

// What a party's copy has that the stored one hasn't.
enum class eChange { None, Leader, Member };
// Member outweighs Leader, because a party's own message carries the leader too. So a new leader
// is only remembered while the search goes on: a leader moved from 0 to 1 and a new serial at 4
// give Member.
eChange ChangeOf(const CParty& stored, const CParty& changed) {
    eChange change = eChange::None;
    for (std::size_t i = 0; i < stored.m_aMember.size(); ++i) {
        const auto &before = *stored.m_aMember[i], &now = *changed.m_aMember[i];
        if (before.serial != now.serial || before.bFriend != now.bFriend) return eChange::Member;
        if (before.bLeader != now.bLeader) change = eChange::Leader;
    }
    return change;
}

Array<I64, 6> SerialsOf(const CParty& party) {
    Array<I64, 6> serials{};
    for (std::size_t i = 0; i < serials.size(); ++i) serials[i] = party.m_aMember[i]->serial;
    return serials;
}
std::int64_t LeaderOf(const CParty& party) {
    auto leader = std::ranges::find_if(party.m_aMember, [](auto& member) { return member->bLeader; });
    return leader == party.m_aMember.end() ? 0 : (*leader)->serial;
}
// nNone differs by message. SendAll passes 0, which is also a real place, while SendParty passes
// 255, which stands apart from them.
int FriendPlaceOf(const CParty& party, int nNone) {
    auto place = std::ranges::find_if(party.m_aMember, [](auto& member) { return member->bFriend; });
    return place == party.m_aMember.end() ? nNone : static_cast<int>(place - party.m_aMember.begin());
}
bool HasFriend(const CParty& party) { return FriendPlaceOf(party, -1) >= 0; }

template <class Request> Request RequestFor(const CPartyInfo& parties, eParty type = Party::m_eParty) {
    Request req;
    req.byPartyType = static_cast<std::uint8_t>(type);
    req.byCurPartyIdx = parties.m_byCurPartyIdx;
    return req;
}

void SendAll(const CPartyInfo& parties, eParty type = Party::m_eParty) {
    CpDebug::Log("Party Update PartyInfo All");
    auto req = RequestFor<UPDATE_PARTYINFO_ALL_REQ_C_TO_S>(parties, type);
    for (std::size_t i = 0; i < parties.m_aParty.size(); ++i) {
        const CParty& party = *parties.m_aParty[i];
        req.aParty[i] = SerialsOf(party);
        req.aLeader[i] = LeaderOf(party);
        req.aFriendPos[i] = FriendPlaceOf(party, 0);
    }
    Net::Send(req);
}

void SendParty(const CPartyInfo& parties, int nIdx, eParty type = Party::m_eParty) {
    CpDebug::Log("Party Update PartyInfo");
    constexpr int NoPlace = 255;
    const CParty& party = *parties.m_aParty[nIdx];
    auto req = RequestFor<UPDATE_PARTYINFO_REQ_C_TO_S>(parties, type);
    req.byIdx = nIdx;
    req.LeaderSerial = LeaderOf(party);
    req.byFriend = FriendPlaceOf(party, NoPlace);
    req.aParty = SerialsOf(party);
    const Party::PartyPlace& before = Party::m_UnitPrevPlace;
    // Names the unit that stood here before only if it left this very party of this kind;
    // otherwise the two fields stay as the request began.
    if (Party::m_UnitPrevSerial != 0 && before.type == type && before.nPartyIdx == nIdx) {
        req.UnitSerial = Party::m_UnitPrevSerial;
        req.byUnitIdx = before.nMemberIdx;
    }
    Net::Send(req);
}

void SendLeaders(const CPartyInfo& parties) {
    CpDebug::Log("Party Update Leader");
    auto req = RequestFor<UPDATE_PARTYLEADER_REQ_C_TO_S>(parties);
    for (std::size_t i = 0; i < parties.m_aParty.size(); ++i) req.aLeader[i] = LeaderOf(*parties.m_aParty[i]);
    Net::Send(req);
}

void SendCurrent(const CPartyInfo& parties) {
    CpDebug::Log("Party Update CurPartyIdx");
    Net::Send(RequestFor<SELECT_PARTY_REQ_C_TO_S>(parties));
}

std::set<eParty> m_aTold; // the kinds of which the server has been told all since the login

// The kinds whose last change the server may not have heard, whatever is open by now, with its number.
std::map<eParty, int> m_aUnheard;
int m_nLastChange = 0, m_nLastBeforeEntry = 0;
void NoteChange(eParty type) { m_aUnheard[type] = ++m_nLastChange; }

const Forgets forgets{[] {
    m_aTold.clear();
    m_aUnheard.clear();
}};

// Heroes of these parties can be given away, and a login drops them from what is stored here alone.
bool MayServerCountWhoHasGone() { return Party::AllFight() && !m_aTold.contains(Party::m_eParty); }

void SendChanges(const CPartyInfo& stored, const CPartyInfo& changed) {
    List<int> parties;
    eChange last = eChange::None;
    for (int i = 0; i < std::ssize(stored.m_aParty); ++i) {
        eChange change = ChangeOf(*stored.m_aParty[i], *changed.m_aParty[i]);
        if (change == eChange::None) continue;
        parties.push_back(i);
        last = change;
    }
    // From here on at most one party differs, so "last" belongs to parties[0]. Where the server
    // may still count lost heroes, everything goes out even if nothing differs.
    if (parties.size() > 1 || MayServerCountWhoHasGone()) {
        // Only a party's own message says who has made room for a friend, or that nobody has any more.
        for (int i : parties)
            if (HasFriend(*stored.m_aParty[i]) || HasFriend(*changed.m_aParty[i])) SendParty(changed, i);
        return SendAll(changed);
    }
    if (last == eChange::Member) return SendParty(changed, parties[0]);
    if (last == eChange::Leader) return SendLeaders(changed);
    // Every request here carries the current index, so it needs a message of its own only when
    // nothing else changed.
    if (stored.m_byCurPartyIdx != changed.m_byCurPartyIdx) return SendCurrent(changed);
    CpDebug::Log("Party Update None");
}

}

namespace Party {

void ProcUpdatePartyInfo() {
    CPartyInfo& stored = *User::aParty[m_eParty];
    // Must come first: once stored is overwritten no difference is left, and once the kind is in
    // m_aTold the full message is no longer forced.
    SendChanges(stored, m_TempParty);
    stored = m_TempParty;
    m_aTold.insert(m_eParty);
    NoteChange(m_eParty);
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Edit_Party_0, Edit_Party_3, Edit_Party_4);
}

// m_eParty is set before the saving because ProcUpdatePartyInfo saves under it, and it is not put
// back afterwards.
void SaveFor(eParty type) {
    InitPartyFriend();
    m_eParty = type;
    MakeTempParty();
    ProcUpdatePartyInfo();
}

void BeginEntry() { m_nLastBeforeEntry = m_nLastChange; }
void EndEntry() {
    // With changes 1 and 2 before BeginEntry and 3 after it, 1 and 2 go and 3 stays. A kind
    // changed as 1 and again as 3 holds just the 3, so it stays too.
    std::erase_if(m_aUnheard, [](auto& change) { return change.second <= m_nLastBeforeEntry; });
}
// Sends the stored parties as they are now, not the old differences. The kind is passed along
// since m_eParty may be another by now, and no entry is dropped here, so all this can be repeated.
void SendAgain() {
    for (auto [type, nChange] : m_aUnheard) {
        const CPartyInfo& parties = *User::aParty[type];
        for (int i = 0; i < std::ssize(parties.m_aParty); ++i)
            if (HasFriend(*parties.m_aParty[i])) SendParty(parties, i, type);
        SendAll(parties, type);
    }
}

void ProcFirstUIParty(eParty type) {
    m_eParty = eParty::Normal;
    ProcEnterUI();
    const CParty& current = *m_TempParty.CurParty();
    if (std::ranges::none_of(current.m_aMember, [](auto& member) { return member->IsValid(); })) return;

    CPartyInfo& seeded = *User::aParty[type];
    seeded.Init(true);
    *seeded.m_aParty[0] = current;
    NoteChange(type); // only of this one party: the others may be empty here alone
    auto req = RequestFor<UPDATE_PARTYINFO_REQ_C_TO_S>(seeded, type);
    req.LeaderSerial = LeaderOf(current);
    req.aParty = SerialsOf(current);
    Net::Send(req);
}

void RecvUpdatePartyInfo(const UPDATE_PARTYINFO_RES_S_TO_C& recv) {
    CpDebug::Log("RecvUpdatePartyInfo");
    if (recv.byPartyType >= User::aParty.size()) return;
    CPartyInfo& parties = *User::aParty[recv.byPartyType];
    for (std::size_t i = 0; i < recv.aParty.size(); ++i)
        for (std::size_t m = 0; m < recv.aParty[i].size(); ++m)
            parties.m_aParty[i]->m_aMember[m]->serial = recv.aParty[i][m];
    // Only serials were replaced above, so UpdateParty has to follow them.
    parties.UpdateParty();
    auto type = static_cast<eParty>(int(recv.byPartyType));
    if (type == eParty::BattleArena || type == eParty::GuildWar) CpUI_BattleArena::UpdateUI();
}

}
