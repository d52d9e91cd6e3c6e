#include "guild/Guild.h"

#include "player/User.h"

Shared<GUILD_MEMBER_DATA> Guild::GetMyGuildInfo() {
    auto own = std::ranges::find_if(m_MemberList, [](const Shared<GUILD_MEMBER_DATA>& member) {
        return ToText(member->szName) == User::GameID;
    });
    return own == m_MemberList.end() ? nullptr : *own;
}
