#pragma once

#include "data/tables/QuestTbl.h"
#include "ui/Window.h"

// What a quest will bring.

class CpUI_QuestReward : public Window<CpUI_QuestReward> {
public:
    static void Show(bool bShow, const CQuestData* questTbl);
};
