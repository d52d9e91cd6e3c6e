/*
 * Works out from table rows alone what a mix costs and what it may yield: the cost adds up a price
 * per grade, and results follow each row's makeCode. It keeps no state.
 */
#include "crafting/Mixing.h"

#include "ui/slots/Icon.h"

int Mixing::Price(eGrade grade) {
    static constexpr Array<int, 6> price{100, 500, 1500, 5000, 10000, 20000};
    return Icon::IsGrade(grade) ? price[static_cast<int>(grade)] : 0;
}

int Mixing::CostOf(const List<Row<CItemData>>& chosen) {
    int nCost = 0;
    for (Row<CItemData> material : chosen) nCost += Price(material->nGrade);
    return nCost;
}

Row<CItemData> Mixing::ResultOf(const CItemData& material) {
    return IsCode(material.makeCode) ? ItemTbl::GetData(material.makeCode) : nullptr;
}

List<Mixing::Outcome> Mixing::OutcomesOf(const List<Row<CItemData>>& aCard) {
    List<Outcome> outcomes;
    if (aCard.empty()) return outcomes;
    int nRest = 100;
    for (auto card = aCard.begin(); card != aCard.end(); ++card) {
        auto nSame = std::count(card, aCard.end(), *card);
        Row<CItemData> result = ResultOf(**card);
        // Each kind is handled once, at its first card, so the count from there covers all of its
        // cards. If A has a result, A, A, B gives it at 60 and leaves 40 for none, while A, A, A
        // gives it at 100 and leaves no rest.
        if (nSame < 2 || !result || std::find(aCard.begin(), card, *card) != card) continue;
        outcomes.push_back({result, nSame == Materials ? 100 : 60});
        nRest -= outcomes.back().nRate;
    }
    if (nRest > 0) outcomes.push_back({nullptr, nRest});
    return outcomes;
}
