/*
 * Accepts connections and serves each on a thread of its own, but handles one request, delayed
 * event or step at a time under one mutex. A request's replies go back to the connection that
 * asked, after the account is saved, and what was told meanwhile follows on the lines it belongs
 * to. Without an open port, delayed events wait in a queue until Pass moves the clock over them.
 */
#include "practice/Server.h"

#include "net/protocol/System.h"
#include "platform/net/Threads.h"
#include "platform/tasks/WallClock.h"
#include "practice/Answers.h"
#include "practice/Line.h"

using namespace std::chrono_literals;

// One thing happens after the other, whatever line it comes from.
static std::mutex happening;
static Socket listening;
static List<Socket> games;
static Array<Socket, 4> lines; // by LINE, where the game has last spoken on it
static List<PACKET> told;
static std::multimap<std::int64_t, std::function<void()>> coming; // without a game, by their time

static void Send(const Socket& game, PACKET packet) {
    try {
        SendPacket(game, std::move(packet));
    } catch (const ConnectionLost&) {} // whoever reads from it finds out, too
}

static void SendTold() {
    for (PACKET& packet : Server::TakeTold()) Send(lines[packet.What().Line()], std::move(packet));
}

// As long as that fails, the player hears so again and again: the game drops notices while it loads.
static void SaveAccount() {
    using Clock = std::chrono::steady_clock;
    // Starts at the clock's zero, so the first failure is told at once and later ones at most
    // every 30 seconds.
    static Clock::time_point next;
    if (Guard("the player's account", Account::Save) || Clock::now() < next) return;
    next = Clock::now() + 30s;
    MESSAGE_NOTICE_S_TO_C notice;
    notice.szMessage = Line{"Your progress isn't being saved. Is the disk full?",
                            "진행 상황이 저장되지 않고 있어요. 디스크에 공간이 있나요?",
                            "Dein Fortschritt wird nicht gespeichert. Ist die Platte voll?"};
    Server::Tell(notice);
}

// What comes of it is on the disk before the game hears of it.
static void Happen(const GuardName& what, const std::function<Replies()>& event, const Socket& asking = {}) {
    // Stays empty when the event throws. The account is still saved then, and what was told before
    // the failure still goes out.
    Replies replies;
    Guard(what, [&] { replies = event(); });
    SaveAccount();
    for (PACKET& reply : replies) Send(asking, std::move(reply));
    SendTold();
}

static void HangUp() {
    for (Socket& game : games) game.Close();
}

// What gets to the game, and when.
static Replies OnTheWay(Replies replies, Server::Trouble trouble) {
    using enum Server::Trouble;
    // Reads from a copy, since appending a list to itself would invalidate the iterators that it
    // is read through.
    if (trouble == Twice) std::ranges::copy(Replies(replies), std::back_inserter(replies));
    if (trouble == Late)
        Server::Later(Server::delay, [replies] {
            for (const PACKET& reply : replies) Server::Tell(reply);
        });
    if (trouble == CutAfter) HangUp();
    return trouble == Late || trouble == Lost || trouble == CutAfter ? Replies() : replies;
}

static void Answer(const Socket& game, const PACKET& request) {
    std::lock_guard held(happening);
    lines[request.What().Line()] = game;
    Server::Trouble trouble = Server::trouble(request.What());
    if (trouble == Server::Trouble::CutBefore) return HangUp();
    Happen(
        {"practice server", NameOf(request.What())},
        [&] { return OnTheWay(Answers::To(request, trouble == Server::Trouble::Refused), trouble); }, game);
}

static void Serve(Socket game) {
    try {
        while (std::optional<PACKET> request = ReceivePacket(game)) Answer(game, *request);
    } catch (const ConnectionLost&) {} // one of the two has hung up
    game.Close();
}

static void ServeWhoeverComes() {
    // Accept gives an empty socket once Close has shut the listening one, which ends the loop and
    // its thread.
    while (Socket game = listening.Accept()) {
        std::lock_guard held(happening);
        std::erase_if(games, [](const Socket& other) { return !other; });
        games.push_back(game);
        Threads::Run("practice server", [game] { Serve(game); });
    }
}

void Server::Open(int port, bool isForBeginner) {
    // The port comes first, so that one already taken throws before the account is opened. Nobody
    // is accepted until the account is there.
    if (std::error_code error = listening.Listen(port)) throw std::system_error(error);
    {
        std::lock_guard held(happening);
        Account::Open(isForBeginner);
    }
    Threads::Run("practice server", ServeWhoeverComes);
}

int Server::Port() { return listening.Port(); }

void Server::Close() {
    listening.Close();
    // The mutex isn't recursive, so an answer, event or step, which runs while it is held, can't
    // call Close.
    std::lock_guard held(happening);
    HangUp();
}

static void Wait(std::chrono::milliseconds time) {
    // At a pace of 10, 500 ms become 50. Fractions of a millisecond are cut off.
    Threads::Sleep(std::chrono::duration_cast<std::chrono::milliseconds>(time / Server::pace));
}

void Server::Tell(PACKET packet) { told.push_back(std::move(packet)); }
List<PACKET> Server::TakeTold() { return std::exchange(told, {}); }

void Server::Later(std::chrono::milliseconds time, std::function<void()> event) {
    // Nobody listens, so the event is only noted down, in whole seconds: 2500 ms count as 2, and
    // 500 ms are due at once.
    if (!listening) {
        coming.emplace(WallClock::Now() + std::chrono::floor<std::chrono::seconds>(time).count(),
                       std::move(event));
        return;
    }
    Threads::Run("practice server", [time, event = std::move(event)] {
        Wait(time);
        std::lock_guard held(happening);
        Happen("practice server", [&] { return event(), Replies(); });
    });
}

void Server::Pass(std::int64_t seconds) {
    std::int64_t end = WallClock::Now() + seconds;
    while (!coming.empty() && coming.begin()->first <= end) {
        // Taken out before it runs, as the event may call Later itself. From 100, Pass(60) runs an
        // event due at 130 with the clock at 130; if that one adds another for 20 seconds later,
        // it runs as well, at 150.
        auto next = coming.extract(coming.begin());
        WallClock::Set(std::max(next.key(), WallClock::Now()));
        Guard("practice server", next.mapped());
        told.clear();
    }
    WallClock::Set(end);
}

// No step changes the account.
void Server::Repeat(std::chrono::milliseconds pause, std::function<bool(float seconds)> step) {
    Threads::Run("practice server", [pause, step = std::move(step)] {
        using Clock = std::chrono::steady_clock;
        bool goesOn = true;
        for (auto last = Clock::now(); goesOn;) {
            Wait(pause);
            std::lock_guard held(happening);
            auto now = Clock::now();
            // Measured once the mutex is held, so time spent waiting for it counts, too. The pace
            // that shortened the pause is multiplied back in below: 100 ms at a pace of 10 wait
            // for 10, and the step still gets about 0.1 seconds.
            std::chrono::duration<float> passed = now - std::exchange(last, now);
            // Set before the step, so that one which throws is the last.
            goesOn = false;
            Guard("practice server", [&] { goesOn = step(pace * passed.count()); });
            SendTold();
        }
    });
}

bool Server::IsHeard(LINE line) { return static_cast<bool>(lines[line]); }
