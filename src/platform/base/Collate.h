#pragma once

// The order in which readers of a language look for names: ä beside a, Hangul by its letters, capitals beside
// small letters. Codes and keys are not names; they compare as they are.

// Below 0 when a comes first, 0 when they are equal. The language is a code such as "ko" or "zh-Hant".
int CompareNames(std::string_view a, std::string_view b, std::string_view language);
