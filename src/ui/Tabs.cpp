/*
 * Gives tab nOpen the look of an open one and the others that of closed ones; an nOpen outside the
 * span leaves all closed.
 */
#include "ui/Tabs.h"

#include "platform/ui/Label.h"

void ShowTabs(std::span<const Ref<Sprite>> aTab, SubState nOpen) {
    for (std::size_t i = 0; i < aTab.size(); ++i) {
        bool bOpen = static_cast<int>(i) == nOpen;
        aTab[i]->SetPicture(bOpen ? "TabOn" : "TabOff");
        aTab[i]->Owner().GetBelow<Label>()->SetTint(Color::FromHex(bOpen ? 0x3A1D06 : 0xB9AECB));
    }
}
