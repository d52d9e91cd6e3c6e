#pragma once

#include "player/model/CItem.h"
#include "player/model/CUnitInfo.h"

// What the player is asked before he gives away what he owns. Each sale has its own rules and commands, but
// the words are the same.

// Whatever is precious among it, and all cards that sit in equipment and go with it, so that he sees in time
// what he hasn't meant:
//
//     PreciousThings precious;
//     for (…) precious.Consider(*unit);
//     MsgBox::Ask(precious.Warning() + …);
class PreciousThings {
public:
    void Consider(const CUnitInfo& unit); // and the cards in what he wears
    void Consider(const CItem& item);
    void Consider(const CCard& card);
    void ConsiderCards(const CItem& item); // only those in it
    // Lines that name them all with their stars, the best first. Empty when there are none.
    std::string Warning() const;

private:
    using Things = std::map<std::pair<eGrade, std::string_view>, int, std::greater<>>;
    static std::string Line(std::string_view strKey, const Things& things);

    Things m_aPrecious, m_aCard;
};
// Whether he wants to sell it for that much gold, below lines of warnings.
std::string SaleQuestion(std::string_view strWarnings, int nPrice);

// The gold that so many of an item bring.
int PriceOf(const CItemData& tbl, int nCount);
