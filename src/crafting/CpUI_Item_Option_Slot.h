#pragma once

#include "platform/ui/Label.h"

// A line about what an item does: a number or heading, names of options and their values. A window can
// compare them with others.

class CpUI_Item_Option_Slot : public Component {
public:
    enum class eUserColor { Gray, Yellow, White };
    void Init(); // empties and hides it
    void ActiveTrue() { SetActive(true); }
    void SetColor(eUserColor color);

    Ref<Label> m_ulOption_Num, m_ulOption_Name, m_ulOption_Value;
    Ref<Label> m_ulAfterOption_Value, m_ulAfterOption_deviation;
    FIELDS(m_ulOption_Num, m_ulOption_Name, m_ulOption_Value, m_ulAfterOption_Value,
           m_ulAfterOption_deviation)
};
