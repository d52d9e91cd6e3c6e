#pragma once

// What is announced during a raid.

namespace RaidMsg {

void Show(bool bShow);

}
