#include "platform/anim/Clips.h"
#include "platform/app/Folders.h"
#include "platform/app/KeptFile.h"
#include "platform/base/ReadValue.h"
#include "platform/render/Texture.h"
#include "platform/tasks/WallClock.h"
#include "player/ServerDate.h"
#include "practice/Make.h"
#include "practice/Server.h"
#include "practice/answers/HappyHours.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

// practice CONTENT [ADDRESS] [PORT] [--new] [--noon] [--tell FILE]: a game server for this machine alone,
// which lets its player go on where he was, or begin as a beginner. CONTENT is the folder that build_content
// has written. ADDRESS is that of the game, when this takes its content from elsewhere: there he is somebody
// else. PORT 0 is any free one. With --noon its clock is that of the tour. Once it answers, its port stands
// in FILE.

// Two servers would write over what each other has saved.
static void KeepOthersOut() {
    std::error_code failure;
    std::filesystem::create_directories(Folders::Own(), failure);
    int lock = open((Folders::Own() / "lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, S_IRUSR | S_IWUSR);
    if (flock(lock, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK)
        throw std::runtime_error("This player's game is open already");
}

int main(int argc, char** argv) {
    int port = 10000; // where the game looks for it
    List<std::string> options(argv + 1, argv + argc);
    bool isForBeginner = options.Remove("--new");
    if (options.Remove("--noon")) WallClock::Set(PlainNoon);
    std::string told;
    if (auto at = std::ranges::find(options, "--tell"); options.end() - at > 1) {
        told = at[1];
        options.erase(at, at + 2);
    }
    if (options.size() > 1 && ReadValue(options.back(), port)) options.pop_back();
    if (options.empty() || options.size() > 2) {
        fmt::print(stderr, "practice CONTENT [ADDRESS] [PORT] [--new] [--noon] [--tell FILE]\n");
        return 2;
    }
    bool isReady = Guard("practice server", [&] {
        if (options.size() > 1) Folders::KeepApart(options[1]);
        Folders::SetOwn(Folders::Own() / "practice");
        KeepOthersOut();
        LoadContent(options[0]);
        areHappyHoursKept = true;
        ClipTime::MoveOnlyMeasured(); // nobody sees the raids that it fights
        Texture::IsUnpackedLate = true;
        Server::Open(port, isForBeginner);
        if (!told.empty()) KeptFile::Write(told, ToText(Server::Port()));
    });
    if (!isReady) return 1;
    Log::Write(fmt::format("The practice server waits at port {}", Server::Port()));
    for (;; WallClock::Pass(1)) sleep(1); // until whoever has started it ends it
}
