/*
 * Shows the damage done to the guild's boss and lets a touch lead back; the record needs a guild,
 * the way out doesn't.
 */
#include "rewards/result/GuildRaid.h"

#include "battle/stage/Director.h"
#include "guild/Guild.h"
#include "guild/GuildRaid.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/result/Result.h"

REGISTER(CpUI_GuildRaidResult)

void CpUI_GuildRaidResult::UpdateUI() {
    constexpr int ToGuildRaid = 7;
    Result::ShowTitle(m_utGuildRaid_text, "Img_EB_BattleResults_Title");
    CpUI_Reward::m_This->m_upTouchScreen->Show(eCmd::SC_ButtonCombine, {ToGuildRaid, 0});
    // Whoever has left the guild meanwhile has no record.
    bool bMember = static_cast<bool>(Guild::GetMyGuildInfo());
    m_ulGuildRaidRecord->SetText(bMember ? ToText(Stage::m_nAllyAccuDamage, "n0") : "");
    // Only more than the top score is a new record, and the score itself isn't changed here.
    m_usGuildNewRecord->SetActive(bMember && Guild::m_nGuildRaidTopScore < Stage::m_nAllyAccuDamage);
}
