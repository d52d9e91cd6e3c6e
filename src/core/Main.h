#pragma once

#include "core/Language.h"
#include "platform/scene/Object.h"

// The one object that lives from the first frame to the last: it boots the game and drives it frame by frame.

class Main : public Component {
public:
    // None before the game has started.
    static Ref<Main> Instance();

    // The start-up's pictures have been seen.
    static void CI_Close();
    static void Notice_Close();

    static inline bool m_bGameOut = false; // a server has shut the player out
    static inline eLanguage m_eLanguage = eLanguage::KR;
};
