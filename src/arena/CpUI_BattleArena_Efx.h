#pragma once

#include "ui/Window.h"

// Celebrates a better class in the arena.

class CpUI_BattleArena_Efx : public Window<CpUI_BattleArena_Efx> {};
