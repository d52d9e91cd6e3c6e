#pragma once

#include "ui/Window.h"

// Reveals what was drawn, made or mixed.

class CpUI_Store_Reward : public Window<CpUI_Store_Reward> {};
