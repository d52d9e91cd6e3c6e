#pragma once

#include "player/model/CCard.h"
#include "player/model/CUnitInfo.h"

// The order in which the player sees each kind of his possessions. He chooses it in a menu, and this device
// remembers it. Every window that lists them puts them in order before:
//
//     InvenSort::Sort(eInven::eUnit);

// Settings keep the numbers of these.
enum class eInven { eUnit, eItem, eCard, eUnitUpgrade, ePiece, eSoulStone, CNT };
enum class eHighLow { High, Low };
enum class eSortUnit {
    Date,
    Grade,
    Level,
    Atk,
    Def,
    Health,
    Attribute,
    Favorite,
    Party,
    Slime,
    ExpSlime,
    CNT
};
enum class eSortItem { Grade, Date, Type, Atk, Def, Item, PetUpgradeDate, PetUpgradeGrade, Count, CNT };
enum class eSortCard { Grade, Date, Atk, Def, CNT };

enum class eSortBestItem { Standard, GainGold, GainItem, GainExp, CNT };

namespace InvenSort {

// The choices. A window may set one for itself, and it lasts until the next one does.
inline eSortUnit m_Sort_Unit = eSortUnit::Date;
inline eSortItem m_Sort_Item = eSortItem::Date, m_Sort_Piece = eSortItem::Date,
                 m_Sort_SoulStone = eSortItem::Date;
inline eSortCard m_Sort_Card = eSortCard::Date;
inline eHighLow m_Sort_Unit_HighLow = eHighLow::High, m_Sort_Item_HighLow = eHighLow::High,
                m_Sort_Card_HighLow = eHighLow::High, m_Sort_Piece_HighLow = eHighLow::High,
                m_Sort_SoulStone_HighLow = eHighLow::High;

// Takes over what the device remembers, or what a new player begins with.
void Init();
void Load();
void Save();

// Puts one kind of possessions in the chosen order, heroes and pets together. Empty places come last.
void Sort(eInven kind);
void Sort_Unit();
void Sort_Item();
void Sort_Card();
void Sort_Piece();
void Sort_SoulStone();
// Pets grow by items, and these are listed then. The growth screen says whether a pet is there.
bool IsPetGrowing();

// Whose order the buttons of the open window change. Each window says so when it opens.
inline eInven m_CurInven = eInven::eUnit;

// Single orders, to be given to Sort of platform/base/Sort.h. Below 0: lhs comes first.
int CompareUnits(eSortUnit key, eHighLow direction, const Shared<CUnitInfo>& lhs,
                 const Shared<CUnitInfo>& rhs);
int CompareItems(eSortItem key, eHighLow direction, const Shared<CItem>& lhs, const Shared<CItem>& rhs);
int CompareCards(eSortCard key, eHighLow direction, const Shared<CCard>& lhs, const Shared<CCard>& rhs);
int Sort_Unit_Food(const Shared<CUnitInfo>& lhs, const Shared<CUnitInfo>& rhs); // to be fed to others
int Sort_Item_Date_New(const Shared<CItem>& lhs, const Shared<CItem>& rhs);

// The best for one place of a hero's equipment: the strongest for him, or what gains most gold, items or
// experience.
int Sort_Item_Best(Row<CUnitData> hero, eEquipSlot slot, eSortBestItem sort, const Shared<CItem>& lhs,
                   const Shared<CItem>& rhs);

}
