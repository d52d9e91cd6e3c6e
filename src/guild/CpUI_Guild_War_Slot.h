#pragma once

#include "net/protocol/Guild.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "ui/commands/CpCmd.h"

// A guild in a ranking, of the guild war or of the guild raid, or the opponent in a war that was fought.
//
//     MakeRows<CpUI_Guild_War_Slot>(&m_CpUIListRank->Owner(), "Guild_War_Slot", m_aGuildRank);
//     for (int i = 0; i < std::ssize(m_aGuildRank); ++i)
//         m_aGuildRank[i]->SetButton(eCmd::GD_FindGuildRaid, i);
//
//     m_aGuildRank[nListIdx]->UpdateUI(*guild);

class CpUI_Guild_War_Slot : public Component {
public:
    void UpdateUI(const GUILD_RANK_DATA& guild);
    void UpdateUI(const GUILD_LOG_DATA& war);
    // Its command gets the row; Guild::SendGuildInfoFind(row->GuildName()) is what it does.
    void SetButton(eCmd command, int nRow);
    const std::string& GuildName() const { return m_strGuildName; }

    Ref<Picture> m_utRank; // of the first three
    Ref<Label> m_ulRank;   // from the fourth on
    Ref<Label> m_ulWinLose;
    Ref<Label> m_ulGuildName, m_ulLv;
    Ref<Object> m_goPoint; // what belongs to the guild's points
    Ref<Label> m_ulWarPoint;
    Ref<CpCmd> m_CmdInfo;
    FIELDS(m_utRank, m_ulRank, m_ulWinLose, m_ulGuildName, m_ulLv, m_goPoint, m_ulWarPoint, m_CmdInfo)

private:
    void ShowGuild(const Text<16>& szName, int nLv);

    std::string m_strGuildName;
};
