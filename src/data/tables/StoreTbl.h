#pragma once

#include "data/RowMap.h"
#include "data/tables/Rewards.h"

// All that the stores sell, for gold, gems or money.

enum class eStore {
    RandBox,
    Potion,
    Item,
    Gold,
    Gem,
    Package,
    Subscrible,
    GHero,
    GItem,
    GCard,
    GPet,
    Guild,
    Refresh,
    Advertise,
    CNT
};
enum class eStoreNation { Global, Brazil, CNT };

struct CStoreData {
    int nIdx = 0;
    std::string_view Code;
    std::string_view ProductID; // the app market's, for what is paid with money
    LocalText Name;
    eStoreNation estoreNation = eStoreNation::Global;
    eStore estore = eStore::CNT;
    eMoneyType emoney = eMoneyType::Gold;
    float fCost = 0;
    int nVipExp = 0;
    int nMileage = 0;
    bool bPresent = false;
    eRewardType itemType = eRewardType::CNT;
    std::string_view GachaCode; // a hero, an item, a draw or a package, as itemType says
    float fValue = 0;           // how many
    std::string_view EventGachaCode1, EventGachaCode2; // GachaTbl, during events
    int nGuildPoint = 0;
    int nTimeType = 0;
    std::int64_t tCoolTime = 0;
    std::string_view FreeCode, EventFreeCode1, EventFreeCode2;
    int nHCoin = 0;
    std::string_view IconCode;
    std::string_view strKWCode = NoCode; // KW, what a help button says
    LocalText Desc;

    FIELDS(nIdx, Code, ProductID, Lines(Name), estoreNation, estore, emoney, fCost, nVipExp, nMileage,
           bPresent, itemType, GachaCode, fValue, EventGachaCode1, EventGachaCode2, nGuildPoint, nTimeType,
           tCoolTime, FreeCode, EventFreeCode1, EventFreeCode2, nHCoin, IconCode, strKWCode, Lines(Desc))
};

namespace StoreTbl {

extern RowMap<int, CStoreData> m_mapData;
extern List<Row<CStoreData>> m_aGuildStore; // what the guild store sells

Row<CStoreData> GetData(int nIdx);
Row<CStoreData> GetData(std::string_view code);

void Add(const CStoreData& article);

}
