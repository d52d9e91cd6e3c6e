/*
 * Opens the menu only while the lobby is the current screen and closes it at once otherwise; its
 * red dots and attendance boards are worked out afresh whenever it is shown or redrawn.
 */
#include "lobby/CpUI_LobbyPopupMenu.h"

#include "lobby/NewAlram.h"
#include "quests/CpUI_Attendance.h"

REGISTER(CpUI_LobbyPopupMenu)

void CpUI_LobbyPopupMenu::Show(bool bShow) {
    if (!bShow || UIMgr::CurUIState() != eUI::Lobby) return Close(true);
    if (Open()) m_This->UpdateUI();
}

void CpUI_LobbyPopupMenu::UpdateUI() {
    using enum eAttendanceType;
    m_goNew_Mission->SetActive(NewAlram::Get_MissionAlram());
    m_goNewAt->SetActive(NewAlram::Get_AttendanceAlram(eAT_NEW));
    m_goComeBackAt->SetActive(NewAlram::Get_AttendanceAlram(eAT_COMEBACK));
    m_goEventAt->SetActive(NewAlram::Get_AttendanceAlram(eAT_EVENT));
    CpUI_Attendance::ShowWays(m_aBoard);
}
