#pragma once

// What a feature knows of the player's way into a fight: the stage, the floor, the room that he has chosen.
// The request to enter is made of it, so whoever comes back to a screen that leads there finds it as he left
// it, whatever he has looked at since. It stands beside what chooses it:
//
//     static const Remembers remembers{WantedSys::m_WantedTbl};

class Remembers {
public:
    using BringBack = std::function<void()>;

    template <class... T> explicit Remembers(T&... chosen) {
        Add([&chosen...] {
            return [&chosen..., kept = std::tuple(chosen...)] { std::tie(chosen...) = kept; };
        });
    }
    // Gives what brings all of it back as it is now.
    static BringBack All();

private:
    static void Add(std::function<BringBack()> keep);
};
