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

template <void (*Open)(int nState)> void OpenFor(int nState, int) { Open(nState); }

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
    {eUI::UnitUpgrade, OpenFor<UnitUpgrade::OpenInvenUnitPopUp>, UnitUpgrade::ProcClickInvenUnitPopUpSlot,
     UnitUpgrade::CloseInvenUnitPopUp, &UnitUpgrade::m_lBaseUnit},
    {eUI::UnitEvolution, OpenFor<UnitEvolution::OpenInvenUnitPopUp>,
     UnitEvolution::ProcClickInvenUnitPopUpSlot, UnitEvolution::CloseInvenUnitPopUp,
     &UnitEvolution::m_lBaseUnit},
    {eUI::UnitSuccession, OpenFor<UnitSuccession::OpenInvenUnitPopUp>,
     UnitSuccession::ProcClickInvenUnitPopUpSlot, UnitSuccession::CloseInvenUnitPopUp,
     &UnitSuccession::m_lBaseUnit},
    {eUI::UnitEnchant, OpenFor<UnitEnchant::OpenInvenUnitPopUp>, UnitEnchant::ProcClickInvenUnitPopUpSlot,
     UnitEnchant::CloseInvenUnitPopUp, &UnitEnchant::m_lBaseUnit},
    {eUI::UnitTranscendence, OpenFor<UnitTranscendence::OpenInvenUnitPopUp>,
     UnitTranscendence::ProcClickInvenUnitPopUpSlot, UnitTranscendence::CloseInvenUnitPopUp,
     &UnitTranscendence::m_lBaseUnit},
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
