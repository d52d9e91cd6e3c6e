#include "practice/Answers.h"

std::map<Message, Answers::Answer>& Answers::All() {
    static std::map<Message, Answer> all;
    return all;
}

Replies Answers::To(const PACKET& request) {
    auto found = All().find(request.What());
    if (found != All().end()) return found->second(request);
    Log::Warn(fmt::format("The practice server has no answer to {}", NameOf(request.What())));
    return {};
}
