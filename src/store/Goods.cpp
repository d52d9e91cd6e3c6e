/*
 * Answers questions about a row of the store's table: when it can be had again, what it costs and
 * how a message box presents it. Most answers hang on nTimeType, which picks a time from the
 * player's data, and on emoney, which picks a currency or the app market. PeriodEnd feeds
 * UntilAgain, and MarketPrice decides IsForSale and so the text of PriceTag. The only thing
 * changed here is the message box that ShowBox opens.
 */
#include "store/Goods.h"

#include "data/KW.h"
#include "data/tables/UnitTbl.h"
#include "player/User.h"
#include "store/Store.h"

// Times

// Until when the article lasts that the player has bought, in the server's time; 0 for what doesn't last.
static std::int64_t PeriodEnd(int nTimeType) {
    using enum eStorePeriod;
    struct Lasting {
        int nTimeType;
        eStorePeriod period, other;
    };
    // Types 5 and 17 look at both periods, so whichever ends later counts for either article. The
    // others name the same period twice, and max changes nothing.
    static constexpr Lasting All[] = {
        {5, Period, PremiumPeriod}, {17, Period, PremiumPeriod}, {7, LevelUp, LevelUp}, {8, PowerUp, PowerUp},
        {9, Happiness, Happiness},  {10, Substance, Substance},  {11, Month, Month},
    };
    auto found = std::ranges::find(All, nTimeType, &Lasting::nTimeType);
    if (found == std::end(All)) return 0;
    return std::max(User::m_aPeriodTime[found->period], User::m_aPeriodTime[found->other]);
}

std::int64_t Goods::DueTime(int nTimeType) {
    switch (nTimeType) {
    case 1: return User::data.tLastStoreFreeUnit;
    case 2: return User::data.tLastStoreFreeItem;
    case 3: return User::data.tLastStoreFreeCard;
    // Advert types map to slots by their distance from FirstAdvert: 30 reads slot 2. IsAdvert
    // keeps the index from 0 to 4.
    default: return IsAdvert(nTimeType) ? User::data.tLastClickAd[nTimeType - FirstAdvert] : I64(0);
    }
}

bool Goods::IsFreeDraw(Row<CStoreData> goods) {
    // Type 0 has to be ruled out, because its due time of 0 has long passed and would make every
    // such draw free.
    return goods->itemType == eRewardType::Gacha && goods->nTimeType != 0 &&
           DueTime(goods->nTimeType) <= User::ServerTime();
}

bool Goods::IsSubscribed(Row<CStoreData> goods) {
    // Type 12 is product 0 and 14 is product 2. Smaller types come out negative, hence the test
    // before the index is used.
    int nProduct = goods->nTimeType - FirstSubscription;
    return goods->estore == eStore::Subscrible && nProduct >= 0 && nProduct < std::ssize(Store::m_aProduct) &&
           Store::m_aProduct[nProduct];
}

// Gems each day for a month. There are two such articles, and the player has one at a time.
static bool IsMonthOfGems(Row<CStoreData> goods) { return goods->nTimeType == 5 || goods->nTimeType == 17; }

std::int64_t Goods::UntilAgain(Row<CStoreData> goods) {
    // Other kinds of articles can be bought again at once, whatever their nTimeType.
    if (goods->itemType != eRewardType::Period && goods->itemType != eRewardType::Package) return 0;
    std::int64_t nLeft = User::SecondsBetween(User::ServerTime(), PeriodEnd(goods->nTimeType));
    // Another month can be had while the last two days of this one are running.
    constexpr int TwoDays = 2 * 24 * 60 * 60;
    // With 36 hours left, 129600 seconds, a month of gems is below the limit of 172800 and can be
    // bought. With three days left the full 259200 are returned. Other periods have to run out
    // first.
    return IsMonthOfGems(goods) && nLeft < TwoDays ? 0 : nLeft;
}

Row<CStoreData> Goods::OfLowerButton(Row<CStoreData> goods) {
    using enum eStore;
    bool bTwoButtons = goods->estore == GHero || goods->estore == GItem || goods->estore == GCard;
    // Relies on the table's order: a single draw in row 5 has its eleven in row 6. RandBox isn't
    // among the three and gets itself back.
    return bTwoButtons ? StoreTbl::GetData(goods->nIdx + 1) : goods;
}

// Prices

namespace {

struct Money {
    std::string_view strPicture, strShortage, strPrice;
};

// By eMoneyType
constexpr Array<Money, 7> Currencies{{{{"Img_Lobby_Gold", "HT_FRIEND_7_24", "STR_PRICE_GOLD"},
                                       {"Img_Lobby_HeroCoin", "STR_MESSAGE_27_5", "STR_PRICE_HEROCOIN"},
                                       {"Img_Lobby_Jem", "STR_MESSAGE_27_6", "STR_PRICE_GEM"},
                                       {},
                                       {"Img_Lobby_Gp", "STR_MESSAGE_27_7", "STR_PRICE_GP"},
                                       {"Img_Lobby_Guildcoin", "STR_MSG_GUILDSTORE04", "STR_PRICE_GUILDCOIN"},
                                       {}}}};

}

std::string_view Goods::MoneyPicture(eMoneyType type) { return Currencies[type].strPicture; }
std::string_view Goods::ShortageText(eMoneyType type) { return Currencies[type].strShortage; }

std::string Goods::PriceText(Row<CStoreData> goods, float fPrice) {
    // The market sets the price of cash goods, so fPrice is ignored for them.
    if (goods->emoney == eMoneyType::Cash) return std::string(MarketPrice(goods));
    return Format(KW::Get(Currencies[goods->emoney].strPrice), fPrice);
}

bool Goods::IsForSale(Row<CStoreData> goods) {
    // Goods paid with the game's currencies are always for sale; cash goods need a price from the
    // market.
    return goods->emoney != eMoneyType::Cash || !MarketPrice(goods).empty();
}

std::string Goods::PriceTag(Row<CStoreData> goods) {
    if (goods->emoney != eMoneyType::Cash) return ToText(goods->fCost, "n0");
    return std::string(IsForSale(goods) ? MarketPrice(goods) : KW::Get("STR_MARKET_NONE"));
}

// Boxes

void Goods::ShowBox(eMsgBoxType eType, std::string_view strMsg, Row<CStoreData> goods, eCmd yes,
                    std::string_view strYes, std::string_view strTitle) {
    // What the guild and the changing store sell has no icon of its own.
    bool bOwnIcon = goods->estore != eStore::Guild && goods->estore != eStore::Refresh;
    bool bUnit = goods->itemType == eRewardType::Unit;
    // At most one of the two rows is looked up, and neither for goods with an icon of their own.
    // GachaCode is an index into the item table or the unit table, depending on itemType.
    Row<CItemData> item = bOwnIcon || bUnit ? nullptr : ItemTbl::GetData(goods->GachaCode);
    Row<CUnitData> unit = bOwnIcon || !bUnit ? nullptr : UnitTbl::GetData(goods->GachaCode);
    if (strTitle.empty()) strTitle = goods->Name[CurLanguage];
    MsgBox::Open(eType, strMsg, strTitle, yes, eCmd::CloseMsgBox, strYes, "default", "default",
                 static_cast<int>(goods->fValue), -1, bOwnIcon ? goods->IconCode : "default");
    // Open has set the icon to "default" for these goods, so the slot is filled from the table
    // afterwards. A row that isn't found leaves the default.
    CpUI_ItemSlot& slot = *MsgBox::m_This->m_SlotItem;
    if (item) slot.UpdateData(item);
    if (unit) slot.UpdateData(unit);
    // Set once the box is open, and read by the command behind the left button to know which
    // article was meant.
    MsgBox::Btn()[MsgBox::eButton::Left].aCmdValue = {static_cast<int>(eUseStore::Top), goods->nIdx};
}
