#pragma once

#include "ui/Window.h"

// The title, with the progress of downloads.

class CpUI_Patch : public Window<CpUI_Patch> {
public:
    static void Show(bool bShow, int nState, bool bDestroyImmediately);
    Ref<Object> m_goPatchOK; // asks whether to try again
};
