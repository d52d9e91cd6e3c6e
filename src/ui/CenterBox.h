#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// Tells the player what has happened elsewhere meanwhile: a new note, a friend's invitation, news of the
// guild. One message after the other slides in and out again, beside all buttons where there is room.
//
//     CenterBox::Open(KW::Get("STR_MESSAGE_27_3"));

class CenterBox : public Window<CenterBox> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_CenterBox_UI",
                                     .eRoot = eUIRoot::Normal,
                                     .vPos{0, 0, -250},
                                     .bFadeIn = false,
                                     .bStays = true};

    // What waits already doesn't wait twice: nobody can fill the screen for minutes.
    static void Open(std::string_view strMsg);
    static bool bShow() { return static_cast<bool>(m_This); }

    void OnUpdate() override;

    Ref<Object> m_goParent; // slides and fades
    Ref<Sprite> m_usBox;    // around the text
    Ref<Label> m_ulMsg;
    FIELDS(m_goParent, m_usBox, m_ulMsg)

private:
    void ShowNext();

    float m_fDtTime = 0;
};
