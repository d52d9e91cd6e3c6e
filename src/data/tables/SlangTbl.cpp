/*
 * Tests and masks text against banned patterns, which Add collects in order. The first row is a
 * placeholder that the checks skip through Banned.
 */
#include "data/tables/SlangTbl.h"

#include "core/Language.h"
#include "data/RowMap.h"
#include "platform/base/Pattern.h"
#include "platform/base/Text.h"

namespace SlangTbl {

static List<Row<CSlangData>> words;

// The min keeps the offset at 0 while the list is empty, as subspan must not start past the end.
static auto Banned() { return std::span(words).subspan(std::min<std::size_t>(words.size(), 1)); }

void Add(const CSlangData& word) {
    words.push_back(&word);
    if (words.size() == 1) return;
    // Compiled here, so that faults show at the start and nobody waits later.
    Pattern(word.strID);
    // Covers the language set at this moment, so that must be chosen before the rows are added.
    Pattern(word.strWord[CurLanguage]);
}

int nCount() { return static_cast<int>(words.size()); }
// Counts places in the order of adding, with the placeholder at 0.
Row<CSlangData> GetData(int wIdx) { return RowAt(words, wIdx); }

bool IsBanned(std::string_view text) {
    return std::ranges::any_of(Banned(),
                               [&](Row<CSlangData> word) { return Pattern(word->strID).IsIn(text); });
}

bool IsBannedHere(std::string_view text) {
    return std::ranges::any_of(
        Banned(), [&](Row<CSlangData> word) { return Pattern(word->strWord[CurLanguage]).IsIn(text); });
}

std::string Masked(std::string_view text) {
    std::string masked(text);
    for (Row<CSlangData> word : Banned()) {
        std::string_view pattern = word->strWord[CurLanguage];
        // Works on the result of the words before. The number of stars follows the length of the
        // pattern, not of the match.
        masked = Pattern(pattern).Replace(masked, std::string(Len16(pattern), '*'));
    }
    return masked;
}

}
