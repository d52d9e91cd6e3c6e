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

PENDING void MedalUpgrade::RecvItemUpgrade(const MEDAL_UPGRADE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void MedalUpgrade::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING bool MedalUpgrade::IsShow() { return false; }

PENDING void Cmd_TU_OpenMedalUpgrade() { NotBuiltYet(); }
PENDING void Cmd_TU_CloseMedalUpgrade() { NotBuiltYet(); }
PENDING void Cmd_TU_SendMedalUpgrade() { NotBuiltYet(); }
