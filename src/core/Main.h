#pragma once

#include "core/Language.h"
#include "platform/scene/Object.h"

// The one object that lives from the first frame to the last: it boots the game and drives it frame by frame.

class Main : public Component {
public:
    // None before the game has started.
    static Ref<Main> Instance();

    static inline eLanguage m_eLanguage = eLanguage::KR;
};
