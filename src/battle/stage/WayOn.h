#pragma once

#include "battle/stage/Flow.h"
#include "net/Ask.h"

// What leads on from the battlefield: the next floor, the next party, or the way out.

namespace Stage {

// Holds the player until the answer is there, or for ten seconds. It is asked for once, and again with each
// new line.
template <class Request> void AskForWayOn(const Request& req, eAnswer answer = eAnswer::Fight) {
    const Message reply = Net::ReplyTo(MessageOf<Request>());
    if (!IsAwaited(reply)) Net::SendKept(PACKET(req), reply);
    CpUI_Connecting::WaitFor(reply);
    Await(answer, reply);
}

}
