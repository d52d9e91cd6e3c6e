/*
 * Fills one row of a battle's result for a hero, and deals a whole party out over a set of such
 * rows. ShowParty picks the heroes and hands each to UpdateUI with the gain and flag from its
 * place in the party.
 */
#include "rewards/CpUI_QBExpResult_Item.h"

#include "data/tables/ExpTbl.h"
#include "player/User.h"
#include "player/model/CPartyInfo.h"
#include "ui/slots/Icon.h"

REGISTER(CpUI_QBExpResult_Item)

void CpUI_QBExpResult_Item::UpdateUI(const Shared<CUnitInfo>& hero, int nExp, bool bLvUp) {
    m_UnitIcon->UpdateUI(hero, true, true, true);
    m_ulExp->SetText("+" + ToText(nExp, "n0"));
    m_usLevelUp->SetActive(bLvUp);
    if (CUnitInfo::CheckLvMax(*hero)) return m_usExpGage->SetFillAmount(0);
    // Both totals stand in the row of the following level. With 100 reached, 300 needed and 150
    // learnt, the gauge gets the share of 50 in 200.
    Row<CUnitExpData> next = UnitExpTbl::GetData(hero->data.byLevel + 1);
    if (!next || !Icon::IsGrade(hero->tbl->grade)) return;
    int nReached = next->aPrevNeedTotalExp[hero->tbl->grade];
    m_usExpGage->SetFillAmount(ShareOf(static_cast<float>(hero->data.nExp - nReached),
                                       static_cast<float>(next->aNeedTotalExp[hero->tbl->grade] - nReached)));
}

int CpUI_QBExpResult_Item::ShowParty(std::span<const Ref<CpUI_QBExpResult_Item>> rows,
                                     const Array<int, 6>& aExp, const Array<bool, 6>& aLvUp) {
    const Shared<CPartyInfo>& parties = User::aParty[eParty::Normal];
    Shared<CPartyInfo::CParty> party = parties ? parties->CurParty() : nullptr;
    int nRow = 0;
    // Places and rows count apart: with a pet in place 1, the hero in place 2 takes row 1 but
    // still reads aExp[2].
    for (int i = 0; party && i < std::ssize(party->m_aMember) && nRow < std::ssize(rows); ++i) {
        Shared<CUnitInfo> hero = party->m_aMember[i]->unit();
        if (!hero || !hero->IsValid() || hero->IsPet()) continue;
        rows[nRow]->SetActive(true);
        rows[nRow++]->UpdateUI(hero, aExp[i], aLvUp[i]);
    }
    for (const Ref<CpUI_QBExpResult_Item>& row : rows.subspan(nRow)) row->SetActive(false);
    return nRow;
}
