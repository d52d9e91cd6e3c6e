/*
 * Plays a beginner's days on a clock of its own: each day starts with a jump to midnight, goes
 * through the visits with their habits and fights, and ends with a look at what is stuck. The
 * books are closed by weeks along the way, and the final reports come after the last day. Account,
 * tables and seed have to be ready before the first day, since all that follows draws on them.
 */
#include "Books.h"
#include "Habits.h"
#include "Outings.h"
#include "Waiting.h"
#include "content/OpenContent.h"
#include "data/ControlTbl.h"
#include "platform/app/Folders.h"
#include "platform/base/Random.h"
#include "platform/base/ReadValue.h"
#include "platform/tasks/WallClock.h"
#include "player/ServerDate.h"
#include "player/User.h"
#include "practice/Account.h"
#include "practice/Enter.h"
#include "practice/Make.h"
#include "practice/Server.h"
#include "practice/answers/HappyHours.h"
#include "practice/answers/Player.h"
#include "ui/UIMgr.h"

namespace {

constexpr std::string_view Usage = R"(days [DAYS] [SEED]

Plays sixty days, or as many as are said, as a beginner who comes four times a day, does everything that there is to do,
and never pays with real money. Prints how he stands after each week, where his gold and gems come from and go to, and
what he waits for in vain. The same seed gives the same luck.
)";

void PlayDay() {
    // The visits start at 7, 11, 15 and 19 o'clock, and each gives the map 40 minutes from its
    // start.
    constexpr int Morning = 7, Visits = 4, Noon = 1, Pause = 4 * Hour, Visit = 40 * Minute;
    std::int64_t begin = BeginOf(DayOf(Now())) + Morning * Hour;
    for (int visit = 0; visit < Visits; ++visit) {
        std::int64_t comes = begin + visit * Pause;
        // If the visit before ran past this start, no time passes, instead of a negative span.
        Server::Pass(std::max<std::int64_t>(comes - Now(), 0));
        EnterAsPlayer();
        Habits::MeetOthers();
        Habits::TakePresents();
        Habits::Draw();
        Habits::Grow();
        if (visit == Noon) Outings::VisitModes();
        Outings::GoOnMap(comes + Visit);
        // Once more after the map, so that what the fights brought can be used in the same visit.
        Habits::TakePresents();
        Habits::Grow();
    }
}
// From any hour to the start of the next day, so day 1 is the day after the one the clock was set
// to.
void Sleep() { Server::Pass(BeginOf(DayOf(Now()) + 1) - Now()); }

}

// Returns 2 for arguments that can't be read and 1 for an exception, whose text goes to the error
// output.
int main(int argc, char** argv) try {
    int days = 60, seed = 1;
    if (argc > 3 || (argc > 1 && !ReadValue(argv[1], days)) || (argc > 2 && !ReadValue(argv[2], seed))) {
        fmt::print(stderr, "{}", Usage);
        return 2;
    }
    Folders::NewDevice device;
    OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
    ControlTbl::Load("ControlData");
    UIMgr::Show(eUI::Battle);
    WallClock::Set(PlainNoon);
    areHappyHoursKept = true;
    Account::Open(true);
    Account::Begin("Mira");
    Random::Seed(static_cast<std::uint64_t>(seed));
    for (int i = 0; i < seed; ++i) Account::NextSerial(); // the server's luck goes by them
    User::bAutoSkill = true;
    constexpr int TutorialDone = 4;
    player->data.nTutorialQuater = TutorialDone;

    constexpr int Week = 7;
    for (int day = 1; day <= days; ++day) {
        Sleep();
        PlayDay();
        Waiting::Look(day);
        // Rounds up to the week: day 7 gives 13 / 7 = 1. Of sixty days the last four make a short
        // ninth week, as 66 / 7 = 9.
        if (day % Week == 0 || day == days) Books::CloseWeek((day + Week - 1) / Week);
    }
    Books::CloseAll();
    Waiting::Print(days);
} catch (const std::exception& failure) {
    fmt::print(stderr, "{}\n", failure.what());
    return 1;
}
