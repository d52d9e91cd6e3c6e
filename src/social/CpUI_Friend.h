#pragma once

#include "ui/Window.h"

// The window of the friends.

class CpUI_Friend : public Window<CpUI_Friend> {
public:
    static inline bool m_bProventRefresh = false;
};
