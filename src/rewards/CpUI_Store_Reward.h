#pragma once

#include "core/Utility.h"
#include "data/tables/Rewards.h"
#include "heroes/CpUI_UnitModel.h"
#include "rewards/CpUI_ItemReset.h"
#include "rewards/CpUI_TouchScreen.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_CardSlot.h"

// The great way to reveal something, over the whole screen; CpUI_StoreReward is the small one, an entry of a
// list.
//
// It shows what was drawn, made or mixed: a hero, an item, a card, or an item's new options. First something
// closed is to be seen, whose light hints at the grade; it bursts open, and there he stands. Whoever opens
// the window puts what is revealed into Store:
//
//     Store::m_UnitTbl = row;
//     CpUI_Store_Reward::Show(true, eRewardType::Unit);
//
// It doesn't open when there is nothing of the kind, such as a hero whom the tables don't know.

class CpUI_Store_Reward : public Window<CpUI_Store_Reward> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_StoreReward",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -100},
                                     .bFadeIn = false,
                                     .bStays = true};

    static void Show(bool bShow, eRewardType type);
    // Goes on to the moment in which it bursts open. False when there is nothing to skip any more.
    static bool UpdateUi_Effect_Skip();

    // What is to be closed behind the window and comes back after it.
    enum class BackUIType { Chatting, UnitProfile };
    static void addBackUIList(BackUIType uiType);

    struct CStoreItemInfo {
        Ref<Object> m_goParentObj;
        Array<Ref<Object>, 6> m_goGrade; // stars
        Ref<Picture> m_utItem;
        Ref<Label> m_ulName;
        FIELDS(m_goParentObj, m_goGrade, m_utItem, m_ulName)
    } m_cItem;
    struct CStoreUnitInfo {
        Ref<Object> m_goParentObj;
        Array<Ref<Object>, 6> m_goGrade;
        Ref<Label> m_ulName;
        Ref<CpUI_UnitModel> m_Model;
        FIELDS(m_goParentObj, m_goGrade, m_ulName, m_Model)
    } m_cUnit;
    Ref<Object> m_goCard;
    Ref<CpUI_CardSlot> m_CardSlot;
    Ref<CpUI_ItemReset> m_goItemReset;
    Array<Ref<Object>, 4> m_goParentObj; // of the effects, one a stage
    float m_fActionDelay = 6;            // until the hero strikes
    Ref<Object> m_bcSkip;
    Ref<CpUI_TouchScreen> m_bcClose;
    FIELDS(m_cItem, m_cUnit, m_goCard, m_CardSlot, m_goItemReset, m_goParentObj, m_fActionDelay, m_bcSkip,
           m_bcClose)

    void OnUpdate() override;

private:
    // How a kind of reveal goes: when its stages begin, and with which of them it is to be seen.
    struct Course {
        std::string_view strKind;
        Array<float, 4> start;
        int nShown;
    };
    static const Course Hero, Item, Card, Options;

    static void FadeAway();
    void UpdateUI(eRewardType type);
    void Set_UnitInfo();
    void Set_ItemInfo();
    void Set_CardInfo();
    void Set_ItemReOption();
    void Start(const Course& course, eGrade grade, const Ref<Object>& panel);
    void RunStage(int nStage);
    std::string EffectName(int nStage) const;

    eLayer m_Layer = eLayer::GUI_MID;
    const Course* m_Course = nullptr;
    int m_nGrade = 0;
    float m_fTime = 0;
    int m_nStage = 0; // the next one
    bool m_bStruck = false;
    Ref<Object> m_goHideObj;        // what is revealed, until it is
    Array<Ref<Object>, 4> m_goTemp; // effects
};
