#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// What the player finds on his way through a stage: it flies in, lands on a gauge that shows what he has now,
// and is gone again. The party has long gone on; the next find takes the place of one that still flies.

// Where a find lands.
class CpUI_FoundGauge : public Component {
public:
    void OnCreated() override;
    // It fills up to what the player has now.
    Task Fill(int nHas, int nMost);

    std::string m_strName; // a key
    std::string m_strIcon; // of an item
    Ref<Picture> m_utIcon;
    Ref<Sprite> m_usFill;
    Ref<Label> m_ulValue;
    FIELDS(m_strName, m_strIcon, m_utIcon, m_usFill, m_ulValue)
};

class CpUI_ExploreEvent_AddSpApExpLvUp : public Window<CpUI_ExploreEvent_AddSpApExpLvUp> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "ExploreEvent_AddSpApExpGoldLvUp", .bFadeIn = false};

    // The gains are set before, and the player has them already.
    enum class eType { Sp, Ap, ExpGold, ExpGoldLevelUp, LevelUp };
    static void Show(bool bShow, eType type);
    static inline int nTargetSp = 0, nTargetAp = 0, nTargetMoney = 0, nTargetExp = 0;

    enum class eGauge { Sp, Ap, Exp, CNT };
    Ref<Object> m_Msg_Root;
    Ref<Label> m_Msg_Label;
    Ref<Object> m_goFlash;                   // where it starts to fly
    Array<Ref<CpUI_FoundGauge>, 3> m_aGauge; // by eGauge
    Ref<Object> m_goLevelUp;
    FIELDS(m_Msg_Root, m_Msg_Label, m_goFlash, m_aGauge, m_goLevelUp)

private:
    Task Play(eType type);
    Task Fly(std::string strGain, eGauge gauge);
    Task LevelUp();
};
