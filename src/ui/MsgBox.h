#pragma once

// The game's message box.

class MsgBox {
public:
    // A text and a button that closes the box.
    static void Notice(std::string_view strMsg);
};
