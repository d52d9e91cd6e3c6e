/*
 * Shows one line of the chat in a strip that fits its text. Show fills it, and each new line sets
 * the end time anew; OnUpdate closes it when that time has come or the chat's window is open.
 */
#include "social/CpUI_ChattingMini.h"

#include "arena/BattleArena.h"
#include "core/Utility.h"
#include "platform/tasks/Clock.h"
#include "social/CpUI_Chatting.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_ChattingMini)

void CpUI_ChattingMini::Show(const CChatting& chatting) {
    if (Open()) m_This->UpdateUI(chatting);
}

void CpUI_ChattingMini::UpdateUI(const CChatting& chatting) {
    constexpr float Seconds = 3;
    m_fEndTime = Clock::Time() + Seconds;
    bool bFound = static_cast<bool>(chatting.GetFound());
    m_ulChatMsg->SetTint(bFound ? Color::FromHex(0xCEF279) : chatting.TextColor());
    Utility::SetTextWithFont(m_ulChatMsg, chatting.Text("[D1B2FF]"), !chatting.IsSaid());
    constexpr float Margin = 14, HalfBadge = 15;
    // The text must be set by now, as its size gives that of the strip. For a said text 100 wide,
    // fWidth is 30 + 100 + 28 = 158, the badge stands at 15 - 72 = -57 and the text at 44 - 79 =
    // -35.
    float fBadge = chatting.IsSaid() ? 2 * HalfBadge : 0;
    float fWidth = fBadge + static_cast<float>(m_ulChatMsg->Width()) + 2 * Margin;
    m_BG->SetWidth(fWidth);
    m_BG->SetHeight(static_cast<float>(m_ulChatMsg->Height()) + Margin);
    m_usGrade->Owner().SetX(HalfBadge + (Margin - fWidth) / 2);
    m_ulChatMsg->Owner().SetX(fBadge + Margin - fWidth / 2);
    m_usGrade->SetActive(chatting.IsSaid());
    if (chatting.IsSaid())
        CpTweenCmd::Texture(m_usGrade, "UITexture_Icon_Rank",
                            BattleArena::GetArenaClassSpriteName(chatting.m_eClass));
}

void CpUI_ChattingMini::OnUpdate() {
    if (Clock::Time() >= m_fEndTime || CpUI_Chatting::IsShow()) Close();
}
