#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "heroes/CpUI_UnitModel.h"
#include "player/model/CItem.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The page of the hall of heroes on which a boss is called back: the player's hero stones, whom the chosen
// one calls, and what stands in the way: gold, the summons that are left, the waiting time.

class CpUI_HallOfHeroes_Gift;

class CpUI_HallOfHeroes_Summon : public Window<CpUI_HallOfHeroes_Summon> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_HallOfHeroes_SummonPage", .bFadeIn = false};

    static void Show(bool bShow);
    static void UpdateUI();
    // None when there is no such row.
    static Shared<CItem> StoneAt(int nListIdx);

    void OnCreated() override;

    Ref<CpUIList> m_CpUIList_Summon;
    Ref<Label> m_ulSummonName, m_ulSummonLv, m_ulSummonCount, m_ulSummonCost, m_ulSummonCooltime;
    Ref<CpUI_HallOfHeroes_Gift> m_Gift;
    Ref<CpUI_UnitModel> m_Boss;
    Ref<Object> m_goSummonEnemy;
    Array<Ref<CpUI_UnitIcon>, 5> m_aEnemyUnit;
    Ref<Object> m_ulEmpty; // no stone is chosen, or there is none
    Ref<Sprite> m_usSummonBtn;
    Ref<Object> m_goSummonResetTimeBtn;
    FIELDS(m_CpUIList_Summon, m_ulSummonName, m_ulSummonLv, m_ulSummonCount, m_ulSummonCost,
           m_ulSummonCooltime, m_Gift, m_Boss, m_goSummonEnemy, m_aEnemyUnit, m_ulEmpty, m_usSummonBtn,
           m_goSummonResetTimeBtn)

private:
    void UpdateUI_SummonInfo();
    void UpdateUI_Boss();
    void UpdateUI_SummonCooltime();
    Task CountDown();

    List<Shared<CItem>> m_HeroStone;
    Array<Ref<CpUI_ItemSlot>, 7> m_aUnitSlot;
};
