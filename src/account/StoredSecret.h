#pragma once

#include "platform/settings/Settings.h"

// A setting that opens the player's account to whoever reads it, and is therefore stored protected. What an
// older version has left in the clear is taken over once. Empty when there is none.

inline std::string StoredSecret(std::string_view strKey) {
    if (std::optional<std::string> secret = Settings::Secret(strKey)) return *secret;
    std::string strClear = Settings::Text(strKey);
    if (!strClear.empty()) Settings::SetSecret(strKey, strClear);
    return strClear;
}
