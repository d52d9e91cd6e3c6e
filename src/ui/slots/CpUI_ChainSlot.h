#pragma once

#include "platform/ui/Label.h"

// A line about heroes who are stronger together: its name, what it does and who it takes. The hero's profile
// fills it.

class CpUI_ChainSlot : public Component {
public:
    Ref<Label> m_ulName, m_ulEffect, m_ulCondition;
    FIELDS(m_ulName, m_ulEffect, m_ulCondition)
};
