#include "practice/Server.h"

#include "platform/net/Threads.h"
#include "practice/Answers.h"

static Socket listening;

// The lines share the player, and the list of connections.
static std::mutex lock;
static List<Socket> games;

static Replies AnswerTo(const PACKET& request) {
    std::lock_guard held(lock);
    Replies replies;
    Guard({"practice server", NameOf(request.What())}, [&] { replies = Answers::To(request); });
    return replies;
}

static void Serve(Socket game) {
    try {
        while (std::optional<PACKET> request = ReceivePacket(game))
            for (PACKET& reply : AnswerTo(*request)) SendPacket(game, std::move(reply));
    } catch (const ConnectionLost&) {} // one of the two has hung up
    game.Close();
}

static void ServeWhoeverComes() {
    while (Socket game = listening.Accept()) {
        std::lock_guard held(lock);
        std::erase_if(games, [](const Socket& other) { return !other; });
        games.push_back(game);
        Threads::Run("practice server", [game] { Serve(game); });
    }
}

void Server::Open(int port) {
    if (std::error_code error = listening.Listen(port)) throw std::system_error(error);
    Threads::Run("practice server", ServeWhoeverComes);
}

int Server::Port() { return listening.Port(); }

void Server::Close() {
    listening.Close();
    std::lock_guard held(lock);
    for (Socket& game : games) game.Close();
}
