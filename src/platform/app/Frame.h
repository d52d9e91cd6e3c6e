#pragma once

// The one function that lets time pass. The window, the tests and the benchmarks all call it.

namespace Frame {

// Everything that happens in one frame of this length, drawing included.
void Advance(float seconds);
// The same without drawing.
void AdvanceUnseen(float seconds);

}
