/*
 * Gathers one keeper per feature; All runs them and returns a single function that restores what
 * they kept.
 */
#include "ui/Remembers.h"

// Made on first use, so a static Remembers in another file can add to it during start-up.
static List<std::function<Remembers::BringBack()>>& Features() {
    static List<std::function<Remembers::BringBack()>> features;
    return features;
}

void Remembers::Add(std::function<BringBack()> keep) { Features().push_back(std::move(keep)); }

Remembers::BringBack Remembers::All() {
    List<BringBack> kept;
    for (const auto& keep : Features()) kept.push_back(keep());
    return [kept] {
        for (const BringBack& bringBack : kept) bringBack();
    };
}
