#pragma once

#include "platform/Prelude.h"

// A battlefield as a battle's camera sees it, with the player's party before itself. The style is an
// eBattleCameraStyle. False when there is no such level or style.

bool ShowStage(const std::string& level, std::string_view style);
