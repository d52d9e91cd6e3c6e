#pragma once

#include "battle/stage/Flow.h"
#include "net/Net.h"

// What leads on from the battlefield: the next floor, the next party, or the way out.

namespace Stage {

// It is asked for once, and again with each new line.
template <class Request> void AskForWayOn(const Request& req, eAnswer answer = eAnswer::Fight) {
    const Message reply = Net::ReplyTo(MessageOf<Request>());
    if (!IsAwaited(reply)) Net::SendKept(PACKET(req), reply);
    Await(answer, reply);
}

}
