#pragma once

// What a diligent player waits for in vain: quests that don't go on, and what keeps his heroes from growing.

namespace Waiting {

void Look(int today); // each evening
void Print(int today);

}
