#pragma once

#include "net/protocol/Messages.h"
#include "platform/ui/Sprite.h"
#include "ui/Window.h"

// Keeps the player from pressing anything while the game waits for a server. Whoever sends a request shows
// it, and whoever takes the reply hides it:
//
//     Connecting::Show(true);
//     Connecting::Show(false);

class CpUI_Connecting : public Window<CpUI_Connecting> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Connecting",
                                     .bFadeIn = false,
                                     .bFit = false,
                                     .strMissing = "CpUI_Connecting is Nothing. Prefabs/UI/Connecting"};

    // A lost reply locks nobody out: after fLimit seconds of game time it goes by itself. Showing it again
    // begins a new wait.
    static Ref<CpUI_Connecting> Show(bool bShow, float fLimit = 10, bool bDestroyImmediately = false);

    // Shows it until this reply comes; see net/Ask.h.
    static void WaitFor(Message reply);
    static bool IsFor(Message reply) { return IsShow() && m_This->m_Reply == reply; }
    std::optional<Message> m_Reply; // none when whoever shows it looks for himself
    eUI m_eScreen = eUI::CNT;       // where the player waits

    void OnCreated() override;
    void OnUpdate() override;
    void OnAfterUpdate() override;

    Ref<Sprite> m_BG;
    Ref<Object> m_goConnect;
    FIELDS(m_BG, m_goConnect)

private:
    void Hide(bool bDestroyImmediately);

    float m_fLimitTime = 10;
    float m_fTempTime = 0;
    bool m_bStart = false;
    float m_fShade = 1; // of the template
};

namespace Connecting {

inline void Show(bool bShow, float fLimit = 10, bool bDestroyImmediately = false) {
    CpUI_Connecting::Show(bShow, fLimit, bDestroyImmediately);
}

}
