#pragma once

#include "ui/Window.h"

// The window of the store.

class CpUI_Store : public Window<CpUI_Store> {
public:
    static inline int m_UIState = 0; // its tab

    // Nothing happens while it is closed.
    static void UpdateList();
};
