/*
 * Previews what the chosen medals would do for the hero and plays the filling of the gauge once
 * they have been given. UpdateUI reads the slots of MedalUpgrade, adds up their experience and
 * draws the level that results. ItemUpgrade_Efx starts from the old level instead, lets Sparks
 * move the same gauge and then hands back to UpdateUI. Both share m_Filling, so a new preview or a
 * new fill stops the one that is running.
 */
#include "heroes/CpUI_MedalUpgrade.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/ExpTbl.h"
#include "heroes/Growth.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/Sparks.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CpTweenCmd.h"
#include "ui/Figures.h"

REGISTER(CpUI_MedalUpgrade)

void CpUI_MedalUpgrade::Show(bool bShow) {
    // TooltipUnit::m_UnitInfo has to hold a hero before the window is opened, since UpdateUI gets
    // him by reference.
    if (!bShow) return Close(true);
    if (Open()) m_This->UpdateUI(*TooltipUnit::m_UnitInfo);
}

void CpUI_MedalUpgrade::UpdateUI(const CUnitInfo& hero) {
    // A fill still running would go on writing its own amounts and levels over the preview.
    m_Filling.Stop();
    int nExp = 0;
    for (int i = 0; i < MedalUpgrade::Slots; ++i) {
        MedalUpgrade::Chosen chosen = MedalUpgrade::At(i);
        m_aItem[i]->SetActive(static_cast<bool>(chosen.medal));
        if (!chosen.medal) continue;
        m_aItem[i]->UpdateData(chosen.medal);
        m_aItem[i]->UpdateCount(chosen.nCnt);
        // A medal worth 50, chosen 3 times, adds 150.
        nExp += chosen.medal->m_Tbl->nExp * chosen.nCnt;
    }
    m_ulEmpty->SetActive(nExp == 0);

    // The filled part of a level: 30 of 120 gives 0.25. At the last level, or where nothing is
    // needed, the gauge is full, which also avoids a division by zero.
    auto Share = [](int nLevel, float fExp) {
        auto fNeed = static_cast<float>(MedalUpgrade::NeedOf(nLevel));
        return nLevel < MedalUpgrade::LastLevel && fNeed > 0 ? fExp / fNeed : 1;
    };
    int nNow = hero.data.wMedalLevel;
    LevelWithin then = MedalUpgrade::After(hero.data, nExp);
    // The present experience belongs to the present level. Once the medals lift the hero from 7 to
    // 8, only m_usGaugeNext stays, measured against level 8.
    m_usGaugeCur->SetActive(then.nLevel == nNow);
    m_usGaugeCur->SetFillAmount(Share(nNow, static_cast<float>(hero.data.nMedalExp)));
    m_usGaugeNext->SetActive(true);
    m_usGaugeNext->SetFillAmount(Share(then.nLevel, then.fExp));
    ShowLevel(then.nLevel, nNow);
    m_ulUpgradeCost->SetText(Growth::PriceText(MedalUpgrade::GetUpgradeCost()));
}

// Twenty levels make a grade.
void CpUI_MedalUpgrade::ShowLevel(int nLevel, int nNow) {
    // Level 20 reads 20 of 20, as (20 - 1) % 20 + 1 is 20, and level 21 starts again at 1. A level
    // without a row hides the medal and leaves the labels as they were.
    constexpr int OfGrade = 20;
    Row<CUnitMedalExpData> row = UnitMedalExpTbl::GetData(nLevel);
    m_utBaseMedal->SetActive(static_cast<bool>(row));
    if (!row) return;
    m_ulMedalLevel->SetText(fmt::format("{} / {}", AtLevel((nLevel - 1) % OfGrade + 1), OfGrade));
    CpTweenCmd::Texture(m_utBaseMedal, "UITexture_Icon_Rank", row->strIcon);
    Utility::SetTextWithFont(m_ulGrade, KW::Get(row->strGrade));
    m_ulStatusBefore->SetText(fmt::format("+{}", nNow));
    m_ulStatusAfter->SetText(fmt::format("+{}", nLevel));
}

Task CpUI_MedalUpgrade::ItemUpgrade_Efx(Shared<CUnitInfo> hero, int nPrevLv, int nPrevExp,
                                        List<int> aGainExp) {
    m_Filling.Stop();
    m_usGaugeNext->SetActive(false);
    m_usGaugeCur->SetActive(true);
    ShowLevel(nPrevLv, nPrevLv);
    // The hero already has his new level here, so it serves as the end of the fill, while the
    // start comes from the parameters.
    Sparks::Gauge gauge{.target = m_goTarget,
                        .aGain = std::move(aGainExp),
                        .nLevel = nPrevLv,
                        .nExp = nPrevExp,
                        .nLastLevel = hero->data.wMedalLevel,
                        .Need = MedalUpgrade::NeedOf,
                        .Show = [this](int, int, float fFill) { m_usGaugeCur->SetFillAmount(fFill); },
                        .LevelUp = [this](int nLevel) { ShowLevel(nLevel, nLevel); }};
    // Only slots that are visible take part; UpdateUI has hidden those without a medal.
    for (const Ref<CpUI_ItemSlot>& slot : m_aItem)
        if (slot->Owner().IsActive()) gauge.aSlot.push_back(&slot->Owner());
    // Kept twice: the member lets others stop or replace the fill, the local copy shows after the
    // wait whether that has happened.
    Task filling = m_Filling = Start(Sparks::FillGauge(std::move(gauge)));
    co_await filling;
    if (m_Filling != filling) co_return; // others have come meanwhile
    UpdateUI(*TooltipUnit::m_UnitInfo);
    CpUI_InvenItemPopUp::UpdateUI_ItemList(true);
}
