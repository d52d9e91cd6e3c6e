#pragma once

#include "player/model/CItem.h"
#include "tooltips/TooltipItem.h"

// What there is to say about an item or a card, from top to bottom: whom it is for, what it does, what
// enhancing, its set and its cards add, or what it makes. The item's panel shows these lines.

struct ItemLine {
    enum eLook { Option, Title, Text };
    eLook look = Option;
    std::string strName, strValue;
    Color color{1, 1, 1, 1};
    int nChange = 0; // 1 when the hero would be stronger with it than with what he wears, -1 when weaker
};

List<ItemLine> LinesOf(const CItem& item, eTTSide side);
// A card that nobody owns has no options yet: then it's what they can be at best.
List<ItemLine> LinesOf(const CCard& card);
// What a set brings with two of it, three and so on; green as far as nWorn are worn together.
void AddSet(List<ItemLine>& lines, const SetItemData& set, std::ptrdiff_t nWorn);
