#pragma once

// How long ago something was, in its largest unit: "3 h ago". Each list says it in texts of its own, and all
// but the first one get the number:
//
//     m_ulLastLogin->SetText(TimeAgo(friend->data.tLastLogin, {"STR_LONG_AGO", "STR_DAYS", "STR_HOURS",
//     "STR_MINUTES"}));

struct AgoTexts {
    std::string_view strMonth; // 31 days or more
    std::string_view strDays, strHours, strMinutes;
    std::string_view strNow = {};     // less than two minutes; without it that's one
    std::string_view strSeconds = {}; // less than one
};
std::string TimeAgo(std::int64_t tWhen, const AgoTexts& texts);
std::string SecondsAgo(std::int64_t nSeconds, const AgoTexts& texts); // the same
