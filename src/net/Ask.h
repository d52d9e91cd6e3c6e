#pragma once

#include "net/Net.h"
#include "ui/Connecting.h"

// How the game asks a server for what the player waits for: nothing else can be pressed until the reply
// comes, whose row hides the waiting indicator again:
//
//     Net::Ask(GUILD_BOARD_INFO_REQ_C_TO_S());

namespace Net {

template <class Request> void Ask(const Request& req, Message message = MessageOf<Request>()) {
    Connecting::Show(true);
    Send(req, message);
}
// For what uses something up, see SendOnce.
template <class Request> void AskOnce(const Request& req) {
    if (SendOnce(req)) Connecting::Show(true);
}

}
