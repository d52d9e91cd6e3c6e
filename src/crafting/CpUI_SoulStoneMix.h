#pragma once

#include "ui/Window.h"

// Three soul stones become another one.

class CpUI_SoulStoneMix : public Window<CpUI_SoulStoneMix> {};
