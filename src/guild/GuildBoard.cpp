/*
 * Sends what the player writes, deletes or announces on the guild's board, and takes over the
 * server's replies. Each reply about posts brings the board anew: TakePosts replaces
 * m_ContentsList, and UpdateUI shows it. Nothing is changed here before the server has answered.
 */
#include "guild/GuildBoard.h"

#include "core/Def.h"
#include "guild/Ask.h"
#include "guild/CpUI_GuildBoard.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

using namespace GuildBoard;
using Guild::Ask, Guild::SendOnce;

// Whom the player has been asked about. Other posts may stand in the rows by the time he answers.
static std::optional<GUILDBOARD_DATA> m_Chosen;

// A new post may come without its time yet.
static void TakePosts(std::span<const GUILDBOARD_DATA> posts, bool bUndated) {
    // The list is replaced and not added to. Entries without a name are empty places in the reply
    // and are dropped; those without a time pass only if bUndated is set.
    m_ContentsList.clear();
    std::ranges::copy_if(posts, std::back_inserter(m_ContentsList), [=](const GUILDBOARD_DATA& post) {
        return !post.szName.Empty() && (bUndated || post.tLogTime != 0);
    });
    // Below the last of a full board there is room, too.
    if (m_ContentsList.size() >= Def::GUILD_BOARD_CONTENT_CNT) m_ContentsList.emplace_back();
}

void Cmd_GB_Open() {
    CpUI_GuildBoard::Show(true);
    // The window opens with the posts known so far, and the reply renews them.
    SendGuildBoardInfoReq();
}
void Cmd_GB_Close() { CpUI_GuildBoard::Show(false); }

void GuildBoard::SendGuildBoardInfoReq() { Ask(GUILD_BOARD_INFO_REQ_C_TO_S()); }
void GuildBoard::RecvGuildBoardInfoRes(const GUILD_BOARD_INFO_RES_S_TO_C& recv) {
    TakePosts(recv.aGuildBoardData, false);
    CpUI_GuildBoard::UpdateUI();
}

// Writing

void Cmd_GB_Writing() {
    Guild::GuildOpen(Guild::eUIGuild::Find);
    if (!CpUI_GuildBoard::IsShow()) return;
    const Ref<InputField>& input = CpUI_GuildBoard::m_This->m_InputContents;
    if (input->Text().empty()) return MsgBox::Notice(KW::Get("STR_Review12"));
    // A refused text is cleared away and not sent.
    if (CpUI_Post::IsRefused(input->Text())) return input->SetText("");
    GUILD_BOARD_WRITE_REQ_C_TO_S req;
    req.szContents = input->Text();
    SendOnce(req);
}

void GuildBoard::RecvGuildBoardWriteRes(const GUILD_BOARD_WRITE_RES_S_TO_C& recv) {
    TakePosts(recv.aGuildBoardData, true);
    // The text stays in the field until the server has taken it, and is cleared only if the
    // player's request is the one being answered.
    if (CpUI_GuildBoard::IsShow() && Net::IsAwaited()) CpUI_GuildBoard::m_This->m_InputContents->SetText("");
    CpUI_GuildBoard::UpdateUI();
}

// Deleting

void Cmd_GB_ClickDelete(int nIdx) {
    const GUILDBOARD_DATA* post = CpUI_GuildBoard::PostAt(nIdx);
    // An open box may be this very question, and m_Chosen must stay the post that it is about.
    if (!post || MsgBox::bShow()) return;
    m_Chosen = *post;
    MsgBox::Open(eMsgBoxType::TwoButton, KW::Get("STR_Review06"), "default", eCmd::GB_Delete,
                 eCmd::CloseMsgBox, KW::Get("HT_MESSAGE_8_7"), KW::Get("STR_CANCLE"));
}

void Cmd_GB_Delete() {
    if (!m_Chosen) return;
    GUILD_BOARD_DELETE_REQ_C_TO_S req;
    // Name and time together tell the server which post is meant; the row's number would not do
    // once the board has changed.
    req.szName = m_Chosen->szName;
    req.tLogTime = m_Chosen->tLogTime;
    SendOnce(req);
}

void GuildBoard::RecvGuildBoardDeleteRes(const GUILD_BOARD_DELETE_RES_S_TO_C& recv) {
    TakePosts(recv.aGuildBoardData, false);
    CpUI_GuildBoard::UpdateUI();
}

// The notice

void Cmd_GB_NoticeWriting() {
    // The command runs twice. With no box open it opens the input and names itself as the box's
    // command; when the player confirms, the box is there and its text is read and sent.
    if (!MsgBox::bShow()) {
        MsgBox::Open(eMsgBoxType::Input, KW::Get("STR_GUILD91"), "default", eCmd::GB_NoticeWriting,
                     eCmd::CloseMsgBox, "default", "default", "");
        return MsgBox::Input()->SetLimit(Def::GUILD_BOARD_NOTICE_LEN - 1);
    }
    std::string strNotice = MsgBox::GetStringLabel();
    if (CpUI_Post::IsRefused(strNotice)) return;
    GUILD_BOARD_NOTICE_REQ_C_TO_S req;
    req.szNotice = strNotice;
    SendOnce(req);
}

void GuildBoard::RecvGuildBoardNoticeRes(const GUILD_BOARD_NOTICE_RES_S_TO_C& recv) {
    // Kept with the guild's data, where the server's wording replaces the old notice.
    Guild::m_Guild.szBoardNotice = recv.szNotice;
    CpUI_GuildBoard::UpdateUI();
}
