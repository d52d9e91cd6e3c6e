/*
 * Registers CpEffectCtrl through the REGISTER macro and adds no member bodies.
 */
#include "battle/presentation/CpEffectCtrl.h"

REGISTER(CpEffectCtrl)
