#pragma once

#include "player/model/CUnitInfo.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window of MedalUpgrade, over the hero: the medal that he bears, those that the player gives him, and
// how far they bring him. They fly into his own one by one.

class CpUI_MedalUpgrade : public Window<CpUI_MedalUpgrade> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_MedalUpgrade",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -45},
                                     .bFadeIn = false,
                                     .bStays = true};

    static void Show(bool bShow);
    void UpdateUI(const CUnitInfo& hero);
    // The server has answered; this is where the hero stood before, and what each slot was worth.
    Task ItemUpgrade_Efx(Shared<CUnitInfo> hero, int nPrevLv, int nPrevExp, List<int> aGainExp);
    bool IsFilling() const { return static_cast<bool>(m_Filling); }

    Ref<Picture> m_utBaseMedal;
    Ref<Label> m_ulMedalLevel, m_ulGrade, m_ulStatusBefore, m_ulStatusAfter, m_ulUpgradeCost, m_ulEmpty;
    Ref<Sprite> m_usGaugeCur, m_usGaugeNext;
    Array<Ref<CpUI_ItemSlot>, 5> m_aItem;
    Ref<Object> m_goTarget; // where the medals fly to
    FIELDS(m_utBaseMedal, m_ulMedalLevel, m_ulGrade, m_ulStatusBefore, m_ulStatusAfter, m_ulUpgradeCost,
           m_ulEmpty, m_usGaugeCur, m_usGaugeNext, m_aItem, m_goTarget)

private:
    void ShowLevel(int nLevel, int nNow);

    Task m_Filling; // of the gauge; it ends when the player goes on choosing
};
