#pragma once

// Asks whether the player wants to quit.

namespace TollavenQuit {

void Btn_OpenTollavenQuit();
bool IsShow();

}
