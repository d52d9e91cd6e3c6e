#include "crafting/CpUI_Item_Option_Slot.h"

REGISTER(CpUI_Item_Option_Slot)

void CpUI_Item_Option_Slot::Init() {
    for (const Ref<Label>& label : {m_ulOption_Num, m_ulOption_Name, m_ulOption_Value}) label->SetText("");
    SetActive(false);
}

void CpUI_Item_Option_Slot::SetColor(eUserColor color) {
    const Color colors[] = {{0.45f, 0.48f, 0.52f, 1}, {1, 0.72f, 0, 1}, {1, 1, 1, 1}};
    for (const Ref<Label>& label : {m_ulOption_Num, m_ulOption_Name, m_ulOption_Value})
        label->SetTint(colors[static_cast<std::size_t>(color)]);
}
