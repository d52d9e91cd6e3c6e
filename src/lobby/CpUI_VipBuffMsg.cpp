/*
 * Lists what the player's VIP grade gives him, with equal effects added up into one line. The sum
 * is built first and kept in the window, and the list widget then asks for its entries through a
 * callback.
 */
#include "lobby/CpUI_VipBuffMsg.h"

#include "data/tables/SkillTbl.h"
#include "data/tables/VipTbl.h"
#include "player/User.h"
#include "tooltips/TooltipItem.h"

REGISTER(CpUI_VipBuffSlot)
REGISTER(CpUI_VipBuffMsg)

namespace {

// Two effects of the same kind, adding 5 and 3, become one entry with 8. One that changes nothing
// gets no line.
void Add(List<CONT_EFFECT>& sum, const CONT_EFFECT& effect) {
    if (effect.fAddValue == 0 && effect.fMultiValue == 0) return;
    auto same = std::ranges::find(sum, effect.eEffect, &CONT_EFFECT::eEffect);
    if (same == sum.end()) return sum.push_back(effect);
    same->fAddValue += effect.fAddValue;
    same->fMultiValue += effect.fMultiValue;
}

// Grades build on each other: grade 3 gathers the buffs of 1, 2 and 3. Grade 0 gives an empty
// list, and the first missing row ends the search.
List<CONT_EFFECT> BuffsUpTo(int nGrade) {
    List<CONT_EFFECT> sum;
    for (int i = 1; i <= nGrade; ++i) {
        Row<CVipData> grade = VipTbl::GetData(static_cast<std::uint16_t>(i));
        if (!grade) break;
        for (std::string_view strCode : grade->aBuff)
            if (Row<CSkillData> skill = SkillTbl::GetData(strCode))
                for (const CONT_EFFECT& effect : skill->aPassiveEffect) Add(sum, effect);
    }
    return sum;
}

}

void CpUI_VipBuffSlot::UpdateUI(const CONT_EFFECT& effect) {
    m_ulTitle->SetText(TooltipItem::GetOptionString(effect.eEffect));
    // A multiplier goes before a flat value and is written as a percentage: 0.05 becomes +5%.
    m_ulValue->SetText(effect.fMultiValue != 0 ? fmt::format("{:+.7g}%", effect.fMultiValue * 100)
                                               : fmt::format("{:+.7g}", effect.fAddValue));
}

void CpUI_VipBuffMsg::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (Open()) m_This->UpdateUI();
}

void CpUI_VipBuffMsg::UpdateUI() {
    // Kept in a member because the callback below reads it after this method has returned.
    m_aBuffList = BuffsUpTo(User::data.nVipGrade);
    m_ulNone->SetActive(m_aBuffList.empty());
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        if (auto* effect = EntryFor(m_aBuffSlot[nListIdx], m_aBuffList, nDataIdx))
            m_aBuffSlot[nListIdx]->UpdateUI(*effect);
    };
    m_CpUIList->Refresh(static_cast<int>(m_aBuffList.size()));
}
