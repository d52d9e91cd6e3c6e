#pragma once

#include "platform/Prelude.h"

// What the other players say in the chats, in the language of this machine, which is the player's.

namespace Talk {

inline constexpr std::size_t Speakers = 3; // take turns in each of them

// They come in their order and begin anew after the last one.
std::string_view InChannel(std::size_t turn);
std::string_view InGuild(std::size_t turn);
// From the makers of the game.
std::string_view News(std::size_t turn);

}
