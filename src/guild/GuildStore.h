#pragma once

// What members buy with the guild's coins. The more somebody has done for the guild, the more is open to him.

namespace Guild {

void GuildStoreOpen(bool bShow);
// The player has touched an article, and is asked whether he wants it.
void GuildStoreSelectSlot(int nRow);

}
