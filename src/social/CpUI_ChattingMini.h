#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "social/ChatLine.h"
#include "ui/Window.h"

// The newest line of the chat, for three seconds, while its window is closed.

class CpUI_ChattingMini : public Window<CpUI_ChattingMini> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "ChattingMini", .eRoot = eUIRoot::Normal, .vPos{0, 0, -55}, .bStays = true};

    // Takes the place of the one that is there.
    static void Show(const CChatting& chatting);

    void OnUpdate() override;

    Ref<Picture> m_usGrade; // the sender's class in the arena
    Ref<Label> m_ulChatMsg;
    Ref<Sprite> m_BG;
    FIELDS(m_usGrade, m_ulChatMsg, m_BG)

private:
    void UpdateUI(const CChatting& chatting);

    float m_fEndTime = 0;
};
