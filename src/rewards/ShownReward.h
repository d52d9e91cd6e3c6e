#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "net/protocol/Data.h"
#include "player/model/CItem.h"
#include "ui/slots/CpUI_ItemSlot.h"

// Who or what a reward is, for the windows that show it: a hero or an item that nobody owns yet.
//
//     if (ShownReward shown = ShownReward::Of(reward)) m_ulName->SetText(shown.Name());

struct ShownReward {
    Shared<CUnitInfo> hero; // at his first level
    Shared<CItem> item;     // money is one, too

    // None for what windows don't show, and for what the tables don't know.
    static ShownReward Of(const REWARD& reward);
    // What a table promises, by its code.
    static ShownReward Of(eRewardType type, std::string_view strCode, int nCount);

    // On a window that has a place for each: one is shown, with its count, and the other hidden, or both.
    void ShowOn(const Ref<CpUI_ItemSlot>& slot, const Ref<CpUI_UnitIcon>& icon) const;

    // In a box of its own, with a sound. Without a count it shows none.
    void Announce(std::string_view strText, int nCount = -1) const;

    explicit operator bool() const { return hero || item; }
    std::string_view Name() const;
    eGrade Grade() const;
};
