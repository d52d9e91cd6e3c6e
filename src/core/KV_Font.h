#pragma once

#include "core/Language.h"
#include "platform/render/Font.h"

// The fonts that windows show texts in, one a language. A single one has the letters of all of them.

namespace KV_Font {

inline Array<Ref<Font>, LanguageCount> m_aFont;

// Before the first window.
void Init_Font();

}
