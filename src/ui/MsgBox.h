#pragma once

#include "platform/scene/Object.h"

// The game's message box.

class MsgBox : public Component {
public:
    enum class eButton { Left, Middle, Right, CNT };

    // A text and a button that closes the box.
    static void Notice(std::string_view strMsg);

    static bool bShow();
    static void Close(bool bNoDelay);
    static void ProcBtnCmd(eButton button, const Ref<Component>& component);
};
