#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Sprite.h"
#include "player/model/CItem.h"
#include "ui/slots/CpUI_ItemSlot.h"

// An item's options before and after they were reset, side by side: gains are green, losses red, and so is
// the name of what the item couldn't do before. The window that reveals things has it as one of its panels.

class CpUI_Reward_ItemOpResetSlot : public Component {
public:
    struct Row {
        std::string strName, strValue;
        enum { Normal, Title, New } look = Normal;
    };
    // Below the line stands what enhancing has added.
    void UpdateUI(std::span<const Row> options, std::span<const Row> enhanced);

    List<Ref<Label>> m_rand, m_randValue; // names and values
    Ref<Sprite> m_usLine;
    FIELDS(m_rand, m_randValue, m_usLine)
};

class CpUI_ItemReset : public Component {
public:
    void UpdateUI(const CItem& before, const Shared<CItem>& after);

    Ref<CpUI_ItemSlot> m_ResetItem;
    Ref<Sprite> m_usItemMark;
    Ref<Label> m_ulItemName;
    Array<Ref<CpUI_Reward_ItemOpResetSlot>, 2> m_RewardItemResetOp; // before, after
    FIELDS(m_ResetItem, m_usItemMark, m_ulItemName, m_RewardItemResetOp)
};
