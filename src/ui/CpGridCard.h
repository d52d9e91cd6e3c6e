#pragma once

#include "ui/CpCenterOnChild.h"

// A strip of cards with one in the middle: the further away a card is, the smaller, and all of them stand
// edge to edge.

class CpGridCard : public CpCenterOnChild {
public:
    void OnUpdate() override;

    Ref<Panel> m_Panel; // scrolls the strip
    FIELDS(Inherited<CpCenterOnChild>(this), m_Panel)
};
