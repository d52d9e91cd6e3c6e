/*
 * Turns numbers into text in two steps: first a row of digits without a point, then Arrange, which
 * pads it, sets the signs and adds the minus. Real numbers that are not finite, or whose form
 * leaves the decimals open, skip both steps and are formatted directly.
 */
#include "platform/base/Numbers.h"

namespace {

// Takes the digits of a number without its decimal point.
std::string Arrange(bool negative, std::string digits, int decimals, const NumberForm& form) {
    std::size_t least = static_cast<std::size_t>(form.leastDigits + decimals);
    if (digits.size() < least) digits.insert(0, least - digits.size(), '0');
    int point = static_cast<int>(digits.size()) - decimals;
    NumberSigns signs = CurNumberSigns();
    if (decimals) digits.insert(point, 1, signs.point);
    // From right to left, so that a sign set earlier doesn't shift the places still to come.
    if (form.grouped)
        for (int at = point - 3; at > 0; at -= 3) digits.insert(at, 1, signs.group);
    // -0.04 with one decimal has become 0.0, which takes no minus.
    bool isZero = digits.find_first_not_of("0.,") == std::string::npos;
    return negative && !isZero ? "-" + digits : digits;
}

// The digits of value × 10^decimals, rounded to a whole number.
std::string RoundedDigits(double value, int precision, int decimals) {
    if (value >= std::pow(10.0, precision)) return fmt::format("{:.0f}", value) + std::string(decimals, '0');
    std::string text = fmt::format("{:.{}e}", value, precision - 1); // 1.234567e+02
    std::string digits = text[0] + text.substr(2, precision - 1);
    // How many of the digits stand before the cut. 0.35f with one decimal gives "3500000" and -1 +
    // 1 + 1 = 1: the 3 stays, the 5 after it rounds up, and the result "4" becomes 0.4.
    int kept = std::stoi(text.substr(text.find('e') + 1)) + 1 + decimals;
    if (kept < 0) return "0";
    if (kept >= precision) return digits + std::string(kept - precision, '0');
    std::uint64_t whole = kept ? std::stoull(digits.substr(0, kept)) : 0;
    return std::to_string(whole + (digits[kept] >= '5'));
}

}

std::string WholeToText(bool negative, std::uint64_t magnitude, const NumberForm& form) {
    int decimals = std::max(form.decimals, 0);
    return Arrange(negative, std::to_string(magnitude) + std::string(decimals, '0'), decimals, form);
}

std::string RealToText(double value, int precision, const NumberForm& form) {
    if (value == 0) value = 0; // no "-0"
    if (!std::isfinite(value) || form.decimals < 0) return fmt::format("{:.{}G}", value, precision);
    return Arrange(value < 0, RoundedDigits(std::abs(value), precision, form.decimals), form.decimals, form);
}
