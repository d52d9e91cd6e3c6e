/*
 * Shows the boards of daily visits one after the other, all driven by two variables: shownLast
 * picks the row of kinds that says what to draw, and bTodayMarked tells whether the chain has come
 * to its end. Opening a board stores its type and fills it from the table and the player's counts.
 * Closing one leads to the next that runs, until the normal board has been filled, which marks
 * today. BeginDay resets both variables, so that the chain can start again.
 */
#include "quests/CpUI_Attendance.h"

#include "core/Game.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "help/CpUI_HelpMsgBox.h"
#include "lobby/CpUI_Lobby.h"
#include "player/User.h"
#include "quests/CpUI_QuestMent.h"
#include "store/Package.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/Rows.h"

REGISTER(CpUI_Attendance_Slot)
REGISTER(CpUI_Attendance)

namespace {

using enum eAttendanceType;
using eTopic = CpUI_HelpMsgBox::eHelpMsgState;

// eAT_CNT stands for no board yet. It is no index into kinds, which is why UpdateUI returns early
// on it.
eAttendanceType shownLast = eAT_CNT;
bool bTodayMarked = false; // on the normal board, since the game has started

// What differs between the boards. The member pointers let the same code draw each of them and
// read its count.
struct Kind {
    CpUI_Attendance::Board CpUI_Attendance::*board;
    U8 ATTENDANCE_DATA::*cnt; // the day that the player has reached
    int nFirstDay;            // in the table
    eTopic help;
    std::string_view strTitle, strRewardTitle, strRewardSubTitle, strInfo;
    std::string_view strHero; // who greets the player
};
// Indexed by eAttendanceType, so the rows must keep the order of that enum. With 28 slots on the
// normal board and 8 on the others, they cover days 1 to 28, 29 to 36, 37 to 44 and 45 to 52 of
// the table; a longer board would run into the days of the next.
constexpr Kind kinds[] = {
    {&CpUI_Attendance::m_Normal, &ATTENDANCE_DATA::byAttendanceCnt, 1, eTopic::Attendance,
     "STR_EVENT_ATTENDANCE08", "STR_ATTENDANCE01", "STR_ATTENDANCE02", "STR_MSG_ATTENDANCENEW04", ""},
    {&CpUI_Attendance::m_New, &ATTENDANCE_DATA::byNewAttendanceCnt, 29, eTopic::NewAttendance,
     "STR_ATTENDANCENEW00", "STR_MSG_ATTENDANCENEW07", "STR_MSG_ATTENDANCENEW09", "STR_MSG_ATTENDANCENEW01",
     ""},
    {&CpUI_Attendance::m_ComeBack, &ATTENDANCE_DATA::byComeBackAttendanceCnt, 37, eTopic::ComeBackAttendance,
     "STR_ATTENDANCENEW01", "STR_MSG_ATTENDANCENEW08", "STR_MSG_ATTENDANCENEW10", "STR_MSG_ATTENDANCENEW01",
     "Icon_Atendancecheck_returnhero"},
    {&CpUI_Attendance::m_ComeBack, &ATTENDANCE_DATA::byEventAttendanceCnt, 45, eTopic::EventAttendance,
     "STR_EVENT_ATTENDANCE03", "STR_EVENT_ATTENDANCE04", "STR_EVENT_ATTENDANCE05", "STR_EVENT_ATTENDANCE02",
     "Icon_Atendancecheck_eventhero"},
};
const Kind& CurKind() { return kinds[static_cast<int>(shownLast)]; }

// Fits the boards of eight days: a count of 0 hasn't begun and 9 is past the last slot, so neither
// runs.
bool Runs(eAttendanceType type) {
    int nCnt = CpUI_Attendance::CntOf(type);
    return nCnt >= 1 && nCnt <= 8;
}
bool IsDue() { return User::m_Attendance.byAttendanceState == 1 && !bTodayMarked; }

void ShowReward(CpUI_Attendance_Slot& slot, Row<CAttendanceData> day) {
    bool bUnit = day->rewardType == eRewardType::Unit;
    CpTweenCmd::Texture(slot.m_Icon, bUnit ? "UITexture_Icon_Unit" : "UITexture_Icon_Item", day->Icon);
    slot.m_Tbl = day;
}

// Fills the grid row by row, downwards from its origin. With 7 columns and a pitch of 109 by 112,
// slot 9 lies in column 2 of row 1, at x 218 and y -112.
void MakeSlots(CpUI_Attendance::Board& board, std::string_view strTemplate, int nCnt, int nColumns,
               Vec2 pitch) {
    board.m_aSlot.resize(nCnt);
    MakeRows<CpUI_Attendance_Slot>(board.m_goGrid, strTemplate, board.m_aSlot);
    for (int i = 0; i < nCnt; ++i)
        board.m_aSlot[i]->Owner().SetPosition(
            {pitch.x * static_cast<float>(i % nColumns), -pitch.y * static_cast<float>(i / nColumns), 0});
}

}

int CpUI_Attendance::CntOf(eAttendanceType type) {
    return User::m_Attendance.*kinds[static_cast<int>(type)].cnt;
}

void CpUI_Attendance::ShowNextAttendance() {
    constexpr eAttendanceType order[] = {eAT_EVENT, eAT_NEW, eAT_COMEBACK};
    auto last = std::ranges::find(order, shownLast);
    // Without a board so far the search begins at the front, after one of these three behind it,
    // and after the normal board at the end, which gives the normal board again. After eAT_NEW,
    // for example, only eAT_COMEBACK is still tried.
    auto from = shownLast == eAT_CNT ? std::begin(order) : last == std::end(order) ? last : last + 1;
    auto next = std::find_if(from, std::end(order), Runs);
    Show(true, static_cast<int>(next == std::end(order) ? eAT_NORMAL : *next));
}

void CpUI_Attendance::ShowWays(const Array<Ref<Object>, 3>& buttons) {
    auto runs = [](const Ref<Object>& button) {
        return Runs(static_cast<eAttendanceType>(button->Get<CpCmd>()->Value[0]));
    };
    // The places are collected before any button moves, then dealt out from left to right, first
    // to the buttons that run and then to the hidden ones. If only the button at 200 of 0, 100 and
    // 200 runs, it moves to 0 and the other two share 100 and 200. Each button keeps a place, so a
    // later call finds the same three again.
    List<Vec3> places;
    for (const Ref<Object>& button : buttons) places.push_back(button->Position());
    std::ranges::sort(places, {}, &Vec3::x);
    auto next = places.begin();
    for (bool bRuns : {true, false})
        for (const Ref<Object>& button : buttons) {
            if (runs(button) != bRuns) continue;
            button->SetActive(bRuns);
            button->SetPosition(*next++);
        }
}

static bool IsIdleInTown() {
    return UIMgr::CurUIState() == eUI::Lobby && CpUI_Lobby::IsShow() && !OverScreen::IsAny() &&
           !Package::IsPlayerBusy() && !News::WouldDisturb();
}
static Task CoShowNewDay() {
    // Midnight can fall into a battle or an open window, so the board waits here until nothing
    // else would be disturbed.
    co_await Until(IsIdleInTown);
    if (!IsDue()) co_return; // he has logged in again meanwhile
    CpUI_Attendance::ShowNextAttendance();
    Package::Init_DailyPackage();
}

void CpUI_Attendance::BeginDay() {
    // Kept between calls so that a new day can stop a wait that is still going on; otherwise two
    // of them could open boards.
    static Task showing;
    shownLast = eAT_CNT;
    bTodayMarked = false;
    showing.Stop();
    // While the player's data is still coming in, only the reset above takes place and no board is
    // started from here.
    bool bPlaying = User::m_NetState == eNetState::UserInfoRecvComplete;
    if (bPlaying) showing = Game::m_Lasting->Start(CoShowNewDay());
}

void CpUI_Attendance::Show(bool bShow, int nState) {
    if (bShow) {
        shownLast = static_cast<eAttendanceType>(nState);
        if (Open()) m_This->UpdateUI();
    } else if (m_This) {
        Close();
        // The type passed in decides, not shownLast. As long as the chain goes on, the lobby isn't
        // told that the boards are over, and its tutorial check waits for the last one.
        if (IsDue() && nState >= static_cast<int>(eAT_NEW) && nState <= static_cast<int>(eAT_EVENT))
            return ShowNextAttendance();
        CpUI_Lobby::m_bAttendance = false;
        if (CpUI_Lobby::IsShow() && UIMgr::CurUIState() == eUI::Lobby) CpUI_Lobby::Check_Tutorial();
    }
}

void CpUI_Attendance::OnCreated() {
    constexpr int Days = 28, FewDays = 8;
    MakeSlots(m_Normal, "pf_Attendance_Normal_slot", Days, 7, {109, 112});
    for (Board* board : {&m_New, &m_ComeBack})
        MakeSlots(*board, "pf_Attendance_etc_slot", FewDays, 4, {220, 216});
}

void CpUI_Attendance::UpdateUI() {
    if (shownLast >= eAT_CNT) return;
    // Two types share m_ComeBack, so the roots are switched by comparing the boards' addresses,
    // not the types.
    const Board& shown = this->*CurKind().board;
    for (const Board* board : {&m_Normal, &m_New, &m_ComeBack}) board->m_goRoot->SetActive(board == &shown);
    UpdateUI_Texts(shown, CntOf(shownLast));
    UpdateUI_Days(shown, CntOf(shownLast));
}

void CpUI_Attendance::UpdateUI_Texts(const Board& board, int nCnt) {
    const Kind& kind = CurKind();
    m_helpBtn->Value[0] = static_cast<int>(kind.help);
    Utility::SetTextWithFont(board.m_Title, KW::Get(kind.strTitle));
    Utility::SetTextWithFont(board.m_ulRewardTitle, KW::Get(kind.strRewardTitle));
    Utility::SetTextWithFont(board.m_ulRewardSubTitle, KW::Get(kind.strRewardSubTitle));
    Utility::SetTextWithFont(board.m_ulRewardDesc, nCnt == 0 ? "" : KW::Get("STR_MSG_ATTENDANCE00"));
    std::string strInfo(KW::Get(kind.strInfo));
    // The line with the count is put above the general text only while the board runs; the normal
    // board never has it.
    if (shownLast != eAT_NORMAL && Runs(shownLast))
        strInfo = fmt::format("{}\n{}", Format(KW::Get("STR_MSG_ATTENDANCENEW00"), nCnt), strInfo);
    Utility::SetTextWithFont(board.m_ulInfo, strInfo);
    // Kinds without a hero leave the picture untouched.
    if (!kind.strHero.empty()) CpTweenCmd::Texture(m_utRewardhero, "UITexture_Etc", kind.strHero);
    m_finalreward->SetActive(shownLast == eAT_EVENT);
}

// Slot i shows day nFirstDay + i, and the first nCnt slots are masked as reached. With a count of
// 3, slots 0 to 2 get the mask and slot 2 is today's.
void CpUI_Attendance::UpdateUI_Days(const Board& board, int nCnt) {
    // Switched off first, because today's slot may have no mark to get on this pass.
    board.m_EffectToday->SetActive(false);
    for (int i = 0; i < std::ssize(board.m_aSlot); ++i) {
        const Ref<CpUI_Attendance_Slot>& slot = board.m_aSlot[i];
        Row<CAttendanceData> day = AttendanceTbl::GetData(CurKind().nFirstDay + i);
        // A day without a row or a reward leaves its slot as it was.
        if (!day || day->nRewardValue < 1) continue;
        std::string_view strName = shownLast == eAT_NORMAL ? "" : day->Desc[CurLanguage];
        Utility::SetTextWithFont(slot->m_Title, Format("{0}{1}X\u00a0{2:n0}", strName,
                                                       strName.empty() ? "" : " ", day->nRewardValue));
        Utility::SetTextWithFont(slot->m_ulDay, day->Name[CurLanguage]);
        ShowReward(*slot, day);
        slot->m_Mask->SetActive(i < nCnt);
        // Only some slot templates have this part; it appears on days 7, 14, 21 and 28.
        if (slot->m_goBig) slot->m_goBig->SetActive(i % 7 == 6);
        // Must follow the mask above, since MarkToday takes it off again.
        if (i == nCnt - 1 && IsDue()) MarkToday(board, slot);
        if (shownLast == eAT_EVENT) ShowReward(*m_finalreward, day); // the last one stays
    }
    // Set only after the loop: IsDue reads it, so setting it earlier would keep today's slot from
    // being marked.
    if (shownLast == eAT_NORMAL && User::m_Attendance.byAttendanceState == 1) bTodayMarked = true;
}

// What shines around it brings the mark along.
void CpUI_Attendance::MarkToday(const Board& board, const Ref<CpUI_Attendance_Slot>& slot) {
    slot->m_Mask->SetActive(false);
    board.m_EffectToday->SetPosition(slot->Owner().Position());
    board.m_EffectToday->SetActive(true);
}
