#include "data/tables/AttendanceTbl.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Bag.h"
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

// The days of all boards follow each other in the table. The game is about to ask for the player's things and
// heroes, but may have heard already what money he has.
void GiveFor(int day) {
    Row<CAttendanceData> row = AttendanceTbl::GetData(day);
    if (!row) return;
    bool isThing = row->rewardType == eRewardType::Unit || row->rewardType == eRewardType::Item;
    if (isThing)
        bag->Win(row->RewardCode, row->nRewardValue);
    else
        bag->Give(row->RewardCode, row->nRewardValue);
}
void GoOn(U8& count, int daysBefore) {
    if (count < Over) count += 1;
    if (count < Over) GiveFor(daysBefore + count);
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
    GiveFor(data.byAttendanceCnt);
    GoOn(data.byNewAttendanceCnt, Month);
    if (isBack || data.byComeBackAttendanceCnt != 0) GoOn(data.byComeBackAttendanceCnt, Month + 8);
    GoOn(data.byEventAttendanceCnt, Month + 16);
    Happened(eQuestGoal::Attendance);
}

}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S& req) {
        if (req.byLogin == 1) Come();
        return ATTENDANCE_INFO_RES_S_TO_C{.attendance = visits->data};
    },
};
