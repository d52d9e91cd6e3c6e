/*
 * Fills a table of entries for a hero's profile: its tabs, the worn equipment with its cards, and
 * the medals. Open chooses the unit and the tab through shared fields before it shows the window,
 * and the entries then press on from there. Purchases go through Buy, which is done only when the
 * player's gold has gone down.
 */
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitProfile.h"
#include "player/DB.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "tour/Windows.h"
#include "tour/windows/Help.h"
#include "ui/CpUI_SelectBox.h"

using enum CpUI_UnitProfile::eUIState;

template <CpUI_UnitProfile::eUIState Tab> static void Open() {
    // Unit and tab are shared fields, not arguments of Show, so both must be set before it.
    UnitProfile::m_UnitInfo = User::GetUnitAt(0);
    CpUI_UnitProfile::m_eUIState = Tab;
    UIMgr::Show(eUI::UnitProfile);
}

// Until the server has taken the gold for it.
static void Buy(eCmd command, int nValue = 0) {
    // Remembered before the press and copied into the condition: from 5,000, the wait ends at
    // 4,999 or less. The command must therefore cost gold.
    int nMoney = User::data.nMoney;
    Press(command, nValue);
    Await([=] { return User::data.nMoney < nMoney; });
}

static void OpenMedals() {
    Open<Skill>();
    Press(eCmd::TU_OpenMedalUpgrade);
}
static void ChooseMedals() {
    OpenMedals();
    for (int i : {0, 1}) {
        // Choosing a medal opens a box that asks how many, and Select accepts it. Both medals need
        // the pair of calls, one after the other; hero-medals-count stops before the second call
        // to show the box.
        MedalUpgrade::ProcSelectItemInInvenItemPopUp(User::Medal[i]);
        CpUI_SelectBox::Select();
    }
}

static const Windows heroProfile{
    {"hero-skills", Open<Skill>},
    {"hero-abilities", Open<Ability>},
    {"hero-abilities-details",
     [] {
         // Saved before the tab opens, so that it opens with the details switched on.
         DB::Save_StatInfo(true);
         Open<Ability>();
     }},
    {"hero-effects",
     [] {
         Open<Ability>();
         CpUI_UnitProfile::m_This->m_udpAbility->MoveBy({0, 2000});
         // Follows the move, as there is nothing to pull back before the content has been pushed
         // beyond its end.
         CpUI_UnitProfile::m_This->m_udpAbility->PullBack(true);
     }},
    {"hero-master",
     [] {
         // A reference, so the seven levels are swapped in the hero itself and the last line gives
         // him back his own once the window is open.
         auto& levels = User::GetUnitAt(0)->data.aSkillLevel;
         auto own = std::exchange(levels, {I32(72), I32(41), I32(62), I32(20), I32(0), I32(0), I32(53)});
         Open<Skill>();
         levels = own;
     }},
    {"hero-pet",
     [] {
         Open<Skill>();
         // The window is shown a second time with the pet in the hero's place; the tab chosen by
         // Open stays.
         UnitProfile::m_UnitInfo = User::GetPetAt(0);
         UIMgr::Show(eUI::UnitProfile);
     }},
    {"hero-learnt",
     [] {
         Open<Skill>();
         Buy(eCmd::UP_SkillLevelUp, 1);
     },
     0.4f},
    {"hero-story", Open<Story>},
    {"hero-bonds", Open<Chain>},
    {"hero-bonds-help",
     [] {
         Open<Chain>();
         AskAbout(CpUI_HelpMsgBox::eHelpMsgState::Chain);
     }},
    {"hero-worn",
     [] {
         Open<Skill>();
         Press(eCmd::TU_ClickEquipSlot, 0);
     }},
    {"hero-instead",
     [] {
         Open<Skill>();
         Press(eCmd::TU_ClickEquipSlot, 0);
         // The first press opens the panel of the worn piece, and this one picks another from the
         // list beside it.
         Press(eCmd::IIP_ClickItemSlot, 10);
     }},
    {"hero-card-slot",
     [] {
         Open<Skill>();
         Press(eCmd::TU_ClickEquipSlot, 0);
         Press(eCmd::TI_UnlockCardSlot, 1);
     }},
    {"hero-cards",
     [] {
         Open<Skill>();
         Press(eCmd::TU_ClickEquipSlot, 0);
         Press(eCmd::TI_UnlockCardSlot, 0);
     }},
    {"hero-card-chosen",
     [] {
         Open<Skill>();
         Press(eCmd::TU_ClickEquipSlot, 0);
         Press(eCmd::TI_UnlockCardSlot, 0);
         // Depends on the press before it, which opens the choice of cards for slot 0.
         Press(eCmd::ICP_ClickCardSlot, 8);
     }},
    {"hero-medals", OpenMedals},
    {"hero-medals-help",
     [] {
         OpenMedals();
         AskAbout(CpUI_HelpMsgBox::eHelpMsgState::MedalUpgrade);
     }},
    {"hero-medals-count",
     [] {
         OpenMedals();
         MedalUpgrade::ProcSelectItemInInvenItemPopUp(User::Medal[0]);
     }},
    {"hero-medals-chosen", ChooseMedals},
    {"hero-medals-fly",
     [] {
         ChooseMedals();
         Buy(eCmd::TU_SendMedalUpgrade);
     },
     1.1f},
};
