#pragma once

// How long something still lasts, in its two largest units: "1 d 3 h", "59 min 59 s". Nothing lasts less
// than no time.
std::string TimeLeft(std::int64_t nSeconds);
// The same as a clock that runs: 01:59:09. Hours aren't gathered into days.
std::string TimeOnClock(std::int64_t nSeconds);
