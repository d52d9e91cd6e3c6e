#pragma once

#include "inventory/model/CItem.h"

// Gives an item other options.

namespace CpResetItemOption {

enum class eUIType { ResetOption, Book, Chatting, CNT };
void Show(bool bShow, eUIType eType, bool bDestroyImmediately, const Shared<CItem>& ShowItem);

}
