#pragma once

#include "player/model/CItem.h"

// Gives an item other options.

namespace CpResetItemOption {

// How the player has paid last. A ticket is known by its serial, and by its place among the items.
enum class eResetCostKind { Money, Ticket, CNT };
inline eResetCostKind m_eResetCostkind = eResetCostKind::Money;
inline std::int64_t m_ResetTicketSerial = 0;
inline int m_nTicketIndex = 0;

enum class eUIType { ResetOption, Book, Chatting, CNT };
void Show(bool bShow, eUIType eType, bool bDestroyImmediately, const Shared<CItem>& ShowItem);

}
