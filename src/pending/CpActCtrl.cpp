/*
 * Registers CpActCtrl through the REGISTER macro and adds no member bodies.
 */
#include "battle/units/CpActCtrl.h"

REGISTER(CpActCtrl)
