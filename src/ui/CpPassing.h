#pragma once

#include "platform/scene/Object.h"

// What passes by while the player does something else carries this: a new line of the chat, news from
// elsewhere. While there is a free place, it doesn't lie over a button, a tab, what is to stay in sight or
// another one: it stands just below the top bar or in it, and where all of that can be pressed, as far below
// as it takes. Its widgets lie around the middle of its object.

class CpPassing : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
    // When everything else has taken its place.
    void OnAfterUpdate() override;

    float m_fBeside = 0; // how far from the middle of the screen it would like to stand
    bool m_bFree = true; // it has found a place that is
    FIELDS(m_fBeside)

private:
    Vec2 m_vSize{0}; // for which there is room where it stands
    float m_fNextLook = 0;
};

// On what the player wants to read at any time, such as his money. Nothing that passes by lies over it.
class CpInSight : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
};
