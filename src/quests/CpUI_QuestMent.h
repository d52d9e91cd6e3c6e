#pragma once

#include "ui/Window.h"

// What people say in quests and in the tutorial.

class CpUI_QuestMent : public Window<CpUI_QuestMent> {
public:
    static void Close();
    // Its template, from entering a stage to leaving it.
    static void LoadRes();
    static void ReleaseRes();
};
