#pragma once

#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// The choice between the kinds of login. Whoever signs in outside then either starts the game or brings an
// old account along. While this window opens, no other way in goes on.

class LoginSelect : public Window<LoginSelect> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_LoginSelect",
                                     .vPos{0, 0, -250},
                                     .bFadeIn = false,
                                     .bStays = true,
                                     .strMissing = "LoginSelect is Nothing. Prefabs/UI/pf_LoginSelect"};

    enum class eUIState {
        FirstLogin,
        LoginComplete, // the kind is chosen
        RestartLogin,
        CNT
    };
    static Ref<LoginSelect> Show(bool bShow, eUIState UIState = eUIState::FirstLogin);

    Ref<Object> m_goMiddle, m_goBottom; // the kinds, and what comes after the choice
    Ref<Sprite> m_usCurrentIcon;
    FIELDS(m_goMiddle, m_goBottom, m_usCurrentIcon)

private:
    void UpdateUI(eUIState UIState);
};
