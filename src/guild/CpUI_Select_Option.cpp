/*
 * Offers grades from the player's own downward and hands the chosen one to the caller's function.
 * The choice and the function are static, so they outlive the window, which closes before a master
 * has answered the question.
 */
#include "guild/CpUI_Select_Option.h"

#include "guild/Guild.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_Select_Option)

using enum eGuildGrade;

static int OwnGrade() {
    Shared<GUILD_MEMBER_DATA> player = Guild::GetMyGuildInfo();
    // Who isn't found in the member list counts as a new member.
    return player ? player->nGrade : static_cast<int>(eGD_NewMember);
}

void CpUI_Select_Option::Show(CallFunc func) {
    // A second call must not replace the function of the choice that is still open.
    if (m_This) return;
    // Forgets the last choice, or it could be handed on without a new one.
    m_nGrade.reset();
    m_CallFunc = std::move(func);
    Open();
}

void CpUI_Select_Option::OnCreated() {
    constexpr float Distance = 80;
    int nOwn = OwnGrade();
    // A smaller number is a higher grade, so starting at the player's own leaves out those above
    // him.
    for (int nGrade = nOwn; nGrade < static_cast<int>(m_Button.size()); ++nGrade) {
        Option& option = m_Button[nGrade];
        option.m_Btn->SetActive(true);
        // The own grade stands at 0 and the next ones 80 lower each. For a vice-master, grade 1,
        // member is at -80 and the frame below loses 80 for the missing master.
        option.m_Btn->Owner().SetY(static_cast<float>(nOwn - nGrade) * Distance);
        option.m_Btn->onClick = [nGrade] { Choose(nGrade); };
        option.m_texture->SetActive(nGrade == nOwn);
    }
    m_usFrame->SetHeight(static_cast<float>(m_usFrame->Height()) - static_cast<float>(nOwn) * Distance);
}

void CpUI_Select_Option::Choose(int nGrade) {
    m_nGrade = nGrade;
    Close(true);
    // Others than the master get no question; their choice goes out at once.
    if (OwnGrade() != static_cast<int>(eGD_Master)) return MsgBtnCallFunc();

    if (nGrade == static_cast<int>(eGD_ViceMaster) && !Guild::ViceMasterCheck())
        return MsgBox::Notice(KW::Get("STR_MSG_GUILD71"));
    // Indexed by grade, so the order must match the buttons'.
    constexpr std::string_view questions[] = {"STR_MSG_GUILD22", "STR_MSG_GUILD69", "STR_MSG_GUILD70"};
    MsgBox::Open(eMsgBoxType::TwoButton, KW::Get(questions[nGrade]), KW::Get("STR_MSG_GUILD67"),
                 eCmd::Vertical_Option_Send);
}

void CpUI_Select_Option::MsgBtnCallFunc() {
    if (m_CallFunc && m_nGrade) m_CallFunc(*m_nGrade);
}

void Cmd_GD_Option_Close() { CpUI_Select_Option::ActiveOff(); }
