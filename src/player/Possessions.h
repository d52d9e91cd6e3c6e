#pragma once

#include "net/protocol/Party.h"
#include "platform/base/Sort.h"
#include "player/model/CSoulScroll.h"
#include "player/model/CUnitInfo.h"
#include "player/sort/InvenSort.h"

// What the player owns. Each list has all its places from the start, and each place keeps its object: what is
// gained fills an empty one, what is lost is cleared in it. So anybody may keep a hero or an item, and knows
// it by its serial. Sorting only moves the objects to other places:
//
//     Sort(User::Item, InvenSort::Sort_Item_Date_New);
//
// Worn items, cards in sockets and set soul stones are not in these lists but in what holds them.

class CCard;

enum class eFromType { Inven, UnitEquip };

namespace User {

inline List<Shared<CUnitInfo>> m_aUnit, m_aPet;
inline List<Shared<CItem>> Item; // equipment and whatever has no list of its own
inline List<Shared<CCard>> Card;
inline List<Shared<CItem>> Essence, Piece, Medal, SoulStone;
inline Array<Shared<CSoulScroll>, 4> aSoulScroll;

// By serial or code; none when the player has no such thing.
Shared<CUnitInfo> GetUnit(std::int64_t Serial, bool bPet = false);
Shared<CUnitInfo> GetPet(std::int64_t Serial);
Shared<CItem> GetItem(std::int64_t Serial); // in the bag or worn
Shared<CItem> GetItem(std::int64_t Serial, eFromType fromType);
// Who wears the item, and where; no hero when nobody does.
struct Wearer {
    Shared<CUnitInfo> unit;
    eEquipSlot slot{};
};
Wearer GetWearer(std::int64_t Serial);
Shared<CCard> GetCard(std::int64_t Serial);
Shared<CItem> GetEssence(std::int64_t Serial);
Shared<CItem> GetEssence(std::string_view strCode);
Shared<CItem> GetPiece(std::int64_t Serial);
Shared<CItem> GetMedal(std::int64_t Serial);
Shared<CItem> GetMedal(std::string_view strCode);
Shared<CItem> GetSoulStone(std::int64_t Serial); // in the bag or in a scroll
Shared<CItem> GetSoulStone(std::int64_t Serial, eFromType fromType);

// The place in a list. None outside.
Shared<CUnitInfo> GetUnitAt(int nIdx);
Shared<CUnitInfo> GetPetAt(int nIdx);

// The first free place, -1 when there is none. Players buy places for heroes, pets, items, cards and
// soul stones.
int FindEmptyUnitSlot();
int FindEmptyPetSlot();
int FindEmptyItemSlot();
int FindEmptySlot(); // for cards
int FindEmptyEssenceSlot();
int FindEmptyPieceSlot();
int FindEmptyMedalSlot();
int FindEmptySoulStoneSlot();
int GetEmptyUnitSlotCnt();
int GetEmptyPetSlotCnt();
int GetEmptyItemSlotCnt();
int GetEmptySlotCnt(); // for cards
int GetEmptyPieceSlotCnt();

// How many the player has; 0 of none. Those of items count what lies in each place.
int GetUnitCnt();
int GetUnitCnt(Row<CUnitData> tbl);
int GetPetCnt();
int GetPetCnt(Row<CUnitData> tbl);
int GetItemCnt(Row<CItemData> tbl);
int GetItemCount(int wIdx);
int GetOwnedCnt(Row<CItemData> tbl);            // wherever such things lie
Shared<CItem> GetWeakestPotion(eItemType type); // the first of them; none when the player has none
int GetEssenceCnt(Row<CItemData> tbl);
int GetEssenceCnt(std::string_view strCode);
int GetPieceCnt(Row<CItemData> tbl);
int GetPieceCnt(std::uint16_t wIdx);
int GetMedalCnt(Row<CItemData> tbl);            // nobody calls it yet
std::int64_t GetItemSerial(Row<CItemData> tbl); // of the first one, 0 when there is none
bool HaveCard();
bool CheckChainUnit(std::string_view BaseCode); // a hero of any grade

Shared<CUnitInfo> GetCurPartyLeader(eParty type);

// False when the player has no such thing.
bool RemoveUnit(std::int64_t Serial, bool bPet = false);
bool RemovePet(std::int64_t Serial);                        // nobody calls it yet
bool RemoveItem(const Shared<CItem>& removeItem, int nCnt); // all of it when there are fewer

// What the server gives. Items that the player has already are brought up to date; heroes, pets and cards
// that come a second time aren't added again. What the tables don't know or has no place left is dropped. New
// things are marked as such in the inventory.
void AddUnit(const UNIT_DATA& unit, bool bNew);
void AddPet(const UNIT_DATA& unit, bool bNew);
void AddItem(const ITEM_DATA& item, bool bNew);
void AddCard(const CARD_DATA& card, bool bNew);
void AddEssence(const ITEM_DATA& item, bool bNew);
void AddPiece(const ITEM_DATA& item, bool bNew);
void AddMedal(const ITEM_DATA& item, bool bNew);
void AddSoulStone(const ITEM_DATA& item, bool bNew);

// Any reward: possessions are added, currencies set to the new balance. Rare ones are announced in the chat.
void AddReward(const REWARD& reward);
// The chat does it.
void Announce(Row<CUnitData> hero);
void Announce(Row<CItemData> item);

// The item in the bag that suits the hero best, none when what it wears is better. Without a hero it's the
// best for anybody. Sorts the items.
Shared<CItem> GetBestItem(const Shared<CUnitInfo>& unit, eEquipSlot slot, eSortBestItem sort);
// Whether there is anything in the bag for that place.
bool HasEquipmentFor(eEquipSlot slot);
// What the item adds to an effect, or by which part it multiplies it, with the cards in it.
float GetBestItemOptValue(eContEff eff, const Shared<CItem>& item, bool bAddValue);

}
