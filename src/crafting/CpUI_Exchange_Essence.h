#pragma once

#include "net/protocol/Item.h"
#include "player/model/CItem.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// Three essences of one kind become two of another. The player chooses what he wants, how much of it, agrees,
// and sees what he has got. The inventory says which kind is given and for which others, then opens the box.

class CpUI_Exchange_Essence : public Window<CpUI_Exchange_Essence> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "ExchangeEssence", .eRoot = eUIRoot::Normal, .vPos{0, 0, -70}, .bFadeIn = false};

    enum class eExChageType { ECT_SELECT, ECT_INPUT, ECT_CHECK, ECT_RESULT, ECT_CNT };
    // Opens it at a page, or turns to that.
    static void Show(bool bShow, int nValue);
    static void Leave() { Show(false, 0); }
    // The server has exchanged them.
    static void RecvExchangeEssence(const ITEM_MAKE_RES_S_TO_C& recv);

    // Owned ones, or items that only say what they are.
    static inline Shared<CItem> m_SelectEssence;      // what is given
    static inline Array<Shared<CItem>, 4> m_aEssence; // what can be had for it
    static inline Shared<CItem> m_ChageEssence;       // what of that the player wants

    void OnCreated() override;

    Ref<Object> m_goBox;
    Array<Ref<Object>, 4> m_aPage; // by eExChageType, as the next one
    Array<Ref<CpUI_ItemSlot>, 4> m_aSelectItem;
    List<Ref<CpUI_ItemSlot>> m_aGiven, m_aReceived; // on each page that shows them
    List<Ref<Label>> m_aGivenNum, m_aReceivedNum;
    FIELDS(m_goBox, m_aPage, m_aSelectItem, m_aGiven, m_aReceived, m_aGivenNum, m_aReceivedNum)

    // One more exchange, one fewer, as many as there can be, or one.
    static void EssenceCountChange(int nValue);
    static void SendExchangeEssenceReq();

private:
    void UpdateUI();
    void UpdateUI_KW();

    eExChageType m_Type = eExChageType::ECT_CNT;
};
