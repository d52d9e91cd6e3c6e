#pragma once

#include "player/model/CQuest.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window with the player's missions: on the left the page that he is at, on the right the mission that he
// has chosen on it.

class CpUI_Mission : public Window<CpUI_Mission> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Mission", .eRoot = eUIRoot::Normal, .vPos{0, 0, -100}};

    enum class eTabType { Knight, Guild, CNT };
    // What is shown; it stays while the window is closed.
    static inline eTabType m_tabState = eTabType::Knight;
    static inline int m_nPageNum = 0;
    static inline int m_nProcNum = 0; // the chosen mission, counted through all pages

    // With -1 the window follows the player's missions, but stays on its line.
    static void Show(bool bShow, int nState);
    static void UpdateUI(); // nothing happens while it isn't open

    struct ListRow {
        Ref<Object> m_goRoot;
        Ref<Label> m_ulTitle, m_ulState;
        Ref<Object> m_goDone;
        FIELDS(m_goRoot, m_ulTitle, m_ulState, m_goDone)
    };
    struct GetButton {
        Ref<Sprite> m_usButton;
        Ref<Object> m_goGlow;
        FIELDS(m_usButton, m_goGlow)
        void Show(bool bShow, bool bReady) const;
    };

    Array<Ref<Sprite>, 2> m_aTab;
    Ref<Object> m_goContent; // all below
    // The page
    Ref<Label> m_ulPage;
    Ref<CpUI_ItemSlot> m_PageReward;
    Ref<Object> m_goGauge;
    Ref<Sprite> m_usGauge;
    GetButton m_PageGet;
    Array<ListRow, 5> m_aRow;
    Ref<Object> m_goSelect;
    // The mission
    Ref<Label> m_ulTitle, m_ulPurpose, m_ulTip, m_ulReward, m_ulStep;
    Ref<CpUI_ItemSlot> m_Reward;
    Ref<Sprite> m_usGo;
    GetButton m_Get;
    FIELDS(m_aTab, m_goContent, m_ulPage, m_PageReward, m_goGauge, m_usGauge, m_PageGet, m_aRow, m_goSelect,
           m_ulTitle, m_ulPurpose, m_ulTip, m_ulReward, m_ulStep, m_Reward, m_usGo, m_Get)

private:
    void UpdateUI_Page();
    void UpdateUI_List();
    void UpdateUI_Mission();
    void UpdateUI_Buttons(Row<CQuestData> mission);
};
