#pragma once

#include "data/tables/Effects.h"
#include "data/tables/QuestNavi.h"
#include "data/tables/Rewards.h"
#include "data/tables/UnitTbl.h"

// Everything that a player can own beside heroes and pets: equipment, cards, soul stones, potions, tickets,
// boxes. A row says what it looks like, what it does, what it costs and where to get it.

enum class eItemType {
    Weapon,
    Armor,
    Necklace,
    Ring,
    Design,
    RandomBox,
    HeroStone,
    Source,
    UpgradeStone,
    SpPotion,
    ApPotion,
    Etc,
    RaidTicket,
    Card,
    Essence,
    GiftTicket,
    MagicJewel,
    QuadRuple,
    UnitUpgrade,
    ResetOptionTicket,
    EvolutionFruit,
    SP,
    AP,
    Piece,
    Medal,
    SoulStone,
    VipExp,
    CNT
};
// The places of a soul scroll, each for a stone of one element.
enum class eSoulScrollEquipSlot { Fire, Water, Tree, Iron, Earth, CNT };

struct sItemOpt {
    std::string_view option; // ItemOptionTbl
    int nRate = 0;           // 0 for none, from 1000 on the item always has it
    FIELDS(option, nRate)
};

struct sPriceInfo {
    eMoneyType moneyType = eMoneyType::Gold;
    int nBuyPrice = 0;
    int nSellPrice = 0;
    FIELDS(moneyType, nBuyPrice, nSellPrice)
};

struct CItemData {
    std::uint16_t wIdx = 0; // from 1 without a gap
    std::string_view code;
    LocalText aName;
    std::string_view UpgradeCode; // EquipUpgradeTbl
    eItemType itemType = eItemType::Etc;
    int nSubType = 0; // of a soul stone its eSoulScrollEquipSlot
    eGrade nGrade = eGrade::Normal;
    int nExp = 0;  // for a hero who is fed with it
    int nCost = 0; // base of the price for enhancing with it
    float fRare = 0;
    int nBook = -1; // number in the collection book, -1 for none; cards up to 500 are those of heroes
    int nCardSlotCnt = 0;
    int nFuncValue = 0;               // what a potion restores
    int nValueMin = 0, nValueMax = 0; // of equipment its main value; of potions the weakest has the least
    Array<sItemOpt, 4> aItemOpt;
    Array<std::string_view, 3> strUpgradeOpt; // ItemOptionTbl
    int nUpgradeExp = 0;                      // for an item that is enhanced with it
    std::string_view SetItemCode;             // SetItemTbl
    eClassType eEquipType = eClassType(-1);   // who can wear it, -1 or CNT for all
    Array<ShortEffect<0>, 3> aEffect;         // what sorting by attack and defence goes by
    // What makes it: ItemMakeDataTbl. Of a random box what it draws from, GachaTbl, of a magic jewel what
    // there is to choose from, RandBoxTbl, and of cards and soul stones what three of them make, ItemTbl.
    std::string_view makeCode = NoCode;
    std::string_view dismantleCode;
    int nOverlap = 1; // how many lie in one place
    sPriceInfo priceInfo;
    std::int64_t timelift = 0;
    std::string_view strMaterial_token;
    int nMaterial_pos = 0;
    eQuestNaviType eNaviType = eQuestNaviType::NaviNotUse; // where to get it
    Array<std::string_view, 3> strArea = NoCodes<3>();     // StageTbl, when that is a stage
    std::string_view iconResCode;
    LocalText desc;
    LocalText get_desc;

    FIELDS(wIdx, code, Lines(aName), UpgradeCode, itemType, nSubType, nGrade, nExp, nCost, fRare, nBook,
           nCardSlotCnt, nFuncValue, nValueMin, nValueMax, aItemOpt, strUpgradeOpt, nUpgradeExp, SetItemCode,
           eEquipType, aEffect, makeCode, dismantleCode, nOverlap, priceInfo, timelift, strMaterial_token,
           nMaterial_pos, eNaviType, strArea, iconResCode, Lines(desc), Lines(get_desc))
};

constexpr bool IsEquipment(const CItemData& item) { return item.itemType <= eItemType::Ring; }
// What equipment of a kind does above all; CNT for anything else.
constexpr eContEff MainEffect(eItemType type) {
    switch (type) {
    case eItemType::Weapon: return eContEff::AD;
    case eItemType::Armor: return eContEff::ADDef;
    case eItemType::Necklace: return eContEff::APReg;
    case eItemType::Ring: return eContEff::AP;
    default: return eContEff::CNT;
    }
}

namespace ItemTbl {

// 0 is no item.
Row<CItemData> GetData(std::uint16_t wIdx);
Row<CItemData> GetData(std::string_view Code);
int CountData();
const List<Row<CItemData>>& Data(); // all of them

// The groups of the collection book.
extern List<Row<CItemData>> m_aBook_Weapon, m_aBook_Armor, m_aBook_Necklace, m_aBook_Ring;
extern Array<List<Row<CItemData>>, 5> m_aBook_SoulStone; // by eSoulScrollEquipSlot
extern List<Row<CItemData>> m_aBook_card_hero, m_aBook_card_monster;

void Add(const CItemData& item);

}
