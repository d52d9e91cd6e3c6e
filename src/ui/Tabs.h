#pragma once

#include "platform/ui/Sprite.h"
#include "ui/UIMgr.h"

// Shows which of a window's tabs is open. They have the look "Tab".
void ShowTabs(std::span<const Ref<Sprite>> aTab, SubState nOpen);
