/*
 * Turns the fights in Guild::m_aGuildWarLogData into sentences seen from the player's side. Show
 * decides between the empty note and the list, and the list's callback fetches the fight for a row
 * and has the slot write it.
 */
#include "guild/CpUI_Guild_War_Log.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "guild/GuildWar.h"
#include "ui/CpTweenCmd.h"
#include "ui/Rows.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_Guild_War_Log_Slot)
REGISTER(CpUI_Guild_War_Log)

// The log names the guild that was attacked, and the player reads first of his own side.
void CpUI_Guild_War_Log_Slot::UpdateUI(const GUILD_LOG_DATA& fight) {
    // The named guild was attacked, so another name than the player's means that his guild did the
    // attacking.
    bool bAttack = fight.szGuildName != Guild::m_Guild.szName;
    std::string strOwn = ToText(fight.szAttackName), strOther = ToText(fight.szDeffenseName);
    // After this strOwn is the player's side in either case. If B attacks our A, the log has B
    // first, and the swap puts A in front for the text.
    if (!bAttack) std::swap(strOwn, strOther);
    // Four texts: attack or defense, each with flags taken or none. The number of flags is handed
    // to Format in all four.
    std::string_view strText = bAttack ? fight.byStealFlag ? "STR_GUILDWAR_MSG03" : "STR_GUILDWAR_MSG08"
                               : fight.byStealFlag ? "STR_GUILDWAR_MSG06"
                                                   : "STR_GUILDWAR_MSG07";
    CpTweenCmd::Texture(m_utBackPanel, "UITexture_Etc",
                        bAttack ? "Img_guildbattle_ATK" : "Img_guildbattle_DEF");
    m_ulAttackDefense->SetText(KW::Get(bAttack ? "STR_GUILDWAR14" : "STR_GUILDWAR15"));
    Utility::SetTextWithFont(m_ulBattleMsg,
                             Format(KW::Get(strText), strOwn, strOther, int(fight.byStealFlag)));
}

void CpUI_Guild_War_Log::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    // Set at each opening, since the log may have been empty the last time and not now.
    m_This->m_goEmpty->SetActive(Guild::m_aGuildWarLogData.empty());
    m_This->m_CpUIList->ShowFromStart(static_cast<int>(Guild::m_aGuildWarLogData.size()));
}

void CpUI_Guild_War_Log::OnCreated() {
    MakeRows<CpUI_Guild_War_Log_Slot>(&m_CpUIList->Owner(), "Guild_War_Log_Slot", m_aGuildWarLog);
    m_CpUIList->Init();
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        if (auto* fight = EntryFor(m_aGuildWarLog[nListIdx], Guild::m_aGuildWarLogData, nDataIdx))
            m_aGuildWarLog[nListIdx]->UpdateUI(*fight);
    };
}

void Cmd_GD_Log_Close() { CpUI_Guild_War_Log::Show(false); }
