/*
 * Translates the game's languages into codes and the phone's languages into the game's, orders
 * them for a choice and gives the signs for numbers.
 */
#include "core/Language.h"

#include "platform/app/System.h"

std::string_view CodeOf(eLanguage language) {
    // The language is the index, so the codes have to keep the order of eLanguage. CNT has no
    // entry and must not be passed.
    static constexpr Array<std::string_view, LanguageCount> codes{
        "ko", "en", "zh-Hant", "zh-Hans", "ja", "th", "id", "de", "es", "fr", "it", "pt", "vi"};
    return codes[language];
}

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
    // Chinese and any other language that isn't in the list end here.
    return {};
}

List<eLanguage> LanguagesFrom(eLanguage chosen) {
    using enum eLanguage;
    constexpr eLanguage western[] = {EN, FR, DE, IT, ES, PT}, asian[] = {KR, JP, CH, TW, TH, ID, VI};
    List<eLanguage> languages{chosen};
    auto add = [&](std::span<const eLanguage> more) {
        std::ranges::copy_if(more, std::back_inserter(languages),
                             [=](eLanguage one) { return one != chosen; });
    };
    // The group of the chosen language comes first, without naming it twice: DE gives DE, EN, FR,
    // IT, ES, PT and then KR, JP, CH, TW, TH, ID, VI.
    bool bAsian = std::ranges::find(asian, chosen) != std::end(asian);
    add(bAsian ? std::span<const eLanguage>(asian) : western);
    add(bAsian ? std::span<const eLanguage>(western) : asian);
    return languages;
}

// Languages without texts of their own are read in English.
NumberSigns SignsOfNumbers() {
    // In German, 1234.5 is written 1.234,5.
    return CurLanguage == eLanguage::DE ? NumberSigns{.group = '.', .point = ','} : NumberSigns{};
}
