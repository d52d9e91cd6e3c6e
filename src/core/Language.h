#pragma once

#include "platform/base/Numbers.h"

// The languages of the game. Every localised text in the tables is an array in this order.

enum class eLanguage { KR, EN, TW, CH, JP, TH, ID, DE, ES, FR, IT, PT, VI, CNT };

inline eLanguage CurLanguage = eLanguage::KR; // of all texts

inline constexpr int LanguageCount = static_cast<int>(eLanguage::CNT);

// As the rest of the world calls them: "ko", "zh-Hant".
std::string_view CodeOf(eLanguage language);

// A text in all languages.
using LocalText = Array<std::string_view, LanguageCount>;

// That of a phone, where only one of the game's languages can be meant: Chinese, which is written in two
// ways, is up to the caller.
enum class SystemLanguage;
std::optional<eLanguage> LanguageFor(SystemLanguage system);

// All of them in the order in which a player finds his own: the given one first, then those that are read
// near it.
List<eLanguage> LanguagesFrom(eLanguage chosen);

// How numbers are written in the current one.
NumberSigns SignsOfNumbers();
