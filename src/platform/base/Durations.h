#pragma once

// In seconds
inline constexpr int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;
