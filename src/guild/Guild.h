#pragma once

#include "data/tables/StoreTbl.h"
#include "net/protocol/Guild.h"
#include "platform/base/Shared.h"

// The guild that the player has joined.

namespace Guild {

inline GUILD_DATA m_Guild; // nSeq 0: none
inline bool m_bGuildLoading = false;

// What the guild store sells.
inline List<Row<CStoreData>> m_aStoreData;

// The player among the members; none without a guild.
Shared<GUILD_MEMBER_DATA> GetMyGuildInfo();
// Whether there is room for another vice-master.
bool ViceMasterCheck();

void Show(bool bShow, int nState, bool bDestroyImmediately);
void GuildManagerShow(bool bShow, int nState, bool bDestroyImmediately);
void GuildStoreOpen(bool bShow);
void GuildSkillOpen(bool bShow);
void GuildWarOpen(bool bShow, int nValue);
void GuildRaidOpen(bool bShow, int nValue);
void GuildWarInfoOpen(bool bShow);

}
