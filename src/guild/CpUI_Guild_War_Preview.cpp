/*
 * Shows the parties of both sides and the flags each player has left. Guild::m_WarEnemyParty must
 * be set before Show(true), which reads it without asking.
 */
#include "guild/CpUI_Guild_War_Preview.h"

#include "guild/GuildWar.h"
#include "player/User.h"

REGISTER(CpUI_Guild_War_Preview)

void CpUI_Guild_War_Preview::Show(bool bShow) {
    constexpr int Parties = 3;
    if (!bShow) return Close(true);
    if (!Open()) return;
    const CBAUserInfo& enemy = *Guild::m_WarEnemyParty;
    m_This->m_cpSides->UpdateUI(enemy, Parties);
    Guild::ShowFlags(m_This->m_usAllyFlag, Guild::FindGuildUserFlag(ToText(User::data.chName)));
    Guild::ShowFlags(m_This->m_usEnemyFlag, Guild::FindWarGuildUserFlag(enemy.strName));
}
