#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "modes/TrialTower.h"
#include "platform/ui/Touch.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The trial tower as a picture that the player climbs, five floors a page, by a swipe or the arrows. A touch
// on a floor says who waits there and whom it admits.

// A floor's door.
class CpUI_TrialTower_Slot : public Component {
public:
    void UpdateUI(int nFloor); // from 0

    Ref<Sprite> m_usFloorClear;
    Ref<Picture> m_utReward;
    Ref<Label> m_ulFloorIdx;
    Ref<Object> m_goStairs; // to the next floor
    Ref<Object> m_usSelect; // on the chosen floor
    Ref<Object> m_goEffect; // on the one that the player may enter
    FIELDS(m_usFloorClear, m_goStairs, m_usSelect, m_utReward, m_ulFloorIdx, m_goEffect)

    int m_nFloor = -1;
};

class CpUI_TrialTower : public Window<CpUI_TrialTower>, public TouchListener {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_TrialTower", .bFadeIn = false};

    // At the floor that the player may enter.
    static void Show(bool bShow);
    static void Refresh(); // the server has told what has changed

    // What the buttons do; nothing without the window.
    static void TurnPage(int nStep);     // 1: up, -1: down
    static void SelectFloor(int nPlace); // on the page
    static void ModeSelect(int nValue);  // 0: the list of the towers opens or closes; else one is chosen

    void OnUpdate() override;
    // A swipe turns the page.
    void OnPress(const TouchInfo& touch) override;
    void OnDrag(const TouchInfo&) override { Touch::ClickOnlyInPlace(); }
    void OnRelease(const TouchInfo& touch) override;
    bool HearsTouchesBelow() const override { return true; }

    // Three parts of the tower take turns, each with the floors of a page.
    Array<Ref<Picture>, 3> m_utTexture;
    Array<Ref<Object>, 3> m_goTowerEntrance;
    Array<Ref<CpUI_TrialTower_Slot>, 15> m_CpUI_TrialTower_Slot;
    Ref<Object> m_utStoneIsland, m_utMountine, m_utTree; // the farther away, the slower
    Ref<Sprite> m_usMood;                                // lies over all of that
    // The chosen floor
    Array<Ref<CpUI_UnitIcon>, 5> m_CpUI_UnitIcon;
    Ref<CpUI_ItemSlot> m_CpUI_ItemSlot;
    Ref<Label> m_ulStageName, m_ulPower, m_ulRewardCnt, m_ulForbid;
    Ref<Object> m_utClear;
    Ref<Sprite> m_usButton;
    // The tower
    Ref<Label> m_ulTryCntDesc, m_ulTryCnt, m_ulResettime, m_ulModeSelect;
    Ref<Object> m_goModeSelect;
    Ref<Object> m_goUp, m_goDown;
    FIELDS(m_utTexture, m_goTowerEntrance, m_CpUI_TrialTower_Slot, m_utStoneIsland, m_utMountine, m_utTree,
           m_usMood, m_CpUI_UnitIcon, m_CpUI_ItemSlot, m_ulStageName, m_ulPower, m_ulRewardCnt, m_ulForbid,
           m_utClear, m_usButton, m_ulTryCntDesc, m_ulTryCnt, m_ulResettime, m_ulModeSelect, m_goModeSelect,
           m_goUp, m_goDown)

private:
    void UpdateTower();
    void UpdateNews(); // what the server tells
    void UpdateInfo(Row<CStageData> floor);
    void UpdateFloors(int nPage);
    void Turn(int nStep);
    void Stand(float fDuration); // where the page has everything, or on the way there

    int m_nPage = 0;
    Array<Vec3, 3> m_aLayer{};        // where the background stands on this page
    std::int64_t m_nSecondsLeft = -1; // as they are shown
    float m_fPressed = 0, m_fNextSwipe = 0;
    float m_fPressedAt = 0; // pixels from below
};
