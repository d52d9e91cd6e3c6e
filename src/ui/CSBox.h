#pragma once

#include "platform/ui/Label.h"
#include "ui/Window.h"

// Says that something is coming soon. Whatever isn't open yet shows it in place of its own screen.

class CSBox : public Window<CSBox> {
public:
    // In front of the options, which lead to some of it.
    static constexpr WindowPlan Plan{
        .strTemplate = "Comingsoon", .eRoot = eUIRoot::Normal, .vPos{0, 0, -110}};

    // An empty description stands for the usual text. Nothing happens while it is open.
    static void Open(std::string_view desc);
    using Window::Close;

    Ref<Label> m_ulDesc;
    FIELDS(m_ulDesc)
};
