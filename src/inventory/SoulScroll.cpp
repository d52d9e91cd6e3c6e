/*
 * Shows and hides the soul scrolls' background window together with their panel, and closes
 * through UIMgr when their screen is the current one.
 */
#include "inventory/SoulScroll.h"

#include "inventory/InvenItem.h"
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
    if (bShow) {
        CpUI_SoulScroll::Open();
    } else if (CpUI_SoulScroll::IsShow()) {
        // The companions close just when the window was really open, so hiding it twice leaves
        // alone what has been opened since.
        CpUI_SoulScroll::Close();
        InvenItem::CloseCompanions();
    }
    TooltipSoulScroll::Show(bShow);
}

void Cmd_SS_OpenSoulScroll() { UIMgr::Show(eUI::SoulScroll); }
void Cmd_SS_CloseSoulScroll() {
    UIMgr::CurUIState() == eUI::SoulScroll ? UIMgr::Return() : SoulScroll::Show(false);
}
