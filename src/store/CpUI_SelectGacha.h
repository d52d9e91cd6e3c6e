#pragma once

#include "data/tables/ItemTbl.h"
#include "ui/Window.h"

// Lets the player choose one of the things in a magic jewel of his.

class CpUI_SelectGacha : public Window<CpUI_SelectGacha> {
public:
    static inline std::int64_t Serial = 0; // of the jewel
    static inline Row<CItemData> m_CItemData;
    static void Show(bool bShow);
};
