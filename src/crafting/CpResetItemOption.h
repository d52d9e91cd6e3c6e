#pragma once

#include "net/protocol/Item.h"
#include "platform/scene/Object.h"
#include "player/model/CItem.h"

// Gives an item other options, for gold or a ticket. The same window shows in the collection book and in the
// chat what an item can have.

namespace CpResetItemOption {

// Whose options are shown, and what new ones cost.
inline Shared<CItem> m_ResetOptionItem;
inline int m_nItemResetOptionCost = 0;

enum class eUIType { ResetOption, Book, Chatting, CNT };
inline eUIType m_eUIType = eUIType::ResetOption;
// Without an item, the one that was chosen before stays.
void Show(bool bShow, eUIType eType, const Shared<CItem>& ShowItem);
// Takes the item that the item's panel shows.
void SetOptionItem(const Ref<Component>& component);

void RecvResetOption(const ITEM_RESET_OPTION_RES_S_TO_C& recv);

}
