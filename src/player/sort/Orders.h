#pragma once

#include "player/sort/InvenSort.h"

// What every order of heroes, items and cards is made of: keys that decide one after the other. Below 0: lhs
// comes first.

inline int HigherFirst(auto lhs, auto rhs) { return (lhs < rhs) - (lhs > rhs); }

template <class T> using SortKey = int (*)(const T& lhs, const T& rhs);
template <auto key, class T> int Reversed(const T& lhs, const T& rhs) { return key(rhs, lhs); }

template <class T> struct SortOrder { List<SortKey<T>> high, low; };
// Orders stand by their number in settings. The last one is for numbers that mean nothing.
template <class T, std::size_t N> const SortOrder<T>& OrderAt(const SortOrder<T> (&orders)[N], auto key) {
    return orders[std::min(static_cast<std::size_t>(key), N - 1)];
}

// Things without a row of their table are empty places and come last. What no key decides goes by kind, and
// the newer serial first.
template <class T>
int Compare(const SortOrder<T>& order, eHighLow direction, const Shared<T>& lhs, const Shared<T>& rhs) {
    int valid = HigherFirst(lhs->IsValid(), rhs->IsValid());
    if (valid != 0 || !lhs->IsValid()) return valid;
    for (SortKey<T> decides : direction == eHighLow::High ? order.high : order.low)
        if (int decision = decides(*lhs, *rhs)) return decision;
    auto record = [](const T& thing) -> auto& {
        if constexpr (requires { thing.data; })
            return thing.data;
        else
            return thing.m_Data;
    };
    const auto &l = record(*lhs), &r = record(*rhs);
    if (int kind = HigherFirst(r.wIdx, l.wIdx)) return kind;
    return HigherFirst(l.Serial, r.Serial);
}
