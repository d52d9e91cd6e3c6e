#pragma once

#include "quests/CpUI_Quest_Item.h"
#include "ui/Window.h"

// The window of the special events: the hot times, and a quest for each event.

class CpUI_EventQuest : public Window<CpUI_EventQuest> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_EventQuest", .eRoot = eUIRoot::Normal, .vPos{0, -15, -90}};

    static void Show(bool bShow);
    static void ClickEventSlot(int nIndx); // 0 for the hot times, then the events
    static void UpdateUI();                // nothing happens while it isn't open

    struct Slot {
        Ref<Object> m_goRoot;
        Ref<Sprite> m_Icon;
        Ref<Label> m_ulName;
        Ref<Object> m_goAlarm; // of the marker none
        FIELDS(m_goRoot, m_Icon, m_ulName, m_goAlarm)
    };
    Array<Slot, 5> m_LeftSlot;
    Slot m_SelectSlot; // lies over the one that is chosen
    Ref<Picture> m_utBanner;
    Ref<Object> m_goHotTime;
    Ref<Object> m_goEvent; // until when it lasts, and its quest
    Ref<Label> m_ulTime;
    Ref<CpUI_Quest_Item> m_QuestItem;
    FIELDS(m_LeftSlot, m_SelectSlot, m_utBanner, m_goHotTime, m_goEvent, m_ulTime, m_QuestItem)

private:
    void UpdateUI_Slots();
    void UpdateUI_Select();
    void UpdateUI_Detail();

    int m_nSlotIdx = 0;
};
