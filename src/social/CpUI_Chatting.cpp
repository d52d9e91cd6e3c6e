/*
 * Shows the chat's lines in three panes and turns a tap on a line into a menu about its sender or
 * a look at what was found. A pane reads the lists of Chatting directly: Show points it at one of
 * them, and from then on its OnUpdate compares counts to notice changes. Tab, mode and list type
 * are plain state that UpdateUI lays out, so whoever changes them calls it afterwards. The
 * commands at the end turn a row into a line with LineAt; Choose keeps the sender's name for the
 * commands of the menu.
 */
#include "social/CpUI_Chatting.h"

#include "arena/BattleArena.h"
#include "core/Def.h"
#include "core/Utility.h"
#include "crafting/CpResetItemOption.h"
#include "data/KW.h"
#include "data/RowMap.h"
#include "lobby/Book.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "social/Chatting.h"
#include "social/Friend.h"
#include "tooltips/TooltipItem.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"
#include "ui/TimeAgo.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_ChatList)
REGISTER(CpUI_ChatPane)
REGISTER(CpUI_Chatting)

// A row

void CpUI_ChatList::UpdateUI(const CChatting& chat) {
    constexpr float Left = -580, BesideBadge = -550;
    m_ulChatMsg->SetTint(chat.TextColor());
    Utility::SetTextWithFont(m_ulChatMsg, chat.Text(), !chat.IsSaid());
    m_ulChatMsg->Owner().SetX(chat.IsSaid() ? BesideBadge : Left);

    // The row with m_nChatLine 2 goes without badge and time, yet keeps the indent, so that its
    // text stands below that of the row before.
    bool bBadge = chat.IsSaid() && chat.m_nChatLine != 2;
    m_usGrade->SetActive(bBadge);
    // Rows are used again for other lines, so the texture is set only when the class differs from
    // the last one. The exchange stands behind bBadge: a row without a badge leaves m_eClass
    // alone, and it goes on naming the class that was set last.
    if (bBadge && std::exchange(m_eClass, chat.m_eClass) != chat.m_eClass)
        CpTweenCmd::Texture(m_usGrade, "UITexture_Icon_Rank", BattleArena::GetArenaClassSpriteName(m_eClass));

    constexpr AgoTexts texts{"STR_GUILD100", "STR_GUILD99", "STR_GUILD98", "STR_GUILD97", "STR_GUILD101"};
    bool bTime = chat.m_eType == eChatting::Guild && chat.m_nChatLine != 2;
    m_ulChatTime->SetText(bTime ? TimeAgo(chat.m_tTime, texts) : "");
}

// A part of the window

void CpUI_ChatPane::OnCreated() {
    MakeRows<CpUI_ChatList>(&m_CpUIList->Owner(), "ChatList", m_aChatList);
    // All panes build their rows from the same template; what a tap does comes from each pane's
    // own m_strCommand.
    for (const Ref<CpUI_ChatList>& row : m_aChatList)
        row->Owner().Get<CpCmd>()->SetCmd(CpCmd::GetCmdFromString(m_strCommand));
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_ChatList>& row = m_aChatList[nListIdx];
        if (auto* line = EntryFor(row, m_Lines->All(), nDataIdx)) row->UpdateUI(*line);
    };
}

// Only the address is kept, so the lines must live as long as the pane reads them. m_nGone is the
// state at this moment, from which OnUpdate counts on.
void CpUI_ChatPane::Show(const ChatLines& lines) {
    m_Lines = &lines;
    m_nGone = lines.Gone();
    m_goEmpty->SetActive(lines.All().empty());
    m_CpUIList->ShowFromEnd(static_cast<int>(lines.All().size()));
}

// Show has to come first, since m_Lines is null until then; CpUI_Chatting::UpdateUI calls it for
// all three panes, even for those it hides.
void CpUI_ChatPane::OnUpdate() {
    int nLines = static_cast<int>(m_Lines->All().size()), nGone = m_Lines->Gone() - m_nGone;
    // The size alone doesn't show each change: if one line drops out while another comes in, 100
    // lines are still 100, and only Gone() has moved.
    if (nGone == 0 && nLines == m_CpUIList->m_nItemCnt) return;
    // Catches up with Gone(): with 12 there and 10 here, nGone is 2 and m_nGone becomes 12, so the
    // same lines aren't counted again in the next update.
    m_nGone += nGone;
    m_goEmpty->SetActive(nLines == 0);
    m_CpUIList->GoOn(nLines, nGone);
}

const CChatting* CpUI_ChatPane::LineAt(int nRow) const { return EntryOf(m_CpUIList, nRow, m_Lines->All()); }

// The window

static constexpr float Behind = 50; // where a hero is looked at in front of it

void CpUI_Chatting::Show(bool bShow) {
    if (bShow == IsShow()) return;
    if (!bShow) {
        // What was looked at from here goes with it.
        CpResetItemOption::Show(false, CpResetItemOption::eUIType::Chatting, {});
        TooltipItem::Close(eTTSide::Right);
        // OnUpdate moves the window to exactly Behind or to the z of the plan, so the position
        // serves as a flag here.
        return Close(m_This->Owner().Position().z == Behind);
    }
    if (!Open()) return;
    m_This->m_eScreen = UIMgr::CurUIState();
    UpdateUI_ChannelInfo();
    m_This->SetAutoGuildBtn();
    m_This->UpdateUI();
}

void CpUI_Chatting::OnCreated() {
    m_InputMsg->SetLimit(Def::CHATTING_LEN - 1);
    m_InputMsg->SetPlaceholder(KW::Get("STR_CHAT_ENTERMESSAGE"));
}

bool CpUI_Chatting::IsInFront() {
    return IsShow() && UIMgr::CurUIState() != eUI::UnitProfile && UIMgr::CurUIState() != eUI::CharBoard;
}

// From a hero the player comes back to it, or goes on without it.
void CpUI_Chatting::OnUpdate() {
    // While a hero or his board is in front, m_eScreen isn't touched and still names the screen
    // from before. In the first update after that, z is still Behind: whoever went from Battle to
    // UnitProfile and back to Battle keeps the chat, and whoever lands on another screen finds it
    // closed. Once z is that of the plan again, screens can change without closing it.
    if (!IsInFront()) return Owner().SetZ(Behind);
    eUI before = std::exchange(m_eScreen, UIMgr::CurUIState());
    if (Owner().Position().z == Behind && before != m_eScreen) return Show(false);
    Owner().SetZ(Plan.vPos.z);
}

void CpUI_Chatting::UpdateUI_ChannelInfo() {
    if (m_This) m_This->m_BtnChannelText->SetText(Format(KW::Get("STR_CHAT_CHANNEL"), User::wChatChannel));
}

void CpUI_Chatting::SetAutoGuildBtn() {
    m_TabArray[eChatTab::Guild]->SetActive(Chatting::m_nGuildChannel != 0);
}

void CpUI_Chatting::UpdateUI() {
    // The menu belongs to a line of the list shown so far, which may be replaced below.
    RemoveMenu();
    bool bGuild = m_eChatTab == eChatTab::Guild, bMulti = m_eChatWndMode == eChatWndMode::Multi;
    bool bAlarm = m_eChatListType == eChatListType::Alarm;
    ShowTabs(m_TabArray, m_eChatTab);
    m_goChannelInfo->SetActive(!bGuild);
    m_goGuildChannelInfo->SetActive(bGuild);
    m_panel_normal->SetActive(bMulti);
    m_panel_total->SetActive(!bMulti);
    m_goBtn_OneToMulti->SetActive(!bGuild);
    m_title_Total->SetText(KW::Get(bAlarm ? "STR_CHATTING01" : "STR_CHATTING00"));

    const ChatLines& said = bGuild ? Chatting::m_GuildChatList : Chatting::m_ChatList;
    m_Chatting_Clipping_Normal->Show(said);
    m_Chatting_Clipping_Alarm->Show(Chatting::m_AlramChatList);
    m_Chatting_Clipping->Show(bAlarm ? Chatting::m_AlramChatList : said);
}

// m_eChatListType may keep its old value, as it counts only for the single pane, and
// ChangeChatMode sets it on the way there.
void CpUI_Chatting::PressNormal() {
    m_eChatTab = eChatTab::Normal;
    m_eChatWndMode = eChatWndMode::Multi;
    UpdateUI();
}

void CpUI_Chatting::PressGuild() {
    m_eChatTab = eChatTab::Guild;
    m_eChatWndMode = eChatWndMode::One;
    // Without this, a list type left at Alarm would put the finds of others under the guild's tab.
    m_eChatListType = eChatListType::Normal;
    UpdateUI();
}

void CpUI_Chatting::ChangeChatMode(eChatWndMode eMode, eChatListType eList) {
    RemoveMenu();
    // Asking for the mode that is already there closes the menu and nothing more; eList is ignored
    // then, as it is for Multi.
    if (eMode == m_eChatWndMode) return;
    m_eChatWndMode = eMode;
    if (eMode == eChatWndMode::One) m_eChatListType = eList;
    UpdateUI();
}

void CpUI_Chatting::OnSubmit() {
    if (m_InputMsg->Text().empty()) return;
    Chatting::SendChattingMsg(m_InputMsg->Text(),
                              m_eChatTab == eChatTab::Guild ? eChatting::Guild : eChatting::Defalut, 0);
    m_InputMsg->SetText("");
}

// The menu

void CpUI_Chatting::ShowMenu(const CChatting& line, const Ref<Object>& row) {
    constexpr float Lowest = -210, Highest = 210; // so that all of it can be seen
    m_UserMenu_Id->SetText(line.m_strID);
    // Row and menu have different parents, so the height goes through world coordinates. A row at
    // 300 gets its menu at 210, one at -250 at -210.
    float y = m_UserMenu->Parent()->ToLocal(row->WorldPosition()).y;
    m_UserMenu->SetPosition(
        {m_UserMenu->Position().x, std::clamp(y, Lowest, Highest), m_UserMenu->Position().z});
    // From a battle the player doesn't visit anybody.
    m_ulInfo->SetAlpha(UIMgr::CurUIState() == eUI::Battle ? 0.4f : 1);
    m_UserMenu->SetActive(true);
    m_buttonRemove->SetActive(true);
    // The window can be gone while this entry still exists, so the test looks at m_This first; the
    // action relies on that test.
    OverScreen::Add([] { return m_This && m_This->m_UserMenu->IsActive(); }, [] { m_This->RemoveMenu(); });
}

void CpUI_Chatting::RemoveMenu() {
    m_UserMenu->SetActive(false);
    m_buttonRemove->SetActive(false);
}

// Commands

static std::string m_strChosen; // whom the menu is about
static const Forgets forgets{[] { m_strChosen.clear(); }};

static void Choose(const CChatting* line, const Ref<Object>& row) {
    // Not for what nobody has said, nor for the second row of a long line.
    if (!line || line->m_strID.empty() || line->m_strID[0] == ' ') return;
    bool bOwn = line->m_strID == std::string(User::data.chName);
    if (bOwn || line->m_eType == eChatting::SystemAlram) return;
    // A copy of the name, not the line: the line may have dropped out of the list by the time an
    // entry of the menu is pressed.
    m_strChosen = line->m_strID;
    CpUI_Chatting::m_This->ShowMenu(*line, row);
}

static void ShowFound(const CChatting* line) {
    if (UIMgr::CurUIState() == eUI::Battle) return MsgBox::Notice(KW::Get("STR_CHATTING03"));
    // An empty row gives an empty find, so neither hero nor item is set and nothing opens. A hero
    // goes before an item, and cards have their page in the book.
    auto [item, unit] = line ? line->GetFound() : CChatting::Found();
    if (unit) return Book::ShowHero(0, unit);
    if (!item) return;
    if (item->itemType == eItemType::Card) return Book::ShowCard(0, item);
    // Static, so that the item outlives this call while the window shows it. The next look changes
    // only its m_Tbl.
    static Own<CItem> shown;
    shown->m_Tbl = item;
    CpResetItemOption::Show(true, CpResetItemOption::eUIType::Chatting, shown);
}

void Cmd_ShowChatting(int nShow) { Chatting::Show(nShow != 0); }

void Cmd_CT_Click_Normal(int nRow) {
    if (!CpUI_Chatting::m_This) return;
    const Ref<CpUI_ChatPane>& pane = CpUI_Chatting::m_This->m_Chatting_Clipping_Normal;
    Choose(pane->LineAt(nRow), pane->RowAt(nRow));
}

void Cmd_CT_Click_Alarm(int nRow) {
    if (CpUI_Chatting::m_This) ShowFound(CpUI_Chatting::m_This->m_Chatting_Clipping_Alarm->LineAt(nRow));
}

void Cmd_CT_Click_Total(int nRow) {
    if (!CpUI_Chatting::m_This) return;
    const Ref<CpUI_ChatPane>& pane = CpUI_Chatting::m_This->m_Chatting_Clipping;
    // The single pane shows either list, so the tap has to follow the same m_eChatListType by
    // which UpdateUI has filled it.
    if (CpUI_Chatting::m_This->m_eChatListType == eChatListType::Alarm)
        ShowFound(pane->LineAt(nRow));
    else
        Choose(pane->LineAt(nRow), pane->RowAt(nRow));
}

void Cmd_CT_Click_PopUp(int nEntry) {
    switch (eChatPopMenu(nEntry)) {
    case eChatPopMenu::Message: return Friend::ChatNoteShow(m_strChosen);
    case eChatPopMenu::Add: return Friend::SendInviteFriendReq(m_strChosen);
    case eChatPopMenu::Info:
        // Goes with the faded text in ShowMenu: in a battle this entry does nothing, and the chat
        // stays open.
        if (UIMgr::CurUIState() == eUI::Battle) return;
        Friend::SendChatUserReq(m_strChosen);
        Chatting::Show(false);
    }
}

void Cmd_CT_ChangeChatMode(int nMode, int nList) {
    if (CpUI_Chatting::m_This)
        CpUI_Chatting::m_This->ChangeChatMode(eChatWndMode(nMode), eChatListType(nList));
}
void Cmd_CT_Remove() {
    if (CpUI_Chatting::m_This) CpUI_Chatting::m_This->RemoveMenu();
}
