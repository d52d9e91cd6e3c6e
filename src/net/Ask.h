#pragma once

#include "net/Net.h"
#include "ui/Connecting.h"

// How the game asks a server for what the player waits for: nothing else can be pressed until the reply
// comes, for ten seconds unless he has paid. Its row hides the waiting indicator again:
//
//     Net::Ask(GUILD_BOARD_INFO_REQ_C_TO_S());
//
// The reply opens a screen only for who still stands where he has asked. For all others it brings what is
// new:
//
//     if (Net::IsAwaited()) UIMgr::Show(eUI::BattleRecord);

namespace Net {

// While a reply is handled: whether the player still waits for it, and whether it is this one.
bool IsAwaited();
bool IsHandled(Message reply);
// Whether it answers what was sent by SendOnce or one of its sisters. Otherwise the server says it by itself.
bool IsAnswer();

template <class Request> void Ask(const Request& req, Message message = MessageOf<Request>()) {
    CpUI_Connecting::WaitFor(ReplyTo(message));
    Send(req, message);
}
// The next question on the way to what he waits for. Whoever has gone on isn't stopped by it.
template <class Request> void AskNext(const Request& req, Message message = MessageOf<Request>()) {
    IsAwaited() ? Ask(req, message) : Send(req, message);
}

}
