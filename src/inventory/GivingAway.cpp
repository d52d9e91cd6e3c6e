#include "inventory/GivingAway.h"

#include "data/KW.h"

std::string GradeWarning(eGrade grade) {
    if (grade <= eGrade::Normal) return {};
    std::string stars;
    for (int i = 0; i <= int(grade); ++i) stars += KW::Get("STR_MESSAGE_14");
    return Format(KW::Get("STR_MSG_WARNINGUNITMAGIC"), stars) + "\n";
}

std::string SaleQuestion(std::string_view strWarnings, int nPrice) {
    return fmt::format("{}{}\n\n{} {} {}", strWarnings, KW::Get("STR_MSG_SELL"), KW::Get("STR_MSG_SELLPRICE"),
                       ToText(nPrice, "n0"), KW::Get("STR_GOLD_ENG"));
}

int PriceOf(const CItemData& tbl, int nCount) {
    return ToWhole<int>(static_cast<double>(tbl.priceInfo.nSellPrice) * nCount);
}
