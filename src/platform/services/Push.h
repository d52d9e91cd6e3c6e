#pragma once

// Messages that reach the phone while the game is closed. The game server sends them to the token that this
// phone has been given.

namespace Push {

using Listener = std::function<void(const std::string& text)>;
void Subscribe(Listener token, Listener messageSender);

// The service gives the phone a token; a message arrives. Only tests make this happen.
void GiveToken(std::string token);
void Arrive(std::string sender);

}
