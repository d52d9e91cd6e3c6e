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
                                     .bStays = true,
                                     .strMissing = "CpUI_Connecting is Nothing. Prefabs/UI/Connecting"};

    // A lost reply locks nobody out: after fLimit seconds of game time it goes by itself. Showing it again
    // begins a new wait.
    static Ref<CpUI_Connecting> Show(bool bShow, float fLimit = 10, bool bDestroyImmediately = false);

    // Holds the player until this reply comes; see net/Ask.h. He sees it only when that takes a while, and is
    // free after fLimit seconds of real time: ten where he only looks, thirty when he has paid (net/Net.h).
    // What is asked for before he is free belongs to the same, and holds him no shorter.
    static void WaitFor(Message reply, float fLimit = 10);
    // The same for so many seconds of the game's own frames, or until the caller ends it, whatever becomes of
    // the line.
    static void HoldFor(Message reply, float fLimit);
    static void EndHold(Message reply);
    static bool IsFor(Message reply) { return IsShow() && m_This->m_Reply == reply; }
    // Whether he still stands where he began to wait for this reply.
    static bool IsAwaited(Message reply) { return IsFor(reply) && m_This->m_eScreen == UIMgr::CurUIState(); }
    // The reply is being handled. Unless its receiver has asked on, that ends the waiting.
    static void Answer(Message reply);
    static void EndAnswered();
    // A late reply doesn't end the waiting for another one.
    static void HideFor(Message reply);
    // Nothing comes on this line any more.
    static void GiveUp(LINE line);

    void OnCreated() override;
    void OnUpdate() override;
    void OnAfterUpdate() override;

    Ref<Sprite> m_BG;
    Ref<Object> m_goConnect;
    FIELDS(m_BG, m_goConnect)

private:
    void Hide(bool bDestroyImmediately);
    bool IsOver() const;

    std::optional<Message> m_Reply; // none when whoever shows it looks for himself
    eUI m_eScreen = eUI::CNT;       // where the player waits
    float m_fSince = 0;             // in real time
    bool m_bHolds = false;
    float m_fSeenFrom = 0;
    bool m_bAnswered = false;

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
