/*
 * Picks the endings by CurLanguage; anything but Korean, Japanese and, for words, German gets
 * "_EN".
 */
#include "core/Def.h"

#include "core/Language.h"

std::string_view Def::GetNationCode() {
    if (CurLanguage == eLanguage::KR) return "_KR";
    return CurLanguage == eLanguage::JP ? "_JP" : "_EN";
}

std::string_view Def::GetWordCode() { return CurLanguage == eLanguage::DE ? "_DE" : GetNationCode(); }
