#include "core/Language.h"

#include "platform/app/System.h"

std::optional<eLanguage> LanguageFor(SystemLanguage system) {
    using enum SystemLanguage;
    constexpr std::pair<SystemLanguage, eLanguage> languages[] = {
        {Korean, eLanguage::KR},     {English, eLanguage::EN},    {Japanese, eLanguage::JP},
        {Thai, eLanguage::TH},       {Indonesian, eLanguage::ID}, {German, eLanguage::DE},
        {Spanish, eLanguage::ES},    {French, eLanguage::FR},     {Italian, eLanguage::IT},
        {Portuguese, eLanguage::PT}, {Vietnamese, eLanguage::VI},
    };
    for (auto [known, language] : languages)
        if (known == system) return language;
    return {};
}
