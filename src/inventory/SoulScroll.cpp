#include "inventory/SoulScroll.h"

#include "tooltips/TooltipSoulScroll.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

// What the panel of the soul scrolls lies on.
class CpUI_SoulScroll : public Window<CpUI_SoulScroll> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_SoulScroll"};

    using Window::Close;
    using Window::Open;
};
REGISTER(CpUI_SoulScroll)

void SoulScroll::Show(bool bShow) {
    bShow ? void(CpUI_SoulScroll::Open()) : CpUI_SoulScroll::Close();
    TooltipSoulScroll::Show(bShow, TooltipSoulScroll::eState::Default);
}

void Cmd_SS_OpenSoulScroll() { UIMgr::Show(eUI::SoulScroll); }
void Cmd_SS_CloseSoulScroll() {
    UIMgr::CurUIState() == eUI::SoulScroll ? UIMgr::Return() : SoulScroll::Show(false);
}
