#pragma once

#include <ranges>

// Puts a list in order. Equal entries keep their places, and a comparison that contradicts itself or fails
// loses nobody: every entry is still there, in some order or the old one.
//
//     Sort(User::Item, [](auto& a, auto& b) { return a->nGrade <=> b->nGrade; });
//
// The comparison gives a negative value when its first entry comes first; nothing else moves an entry
// forward.

template <std::ranges::random_access_range Entries, class Compare>
void Sort(Entries& entries, const Compare& compare) {
    using Entry = std::ranges::range_value_t<Entries>;
    static_assert(!std::same_as<decltype(compare(entries[0], entries[0])), bool>,
                  "compare by a number or by <=>, not by a yes or no");

    // Only pointers move until the order is complete.
    std::vector<Entry*> order, merged;
    for (Entry& entry : entries) order.push_back(&entry);
    merged.resize(order.size());
    for (std::size_t run = 1; run < order.size(); run *= 2) {
        for (std::size_t begin = 0; begin < order.size(); begin += 2 * run) {
            std::size_t middle = std::min(begin + run, order.size());
            std::size_t end = std::min(middle + run, order.size());
            std::size_t left = begin, right = middle;
            for (std::size_t at = begin; at < end; ++at) {
                bool takeRight = left == middle || (right < end && compare(*order[right], *order[left]) < 0);
                merged[at] = order[takeRight ? right++ : left++];
            }
        }
        order.swap(merged);
    }

    std::vector<Entry> sorted;
    sorted.reserve(order.size());
    for (Entry* entry : order) sorted.push_back(std::move(*entry));
    std::ranges::move(sorted, std::ranges::begin(entries));
}
