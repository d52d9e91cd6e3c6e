#pragma once

#include "quests/CpUI_Quest_Item.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The window of the quests. Its tabs show those of a day, a week and a month, and the player's long ones;
// over any other screen it shows those of an event, or of a level-up pack with the pack itself.

class CpUI_Quest : public Window<CpUI_Quest> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Quest", .eRoot = eUIRoot::Normal};

    enum eUIState {
        Daily,
        Weekly,
        Monthly,
        Battle,
        Collect,
        Consume,
        Story,
        Event_0,
        Event_1,
        Event_2,
        LvUpPack_0,
        LvUpPack_1,
        Mission_0,
        MissionClear_0,
        Mission_1,
        MissionClear_1,
        SpecialEvent,
        CNT
    };
    // Whose quests are shown; also while the window is hidden. The window of the special events sets it, too,
    // so that claims and ways find its quests.
    static inline int m_UIState = CNT;
    static bool IsOverScreen(int nState) { return nState >= Event_0 && nState <= LvUpPack_1; }

    static void Show(bool bShow, int nState);
    static void Leave() { Show(false, 0); }
    static void ClickTab(int nTab);
    // The quest of a row, or of a special event by its place. None where there is no such quest.
    static Shared<CQuest> GetQuest(int nUIIdx);

    void OnCreated() override;

    // The tabs of one kind, with a red dot each, and the list below them
    struct Page {
        Ref<Object> m_goRoot;
        List<Ref<Sprite>> m_aTab;
        List<Ref<Object>> m_aNew;
        Ref<CpUIList> m_list;
        List<Ref<CpUI_Quest_Item>> m_aItem;
        FIELDS(m_goRoot, m_aTab, m_aNew, m_list, m_aItem)
    };
    Page m_Normal, m_Event, m_LvUpPack;
    Ref<Picture> m_utEvent, m_utPackage;
    Ref<Sprite> m_usBuy;
    Ref<Label> m_ulBuy;
    FIELDS(m_Normal, m_Event, m_LvUpPack, m_utEvent, m_utPackage, m_usBuy, m_ulBuy)

private:
    void UpdateUI();
    void UpdateUI_Pictures();
};
