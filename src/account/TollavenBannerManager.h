#pragma once

#include "ui/Window.h"

// The publisher's news, one banner after the other.

class TollavenBannerManager : public Window<TollavenBannerManager> {
public:
    // The first one that the player hasn't switched off for today.
    static void Show(bool bShow);
};
