/*
 * Tallies the heroes, items and cards that a sale would take, and words the question put to the
 * player. The Consider calls fill two sorted maps, and Warning reads them without clearing, so
 * each question needs an object of its own. SaleQuestion sets such lines above the price.
 */
#include "inventory/GivingAway.h"

#include "data/KW.h"
#include "ui/Figures.h"

template <class Things> static void AddPrecious(Things& things, eGrade grade, const LocalText& aName) {
    // Things of equal grade and name share one entry. The key only views the name, so the text has
    // to outlive the tally.
    if (grade > eGrade::Normal) ++things[{grade, aName[CurLanguage]}];
}
void PreciousThings::Consider(const CUnitInfo& unit) {
    AddPrecious(m_aPrecious, unit.tbl->grade, unit.tbl->aName);
    for (const Own<CItem>& item : unit.equip) ConsiderCards(*item);
}
void PreciousThings::Consider(const CItem& item) {
    AddPrecious(m_aPrecious, item.m_Tbl->nGrade, item.m_Tbl->aName);
    ConsiderCards(item);
}
void PreciousThings::Consider(const CCard& card) {
    AddPrecious(m_aPrecious, card.m_Tbl->nGrade, card.m_Tbl->aName);
}
void PreciousThings::ConsiderCards(const CItem& item) {
    // Unlike AddPrecious this has no limit of grade: a plain card in equipment is listed too.
    for (const Own<CCard>& card : item.m_aCard)
        if (card->IsValid()) ++m_aCard[{card->m_Tbl->nGrade, card->m_Tbl->aName[CurLanguage]}];
}

std::string PreciousThings::Line(std::string_view strKey, const Things& things) {
    std::string strAll;
    for (const auto& [thing, nCount] : things) {
        const auto& [grade, strName] = thing;
        strAll += fmt::format("{}{} {}", strAll.empty() ? "" : ", ", strName, Stars(grade));
        if (nCount > 1) strAll += fmt::format(" x{}", nCount);
    }
    // An empty tally yields nothing at all, not even a line break, so Warning can join both lines
    // unconditionally.
    return strAll.empty() ? "" : Format(KW::Get(strKey), strAll) + "\n";
}
std::string PreciousThings::Warning() const {
    return Line("STR_MSG_WARNINGUNITMAGIC", m_aPrecious) + Line("STR_MSG_WARNINGCARD", m_aCard);
}

std::string SaleQuestion(std::string_view strWarnings, int nPrice) {
    return fmt::format("{}{}\n\n{} {} {}", strWarnings, KW::Get("STR_MSG_SELL"), KW::Get("STR_MSG_SELLPRICE"),
                       ToText(nPrice, "n0"), KW::Get("STR_GOLD_ENG"));
}

int PriceOf(const CItemData& tbl, int nCount) {
    // Multiplied as double, so that a high price times a large count can't overflow an int before
    // ToWhole converts it.
    return ToWhole<int>(static_cast<double>(tbl.priceInfo.nSellPrice) * nCount);
}
