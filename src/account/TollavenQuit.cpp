/*
 * Keeps the window with the question to itself: others open it and ask for it through
 * TollavenQuit, and its two buttons arrive as commands, one closing the window, the other ending
 * the game.
 */
#include "account/TollavenQuit.h"

#include "platform/app/App.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

class CpUI_TollavenQuit : public Window<CpUI_TollavenQuit> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_TollavenQuit", .eRoot = eUIRoot::Normal, .vPos{0, 0, -350}, .bFadeIn = false};

    using Window::Close;
    using Window::Open;
    static void Leave() { Close(true); }
};
REGISTER(CpUI_TollavenQuit)

void TollavenQuit::Btn_OpenTollavenQuit() { CpUI_TollavenQuit::Open(); }
bool TollavenQuit::IsShow() { return CpUI_TollavenQuit::IsShow(); }

void Cmd_DQ_CloseQuit() { CpUI_TollavenQuit::Close(true); }
void Cmd_DQ_ProcQuit() { App::Quit(); }
