#pragma once

#include "practice/Answers.h"

// A beginner who is led by a sensible player: with what he has won he makes his party stronger before he goes
// on. All of it goes through the practice server's answers, as in the game.

template <class Reply, class Request> Reply Ask(const Request& req) {
    return Answers::To(PACKET(req)).front().template As<Reply>();
}

template <class Request> void Say(const Request& req) { Answers::To(PACKET(req)); }

// False when the server refuses.
template <class Reply, class Request> bool Does(const Request& req) { return Ask<Reply>(req).nResult == 0; }

namespace Beginner {

// The ways to grow, in the order in which he thinks of them
struct Way {
    std::string_view name;
    int (*go)(); // as far as he can; how often that was
    bool isLeftOut = false;
    int times = 0, gold = 0; // so far
};
std::span<Way> Ways();

void Grow();

}
