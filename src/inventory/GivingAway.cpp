#include "inventory/GivingAway.h"

#include "data/KW.h"
#include "ui/Figures.h"

std::string GradeWarning(eGrade grade) {
    return grade <= eGrade::Normal ? "" : Format(KW::Get("STR_MSG_WARNINGUNITMAGIC"), Stars(grade)) + "\n";
}

void MostPrecious::Consider(eGrade other, const LocalText& aName) {
    if (other <= grade) return;
    grade = other;
    strName = aName[CurLanguage];
}
std::string MostPrecious::Warning() const {
    return grade <= eGrade::Normal ? "" : Format(KW::Get("STR_PRECIOUS"), strName, Stars(grade)) + "\n";
}

std::string SaleQuestion(std::string_view strWarnings, int nPrice) {
    return fmt::format("{}{}\n\n{} {} {}", strWarnings, KW::Get("STR_MSG_SELL"), KW::Get("STR_MSG_SELLPRICE"),
                       ToText(nPrice, "n0"), KW::Get("STR_GOLD_ENG"));
}

int PriceOf(const CItemData& tbl, int nCount) {
    return ToWhole<int>(static_cast<double>(tbl.priceInfo.nSellPrice) * nCount);
}
