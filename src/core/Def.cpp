#include "core/Def.h"

#include "core/Main.h"

std::string_view Def::GetNationCode() {
    if (Main::m_eLanguage == eLanguage::KR) return "_KR";
    return Main::m_eLanguage == eLanguage::JP ? "_JP" : "_EN";
}
