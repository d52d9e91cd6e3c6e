/*
 * Scales the active cards by their distance from the middle, then lines them up on both sides of
 * the centred one. The order matters, as Pack takes each card's width from its new scale.
 */
#include "ui/CpGridCard.h"

#include <ranges>

REGISTER(CpGridCard)

namespace {

constexpr float CardWidth = 330;
constexpr float SmallestFrom = 500; // the middle
constexpr float SmallestScale = 0.4f;

float HalfWidth(const Object& card) { return card.Scale().x * CardWidth / 2; }

// From the centred card outwards.
template <class Cards> void Pack(Cards cards, Object& centred, float fSide) {
    // With the centred card at 0 and full size the edge is at 165; a card of scale 0.4 is 66 to
    // each side, so it stands at 231 and the next edge is 297.
    float fEdge = centred.Position().x + fSide * HalfWidth(centred);
    for (Object* card : cards) {
        float fHalf = HalfWidth(*card);
        card->SetPosition({fEdge + fSide * fHalf, card->Position().y, 0});
        fEdge += fSide * 2 * fHalf;
    }
}

}

void CpGridCard::OnUpdate() {
    if (!centeredObject()) return;
    List<Object*> cards;
    for (Object* card : Owner().Children())
        if (card->IsActive()) cards.push_back(card);

    for (Object* card : cards) {
        float fAway = std::abs(m_Panel->Owner().Position().x + card->Position().x) / SmallestFrom;
        // At 250 from the middle fAway is 0.5 and the scale 0.7.
        card->SetScale(fAway > 1 ? SmallestScale : 1 - fAway * (1 - SmallestScale));
    }
    auto middle = std::ranges::find(cards, centeredObject().Get());
    // The centred card may have been hidden since.
    if (middle == cards.end()) return;
    Pack(std::ranges::subrange(middle + 1, cards.end()), **middle, 1);
    Pack(std::ranges::subrange(cards.begin(), middle) | std::views::reverse, **middle, -1);
}
