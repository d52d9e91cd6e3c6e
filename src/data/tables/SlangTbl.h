#pragma once

#include "data/Row.h"

// Words that players may not write for others to read. Names, notices and posts with one are refused, in the
// chat stars take its place.

struct CSlangData {
    std::uint16_t wIdx = 0;
    std::string_view strID; // a pattern for all languages
    LocalText strWord;      // a pattern for each
    FIELDS(wIdx, strID, strWord)
};

namespace SlangTbl {

// The row at place 0 bans nothing.
int nCount();
Row<CSlangData> GetData(int wIdx);

bool IsBanned(std::string_view text);
// By the words of the player's language alone.
bool IsBannedHere(std::string_view text);
std::string Masked(std::string_view text);

void Add(const CSlangData& word);

}
