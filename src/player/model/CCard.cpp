/*
 * Copies, swaps and prices cards and turns their recorded options into effects.
 */
#include "player/model/CCard.h"

#include "player/model/CItem.h"

bool CCard::Copy(const Shared<CCard>& card) {
    // Copies the contents; the two places remain separate objects.
    if (card) *this = *card;
    return static_cast<bool>(card);
}

bool CCard::Swarp(const Shared<CCard>& card) {
    if (card) std::swap(*this, *card);
    return static_cast<bool>(card);
}

void CCard::UpdateCard() {
    for (int i = 0; i < std::ssize(m_aOption); ++i)
        m_aOption[i] =
            CItem::ConvertOptionEffToContEff(eOptionEff(m_Data.aOptionType[i]), m_Data.aOptionValue[i]);
}

int CCard::CalcUnEquipCardCost(int nGrade) {
    static constexpr Array<int, 6> costs{5000, 25000, 50000, 100000, 200000, 400000};
    // Grade 2 costs 50000; a grade outside the table costs 0.
    return nGrade >= 0 && nGrade < std::ssize(costs) ? costs[nGrade] : 0;
}
