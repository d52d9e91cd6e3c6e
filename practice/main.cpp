#include "platform/app/Folders.h"
#include "practice/Make.h"
#include "practice/Server.h"

#include <unistd.h>

// practice CONTENT [--new]: a game server for this machine alone, which lets its player go on where he was,
// or begin as a beginner. CONTENT is the folder that build_content has written.

int main(int argc, char** argv) {
    constexpr int Port = 10000; // where the game looks for it
    List<std::string_view> options(argv + 1, argv + argc);
    bool isForBeginner = options.Remove("--new");
    if (options.size() != 1) {
        fmt::print(stderr, "practice CONTENT [--new]\n");
        return 2;
    }
    bool isReady = Guard("practice server", [&] {
        Folders::SetOwn(Folders::Own() / "practice");
        LoadTables(options[0]);
        Server::Open(Port, isForBeginner);
    });
    if (!isReady) return 1;
    Log::Write(fmt::format("The practice server waits at port {}", Port));
    for (;;) pause(); // until whoever has started it ends it
}
