/*
 * Puts together short display texts from the language's own words and the given figures.
 */
#include "ui/Figures.h"

#include "data/KW.h"
#include "player/ServerDate.h"

std::string AtLevel(std::string_view strLevel) { return fmt::format("{}{}", KW::Get("STR_LV"), strLevel); }

std::string Stars(eGrade grade) {
    std::string strStars;
    // Grades count from 0, so the third, with the value 2, gets three stars.
    for (int i = 0; i <= static_cast<int>(grade); ++i) strStars += KW::Get("STR_MESSAGE_14");
    return strStars;
}

std::string DayAndTime(std::int64_t tWhen) {
    Date date = ServerDate(tWhen);
    return Format(KW::Get("STR_DAY_AND_TIME"), date.year, date.month, date.day, date.hour, date.minute);
}

std::string ShortCount(int nCount, int nLongest) {
    constexpr int Thousand = 1000;
    if (nCount <= nLongest) return std::to_string(nCount);
    // 12500 goes on as 12.5 with one decimal, 12000 as a plain 12; with nLongest at 1000, 1000
    // itself stays as it is.
    std::string strCount = nCount % Thousand == 0 ? ToText(nCount / Thousand, "n0")
                                                  : ToText(nCount / static_cast<double>(Thousand), "n1");
    return Format(KW::Get("STR_THOUSANDS"), strCount);
}
