#include "inventory/GivingAway.h"

#include "data/KW.h"
#include "ui/Figures.h"

void PreciousThings::Consider(eGrade grade, const LocalText& aName) {
    if (grade > eGrade::Normal) ++m_aCount[{grade, aName[CurLanguage]}];
}
std::string PreciousThings::Warning() const {
    std::string strAll;
    for (const auto& [thing, nCount] : m_aCount) {
        const auto& [grade, strName] = thing;
        strAll += fmt::format("{}{} {}", strAll.empty() ? "" : ", ", strName, Stars(grade));
        if (nCount > 1) strAll += fmt::format(" x{}", nCount);
    }
    return strAll.empty() ? "" : Format(KW::Get("STR_MSG_WARNINGUNITMAGIC"), strAll) + "\n";
}

std::string SaleQuestion(std::string_view strWarnings, int nPrice) {
    return fmt::format("{}{}\n\n{} {} {}", strWarnings, KW::Get("STR_MSG_SELL"), KW::Get("STR_MSG_SELLPRICE"),
                       ToText(nPrice, "n0"), KW::Get("STR_GOLD_ENG"));
}

int PriceOf(const CItemData& tbl, int nCount) {
    return ToWhole<int>(static_cast<double>(tbl.priceInfo.nSellPrice) * nCount);
}
