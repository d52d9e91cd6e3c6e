#pragma once

#include "data/tables/StageTbl.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window in which the player chooses a level of the real-time raid, see RealTimeRaid.h.

class CpUI_RealTimeRaid : public Window<CpUI_RealTimeRaid> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_RealTimeRaid", .bFadeIn = false};

    static void Show(bool bShow, bool bDestroyImmediately);
    // Nothing happens while it is closed, as in the two below.
    static void UpdateUI();
    // By its place in the list.
    static void SelectStage(int nListIdx);
    // While a room is being looked for, no other level can be chosen.
    static void LockInputLevelButton(bool bLock);

    void OnCreated() override;

    Ref<CpUIList> m_CpUIList;
    Array<Ref<Picture>, 18> m_aUtSlot;
    Ref<Object> m_goSelectSlot; // around the chosen one
    Ref<Picture> m_utSlot_Left; // the boss of the chosen level
    Ref<Label> m_ulStageTitle, m_ulSubdue, m_ulChallenge;
    Array<Ref<CpUI_ItemSlot>, 5> m_giftSlot;
    FIELDS(m_CpUIList, m_goSelectSlot, m_utSlot_Left, m_ulStageTitle, m_ulSubdue, m_ulChallenge, m_giftSlot)

private:
    void UpdateUI_StageInfo();
    void UpdateUI_Slot(int nListIdx, int nDataIdx);
};
