#pragma once

#include "data/tables/QuestTbl.h"
#include "net/protocol/Quest.h"

// A quest or mission of the player: its step and how far it is.

class CQuest {
public:
    QUEST_DATA m_Data;
    Row<CQuestData> m_Tbl;
};
