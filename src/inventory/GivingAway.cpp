#include "inventory/GivingAway.h"

#include "data/KW.h"
#include "ui/Figures.h"

std::string GradeWarning(eGrade grade, std::string_view strName) {
    if (grade <= eGrade::Normal) return {};
    if (strName.empty()) return Format(KW::Get("STR_MSG_WARNINGUNITMAGIC"), Stars(grade)) + "\n";
    return Format(KW::Get("STR_PRECIOUS"), strName, Stars(grade)) + "\n";
}

std::string SaleQuestion(std::string_view strWarnings, int nPrice) {
    return fmt::format("{}{}\n\n{} {} {}", strWarnings, KW::Get("STR_MSG_SELL"), KW::Get("STR_MSG_SELLPRICE"),
                       ToText(nPrice, "n0"), KW::Get("STR_GOLD_ENG"));
}

int PriceOf(const CItemData& tbl, int nCount) {
    return ToWhole<int>(static_cast<double>(tbl.priceInfo.nSellPrice) * nCount);
}
