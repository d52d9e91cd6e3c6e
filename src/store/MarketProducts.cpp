/*
 * Translates the store table's product identifiers for other markets and editions, finds the price
 * text that the app market gave for a product, and tells the player's currency from his nation.
 * Both lookups of products cut the number off the identifier and take its place in one of two
 * lists, and this place is the index into texts or codes kept elsewhere. The order of the lists is
 * therefore part of the data: a number put in the middle shifts all that follow.
 */
#include "core/Build.h"
#include "platform/base/ReadValue.h"
#include "platform/base/Text.h"
#include "platform/services/Payment.h"
#include "player/User.h"
#include "store/Goods.h"
#include "store/Store.h"

// What app markets call the goods that are paid with money, and what they cost there. The store's table has
// the home edition's identifiers: its name, a dot and a number.

namespace {

// In the order in which the market tells the prices.
constexpr int Products[] = {1,  2,  3,  4,  5,  6,  7,  8,  9,  10, 11, 12, 13, 14, 15, 16, 17, 18, 19,
                            20, 21, 22, 23, 24, 25, 26, 27, 29, 30, 31, 35, 32, 36, 37, 38, 39, 40};
// Those that other markets and editions have as well.
constexpr int SoldElsewhere[] = {1,  2,  3,  4,  5,  6,  7,  8,  9,  10, 11, 12, 13, 14, 15, 16, 17, 18,
                                 19, 20, 21, 22, 23, 26, 27, 29, 30, 31, 32, 35, 36, 37, 38, 39, 40};

// An identifier ending in ".26" gives 26. Without a dot rfind returns npos, adding 1 makes it 0,
// and the whole text is read.
int NumberOf(std::string_view strStorePid) {
    // Stands in neither list, so an identifier without a number has no price and keeps its own
    // name.
    int nNumber = -1;
    ReadValue(strStorePid.substr(strStorePid.rfind('.') + 1), nNumber);
    return nNumber;
}

template <std::size_t N> std::optional<std::size_t> PlaceIn(const int (&numbers)[N], int nNumber) {
    // A number that isn't found gives the end of the list, hence N, which becomes nullopt. In
    // Products 35 has place 30 and 32 has place 31, as the order there isn't by size.
    std::size_t place = std::ranges::find(numbers, nNumber) - std::begin(numbers);
    return place < N ? std::optional(place) : std::nullopt;
}

// Empty when it goes by its own name there.
std::string InThisEdition(int nNumber) {
    auto named = [](std::string_view strSetting, int nOther) {
        std::string strEdition = Build::Setting(strSetting);
        // An edition without a setting yields an empty name, and ConvertPID then keeps the home
        // identifier.
        return strEdition.empty() ? "" : fmt::format("{}.{}", strEdition, nOther);
    };
    // Asked before the build type, so the Brazilian edition goes by its own names whatever TYPE
    // says. Product 26 keeps its home identifier there.
    if (Build::IsBrazilian()) return nNumber == 26 ? "" : named("PRODUCTS_BRAZIL", nNumber);
    if (Build::TYPE() != eClientBuildType::EUROPE) return "";
    // Two numbers differ in Europe: 1 is sold as 0 and 23 as 41. The rest keep theirs behind the
    // other name.
    return named("PRODUCTS_EUROPE", nNumber == 1 ? 0 : nNumber == 23 ? 41 : nNumber);
}

}

std::string Goods::ConvertPID(std::string_view strStorePid, GameMarketId market) {
    int nNumber = NumberOf(strStorePid);
    // 24 and 25 are missing from this list, so they keep the home identifier on every market.
    std::optional<std::size_t> place = PlaceIn(SoldElsewhere, nNumber);
    std::string strPid;
    if (place && market == GameMarketId::ONE_STORE) {
        // The setting holds codes separated by blanks, in the order of SoldElsewhere. Product 26
        // has place 23 there and so takes the 24th code.
        List<std::string> codes = Split(Build::Setting("PRODUCTS_ONE_STORE"), ' ');
        // A setting with fewer codes than products leaves the last ones without a code, and they
        // fall back to the home identifier.
        if (*place < codes.size()) strPid = codes[*place];
    } else if (place)
        strPid = InThisEdition(nNumber);
    return strPid.empty() ? std::string(strStorePid) : strPid;
}

std::string_view Goods::MarketPrice(Row<CStoreData> goods) {
    // Looks for the number in the table's own identifier, not in the converted one: Products lists
    // the home numbers, and Europe's 41 isn't among them.
    std::optional<std::size_t> place = PlaceIn(Products, NumberOf(goods->ProductID));
    // The texts have to be in the order of Products and at least as many, since the place is used
    // as it is. A product that isn't listed gets an empty price, which IsForSale takes as not for
    // sale.
    return place ? std::string_view(Payment::PriceTexts()[*place]) : "";
}

// The player's own money

std::string_view Store::GetNationType() {
    struct Currency {
        std::string_view strCode, strNations;
    };
    // The first match wins, so a nation should stand in one row only. Nations are separated by
    // blanks, also where a row runs over two literals: the compiler joins these, and without the
    // blank at the end of the first "RE" and "SI" would run together.
    static constexpr Currency Currencies[] = {
        {"AED", "AE"},
        {"AFN", "AF"},
        {"ALL", "AL"},
        {"AMD", "AM"},
        {"AOA", "AO"},
        {"ARS", "AR"},
        {"AUD", "AU CC CX HM KI NF NR TV"},
        {"AWG", "AW"},
        {"AZN", "AZ"},
        {"BAM", "BA"},
        {"BBD", "BB"},
        {"BDT", "BD"},
        {"BHD", "BH"},
        {"BIF", "BI"},
        {"BMD", "BM"},
        {"BND", "BN"},
        {"BOB", "BO"},
        {"BRL", "BR"},
        {"BSD", "BS"},
        {"BTN", "BT"},
        {"BWP", "BW"},
        {"BYN", "BY"},
        {"BZD", "BZ"},
        {"CAD", "CA"},
        {"CDF", "CD ZR"},
        {"CHF", "CH LI"},
        {"CLP", "CL"},
        {"CNY", "CN"},
        {"COP", "CO"},
        {"CRC", "CR"},
        {"CUP", "CU"},
        {"CVE", "CV"},
        {"CZK", "CZ"},
        {"DJF", "DJ"},
        {"DKK", "DK FO GL"},
        {"DOP", "DO"},
        {"DZD", "DZ"},
        {"EGP", "EG"},
        {"ERN", "ER"},
        {"ETB", "ET"},
        {"EUR",
         "AD AT AX BE BG BL CY DE EE ES FI FR FX GF GP GR HR IE IT LT LU LV MC ME MF MQ MT NL PM PT RE "
         "SI SK SM TF VA XK YT"},
        {"FJD", "FJ"},
        {"FKP", "FK"},
        {"GBP", "GB GG GS IM JE"},
        {"GEL", "GE"},
        {"GHS", "GH"},
        {"GIP", "GI"},
        {"GMD", "GM"},
        {"GNF", "GN"},
        {"GTQ", "GT"},
        {"GYD", "GY"},
        {"HKD", "HK"},
        {"HNL", "HN"},
        {"HTG", "HT"},
        {"HUF", "HU"},
        {"IDR", "ID"},
        {"ILS", "IL PS"},
        {"INR", "IN"},
        {"IQD", "IQ"},
        {"IRR", "IR"},
        {"ISK", "IS"},
        {"JMD", "JM"},
        {"JOD", "JO"},
        {"JPY", "JP"},
        {"KES", "KE"},
        {"KGS", "KG"},
        {"KHR", "KH"},
        {"KMF", "KM"},
        {"KPW", "KP"},
        {"KRW", "KR"},
        {"KWD", "KW"},
        {"KYD", "KY"},
        {"KZT", "KZ"},
        {"LAK", "LA"},
        {"LBP", "LB"},
        {"LKR", "LK"},
        {"LRD", "LR"},
        {"LSL", "LS"},
        {"LYD", "LY"},
        {"MAD", "EH MA"},
        {"MDL", "MD"},
        {"MGA", "MG"},
        {"MKD", "MK"},
        {"MMK", "MM"},
        {"MNT", "MN"},
        {"MOP", "MO"},
        {"MRU", "MR"},
        {"MUR", "MU"},
        {"MVR", "MV"},
        {"MWK", "MW"},
        {"MXN", "MX"},
        {"MYR", "MY"},
        {"MZN", "MZ"},
        {"NAD", "NA"},
        {"NGN", "NG"},
        {"NIO", "NI"},
        {"NOK", "BV NO SJ"},
        {"NON", "AN AQ"},
        {"NPR", "NP"},
        {"NZD", "CK NU NZ PN TK"},
        {"OMR", "OM"},
        {"PAB", "PA"},
        {"PEN", "PE"},
        {"PGK", "PG"},
        {"PHP", "PH"},
        {"PKR", "PK"},
        {"PLN", "PL"},
        {"PYG", "PY"},
        {"QAR", "QA"},
        {"RON", "RO"},
        {"RSD", "CS RS"},
        {"RUB", "RU"},
        {"RWF", "RW"},
        {"SAR", "SA"},
        {"SBD", "SB"},
        {"SCR", "SC"},
        {"SDG", "SD"},
        {"SEK", "SE"},
        {"SGD", "SG"},
        {"SHP", "SH"},
        {"SLE", "SL"},
        {"SOS", "SO"},
        {"SRD", "SR"},
        {"SSP", "SS"},
        {"STN", "ST"},
        {"SYP", "SY"},
        {"SZL", "SZ"},
        {"THB", "TH"},
        {"TJS", "TJ"},
        {"TMT", "TM"},
        {"TND", "TN"},
        {"TOP", "TO"},
        {"TRY", "TR"},
        {"TTD", "TT"},
        {"TWD", "TW"},
        {"TZS", "TZ"},
        {"UAH", "UA"},
        {"UGX", "UG"},
        {"USD", "AS BQ EC FM GU IO MH MP PR PW SV TC TL UM US VG VI ZW"},
        {"UYU", "UY"},
        {"UZS", "UZ"},
        {"VES", "VE"},
        {"VND", "VN"},
        {"VUV", "VU"},
        {"WST", "WS"},
        {"XAF", "CF CG CM GA GQ TD"},
        {"XCD", "AG AI DM GD KN LC MS VC"},
        {"XCG", "CW SX"},
        {"XOF", "BF BJ CI GW ML NE SN TG"},
        {"XPF", "NC PF WF"},
        {"YER", "YE"},
        {"ZAR", "ZA"},
        {"ZMW", "ZM"}};
    std::string_view strNation = User::m_chNationCode;
    auto found = std::ranges::find_if(Currencies, [&](const Currency& currency) {
        // The length is tested because find accepts any part of the text: an empty code would
        // match the very first row and give "AED", and a single letter some unrelated nation. Two
        // letters can match just a whole entry, as blanks part the entries. Case counts, so "kr"
        // isn't found.
        return strNation.size() == 2 && currency.strNations.find(strNation) != std::string_view::npos;
    });
    // A nation code that is missing, of another length or in no row ends up with the dollar.
    return found != std::end(Currencies) ? found->strCode : GetPriceCode();
}

// The same for every player; it doesn't look at the nation.
std::string_view Store::GetPriceCode() { return "USD"; }
