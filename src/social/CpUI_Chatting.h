#pragma once

#include "platform/ui/InputField.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "social/ChatLine.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The window of the chat. In the channel the player sees both what is said and what others have found, or one
// of them alone on the whole window; the guild talks on a tab of its own.

enum class eChatTab { Normal, Guild };
enum class eChatListType { Normal, Alarm };
enum class eChatWndMode { One, Multi };
enum class eChatPopMenu { Info, Add, Message };

class CpUI_ChatList : public Component {
public:
    void UpdateUI(const CChatting& chat);

    Ref<Label> m_ulChatMsg, m_ulChatTime; // how long ago the guild has talked
    Ref<Picture> m_usGrade;               // the sender's class in the arena
    FIELDS(m_ulChatMsg, m_ulChatTime, m_usGrade)

private:
    eBA_Class m_eClass{}; // whose badge it has
};

// A part of the window with lines that go on by themselves. Whoever reads the newest ones goes on with them;
// whoever has scrolled back isn't disturbed.
class CpUI_ChatPane : public Component {
public:
    // From the newest on.
    void Show(const ChatLines& lines);
    // None for an empty row.
    const CChatting* LineAt(int nRow) const;
    Ref<Object> RowAt(int nRow) const { return &m_aChatList[nRow]->Owner(); }

    void OnCreated() override;
    void OnUpdate() override;

    Ref<CpUIList> m_CpUIList;
    Ref<Object> m_goEmpty;    // says that there are no lines yet
    std::string m_strCommand; // of a tap on a line
    FIELDS(m_CpUIList, m_goEmpty, m_strCommand)

private:
    Array<Ref<CpUI_ChatList>, 17> m_aChatList;
    const ChatLines* m_Lines = nullptr;
    int m_nGone = 0;
};

class CpUI_Chatting : public Window<CpUI_Chatting> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Chatting", .vPos{0, 0, -80}, .bStays = true};

    static void Show(bool bShow);
    // A hero who was announced here is looked at in front of it, and so is his board.
    static bool IsInFront();
    // Nothing happens while it is closed.
    static void UpdateUI_ChannelInfo();
    // The button of the guild's channel is there as long as the player is in it.
    void SetAutoGuildBtn();

    void PressNormal();
    void PressGuild();
    void ChangeChatMode(eChatWndMode eMode, eChatListType eList);
    void OnSubmit();

    // What a player can do with another one, beside the line that he has touched.
    void ShowMenu(const CChatting& line, const Ref<Object>& row);
    void RemoveMenu();

    void OnCreated() override;
    void OnUpdate() override;

    eChatTab m_eChatTab = eChatTab::Normal;
    eChatWndMode m_eChatWndMode = eChatWndMode::Multi;
    eChatListType m_eChatListType = eChatListType::Normal; // of a list that is alone

    Ref<Object> m_panel_normal, m_panel_total; // both panes, or one list
    Ref<CpUI_ChatPane> m_Chatting_Clipping_Normal, m_Chatting_Clipping_Alarm, m_Chatting_Clipping;
    Ref<Label> m_title_Total;
    Ref<Object> m_goBtn_OneToMulti;
    Array<Ref<Sprite>, 2> m_TabArray; // by eChatTab
    Ref<Object> m_goChannelInfo, m_goGuildChannelInfo;
    Ref<Label> m_BtnChannelText;
    Ref<InputField> m_InputMsg;
    Ref<Object> m_UserMenu, m_buttonRemove;
    Ref<Label> m_UserMenu_Id, m_ulInfo;
    FIELDS(m_panel_normal, m_panel_total, m_Chatting_Clipping_Normal, m_Chatting_Clipping_Alarm,
           m_Chatting_Clipping, m_title_Total, m_goBtn_OneToMulti, m_TabArray, m_goChannelInfo,
           m_goGuildChannelInfo, m_BtnChannelText, m_InputMsg, m_UserMenu, m_buttonRemove, m_UserMenu_Id,
           m_ulInfo)
    OPERATIONS(PressNormal, PressGuild, OnSubmit)

private:
    void UpdateUI();

    eUI m_eScreen = eUI::CNT; // on which it was in front last
};
