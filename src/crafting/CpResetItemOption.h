#pragma once

#include "platform/scene/Object.h"
#include "player/model/CItem.h"

// Gives an item other options, for gold or a ticket. The same window shows in the collection book and in the
// chat what an item can have.

namespace CpResetItemOption {

// How the player pays. A ticket is known by its serial, and by its place among the items.
enum class eResetCostKind { Money, Ticket, CNT };
inline eResetCostKind m_eResetCostkind = eResetCostKind::Money;
inline std::int64_t m_ResetTicketSerial = 0;
inline int m_nTicketIndex = 0;

// Whose options are shown, and what new ones cost.
inline Shared<CItem> m_ResetOptionItem;
inline int m_nItemResetOptionCost = 0;

enum class eUIType { ResetOption, Book, Chatting, CNT };
inline eUIType m_eUIType = eUIType::ResetOption;
// Without an item, the one that was chosen before stays.
void Show(bool bShow, eUIType eType, bool bDestroyImmediately, const Shared<CItem>& ShowItem);
// Takes the item that the item's panel shows.
void SetOptionItem(const Ref<Component>& component);

}
