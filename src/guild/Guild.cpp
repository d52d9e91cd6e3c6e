#include "guild/Guild.h"

#include "player/User.h"

static Shared<GUILD_MEMBER_DATA> FindMember(std::string_view strName) {
    auto found = std::ranges::find_if(Guild::m_MemberList, [&](const Shared<GUILD_MEMBER_DATA>& member) {
        return ToText(member->szName) == strName;
    });
    return found == Guild::m_MemberList.end() ? nullptr : *found;
}

Shared<GUILD_MEMBER_DATA> Guild::GetMyGuildInfo() { return FindMember(User::GameID); }
bool Guild::IsMyGuild(std::string_view strName) { return static_cast<bool>(FindMember(strName)); }
