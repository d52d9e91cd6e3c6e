/*
 * Takes calls for the medal upgrade, the unit profile and their buttons. Replies, commands and
 * Init are logged and have no other effect here. Closing the medal screen is silent, and IsShow()
 * fits a screen that Show() doesn't open.
 */
#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

// Receivers.cpp has this reply too, and RecvUnitSkillLvUp as well; keep the copies alike, since
// the linker takes one of them.
PENDING void MedalUpgrade::RecvItemUpgrade(const MEDAL_UPGRADE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void MedalUpgrade::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING bool MedalUpgrade::IsShow() { return false; }

PENDING void UnitProfile::RecvUnitSkillLvUp(const UNIT_SKILL_LV_UP_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void UnitProfile::Init() { NotBuiltYet(); }

PENDING void Cmd_IUP_ToggleInfo() { NotBuiltYet(); }
PENDING void Cmd_TU_OpenMedalUpgrade() { NotBuiltYet(); }
PENDING void Cmd_TU_CloseMedalUpgrade() { NotBuiltYet(); }
PENDING void Cmd_TU_SendMedalUpgrade() { NotBuiltYet(); }
PENDING void Cmd_UP_CloseUnitProfile() { NotBuiltYet(); }
PENDING void Cmd_UP_ClickUnitProfileTab(int) { NotBuiltYet(); }
PENDING void Cmd_UP_ClickCardSlot(int, int) { NotBuiltYet(); }
PENDING void Cmd_UP_UnlockCardSlot(int, int) { NotBuiltYet(); }
PENDING void Cmd_UP_SkillLevelUp(int) { NotBuiltYet(); }
