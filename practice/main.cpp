#include "platform/anim/Clips.h"
#include "platform/app/Folders.h"
#include "platform/base/ReadValue.h"
#include "platform/render/Texture.h"
#include "platform/tasks/WallClock.h"
#include "player/ServerDate.h"
#include "practice/Make.h"
#include "practice/Server.h"
#include "practice/answers/HappyHours.h"

#include <unistd.h>

// practice CONTENT [PORT] [--new] [--noon]: a game server for this machine alone, which lets its player go on
// where he was, or begin as a beginner. CONTENT is the folder that build_content has written. With --noon its
// clock is that of the tour.

int main(int argc, char** argv) {
    int port = 10000; // where the game looks for it
    List<std::string_view> options(argv + 1, argv + argc);
    bool isForBeginner = options.Remove("--new");
    if (options.Remove("--noon")) WallClock::Set(PlainNoon);
    if (options.size() == 2 && ReadValue(options[1], port)) options.pop_back();
    if (options.size() != 1) {
        fmt::print(stderr, "practice CONTENT [PORT] [--new] [--noon]\n");
        return 2;
    }
    bool isReady = Guard("practice server", [&] {
        Folders::SetOwn(Folders::Own() / "practice");
        LoadContent(options[0]);
        areHappyHoursKept = true;
        ClipTime::MoveOnlyMeasured(); // nobody sees the raids that it fights
        Texture::IsUnpackedLate = true;
        Server::Open(port, isForBeginner);
    });
    if (!isReady) return 1;
    Log::Write(fmt::format("The practice server waits at port {}", Server::Port()));
    for (;; WallClock::Pass(1)) sleep(1); // until whoever has started it ends it
}
