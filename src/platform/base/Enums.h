#pragma once

#include "platform/base/Errors.h"

// Names of enumeration members, for templates, logs and tests. Members from 0 to 63 are known.

template <auto Value> constexpr std::string_view MemberName() {
    constexpr std::string_view text = __PRETTY_FUNCTION__;
    constexpr std::size_t begin = text.find("Value = ") + 8;
    constexpr std::size_t end = text.find_first_of(";]", begin);
    constexpr std::string_view member = text.substr(begin, end - begin);
    if (member.starts_with('(')) return {}; // a number that no member has
    return member.substr(member.rfind(':') + 1);
}

template <class E> constexpr auto EnumNames = []<std::size_t... I>(std::index_sequence<I...>) {
    return std::array<std::string_view, sizeof...(I)>{MemberName<static_cast<E>(I)>()...};
}
(std::make_index_sequence<64>());

template <class E> std::string_view NameOf(E value) {
    auto at = static_cast<std::size_t>(value);
    return at < EnumNames<E>.size() ? EnumNames<E>[at] : std::string_view();
}

// False for a name that no member has.
template <class E> bool FromName(std::string_view name, E& value) {
    auto found = std::find(EnumNames<E>.begin(), EnumNames<E>.end(), name);
    if (name.empty() || found == EnumNames<E>.end()) return false;
    value = static_cast<E>(found - EnumNames<E>.begin());
    return true;
}
