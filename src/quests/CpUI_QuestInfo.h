#pragma once

#include "player/model/CQuest.h"
#include "rewards/CpUI_RewardSlot.h"
#include "ui/Window.h"

// A small window that tells all about one quest.

class CpUI_QuestInfo : public Window<CpUI_QuestInfo> {
public:
    static void Show(bool bShow, const Shared<CQuest>& quest = {});
};
