#pragma once

#include "data/tables/Rewards.h"
#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"
#include "player/model/CGift.h"
#include "ui/Window.h"

// After the player has taken all of his gifts at once: how much of what he has got.

class GiftSendMsg : public Component {
public:
    Ref<Sprite> m_usIcon;
    Ref<Label> m_ultext;
    FIELDS(m_usIcon, m_ultext)
};

class GiftMsgBox : public Window<GiftMsgBox> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "GiftMsgBox_UI", .eRoot = eUIRoot::Normal, .vPos{0, 0, -60}, .bFadeIn = false};

    // Counts a gift that was taken. Gifts come in several replies, and the box shows them together.
    static void Set_GiftMsg(const CGift& gift);
    // Nothing happens when nothing was taken.
    static void Show(bool bShow);
    static void Forget() { m_ListGiftMsg.clear(); }

    Ref<Object> m_goBox, m_goButton;
    Ref<Sprite> m_usFrame, m_usInset;
    List<Ref<GiftSendMsg>> m_GiftMsg; // a row for each kind
    FIELDS(m_goBox, m_goButton, m_usFrame, m_usInset, m_GiftMsg)

private:
    void UpdateUI();
    // All hangs down from the upper edge.
    void FitHeight();

    struct CGiftMsg {
        eRewardType nType;
        int nCount;
    };
    static inline List<CGiftMsg> m_ListGiftMsg; // in the order in which they came
};
