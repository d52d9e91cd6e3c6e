#pragma once

#include "battle/stage/Flow.h"
#include "net/Ask.h"

// What leads on from the battlefield: the next floor, the next party, or the way out.

namespace Stage {

// Holds the player until the answer is there. Whoever hears nothing goes home, where he can't ask for the
// same thing again.
template <class Request> void AskForWayOn(const Request& req) {
    if (!CpUI_Connecting::IsFor(Net::ReplyTo(MessageOf<Request>()))) Net::Ask(req);
    Await(eAnswer::WayOn);
}

}
