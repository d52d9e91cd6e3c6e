#pragma once

// The developer's console.

namespace Cheat {

void Toggle();
// Runs one of its commands with the text that stands in it.
void ProcCheat(int nValue);

}
