#include "modes/SelectRaid.h"

#include "battle/Stage.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"

// Its two gates lead to the rankings of either raid, and from there to the battle.
class CpUI_SelectRaid : public Window<CpUI_SelectRaid> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_SelectRaid", .bFadeIn = false};

    using Window::Close;
    using Window::Open;
};
REGISTER(CpUI_SelectRaid)

void SelectRaid::Show(bool bShow) { bShow ? void(CpUI_SelectRaid::Open()) : CpUI_SelectRaid::Close(true); }

void Cmd_RD_Select_Raid() {
    if (!Stage::TellIfClosed(eStageType::Raid)) UIMgr::Show(eUI::SelectRaid);
}
