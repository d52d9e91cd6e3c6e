/*
 * Ties the purpose of the party window to a kind of party and keeps m_TempParty, the working copy
 * of the stored parties of that kind. SetPurpose chooses the kind, MakeTempParty fills the copy
 * from User::aParty, and ProcLeaveUI checks it and passes it on for saving. Opening, closing and
 * leaving the window also decide whether a friend's hero stays, so copying and InitPartyFriend
 * have to run in a fixed order. The questions at the end look members up by serial, some in the
 * copy and some in the stored parties.
 */
#include "party/Party.h"

#include "arena/BattleArena.h"
#include "core/debug/CpDebug.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "party/SellUnit.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/MsgBox.h"
#include "ui/Remembers.h"

// The window's course, and who is in which party.

namespace {

using CParty = CPartyInfo::CParty;
using eState = CpUI_Party::eState;

constexpr int Nobody = 255;

// What the player can come for, and the parties that fight there.
constexpr std::pair<eState, eParty> Purposes[] = {
    {eState::HeroManagement, eParty::Normal},
    {eState::SelectFriend, eParty::Normal},
    {eState::EditBattleArenaParty, eParty::BattleArena},
    {eState::EnterWanted, eParty::Normal},
    {eState::EnterRaid, eParty::Raid},
    {eState::EnterTrialTower, eParty::Normal},
    {eState::EnterEndlessDungeon, eParty::EndlessDungeon},
    {eState::EnterBattleArena_Atk, eParty::BattleArena},
    {eState::EnterHallOfHeroes, eParty::Normal},
    {eState::EnterLabyrinth, eParty::Normal},
    {eState::EnterGuildRaid, eParty::Normal},
    {eState::EditGuildWarParty, eParty::BattleArena}, // guilds fight with those, too
    {eState::EnterDefenseDungeon, eParty::Normal},
    {eState::EnterRealTimeRaid, eParty::Normal},
    {eState::EnterEventDungeon, eParty::Normal},
};

// Steps on the way leave the purpose as it is.
void SetPurpose(eState state) {
    auto purpose = std::ranges::find(Purposes, state, &std::pair<eState, eParty>::first);
    if (purpose == std::end(Purposes)) return;
    CpUI_Party::Purpose = state;
    // m_eParty gets its new value before ProcEnterUI copies the parties of that kind. From
    // HeroManagement to EnterRaid the kind changes, so unsaved changes and the friend are dropped;
    // from HeroManagement to EnterWanted it stays Normal, and so does the copy.
    if (std::exchange(Party::m_eParty, purpose->second) != purpose->second) Party::ProcEnterUI();
}

bool IsIn(const Own<CParty>& party, const CUnitInfo& unit) {
    // Compares serials and not objects, so the answer doesn't depend on which CUnitInfo object the
    // caller holds.
    return std::ranges::any_of(party->m_aMember,
                               [&](auto& member) { return member->serial == unit.data.Serial; });
}
bool IsIn(const CPartyInfo& parties, const CUnitInfo& unit) {
    return std::ranges::any_of(parties.m_aParty, [&](auto& party) { return IsIn(party, unit); });
}

auto HeroesOf(const CParty& party) { return std::span(party.m_aMember).first(int(ePartyPos::Pet)); }

// Nobody may be in a party twice, not even in two grades. Tables can change, and heroes grow.
void Check_Overlap() {
    // Works on the stored parties, so it has to run before they are copied. Each party has its own
    // list: the same hero may still stand in two parties.
    for (Own<CParty>& party : User::aParty[Party::m_eParty]->m_aParty) {
        List<std::string_view> seen;
        for (auto& member : party->m_aMember) {
            Shared<CUnitInfo> unit = member->unit();
            // The code "-1" exempts a hero from the rule; any number of them may stand together.
            if (!member->IsValid() || !unit || !unit->tbl || unit->tbl->strPartyBaseCode == "-1") continue;
            // The first one stays. If places 0 and 2 share a code, place 2 is emptied.
            if (seen.Contains(unit->tbl->strPartyBaseCode))
                member->Init(true);
            else
                seen.push_back(unit->tbl->strPartyBaseCode);
        }
    }
}

// The battle may have been his.
void ForgetFriendWithoutPlace() {
    auto& parties = Party::m_TempParty.m_aParty;
    bool bHasPlace = std::ranges::any_of(parties, [](auto& party) {
        return std::ranges::any_of(party->m_aMember, [](auto& member) { return member->bFriend; });
    });
    // The check for a chosen friend saves a needless reset. InitPartyFriend doesn't call
    // MakeTempParty, so the two can't go round in circles.
    if (!bHasPlace && !User::PartyFriendID.empty()) Party::InitPartyFriend();
}

// A pet doesn't fight alone, whichever party the server begins with.
void SendLonePetsHome() {
    for (Own<CParty>& party : Party::m_TempParty.m_aParty)
        if (!Party::HasHero(*party)) party->m_aMember[ePartyPos::Pet]->Init(true);
}

bool Refuse(std::string_view strKey) {
    MsgBox::Notice(KW::Get(strKey));
    return false;
}

// Of the parties that fight, the current one or the first with a hero; false when there is none.
bool ChooseFilledParty() {
    CPartyInfo& parties = Party::m_TempParty;
    if (Party::HasHero(*parties.m_aParty[parties.m_byCurPartyIdx])) return true;
    std::size_t nFighting = parties.m_aParty.size();
    // Only the first PartyCnt parties count in the arena, kept within what exists: of 5 parties, a
    // PartyCnt of 3 gives 3, 9 gives 5 and -1 gives 0.
    if (Party::m_eParty == eParty::BattleArena)
        nFighting = std::clamp<std::size_t>(std::max(BattleArena::PartyCnt, 0), 0, nFighting);
    auto fighting = std::span(parties.m_aParty).first(nFighting);
    auto filled = std::ranges::find_if(fighting, [](auto& party) { return Party::HasHero(*party); });
    if (filled == fighting.end()) return false;
    // Changes the current party for the player, so whatever is asked about it after ProcLeaveUI
    // concerns the one found here.
    parties.m_byCurPartyIdx = static_cast<std::uint8_t>(filled - fighting.begin());
    return true;
}

}

namespace Party {

void Init() {
    m_TempParty = {};
    m_nCurSelMemSlotIdx = -1;
}

void Show(bool bShow, int nState, bool bDestroyImmediately) {
    // Has to come before CpUI_Party::Show below, while IsShow still tells whether there was a
    // window to close.
    if (!bShow && CpUI_Party::IsShow()) {
        for (const Shared<CUnitInfo>& unit : User::m_aUnit)
            if (unit->IsValid()) DB::Delete_NewKey(std::to_string(unit->data.Serial));
        // Closing in the middle of editing drops the unsaved changes by copying the stored parties
        // again.
        if (!bDestroyImmediately && CpUI_Party::IsEditing(CpUI_Party::UIState)) MakeTempParty();
        // On other screens, whoever has made room for a friend is in the party all the same.
        if (!bDestroyImmediately && UIMgr::CurUIState() != eUI::Battle) InitPartyFriend();
    }
    InvenSort::m_CurInven = eInven::eUnit;
    EndSlimeOrder();
    m_SelectList_Unit.clear();
    // Comes before the window opens, so that it is drawn with the parties of the right kind.
    if (bShow) SetPurpose(static_cast<eState>(nState));
    CpUI_Party::Show(bShow, static_cast<eState>(nState));
}

void UpdateUI() {
    if (CpUI_Party::IsShow()) CpUI_Party::m_This->UpdateUI();
}

bool IsPurpose(int nState) {
    return std::ranges::any_of(Purposes, [=](auto& purpose) { return int(purpose.first) == nState; });
}

std::function<void()> KeepPurpose() {
    // Purpose and list are copied now and not when the function is called, for both may have
    // changed by then. SetPurpose then brings the kind of party back too, and renews the copy if
    // another kind was chosen in between.
    return [purpose = CpUI_Party::Purpose, list = CpUI_Party::ListState, chosen = Remembers::All()] {
        chosen();
        SetPurpose(purpose);
        CpUI_Party::ListState = list;
    };
}

void OpenForBattleReady(int nState) {
    SetPurpose(static_cast<eState>(nState));
    // Needs m_eParty from SetPurpose, and has to clean the stored parties before MakeTempParty
    // copies them. In another order the wrong kind would be checked, or the doubles would still be
    // in the copy.
    Check_Overlap();
    MakeTempParty();
    InitPartyFriend();
    UIMgr::Show(eUI::Party, nState);
    Tutorial::EnterAfterTutorial();
}

void ProcEnterUI() {
    MakeTempParty();
    InitPartyFriend();
}

void MakeTempParty() {
    // Puts the hero who made room back into the stored party first; the copy below would lack him
    // otherwise.
    if (m_TempUnitSerial != 0) FriendUnitChange(); // the friend has fought
    m_TempParty.Copy(User::aParty[m_eParty]);
    // The index that was copied may point to no party, and CurParty() is dereferenced elsewhere
    // without a check.
    if (!m_TempParty.CurParty()) m_TempParty.m_byCurPartyIdx = 0;
    m_TempParty.UpdateParty();
    // PutBack leaves the friend's mark on a place that has its own hero again. Such a mark is
    // dropped from the copy, while one on an empty place stays, since a friend may stand there.
    for (Own<CParty>& party : m_TempParty.m_aParty)
        for (auto& member : party->m_aMember)
            if (member->IsValid()) member->bFriend = false;
    ForgetFriendWithoutPlace();
}

bool ProcLeaveUI(bool bUpdate) {
    // The arena asks for a hero in party 0 in particular; a filled party 1 doesn't make up for it.
    if (m_eParty == eParty::BattleArena && !HasHero(*m_TempParty.m_aParty[0]))
        return Refuse(CpUI_Party::UIState == eState::EditGuildWarParty ? "STR_GUILD78" : "STR_MSG_PARTY04");
    // Both refusals come before anything is saved, so after false the stored parties are as they
    // were.
    if (!ChooseFilledParty()) return Refuse("STR_MSG_ERRUNENUM");
    if (bUpdate) {
        // Pets without a hero have to go before the parties are passed on for saving.
        SendLonePetsHome();
        ProcUpdatePartyInfo();
    }
    // Sends places that are still away from home, say under a finger, back to where they belong.
    if (CpUI_Party::IsShow()) CpUI_Party::m_This->SettleSlots();
    return true;
}

bool IsPartyMember(const Shared<CUnitInfo>& unit) { return unit && IsIn(m_TempParty, *unit); }
bool IsMember(eParty type, const Shared<CUnitInfo>& unit) {
    return unit && User::aParty[type] && IsIn(*User::aParty[type], *unit);
}
std::string NameOfPartyOf(const Shared<CUnitInfo>& unit) {
    auto NameIn = [&](eParty type, const CPartyInfo& parties) -> std::string {
        auto his = std::ranges::find_if(parties.m_aParty, [&](auto& party) { return IsIn(party, *unit); });
        // He is in no place while the friend has his, so the search wouldn't find him; the noted
        // party takes its place, but only for the kind he left.
        bool bMadeRoom = unit->data.Serial == m_UnitPrevSerial && type == m_UnitPrevPlace.type;
        if (bMadeRoom) his = parties.m_aParty.begin() + m_UnitPrevPlace.nPartyIdx;
        if (his == parties.m_aParty.end()) return {};
        // Players count from 1: the party at index 2 is called 3.
        return Format(KW::Get(fmt::format("STR_PARTY_NAME_{}", static_cast<int>(type))),
                      his - parties.m_aParty.begin() + 1);
    };
    // NameIn dereferences unit, so this has to stand before its first call.
    if (!unit) return {};
    // The copy is asked first, with its unsaved changes; the stored parties only follow while no
    // name has been found.
    std::string strName = NameIn(m_eParty, m_TempParty);
    for (eParty type : {eParty::Normal, eParty::BattleArena})
        if (strName.empty() && User::aParty[type]) strName = NameIn(type, *User::aParty[type]);
    return strName;
}
bool IsBattleArenaMember(const Shared<CUnitInfo>& unit) { return IsMember(eParty::BattleArena, unit); }
bool IsCurPartyMember(const Shared<CUnitInfo>& unit) {
    return unit && IsIn(m_TempParty.m_aParty[m_TempParty.m_byCurPartyIdx], *unit);
}

int GetFirstPartyIdx(eParty type) {
    const Shared<CPartyInfo>& parties = User::aParty[type];
    // Parties that haven't been stored at all get the same answer as parties without a hero.
    if (!parties) return Nobody;
    // Some may have been given away since.
    auto isThere = [](auto& member) { return static_cast<bool>(member->unit()); };
    // Asks for unit() and not IsValid(), because a place can keep the serial of a hero who is
    // gone. Pets don't count.
    auto first = std::ranges::find_if(
        parties->m_aParty, [&](auto& party) { return std::ranges::any_of(HeroesOf(*party), isThere); });
    return first == parties->m_aParty.end() ? Nobody : static_cast<int>(first - parties->m_aParty.begin());
}

bool Check_FirstEnter(eParty type) { return GetFirstPartyIdx(type) == Nobody; }

bool HasHero(const CParty& party) {
    return std::ranges::any_of(HeroesOf(party), [](auto& member) { return member->IsValid(); });
}

int GetPower(const CParty& party) {
    int nPower = 0;
    for (const auto& member : party.m_aMember) {
        Shared<CUnitInfo> unit = member->unit();
        // The friend isn't among the player's own heroes, so unit() is empty for his place and his
        // strength comes from PartyFriendUnit.
        if (!unit && member->bFriend) unit = User::PartyFriendUnit;
        if (unit) nPower += CUnitInfo::Calc_Power(*unit);
    }
    return nPower;
}

int GetPower(const CPartyInfo& parties, int nParties) {
    int nPower = 0;
    // nParties has to lie between 0 and the number of parties; first() doesn't check it.
    for (const auto& party : std::span(parties.m_aParty).first(nParties)) nPower += GetPower(*party);
    return nPower;
}

}
