#pragma once

// How long ago something was, in its largest unit: "3 h ago".
//
//     m_ulLastLogin->SetText(TimeAgo(friend->data.tLastLogin));
//
// Some lists say it in texts of their own. All but the first one get the number.

struct AgoTexts {
    std::string_view strMonth; // 31 days or more
    std::string_view strDays, strHours, strMinutes;
    std::string_view strNow = {};     // less than two minutes; without it that's one
    std::string_view strSeconds = {}; // less than one
};
inline constexpr AgoTexts UsualAgoTexts{"STR_FRIEND_31_11", "STR_FRIEND_31_12", "STR_FRIEND_31_10",
                                        "STR_FRIEND_31_13"};
std::string TimeAgo(std::int64_t tWhen, const AgoTexts& texts = UsualAgoTexts);
std::string SecondsAgo(std::int64_t nSeconds, const AgoTexts& texts); // the same
