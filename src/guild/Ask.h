#pragma once

#include "guild/Guild.h"
#include "net/Ask.h"

// How the guild's files ask the server.

namespace Guild {

using Net::Ask, Net::AskNext, Net::SendOnce;

// In the name of the player's guild.
template <class Request> void AskForGuild(Request req = {}) {
    req.szGuildName = m_Guild.szName;
    Ask(req);
}
template <class Request> void SendOnceForGuild(Request req = {}) {
    req.szGuildName = m_Guild.szName;
    SendOnce(req);
}

}
