#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"

// The player in a result window: his level, his name, and how far he is from the next level.

class CpUI_UserExp : public Component {
public:
    void UpdateUI();

    Ref<Label> m_ulLvTitle, m_ulUserLv, m_ulUserName, m_ulExp;
    Ref<Sprite> m_usExpGauge;
    FIELDS(m_ulLvTitle, m_ulUserLv, m_ulUserName, m_ulExp, m_usExpGauge)
};
