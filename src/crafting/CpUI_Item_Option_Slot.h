#pragma once

#include "platform/ui/Label.h"

// A line that compares what an item's option does with what another item would do.

class CpUI_Item_Option_Slot : public Component {
public:
    Ref<Label> m_ulOption_Name, m_ulOption_Value;
    Ref<Label> m_ulAfterOption_Value, m_ulAfterOption_deviation;
    FIELDS(m_ulOption_Name, m_ulOption_Value, m_ulAfterOption_Value, m_ulAfterOption_deviation)
};
