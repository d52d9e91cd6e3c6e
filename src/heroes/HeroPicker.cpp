#include "crafting/CpUI_ItemMake_Popup.h"
#include "lobby/UserProfile.h"
#include "ui/UIMgr.h"
#include "ui/commands/Commands.h"

// The screens that let the player choose one of his heroes, and who takes the one that he chooses.

struct HeroChooser {
    eUI screen;
    // For one of CpUI_InvenUnitPopUp::eUIState and, where there are several, one of the places. None when the
    // screen does it by itself.
    void (*open)(int nState, int nSlot);
    void (*take)(int nRow);
    void (*close)();
};
static constexpr HeroChooser choosers[] = {
    {eUI::Inven_Item, CpUI_ItemMake_Popup::OpenInvenUnitPopUp,
     CpUI_ItemMake_Popup::ProcClickInvenUnitPopUpSlot, CpUI_ItemMake_Popup::CloseInvenUnitPopUp},
    {eUI::UserProfile, nullptr, UserProfile::ProcClickInvenUnitPopUpSlot, UserProfile::CloseInvenUnitPopUp},
};

static const HeroChooser* Current() {
    auto found = std::ranges::find(choosers, UIMgr::CurUIState(), &HeroChooser::screen);
    return found == std::end(choosers) ? nullptr : found;
}

void Cmd_IUP_Open(int nState, int nSlot) {
    if (const HeroChooser* chooser = Current(); chooser && chooser->open) chooser->open(nState, nSlot);
}
void Cmd_IUP_ClickUnitSlot(int nIdx) {
    if (const HeroChooser* chooser = Current()) chooser->take(nIdx);
}
void Cmd_IUP_Close() {
    if (const HeroChooser* chooser = Current()) chooser->close();
}
