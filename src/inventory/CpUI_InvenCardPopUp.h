#pragma once

#include "player/model/CCard.h"
#include "tooltips/TooltipItem.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_CardSlot.h"

// Lets the player choose a card for a socket or for mixing.

class CpUI_InvenCardPopUp : public Window<CpUI_InvenCardPopUp> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Inven_Card_PopUp", .vPos{0, 0, -40}, .bFadeIn = false, .bStays = true};

    enum class eUIState { Default, CardMix, CNT };
    static inline eUIState m_eUIState = eUIState::Default; // CNT while it is closed

    // An open window stays on its side.
    static Ref<CpUI_InvenCardPopUp> Show(eTTSide side, eUIState state);
    static void Close();

    // Nothing happens while the window is closed.
    static void UpdateUI();
    // After something was chosen or has gone. The player stays where he is in the list, or begins anew.
    static void UpdateUI_CardList(bool bResetPos);

    static void ProcClickCardSlot(int nListIdx);

    void OnCreated() override;

    Ref<Object> m_goMoveRoot;
    Ref<CpUIList> m_CpUIList_Card;
    Ref<Object> m_ulEmpty; // when there is nothing to choose
    FIELDS(m_goMoveRoot, m_CpUIList_Card, m_ulEmpty)

private:
    eTTSide m_eSide = eTTSide::Right; // where it was opened
    Array<Ref<CpUI_CardSlot>, 28> m_aCard;
    List<Shared<CCard>> m_aInvenCard;
};
