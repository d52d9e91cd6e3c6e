#pragma once

#include "data/tables/AttendanceTbl.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "ui/Window.h"
#include "ui/commands/CpCmd.h"

// The boards of daily visits: what the player gets for each day on which he comes. He has it already; the
// boards only show it, one after the other, at the first login of a day.

class CpUI_Attendance_Slot : public Component {
public:
    Ref<Label> m_Title, m_ulDay;
    Ref<Picture> m_Icon;
    Ref<Object> m_Mask;  // the day has been reached
    Ref<Object> m_goBig; // every seventh day, on the board of a month
    FIELDS(m_Title, m_ulDay, m_Icon, m_Mask, m_goBig)

    Row<CAttendanceData> m_Tbl; // the day shown, for the bubble
};

class CpUI_Attendance : public Window<CpUI_Attendance> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "pf_Attendance", .eRoot = eUIRoot::Normal, .vPos{0, 0, -400}};

    // nState is an eAttendanceType. Closing any but the normal board shows the next one, as long as today
    // hasn't been marked on the normal one.
    static void Show(bool bShow, int nState);
    static void Leave() { Show(false, 0); }
    // How many visits a board counts.
    static int CntOf(eAttendanceType type);
    // The next board that still runs.
    static void ShowNextAttendance();
    // Of the buttons that lead to boards, those whose board runs. They close ranks.
    static void ShowWays(const Array<Ref<Object>, 3>& buttons);
    // The server has counted another visit. Whoever plays on over midnight sees it as soon as he is in the
    // town and does nothing else.
    static void BeginDay();

    void OnCreated() override;

    // The days of a board, and what shines around today.
    struct Board {
        Ref<Object> m_goRoot, m_goGrid;
        Ref<Object> m_EffectToday;
        Ref<Label> m_Title, m_ulRewardTitle, m_ulRewardSubTitle, m_ulRewardDesc, m_ulInfo;
        FIELDS(m_goRoot, m_goGrid, m_EffectToday, m_Title, m_ulRewardTitle, m_ulRewardSubTitle,
               m_ulRewardDesc, m_ulInfo)
        List<Ref<CpUI_Attendance_Slot>> m_aSlot;
    };
    Board m_Normal, m_New, m_ComeBack; // those who return share theirs with events
    Ref<CpCmd> m_helpBtn;
    Ref<Picture> m_utRewardhero;
    Ref<CpUI_Attendance_Slot> m_finalreward; // what an event ends with
    FIELDS(m_Normal, m_New, m_ComeBack, m_helpBtn, m_utRewardhero, m_finalreward)

private:
    void UpdateUI();
    void UpdateUI_Texts(const Board& board, int nCnt);
    void UpdateUI_Days(const Board& board, int nCnt);
    void MarkToday(const Board& board, const Ref<CpUI_Attendance_Slot>& slot);
};
