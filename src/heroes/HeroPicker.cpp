#include "crafting/CpUI_ItemMake_Popup.h"
#include "heroes/Growth.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "lobby/UserProfile.h"
#include "ui/UIMgr.h"
#include "ui/commands/Commands.h"

// The screens that let the player choose one of his heroes, and who takes the one that he chooses.

static void OpenPicker(int nState, int) {
    Growth::OpenPicker(static_cast<CpUI_InvenUnitPopUp::eUIState>(nState));
}
static void OpenForTranscendence(int nState, int) { UnitTranscendence::OpenInvenUnitPopUp(nState); }

struct HeroChooser {
    eUI screen;
    // For one of CpUI_InvenUnitPopUp::eUIState and, where there are several, one of the places. None when the
    // screen does it by itself.
    void (*open)(int nState, int nSlot);
    void (*take)(int nRow);
    void (*close)();
    // Where heroes grow: who is chosen now. He is so for all the ways to grow.
    const std::int64_t* lBase = nullptr;
};
static constexpr HeroChooser choosers[] = {
    {eUI::Inven_Item, CpUI_ItemMake_Popup::OpenInvenUnitPopUp,
     CpUI_ItemMake_Popup::ProcClickInvenUnitPopUpSlot, CpUI_ItemMake_Popup::CloseInvenUnitPopUp},
    {eUI::UserProfile, nullptr, UserProfile::ProcClickInvenUnitPopUpSlot, UserProfile::CloseInvenUnitPopUp},
    {eUI::UnitUpgrade, OpenPicker, UnitUpgrade::ProcClickInvenUnitPopUpSlot, Growth::ClosePicker,
     &UnitUpgrade::m_lBaseUnit},
    {eUI::UnitEvolution, OpenPicker, UnitEvolution::ProcClickInvenUnitPopUpSlot, Growth::ClosePicker,
     &UnitEvolution::m_lBaseUnit},
    {eUI::UnitSuccession, OpenPicker, UnitSuccession::ProcClickInvenUnitPopUpSlot, Growth::ClosePicker,
     &UnitSuccession::m_lBaseUnit},
    {eUI::UnitEnchant, OpenPicker, UnitEnchant::ProcClickInvenUnitPopUpSlot, Growth::ClosePicker,
     &UnitEnchant::m_lBaseUnit},
    {eUI::UnitTranscendence, OpenForTranscendence, UnitTranscendence::ProcClickInvenUnitPopUpSlot,
     Growth::ClosePicker, &UnitTranscendence::m_lBaseUnit},
};

static const HeroChooser* Current() {
    auto found = std::ranges::find(choosers, UIMgr::CurUIState(), &HeroChooser::screen);
    return found == std::end(choosers) ? nullptr : found;
}

void Cmd_IUP_Open(int nState, int nSlot) {
    if (const HeroChooser* chooser = Current(); chooser && chooser->open) chooser->open(nState, nSlot);
}
void Cmd_IUP_ClickUnitSlot(int nIdx) {
    const HeroChooser* chooser = Current();
    if (!chooser) return;
    chooser->take(nIdx);
    Growth::Choose(chooser->lBase ? *chooser->lBase : 0);
}
void Cmd_IUP_Close() {
    if (const HeroChooser* chooser = Current()) chooser->close();
}
