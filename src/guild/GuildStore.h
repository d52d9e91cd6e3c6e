#pragma once

// What members buy with what they did for the guild.

namespace Guild {

void GuildStoreOpen(bool bShow);

}
