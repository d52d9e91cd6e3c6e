#pragma once

#include "net/protocol/NetResult.h"
#include "net/protocol/Packet.h"
#include "practice/Account.h"

// What the practice server says to the game's messages. Each feature has a file in answers/ with a list like
// this one. An answer takes the record of the request and returns the record that goes back:
//
//     static const Answers answers{
//         [](const DELETE_NOTE_REQ_C_TO_S& req) {
//             std::erase_if(notes->received, [&](auto& note) { return note.time == req.tTime; });
//             return DELETE_NOTE_RES_S_TO_C{.time = req.tTime};
//         },
//     };
//
// Where several records go back, or one of several kinds, it returns Replies{first, second}, and nothing
// where the game waits for none. What the server says by itself goes through Server.h.
//
// Several features may answer one message, as all do that have something to tell at the login. Their replies
// follow the numbers of their messages.

struct Replies : List<PACKET> {
    template <class... Records> Replies(const Records&... records) { (emplace_back(records), ...); }
};

// The reply with nothing but the reason why not.
template <class Reply> Reply Refused(NET_RESULT result) {
    Reply res;
    res.nResult = static_cast<int>(result);
    return res;
}

// For a record that travels as several messages, the one that is answered:
//
//     On(MSGT_GUILD::_GUILD_FRIST_CONNECT_INFO_REQ_C_TO_S, [](const GUILD_INFO_REQ_C_TO_S& req) { … })
template <class Function> struct AnswerOn {
    Message message;
    Function function;
};
template <class Function> AnswerOn<Function> On(Message message, Function function) {
    return {message, function};
}

class Answers {
public:
    template <class... Functions> explicit Answers(Functions... functions) { (Add(functions), ...); }
    // To the next request. One that nobody answers is logged with its name. Whatever can be refused is, if
    // that is wanted, and then nothing happens.
    static Replies To(const PACKET& request, bool isRefused = false);

private:
    using Answer = std::function<Replies(const PACKET& request, bool isRefused)>;
    static std::multimap<Message, Answer>& All();

    template <class Function> static void Add(Function function) {
        Add(&Function::operator(), function, std::nullopt);
    }
    template <class Function> static void Add(AnswerOn<Function> answer) {
        Add(&Function::operator(), answer.function, answer.message);
    }
    template <class Function, class Reply, class Request>
    static void Add(Reply (Function::*)(const Request&) const, Function function,
                    std::optional<Message> message) {
        auto answer = [=](const PACKET& request, [[maybe_unused]] bool isRefused) -> Replies {
            if constexpr (requires(Reply reply) { reply.nResult; })
                if (isRefused) return Refused<Reply>(NET_RESULT::RES_FAILED);
            auto req = request.As<Request>();
            if constexpr (std::derived_from<Request, ClientRequest>) Account::Meet(std::string(req.c.szName));
            if constexpr (std::is_void_v<Reply>)
                return function(req), Replies();
            else
                return function(req);
        };
        All().emplace(message ? *message : MessageOf<Request>(), answer);
    }
};
