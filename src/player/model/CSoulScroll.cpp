#include "player/model/CSoulScroll.h"

void CSoulScroll::UpdateAbility() {
    m_aContEffect = {};
    struct WornSet {
        Row<SetItemData> tbl;
        int nSetCnt = 0;
    };
    List<WornSet> sets;
    for (const Own<CItem>& stone : m_aEquip) {
        if (!stone->IsValid()) continue;
        if (stone->m_SetTbl) {
            auto worn = std::ranges::find(sets, stone->m_SetTbl, &WornSet::tbl);
            if (worn == sets.end()) worn = sets.insert(worn, {stone->m_SetTbl});
            ++worn->nSetCnt;
        }
        for (const CONT_EFFECT& option : stone->m_aOption) ApplyContEffect(option);
    }
    for (const WornSet& worn : sets)
        for (int i = 0; i < worn.nSetCnt - 1; ++i) ApplyContEffect(worn.tbl->EffData[i]);
}

void CSoulScroll::ApplyContEffect(const CONT_EFFECT& contEffect) {
    bool isKnown = contEffect.eEffect >= eContEff(0) && contEffect.eEffect < eContEff::CNT;
    if (!isKnown || contEffect.eEffect == eContEff::ImmuneSkill) return;
    CONT_EFFECT& sum = m_aContEffect[contEffect.eEffect];
    sum.bActive = true;
    sum.eEffect = contEffect.eEffect;
    sum.fAddValue += contEffect.fAddValue;
    sum.fMultiValue += contEffect.fMultiValue;
    sum.fFunc = contEffect.fFunc;
    sum.strFunction = contEffect.strFunction;
}
