#pragma once

#include "practice/Answers.h"

// Lists in replies.

// As many as fit, from a place on; says how many those are.
template <class T, std::size_t N> int Fill(Array<T, N>& record, const List<T>& all, std::size_t from = 0) {
    std::size_t count = std::min(N, all.size() - std::min(from, all.size()));
    std::copy_n(all.begin() + static_cast<std::ptrdiff_t>(from), count, record.begin());
    return static_cast<int>(count);
}

// A whole list, in as many replies as it takes. The first one has the result, and the last one says that it
// is.
template <class Reply, class T, std::size_t N>
Replies Pages(Reply reply, Array<T, N> Reply::*entries, const List<T>& all) {
    Replies replies;
    for (std::size_t from = 0; !reply.byEnd; from += N) {
        reply.wCount = Fill(reply.*entries, all, from);
        reply.byEnd = from + N >= all.size();
        replies.emplace_back(reply);
        reply.nResult = 0;
    }
    return replies;
}

// Possessions come in steps of up to ten replies, and the game asks for each step.
template <class Reply, class T, std::size_t N>
Replies Step(int step, Array<T, N> Reply::*entries, const List<T>& all) {
    constexpr std::size_t RepliesAStep = 10;
    Replies replies;
    for (std::size_t sub = 0; sub < RepliesAStep; ++sub) {
        std::size_t from = (step * RepliesAStep + sub) * N;
        Reply reply;
        reply.byStep = step;
        reply.bySubStep = sub;
        reply.wCount = Fill(reply.*entries, all, from);
        reply.byEnd = from + N >= all.size();
        replies.emplace_back(reply);
        if (reply.byEnd) break;
    }
    return replies;
}
