#pragma once

#include "net/protocol/Guild.h"
#include "platform/base/Shared.h"
#include "ui/Window.h"

// The guild as its members see it: what it has reached, who belongs to it, what each of them has done for it
// today, and who asks to join.

class CpUI_Guild_Manager : public Window<CpUI_Guild_Manager> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Guild_Manager"};

    enum class eTab { Manager, Attend, Contribute, Ask, CNT };

    static void Show(bool bShow, SubState nState = 0);
    // Shows what has changed, on the tab that is open or on another one. Nothing happens while it is closed.
    static void Redraw();
    static void Redraw(eTab tab);

    // Whether the player reads how the guild introduces itself, and not its notice.
    static inline bool m_bIntroduce = false;
    // Who asks to join in this row; none for an empty one, and while the window is closed.
    static Shared<GUILD_MEMBER_DATA> AskerAt(int nRow);
};
