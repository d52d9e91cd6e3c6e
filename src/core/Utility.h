#pragma once

#include "platform/ui/Label.h"

// Small helpers for texts in windows.

namespace Utility {

// With the game's own font, unless the text needs another one.
void SetTextWithFont(const Ref<Label>& label, std::string_view str, bool bCurLanguage = true,
                     bool bUseSystemFont = true);

}
