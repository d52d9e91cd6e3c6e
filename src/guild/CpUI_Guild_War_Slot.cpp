/*
 * Draws one row for two kinds of data: a guild's place in a ranking, or the outcome of a past war.
 * Both UpdateUI set the name and level through ShowGuild, then switch on their own parts and
 * switch off the other's, so that a row can change from one kind to the other without leftovers.
 */
#include "guild/CpUI_Guild_War_Slot.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "guild/Guild.h"
#include "ui/Figures.h"
#include "world/RankingRows.h"

REGISTER(CpUI_Guild_War_Slot)

void CpUI_Guild_War_Slot::UpdateUI(const GUILD_RANK_DATA& guild) {
    ShowGuild(guild.szGuildName, guild.nLv);
    ShowRank(m_utRank, m_ulRank, guild.nRanking);
    m_ulWinLose->SetActive(false);
    m_goPoint->SetActive(true);
    Utility::SetTextWithFont(m_ulWarPoint, ToText(guild.nPoint, "n0"));
}

void CpUI_Guild_War_Slot::UpdateUI(const GUILD_LOG_DATA& war) {
    constexpr std::uint32_t Won = 0xFFA900, Lost = 0xAAAAAA;
    ShowGuild(war.szGuildName, war.nLv);
    m_utRank->SetActive(false);
    // The place is blanked by its text, the picture by hiding it.
    m_ulRank->SetText("");
    m_goPoint->SetActive(false);
    m_ulWinLose->SetActive(true);
    m_ulWinLose->SetTint(Color::FromHex(war.byWinLose ? Won : Lost));
    Utility::SetTextWithFont(m_ulWinLose,
                             KW::Get(war.byWinLose ? "STR_BATTLEINFO_VICTORY" : "HT_BATTLE_5_4"));
}

void CpUI_Guild_War_Slot::SetButton(eCmd command, int nRow) {
    m_CmdInfo->SetCmd(command);
    // The command gets the row's number and not a guild, so the button needs setting just once,
    // however often the row is filled.
    m_CmdInfo->Value[0] = nRow;
}

void CpUI_Guild_War_Slot::ShowGuild(const Text<16>& szName, int nLv) {
    constexpr std::uint32_t Own = 0xF6C865, Other = 0xFFFFFF;
    // Kept for GuildName(), by which a command finds the guild that the row shows at that moment.
    m_strGuildName = szName;
    Utility::SetTextWithFont(m_ulGuildName, m_strGuildName, false);
    m_ulGuildName->SetTint(Color::FromHex(szName == Guild::m_Guild.szName ? Own : Other));
    m_ulLv->SetText(AtLevel(nLv));
}
