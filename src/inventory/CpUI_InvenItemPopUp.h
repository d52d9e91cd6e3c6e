#pragma once

#include "ui/Window.h"

// Lets the player choose an item for something else.

class CpUI_InvenItemPopUp : public Window<CpUI_InvenItemPopUp> {};
