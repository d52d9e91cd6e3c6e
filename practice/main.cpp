#include "platform/base/ReadValue.h"
#include "practice/Player.h"
#include "practice/Server.h"

#include <unistd.h>

// practice CONTENT [PORT]: a game server for this machine alone, which lets everybody play with a sample
// account. CONTENT is the folder that build_content has written; the game looks for its server at port 10000.

int main(int argc, char** argv) {
    int port = 10000;
    if (argc < 2 || argc > 3 || (argc == 3 && !ReadValue(argv[2], port))) {
        fmt::print(stderr, "practice CONTENT [PORT]\n");
        return 2;
    }
    bool isReady = Guard("practice server", [&] {
        LoadTables(argv[1]);
        Server::Open(port);
    });
    if (!isReady) return 1;
    Log::Write(fmt::format("The practice server waits at port {}", Server::Port()));
    for (;;) pause(); // until whoever has started it ends it
}
