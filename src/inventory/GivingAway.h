#pragma once

#include "data/tables/ItemTbl.h"

// What the player is asked before he gives away what he owns. Each sale has its own rules and commands, but
// the words are the same.

// Whatever is precious among it, so that he sees in time what he hasn't meant:
//
//     PreciousThings precious;
//     for (…) precious.Consider(unit->tbl->grade, unit->tbl->aName);
//     MsgBox::Ask(precious.Warning() + …);
class PreciousThings {
public:
    void Consider(eGrade grade, const LocalText& aName);
    // A line that names them all with their stars, the best first. Empty when there are none.
    std::string Warning() const;

private:
    std::map<std::pair<eGrade, std::string_view>, int, std::greater<>> m_aCount;
};
// Whether he wants to sell it for that much gold, below lines of warnings.
std::string SaleQuestion(std::string_view strWarnings, int nPrice);

// The gold that so many of an item bring.
int PriceOf(const CItemData& tbl, int nCount);
