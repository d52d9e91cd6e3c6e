/*
 * Ties the server's replies about growth, skills and medals to the functions that take them, and
 * says what is let go when the player's state is forgotten.
 */
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "net/Handler.h"
#include "player/Forgets.h"
#include "ui/commands/CpCmd.h"

namespace Net {

// Registered by being constructed at start-up, so nothing here calls it by name. The message type
// of an entry has to suit its function's parameter.
static const Handlers heroes{
    On<UPGRADE_UNIT_RES_S_TO_C>("Net_UpgradeUnit", UnitUpgrade::RecvUpgradeUnit, OrReason),
    On<EVOLUTION_UNIT_RES_S_TO_C>("Net_EvolutionUnit", UnitEvolution::RecvUnitEvolutionRes, OrReason),
    On<SUCCESSION_UNIT_RES_S_TO_C>("Net_SuccessionUnit", UnitSuccession::RecvUnitSuccesionRes, OrReason),
    On<TRANSCENDENCE_UNIT_RES_S_TO_C>("Net_TranscendenceUnit", UnitTranscendence::RecvUnitTranscendenceRes,
                                      OrReason),
    On<UNIT_ENCHANT_RES_S_TO_C>("Net_UnitEnchant", UnitEnchant::RecvUnitEnchantRes, OrReason),
    On<UNIT_SKILL_LV_UP_RES_S_TO_C>("Net_UnitSkillLvUp", UnitProfile::RecvUnitSkillLvUp, OrReason),
    On<MEDAL_UPGRADE_RES_S_TO_C>("Net_MedalUpgradeRes", MedalUpgrade::RecvItemUpgrade, OrReason),
};

static const Forgets forgets{[] {
    CpCmd::SetEmpty();
    // Gives up the profile's share of the hero; code that runs afterwards has to expect null.
    UnitProfile::m_UnitInfo = nullptr;
}};

}
