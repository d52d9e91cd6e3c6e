#pragma once

#include "platform/tasks/Clock.h"

// The game time that a fight takes, over all its interruptions.

class BattleClock {
public:
    void Start() {
        if (!m_fStart) m_fStart = Clock::Time();
    }
    void Stop() {
        m_fBefore = Seconds();
        m_fStart.reset();
    }
    void Reset() { *this = {}; }

    bool IsRunning() const { return m_fStart.has_value(); }
    float Seconds() const { return m_fBefore + (m_fStart ? Clock::Time() - *m_fStart : 0); }

private:
    float m_fBefore = 0;
    std::optional<float> m_fStart; // none while it stands still
};
