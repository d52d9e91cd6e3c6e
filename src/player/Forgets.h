#pragma once

// What a feature knows of the player and must not keep for the next one. It stands in the feature's
// Replies.cpp, which bring it; User::Init has all of it done:
//
//     static const Forgets guild{[] { Guild::m_Guild = {}; }};

class Forgets {
public:
    explicit Forgets(void (*forget)());
    static void All();
};
