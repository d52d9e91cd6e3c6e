/*
 * Compares names by ICU's rules for a language. Each language's collator is opened at its first
 * use and then kept in a static map.
 */
#include "platform/base/Collate.h"

#include <unicode/ucol.h>

namespace {

struct Close {
    void operator()(UCollator* collator) const { ucol_close(collator); }
};
using Collator = std::unique_ptr<UCollator, Close>;

UCollator* FindCollator(std::string_view language) {
    static Map<std::string, Collator> known;
    if (const Collator* found = known.Find(language)) return found->get();
    std::string code(language);
    UErrorCode error = U_ZERO_ERROR;
    Collator collator(ucol_open(code.c_str(), &error));
    if (U_FAILURE(error))
        Log::Error(fmt::format("no order of names for \"{}\": {}", code, u_errorName(error)));
    // A failure is kept as null too, so it is logged once for a language and CompareNames goes on
    // comparing bytes.
    return known.emplace(code, std::move(collator)).first->second.get();
}

}

int CompareNames(std::string_view a, std::string_view b, std::string_view language) {
    UCollator* collator = FindCollator(language);
    if (!collator) return a.compare(b);
    UErrorCode error = U_ZERO_ERROR;
    // Can be 0 for different bytes, such as é as one character or as e with a combining accent.
    return ucol_strcollUTF8(collator, a.data(), static_cast<int>(a.size()), b.data(),
                            static_cast<int>(b.size()), &error);
}
