#pragma once

#include "ui/Window.h"

// The window with the map of the world.

class CpUI_WorldMap : public Window<CpUI_WorldMap> {
public:
    Ref<Object> m_goStageInfo;
};
