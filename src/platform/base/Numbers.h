#pragma once

// Numbers and flags as players read them. Reading them back: ReadValue.h, which takes those without a form.
//
//     ToText(nMoney, "n0")        1,234,567, or 1.234.567 for Germans
//     ToText(fRate * 100, "f1")   12.5
//     ToText(fSpeed)              1.5 in every language

struct NumberForm {
    int decimals = -1; // below 0: as many as a short number has, none of them a trailing zero
    int leastDigits = 1;
    bool grouped = false;

    constexpr NumberForm() = default;
    constexpr NumberForm(int decimals, int leastDigits, bool grouped)
        : decimals(decimals), leastDigits(leastDigits), grouped(grouped) {}
    // By a name of the table below; any other doesn't compile.
    consteval NumberForm(const char* name);

    // None when there is no such form. Its letter may be a capital.
    static constexpr std::optional<NumberForm> Find(std::string_view name);
};

inline constexpr std::pair<std::string_view, NumberForm> NumberForms[] = {
    {"n0", {0, 1, true}},  // 1,234
    {"n1", {1, 1, true}},  // 1,234.5
    {"f0", {0, 1, false}}, // 1234
    {"f1", {1, 1, false}}, // 1234.5
    {"f2", {2, 1, false}}, // 1234.50
    {"d2", {0, 2, false}}, // 07
    {"00", {0, 2, false}}, // 07
};

constexpr std::optional<NumberForm> NumberForm::Find(std::string_view name) {
    for (const auto& [known, form] : NumberForms)
        if (name.size() == 2 && (name[0] | 0x20) == (known[0] | 0x20) && name[1] == known[1]) return form;
    return std::nullopt;
}

consteval NumberForm::NumberForm(const char* name) : NumberForm(Find(name).value()) {}

// What a number with a form has between its thousands and before its decimals: the player's language says it.
struct NumberSigns {
    char group = ',', point = '.';
};
inline NumberSigns (*CurNumberSigns)() = [] { return NumberSigns{}; };

std::string WholeToText(bool negative, std::uint64_t magnitude, const NumberForm& form);
// Precision is the count of digits that the number's type holds reliably.
std::string RealToText(double value, int precision, const NumberForm& form);

// Halves are rounded away from zero. A float counts as its seven leading digits say: 0.35 is a half.
template <class T>
requires std::is_arithmetic_v<T> std::string ToText(T value, const NumberForm& form = {}) {
    if constexpr (std::same_as<T, bool>)
        return value ? "True" : "False";
    else if constexpr (std::integral<T>)
        return WholeToText(value < 0, value < 0 ? 0 - static_cast<std::uint64_t>(value) : value, form);
    else
        return RealToText(value, std::same_as<T, float> ? 7 : 15, form);
}
