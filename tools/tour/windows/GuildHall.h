#pragma once

#include "guild/CpUI_LobbyGuild.h"
#include "tour/Windows.h"

// From the town into the hall of the player's guild, and to what stands there.
inline void EnterGuildHall() {
    Press(eCmd::GD_Open);
    Await(CpUI_LobbyGuild::IsShow);
}
inline void EnterGuildHall(eCmd place) {
    EnterGuildHall();
    Press(place);
}

// Into a battle with somebody of the other guild, once there is one.
void EnterGuildWar();
