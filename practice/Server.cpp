#include "Server.h"

#include "Answers.h"
#include "platform/net/Threads.h"

static Socket listening;

static Replies AnswerTo(const PACKET& request) {
    static std::mutex lock; // the lines share the player
    std::lock_guard held(lock);
    Replies replies;
    Guard({"practice server", NameOf(request.What())}, [&] { replies = Answers::To(request); });
    return replies;
}

static void Serve(const Socket& game) {
    try {
        while (std::optional<PACKET> request = ReceivePacket(game))
            for (PACKET& reply : AnswerTo(*request)) SendPacket(game, std::move(reply));
    } catch (const ConnectionLost&) {} // the game has gone
}

void Server::Open(int port) {
    if (std::error_code error = listening.Listen(port)) throw std::system_error(error);
}

int Server::Port() { return listening.Port(); }

void Server::Run() {
    while (Socket game = listening.Accept()) Threads::Run("practice server", [game] { Serve(game); });
}
