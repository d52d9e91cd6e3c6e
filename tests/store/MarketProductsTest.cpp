/*
 * Checks how the home names of products turn into the names of the market the build is for, and
 * which money belongs to a country. The fixture writes the build settings with the names for
 * Brazil and Europe and the codes of ONE_STORE. A test then chooses the market, by MakeBuild or by
 * an argument, and compares names pair by pair.
 */
#include "player/User.h"
#include "store/Goods.h"
#include "store/Store.h"
#include "support/GameTest.h"

namespace {

using Products = std::initializer_list<std::pair<std::string_view, std::string_view>>;

class MarketProductsTest : public GameTest {
protected:
    MarketProductsTest() {
        WriteFile("content/buildsettings.txt", "PRODUCTS_BRAZIL pellion\nPRODUCTS_EUROPE brisvale\n"
                                               "PRODUCTS_ONE_STORE 0910000001 0910000002\n");
    }
    // The default market is evaluated at each call, so after MakeBuild the names are compared for
    // the new build.
    static void ExpectNames(Products products, GameMarketId market = Build::GAME_MARKET_ID) {
        for (auto [strHome, strHere] : products) EXPECT_EQ(Goods::ConvertPID(strHome, market), strHere);
    }
};

}

TEST_F(MarketProductsTest, HomeEditionKeepsItsNames) {
    ExpectNames({{"umbrick.1", "umbrick.1"}, {"umbrick.26", "umbrick.26"}, {"", ""}});
    // A market of its own has codes, as far as it has told them.
    ExpectNames({{"umbrick.2", "0910000002"}, {"umbrick.24", "umbrick.24"}, {"umbrick.3", "umbrick.3"}},
                GameMarketId::ONE_STORE);
}
TEST_F(MarketProductsTest, EuropeHasOtherNames) {
    MakeBuild("324\n3\n0\n0\n");
    // The number can't simply be carried over: 1 becomes 0 and 23 becomes 41, while 40 stays 40. A
    // product without a name there, such as umbrick.24, is passed on unchanged.
    ExpectNames({{"umbrick.1", "brisvale.0"},
                 {"umbrick.23", "brisvale.41"},
                 {"umbrick.24", "umbrick.24"},
                 {"umbrick.40", "brisvale.40"}});
}
TEST_F(MarketProductsTest, BrazilHasOtherNames) {
    MakeBuild("324\n6\n0\n0\n");
    // Here 23 keeps its number and changes only its name; umbrick.26 has no other name.
    ExpectNames({{"umbrick.23", "pellion.23"}, {"umbrick.26", "umbrick.26"}});
}

TEST_F(MarketProductsTest, CountriesHaveTheirMoney) {
    // A country that isn't known, an empty code and one of a single letter all fall back to USD.
    // "NON" is an answer of its own and is not replaced by it.
    for (auto [strNation, strMoney] : Products{{"AD", "EUR"},
                                               {"AG", "XCD"},
                                               {"AN", "NON"},
                                               {"ZW", "USD"},
                                               {"QQ", "USD"},
                                               {"", "USD"},
                                               {"R", "USD"}}) {
        User::m_chNationCode = strNation;
        EXPECT_EQ(Store::GetNationType(), strMoney) << strNation;
    }
}
