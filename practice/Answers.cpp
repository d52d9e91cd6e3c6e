/*
 * Looks up every answer registered for a request's message, runs them all and joins their replies
 * into one list.
 */
#include "practice/Answers.h"

#include "platform/base/Sort.h"

std::multimap<Message, Answers::Answer>& Answers::All() {
    static std::multimap<Message, Answer> all;
    return all;
}

Replies Answers::To(const PACKET& request, bool isRefused) {
    auto [first, last] = All().equal_range(request.What());
    if (first == last)
        Log::Warn(fmt::format("The practice server has no answer to {}", NameOf(request.What())));
    List<Replies> answers;
    for (auto answer = first; answer != last; ++answer)
        if (Replies replies = answer->second(request, isRefused); !replies.empty())
            answers.push_back(std::move(replies));
    // Groups are ordered by their first reply, which is why empty ones were left out above. Within
    // a group the order of the answer stays.
    Sort(answers, [](auto& lhs, auto& rhs) { return lhs.front().What() <=> rhs.front().What(); });
    Replies all;
    for (Replies& replies : answers) std::ranges::move(replies, std::back_inserter(all));
    return all;
}
