#pragma once

#include "guild/Guild.h"
#include "net/Net.h"
#include "ui/Connecting.h"

// How the guild's files ask the server: nothing else can be pressed until it answers.

namespace Guild {

template <class Request> void Ask(const Request& req, Message message = MessageOf<Request>()) {
    Connecting::Show(true);
    Net::Send(req, message);
}
// For what has a reply of its own: never twice before that has come.
template <class Request> void AskOnce(const Request& req) {
    if (Net::SendOnce(req)) Connecting::Show(true);
}
// In the name of the player's guild.
template <class Request> void AskForGuild(Request req = {}) {
    req.szGuildName = m_Guild.szName;
    Ask(req);
}
template <class Request> void AskOnceForGuild(Request req = {}) {
    req.szGuildName = m_Guild.szName;
    AskOnce(req);
}

}
