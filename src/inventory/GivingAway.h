#pragma once

#include "data/tables/ItemTbl.h"

// What the player is asked before he gives away what he owns. Each sale has its own rules and commands, but
// the words are the same.

// That something precious is among it, with as many stars as its grade has, as a line of its own. Empty for
// the lowest grade.
std::string GradeWarning(eGrade grade);
// The most precious thing among several, and the same line with its name.
struct MostPrecious {
    void Consider(eGrade other, const LocalText& aName);
    std::string Warning() const;

    eGrade grade = eGrade::Normal;
    std::string_view strName;
};
// Whether he wants to sell it for that much gold, below lines of warnings.
std::string SaleQuestion(std::string_view strWarnings, int nPrice);

// The gold that so many of an item bring.
int PriceOf(const CItemData& tbl, int nCount);
