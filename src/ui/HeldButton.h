#pragma once

#include "platform/tasks/Clock.h"
#include "ui/MsgBox.h"

// A button that does it again and again while it is held. That ends with the button, and as soon as the
// player is told or asked something.

class HeldButton : public Component, public TouchListener {
public:
    void OnPress(const TouchInfo&) override {
        m_bHeld = true;
        m_fWaited = 0;
    }
    void OnRelease(const TouchInfo&) override { m_bHeld = false; }
    void OnDisabled() override { m_bHeld = false; }
    void OnUpdate() override {
        m_bHeld = m_bHeld && !MsgBox::bShow();
        if (!m_bHeld || (m_fWaited += Clock::Delta()) <= m_fBetween) return;
        m_fWaited = 0;
        DoAgain();
    }

protected:
    explicit HeldButton(float fBetween) : m_fBetween(fBetween) {}
    virtual void DoAgain() = 0;

private:
    float m_fBetween, m_fWaited = 0;
    bool m_bHeld = false;
};
