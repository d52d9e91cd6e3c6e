#pragma once

#include "core/Language.h"
#include "platform/scene/Component.h"

// The one object that lives from the first frame to the last: it boots the game and drives it frame by frame.

class Main : public Component {
public:
    static inline eLanguage m_eLanguage = eLanguage::KR;
};
