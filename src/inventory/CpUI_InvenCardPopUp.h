#pragma once

#include "ui/Window.h"

// Lets the player choose a card for something else.

class CpUI_InvenCardPopUp : public Window<CpUI_InvenCardPopUp> {};
