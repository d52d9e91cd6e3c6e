#pragma once

#include "platform/ui/Button.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// Lets the player choose a member's new grade in the guild. It offers those that the player may give; a
// master is asked whether it is meant.
//
//     CpUI_Select_Option::Show(Guild::SendGuildChangeGrade);

class CpUI_Select_Option : public Window<CpUI_Select_Option> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "Vertical_Select_Option", .vPos{0, 140, -150}, .bFadeIn = false};

    using CallFunc = std::function<void(int nGrade)>;
    // Nothing happens while it is open.
    static void Show(CallFunc func);
    static void ActiveOff() { Close(true); }
    // Hands on what was chosen last.
    static void MsgBtnCallFunc();

    void OnCreated() override;

    // By grade: master, vice-master, member
    struct Option {
        Ref<Button> m_Btn;
        Ref<Object> m_texture; // marks the player's own
        FIELDS(m_Btn, m_texture)
    };
    Array<Option, 3> m_Button;
    Ref<Sprite> m_usFrame;
    FIELDS(m_Button, m_usFrame)

private:
    static void Choose(int nGrade);

    static inline CallFunc m_CallFunc;
    static inline std::optional<int> m_nGrade;
};
