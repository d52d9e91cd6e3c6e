/*
 * Adds up the effects of a scroll's stones: first the options of each valid stone, then what the
 * sets among them give, with ImmuneSkill left out of both.
 */
#include "player/model/CSoulScroll.h"

#include "player/model/CItem.h"

CSoulScroll::CSoulScroll() = default;
CSoulScroll::CSoulScroll(const CSoulScroll&) = default;
CSoulScroll& CSoulScroll::operator=(const CSoulScroll&) = default;

void CSoulScroll::UpdateAbility() {
    // Starts from nothing, so that a repeated call doesn't count stones twice.
    m_aContEffect = {};
    auto add = [&](std::span<const CONT_EFFECT> effects) {
        for (const CONT_EFFECT& effect : effects)
            if (effect.eEffect != eContEff::ImmuneSkill) AddEffect(m_aContEffect, effect);
    };
    for (const Own<CItem>& stone : m_aEquip)
        if (stone->IsValid()) add(stone->m_aOption);
    add(CItem::SetEffects(m_aEquip));
}
