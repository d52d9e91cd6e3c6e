#pragma once

// Where the members of a real-time raid wait for each other. Whoever closes it in the lobby leaves the raid.

namespace RaidWating {

void Show(bool bShow);
// Everybody is there: five seconds to the battle.
void StartCount();
// A panel that no button opens yet, for friends can't be invited.
void InviteFriend_Open();
void InviteFriend_Close();

}
