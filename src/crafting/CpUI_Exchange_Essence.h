#pragma once

#include "player/model/CItem.h"
#include "ui/Window.h"

// Three essences of one kind become two of another. The inventory says which one is given and for which
// others, then opens the box.

class CpUI_Exchange_Essence : public Window<CpUI_Exchange_Essence> {
public:
    enum class eExChageType { ECT_SELECT, ECT_INPUT, ECT_CHECK, ECT_RESULT, ECT_CNT };
    // Opens it at a page, or turns to that.
    static void Show(bool bShow, int nValue, int nEssence);
    // After the server has exchanged them.
    static void RecvExchangeEssence();

    // Owned ones, or items that only say what they are.
    static inline Shared<CItem> m_SelectEssence;
    static inline Array<Shared<CItem>, 4> m_aEssence;
};
