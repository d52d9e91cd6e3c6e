#pragma once

#include "net/protocol/Packet.h"
#include "practice/Player.h"

// What the practice server says to the game's messages. Each feature has a file in answers/ with a list like
// this one. An answer takes the record of the request and returns the record that goes back:
//
//     static const Answers notes{
//         [](const DELETE_NOTE_REQ_C_TO_S& req) {
//             std::erase_if(player.notes, [&](const NOTE_DATA_S& note) { return note.time == req.tTime; });
//             return DELETE_NOTE_RES_S_TO_C{.time = req.tTime};
//         },
//     };
//
// Where several records go back it returns Replies{PACKET(first), PACKET(second)}, and nothing where the game
// waits for none.

using Replies = List<PACKET>;

class Answers {
public:
    template <class... Functions> explicit Answers(Functions... functions) {
        (Add(functions, &Functions::operator()), ...);
    }
    // To the next request. One that nobody answers is logged with its name.
    static Replies To(const PACKET& request);

private:
    using Answer = std::function<Replies(const PACKET& request)>;
    static std::map<Message, Answer>& All();

    template <class Function, class Reply, class Request>
    static void Add(Function function, Reply (Function::*)(const Request&) const) {
        All()[MessageOf<Request>()] = [=](const PACKET& request) -> Replies {
            auto req = request.As<Request>();
            if constexpr (std::derived_from<Request, ClientRequest>) Meet(std::string(req.c.szName));
            if constexpr (std::is_void_v<Reply>)
                return function(req), Replies();
            else if constexpr (std::same_as<Reply, Replies>)
                return function(req);
            else
                return {PACKET(function(req))};
        };
    }
};
