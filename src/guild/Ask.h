#pragma once

#include "guild/Guild.h"
#include "net/Net.h"
#include "ui/Connecting.h"

// How the guild's files ask the server: nothing else can be pressed until it answers.

namespace Guild {

template <class Request> void Ask(const Request& req) {
    Connecting::Show(true);
    Net::Send(req);
}
// In the name of the player's guild.
template <class Request> void AskForGuild(Request req = {}) {
    req.szGuildName = m_Guild.szName;
    Ask(req);
}

}
