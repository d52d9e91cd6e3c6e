#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"

// Where the player stands in a stage: its name, the way through it, and the boss at its end.

class CpUI_BattleStageInfo : public Component {
public:
    // Once for a window.
    void Init();
    // After a change of language, too.
    void UpdateUI_KW();

    Ref<Label> m_ulStageName, m_ulStageIndex, m_ulStageMode, m_ulLvTitle, m_ulLvValue;
    Ref<Sprite> m_usStageAttr;
    FIELDS(m_ulStageName, m_ulStageIndex, m_ulStageMode, m_ulLvTitle, m_ulLvValue, m_usStageAttr)
};

// The party runs along a bar, past a mark for each battle.
class CpUI_StageGauge : public Component {
public:
    // As far as the party has come, in so many seconds.
    void UpdateStep(float fDuration);

    Ref<Sprite> m_usGauge, m_usChar;
    Array<Ref<Sprite>, 3> m_usNumber;
    Ref<Sprite> m_usNumberBoss;
    FIELDS(m_usGauge, m_usChar, m_usNumber, m_usNumberBoss)

private:
    void PlaceMarks();
};

// Takes the place of that bar.
class CpUI_BossGauge : public Component {
public:
    void ShowBoss();
    void OnAfterUpdate() override;

    Ref<Picture> m_utBossIcon;
    Ref<Label> m_ulBossName;
    Ref<Sprite> m_usBossHpGauge, m_usBossWhiteGauge;
    FIELDS(m_utBossIcon, m_ulBossName, m_usBossHpGauge, m_usBossWhiteGauge)
};

// Announces the boss: three pieces slide in from the right.
class CpUI_MeetBoss : public Component {
public:
    void Fill();
    void SlideIn(bool bComesAndGoes);

    Ref<Object> m_goMeetBoss_BG, m_goMeetBoss_Area, m_goMeetBoss_Name;
    Ref<Label> m_ulMeetBoss_Name, m_ulMeetBoss_Area;
    Ref<Picture> m_utMeetBoss_BG;
    FIELDS(m_goMeetBoss_BG, m_goMeetBoss_Area, m_goMeetBoss_Name, m_ulMeetBoss_Name, m_ulMeetBoss_Area,
           m_utMeetBoss_BG)
};
