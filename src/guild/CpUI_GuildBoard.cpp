/*
 * Shows the guild's board from two sources, the notice in Guild::m_Guild and the posts in
 * GuildBoard::m_ContentsList. Show opens the window with what is there, and UpdateUI draws it
 * again when either has changed. The list fills its rows through the callback set in OnCreated,
 * and each row works out whether the player may delete its post.
 */
#include "guild/CpUI_GuildBoard.h"

#include "core/Def.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "guild/CpUI_Guild_Info_Item.h"
#include "guild/Guild.h"
#include "guild/GuildBoard.h"
#include "player/User.h"
#include "ui/Rows.h"

REGISTER(CpUI_GuildBoard_Item)
REGISTER(CpUI_GuildBoard)

using enum eGuildGrade;

// His own posts, and those of who stands below him in the guild; a master even his own rank's.
static bool MayDelete(const GUILDBOARD_DATA& post) {
    switch (Guild::GetGuildGrade()) {
    case eGD_Master: return true;
    case eGD_ViceMaster:
        // A vice-master's own post, or that of another one, has a smaller grade and falls through
        // to the comparison of names.
        if (post.nGrade >= static_cast<int>(eGD_NewMember)) return true;
        [[fallthrough]];
    default: return post.szName == User::data.chName;
    }
}

void CpUI_GuildBoard::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (!Open()) return;
    UpdateUI();
    m_This->m_goEmpty->SetActive(false); // before the server has answered, nobody knows
}

void CpUI_GuildBoard::OnCreated() {
    MakeRows<CpUI_GuildBoard_Item>(&m_CpUIList->Owner(), "GuildBoard_Item", m_aGuildBoardItem);
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_GuildBoard_Item>& row = m_aGuildBoardItem[nListIdx];
        // Scrolling reuses the eight rows, so UpdateUI has to set everything a row shows.
        if (auto* post = EntryFor(row, GuildBoard::m_ContentsList, nDataIdx)) row->UpdateUI(*post);
    };
    m_InputContents->SetLimit(Def::GUILD_BOARD_CONTENT_LEN - 1);
    m_InputContents->SetPlaceholder(KW::Get("STR_Review12"));
}

void CpUI_GuildBoard::UpdateUI() {
    if (!m_This) return;
    Utility::SetTextWithFont(m_This->m_ulNotice, ToText(Guild::m_Guild.szBoardNotice), false);
    m_This->m_goBtnNotice->SetActive(Guild::GetGuildGrade() == eGD_Master);
    m_This->m_goEmpty->SetActive(GuildBoard::m_ContentsList.empty());
    m_This->m_CpUIList->ShowFromStart(static_cast<int>(GuildBoard::m_ContentsList.size()));
}

const GUILDBOARD_DATA* CpUI_GuildBoard::PostAt(int nRow) {
    return m_This ? EntryOf(m_This->m_CpUIList, nRow, GuildBoard::m_ContentsList) : nullptr;
}

void CpUI_GuildBoard_Item::UpdateUI(const GUILDBOARD_DATA& post) {
    // A post with level 0 counts as empty and hides its row.
    SetActive(post.byLv > 0);
    m_Post->UpdateUI(post, MayDelete(post));
    CpUI_Guild_Info_Item::ShowMark(m_usGrade, post.nGrade);
}
