#pragma once

#include <functional>

// What heroes wear and what lies in soul scrolls changes hands at once, before the server has heard of it.
// Whoever changes it looks first at what is there, so that a refusal puts it back:
//
//     Worn before;
//     … // the change
//     Net::SendShown(req, before.PutBack());

class Worn {
public:
    Worn(); // as it is now
    // To be called when the server refuses what has changed since, which is taken from how things are now. A
    // place that has changed again by then belongs to that change.
    std::function<void()> PutBack() const;

    // The place of a hero or a scroll, and what lies in it.
    using Place = std::pair<std::int64_t, int>;
    using Things = std::map<Place, std::int64_t>;

private:
    Things m_Things;
};
