#pragma once

#include "platform/base/Shared.h"
#include "player/model/CQuest.h"
#include "ui/Window.h"

// What a quest asks for and brings.

class CpUI_QuestInfo : public Window<CpUI_QuestInfo> {
public:
    static void Show(bool bShow, const Shared<CQuest>& quest);
};
