#pragma once

#include "net/protocol/Guild.h"
#include "platform/base/Shared.h"
#include "ui/Window.h"

// The guild as its members see it: what it has reached, who belongs to it, what each of them has done for it
// today, and who asks to join.

class CpUI_Guild_Manager : public Window<CpUI_Guild_Manager> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Guild_Manager"};

    enum class eUIGuildManager { Manager, Attend, Contribute, Ask, CNT };

    static void Show(bool bShow, SubState nState = 0);
    // Shows what has changed, on the tab that is open or on another one. Nothing happens while it is closed.
    static void Redraw();
    static void Redraw(eUIGuildManager tab);

    // 0 while the player reads the notice, 1 for how the guild introduces itself.
    static inline std::uint8_t m_byLetterState = 0;
    // Who asks to join in this row; none for an empty one, and while the window is closed.
    static Shared<GUILD_MEMBER_DATA> AskerAt(int nRow);
};
