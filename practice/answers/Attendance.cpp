#include "data/tables/AttendanceTbl.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Quests.h"

// What the player gets for coming back: a present a day, and more of them as a newcomer, after a long time
// away and while an event lasts.

namespace {

constexpr U8 Over{9}; // these boards have eight days

struct Visits {
    ATTENDANCE_DATA_S data;

    // He has been here today already.
    void Lend() {
        data = {.byAttendanceCnt = U8(11),
                .byNewAttendanceCnt = Over,
                .byEventAttendanceCnt = U8(3),
                .tLastAttendance = I64(Now())};
    }
    FIELDS(data)
};
Kept<Visits> visits;

// The days of all boards follow each other in the table. What they bring comes by mail, for which the game is
// about to ask.
void GiveFor(int day, eGiftType board) {
    if (Row<CAttendanceData> row = AttendanceTbl::GetData(day))
        gifts->Add({board, row->RewardCode, row->nRewardValue, row->rewardType});
}
void GoOn(U8& count, int daysBefore, eGiftType board) {
    if (count < Over) count += 1;
    if (count < Over) GiveFor(daysBefore + count, board);
}

void Come() {
    constexpr int Month = 28, LongTime = 7;
    ATTENDANCE_DATA_S& data = visits->data;
    std::int64_t daysAway = DayOf(Now()) - DayOf(data.tLastAttendance);
    data.byAttendanceState = daysAway > 0;
    if (daysAway == 0) return;
    bool isBack = data.tLastAttendance != 0 && daysAway >= LongTime;
    if (isBack) data.byComeBackAttendanceCnt = 0;
    data.tLastAttendance = Now();
    data.byAttendanceCnt = data.byAttendanceCnt % Month + 1;
    GiveFor(data.byAttendanceCnt, eGiftType::Attendance);
    GoOn(data.byNewAttendanceCnt, Month, eGiftType::NewAttendance);
    if (isBack || data.byComeBackAttendanceCnt != 0)
        GoOn(data.byComeBackAttendanceCnt, Month + 8, eGiftType::ComeBackAttendance);
    GoOn(data.byEventAttendanceCnt, Month + 16, eGiftType::EventAttendance);
    Happened(eQuestGoal::Attendance);
}

}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S& req) {
        // Whoever plays on over midnight comes on the new day, too.
        if (req.byLogin == 1 || DayOf(visits->data.tLastAttendance) != DayOf(Now())) Come();
        return ATTENDANCE_INFO_RES_S_TO_C{.attendance = visits->data};
    },
};
