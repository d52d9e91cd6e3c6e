#pragma once

// Codes are the short names by which tables, resources and the server refer to each other, such as
// "Sword0001".

// Where a row names nothing, no skill, no sound, no line, it has this text or an empty one.
inline constexpr std::string_view NoCode = "-1";
constexpr bool IsCode(std::string_view code) { return !code.empty() && code != NoCode; }
