/*
 * Registers the skill line as a component; its users fill it.
 */
#include "heroes/CpUI_SkillSlot.h"

REGISTER(CpUI_SkillSlot)
