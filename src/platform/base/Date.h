#pragma once

// Dates and lengths of time, taken apart as calendars and clocks show them. The server counts seconds since
// 1970; its calendar is nine hours ahead of UTC:
//
//     if (DateAt(User::m_tCurServerTime, 9 * 3600).weekday == 0) …   // Sunday
//     m_ulTimer->SetText(ToText(Duration(tEnd - tNow)));               // 1.02:00:00

struct Date {
    int year = 1970, month = 1, day = 1;
    int hour = 0, minute = 0, second = 0;
    int weekday = 4; // Sunday is 0
    int offset = 0;  // seconds by which its clock is ahead of UTC

    bool operator==(const Date&) const = default;
};

// Kept within the years 1 to 9999.
Date DateAt(std::int64_t seconds, int offset = 0);
// Seconds since 1970. The weekday isn't looked at.
std::int64_t SecondsAt(const Date& date);

// 2024-02-29T08:05:09+09:00. A text without an offset means this device's clock.
std::string ToText(const Date& date);
bool ReadValue(std::string_view text, Date& date);

struct Duration {
    bool negative = false;
    int days = 0, hours = 0, minutes = 0, seconds = 0, milliseconds = 0;

    explicit Duration(double length); // in seconds
    bool operator==(const Duration&) const = default;
};

// 01:05:09, 1.02:00:00 from a day on, 00:00:01.5000000 where there is a fraction.
std::string ToText(const Duration& duration);
