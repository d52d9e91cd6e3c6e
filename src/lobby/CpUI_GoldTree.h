#pragma once

#include "platform/scene/Object.h"

// The gold tree in the street of the lobby. GoldTree.h knows how full it hangs; the lobby draws it anew when
// that changes.

class CpUI_GoldTree : public Component {
public:
    void OnCreated() override { UpdateUI(); }
    void UpdateUI();

    Array<Ref<Object>, 4> m_UIState; // from bare to laden
    Ref<Object> m_goTreeMax, m_goTreeMoney;
    FIELDS(m_UIState, m_goTreeMax, m_goTreeMoney)
};
