#pragma once

#include "crafting/Enhancing.h"
#include "net/protocol/Item.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window of ItemUpgrade: what is chosen, what it costs, and how far it will take the item at least and at
// most. When the server has answered, the materials fly into the item one by one and fill its gauge.

class CpItemUpgradeEffect;

class CpUI_ItemUpgrade : public Window<CpUI_ItemUpgrade> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_ItemUpgrade",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -10},
                                     .bFadeIn = false,
                                     .bStays = true};

    static void Show(bool bShow);
    static void UpdateUI();

    // The item has been enhanced; this is where it stood before, and what the materials could have brought.
    static void ItemUpgrade_Efx(const ITEM_UPGRADE_RES_S_TO_C& recv, int nLevel, int nExp, int nMostExp);

    // The same in the older way, until the player touches it.
    static void ShowOlderResult(bool bResult, std::string_view strOpt);

    Array<Ref<CpUI_ItemSlot>, 1 + Enhancing::Materials> m_aItem; // first what is enhanced
    Ref<Object> m_goDefaultObj, m_goUpgradeLabelObj;             // without and with something to enhance
    Ref<Label> m_ulDefaultLabel;                                 // that materials are missing
    Ref<Label> m_ulName, m_ulUpgradeValue;
    Ref<Label> m_ulOutcome; // the levels that the materials can take it to
    Ref<Sprite> m_usItemType;

    // The gauge: two levels, the experience between them, and what the materials bring
    Ref<Label> m_ulUpCur, m_ulUpNext, m_ulExp;
    Ref<Sprite> m_usGageCurExp, m_usGageMinExp, m_usGageMaxExp;
    Ref<Object> m_goArrowMin, m_goArrowMax;

    // What enhancing adds to the item's value, and the options that come with it
    Ref<Object> m_goUpOption;
    Ref<Label> m_ulOptionName, m_ulBefore, m_ulAfter;
    Ref<Sprite> m_usNextBox;
    struct ExOption {
        Ref<Sprite> m_usBox;
        Ref<Label> m_ulName, m_ulValue;
        FIELDS(m_usBox, m_ulName, m_ulValue)
    };
    Array<ExOption, 3> m_aExOption;

    Ref<Label> m_ulCost;
    Ref<Object> m_MsgBlock; // keeps touches from the screen while the gauge fills
    FIELDS(m_aItem, m_goDefaultObj, m_goUpgradeLabelObj, m_ulDefaultLabel, m_ulName, m_ulUpgradeValue,
           m_ulOutcome, m_usItemType, m_ulUpCur, m_ulUpNext, m_ulExp, m_usGageCurExp, m_usGageMinExp,
           m_usGageMaxExp, m_goArrowMin, m_goArrowMax, m_goUpOption, m_ulOptionName, m_ulBefore, m_ulAfter,
           m_usNextBox, m_aExOption, m_ulCost, m_MsgBlock)

    void OnUpdate() override;
    // Whoever has closed it, nothing stays chosen.
    void OnDestroyed() override;

private:
    struct Outcome {
        int nLow, nHigh; // experience altogether, at least and at most
    };
    static Outcome Expected(int nExp, int nMostExp);

    void Redraw();
    void ShowSlots();
    void ShowTarget(const CItem& target);
    void ShowLevel(const CItem& target, int nLevel);
    void ShowOutcome(int nLevel, const Outcome& outcome);
    void ShowGauge(int nLevel, int nExp, const Outcome& outcome, int nShownExp);
    void ShowEnd(const Ref<Sprite>& gauge, const Ref<Object>& arrow, const LevelSpan& span, int nExp);
    void NameEnds();
    void ShowExOptions(const CItem& target);

    Task Celebrate(ITEM_UPGRADE_RES_S_TO_C recv, int nLevel, int nExp, int nMostExp);
    void Flourish(std::string_view strEffect) const;

    Task m_Celebration;
    Ref<CpItemUpgradeEffect> m_cpUpgradeEffect;
};
