#include "net/protocol/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/Server.h"
#include "practice/answers/HappyHours.h"

// What time it is, and that a new day has begun.

using namespace std::chrono_literals;

static SERVER_TIME_RES_S_TO_C TellTime() {
    HappyHours happy = HappyHoursNow();
    SERVER_TIME_RES_S_TO_C time{.tCurServerTime = I64(Now())};
    time.byEvent[0] = happy.isGoldOnMapDouble || happy.isExpOfHeroesDouble;
    time.byEvent[1] = happy.isGoldInDungeonDouble;
    return time;
}

// Whoever plays on at midnight needn't wait until he asks. Whoever comes back is told once.
static void WatchForMidnight() {
    static int watch = 0;
    if (!Server::IsHeard(LINE::GAME)) return;
    Server::Repeat(1s, [own = ++watch, day = DayOf(Now())](float) mutable {
        if (std::exchange(day, DayOf(Now())) != DayOf(Now())) Server::Tell(TellTime());
        return own == watch;
    });
}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) { WatchForMidnight(); },
    [](const SERVER_TIME_REQ_C_TO_S&) { return TellTime(); },
};
