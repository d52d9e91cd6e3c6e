#pragma once

#include "party/Party.h"
#include "player/model/CFriend.h"

// Who fights beside whom: the party window changes the parties of one kind here, by hand or automatically.
// The changes are the player's alone until he saves them.

namespace Party {

inline eParty m_eParty = eParty::Normal; // the kind
inline CPartyInfo m_TempParty; // the copy that is changed; one of its parties is always the current one

void UpdateUI(); // the window, if it is open

// The window's buttons
void StartEditParty();
void ApplyEditParty();
void CancleEditParty();
// For the Back key: ends a choice or a sale, and the window goes on with what came before. False when there
// is none.
bool CancelChoice();
void PrevParty();
void NextParty();
void SelectParty(int nIdx);
// The strongest who may join, the first of them as leader. False, with a message, when nobody may: then
// whoever is in the party stays.
bool AutoParty();
bool SimpleAutoParty(); // and saves it

// What a tap on a place or on a row of the list does depends on the window's state.
void ClickPartyMember(int nPos);
void ClickUnitSlot(int nListIdx);
inline int m_nCurSelMemSlotIdx = -1;      // the place that was tapped last
inline std::int64_t m_LastSelectUnit = 0; // the hero or pet that was tapped last

bool AllFight(); // of this kind all parties go in, one after the other

// Whether somebody may take a place.
enum class ePartyAddResult {
    Success,
    SameUnit,             // the same hero is there, perhaps in another grade
    SameUnit_BattleArena, // or in another party of the arena
    PartyAlready,
    UseAlready, // is in another party, and all of them fight
    TrialForbid,
    SameUnit_GuildWar,
    Fail,
    CNT
};
ePartyAddResult CheckAddMember(const Shared<CUnitInfo>& unit, int nPartyIdx, int nMemberIdx);
// He takes it if he may, from whoever has it.
ePartyAddResult AddMember(const Shared<CUnitInfo>& unit, int nPartyIdx, int nMemberIdx,
                          bool bUpdateUI = true);
void RemoveMember(int nPartyIdx, int nMemberIdx);
void SwapMembers(int nFirst, int nSecond); // of the current party
// Before somebody goes: if he leads, the first of the other heroes does from now on.
void HandLeaderOn(CPartyInfo::CParty& party, int nMemberIdx);

// The friend who comes along. The player picks him in the list, then the place that he takes for one battle.
inline List<Shared<CFriend>> m_FriendList; // who could
inline int m_nCurSelFriendIdx = -1;        // who does, -1 for nobody
inline int m_nSelectingIdx = -1;           // who still needs a place
void SelectFriend(int nListIdx);           // a row of the list; below 0 for nobody
void PlaceFriend(int nPos);
void SetFriendSlot(int nPartyIdx, int nMemberIdx);
// Where the hero was whose place the friend has taken, m_UnitPrevSerial. He comes back there.
struct PartyPlace {
    eParty type = eParty::Normal;
    int nPartyIdx = 0, nMemberIdx = 0;
    bool bLeader = false;
};
inline PartyPlace m_UnitPrevPlace;
void FriendUnitChange();

// Tells the server what has changed, and stores it.
void ProcUpdatePartyInfo();
// Before a fight that begins without the window: the server hears who is back in such a party.
void SaveFor(eParty type);

}
