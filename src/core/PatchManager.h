#pragma once

#include "platform/scene/Object.h"

// Brings the content that the servers have to this device.

class PatchManager : public Component {
public:
    // None before the game has started.
    static Ref<PatchManager> Instance();
    // Once more from the beginning.
    void ProcReStartPatch();
    Task scDownloadPatch();
};
