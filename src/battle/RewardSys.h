#pragma once

// The outcome of whatever the player was rewarded for.

namespace RewardSys {

void Init();

void End();

}
