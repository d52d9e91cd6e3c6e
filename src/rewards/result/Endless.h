#pragma once

#include "platform/tasks/Task.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"

// The endless dungeon after a boss: the next floor begins by itself, unless the player goes home with his
// gold.

class CpUI_EndlessVictory : public Component {
public:
    void UpdateUI();
    void StopCountdown() { m_scEndlessNextFloor.Stop(); }

    Ref<Picture> m_utTitle;
    Ref<Label> m_ulEndlessGold;
    Ref<Label> m_ulEndlessNextFloor, m_ulEndlessNextFloorCost; // the seconds that are left
    Ref<Object> m_goEndlessExitBtn, m_goEndlessNextBtn;
    FIELDS(m_utTitle, m_ulEndlessGold, m_ulEndlessNextFloor, m_ulEndlessNextFloorCost, m_goEndlessExitBtn,
           m_goEndlessNextBtn)

private:
    void TakeGold();
    Task scEndlessNextFloor();
    Task m_scEndlessNextFloor;
    bool m_bGoldTaken = false; // of this boss
};

// And its end, when all parties have fallen.
class CpUI_EndlessDefeat : public Component {
public:
    void UpdateUI();

    Ref<Picture> m_ulEndlessLose_text;
    Ref<Label> m_ulEndlessRecordFloor, m_ulEndlessTotalTime, m_ulEndlessAccumulateGold;
    Ref<Object> m_usNewRecord;
    Ref<Sprite> m_goEDLose_Retry;
    FIELDS(m_ulEndlessLose_text, m_ulEndlessRecordFloor, m_ulEndlessTotalTime, m_ulEndlessAccumulateGold,
           m_usNewRecord, m_goEDLose_Retry)
};
