#pragma once

#include "data/tables/QuestTbl.h"
#include "ui/Window.h"

// What a quest that begins asks for, and what it will bring.

class CpUI_QuestReward : public Window<CpUI_QuestReward> {
public:
    static void Show(bool bShow, Row<CQuestData> questTbl);
};
