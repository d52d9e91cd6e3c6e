/*
 * Runs real sockets over the loopback address and checks how they behave when one thread waits
 * while another closes, reconnects or ends the program. The fixture connects client with peer
 * through server before each test. Connecting ends in a callback, which the helpers turn into a
 * future, and most calls return an error code that is false on success. The last test covers
 * MainThread, through which other threads hand calls to the game's frames.
 */
#include <future>

#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include "platform/net/Socket.h"
#include "platform/net/Threads.h"
#include "platform/tasks/MainThread.h"
#include "support/GameTest.h"

using namespace std::chrono_literals;

namespace {

using Bytes = std::vector<std::uint8_t>;

// Two connected sockets on this machine.
class SocketThreads : public GameTest {
protected:
    void SetUp() override {
        ASSERT_FALSE(server.Listen());
        EXPECT_EQ(Connect(client, server.Port()), std::error_code());
        peer = server.Accept();
        ASSERT_TRUE(peer);
    }

    // A second end of one connect would raise in the promise.
    static std::future<std::error_code> BeginToConnect(Socket& socket, int port) {
        // The callback may run after this method has returned, so it shares ownership of the
        // promise. A shared pointer also lets the callback be copied, which a promise cannot be.
        auto end = std::make_shared<std::promise<std::error_code>>();
        std::error_code error =
            socket.Connect(Here(), port, [=](std::error_code result) { end->set_value(result); });
        // A connect that fails at once reports by its return value, so both ways lead to the same
        // future and get cannot wait for ever.
        if (error) end->set_value(error);
        return end->get_future();
    }
    static std::error_code Connect(Socket& socket, int port) { return BeginToConnect(socket, port).get(); }

    static HostAddress Here() {
        List<HostAddress> addresses;
        EXPECT_FALSE(LookUp("127.0.0.1", addresses));
        return addresses[0];
    }

    Socket server, client, peer;
};

std::string usedToTheEnd = "on and on ";

Bytes ReadAll(const Socket& socket) {
    Bytes all, buffer(10000);
    for (;;) {
        Received received = socket.Receive(buffer);
        // Closed, timed out and failed all end the reading, so callers learn what came but not why
        // it stopped.
        if (received.outcome != Reading::Bytes) return all;
        all.insert(all.end(), buffer.begin(), buffer.begin() + static_cast<std::ptrdiff_t>(received.count));
    }
}

}

TEST_F(SocketThreads, LargeSendArrivesWhole) {
    Bytes sent(5'000'000);
    // The pattern shifts every 999 bytes, so a lost or exchanged block shows. The amount is more
    // than a socket usually takes at once.
    for (std::size_t i = 0; i < sent.size(); ++i) sent[i] = static_cast<std::uint8_t>(i * 7 + i / 999);
    auto received = std::async(ReadAll, peer);
    EXPECT_FALSE(client.Send(sent));
    // ReadAll returns only when the connection ends; what was already sent still arrives first.
    client.Close();
    EXPECT_EQ(received.get(), sent);
}

TEST_F(SocketThreads, ReceiveTellsWhyNothingCame) {
    Bytes buffer(10);
    EXPECT_FALSE(client.SetTimeout(20ms));
    EXPECT_EQ(client.Receive(buffer).outcome, Reading::TimedOut);
    peer.Close();
    EXPECT_EQ(client.Receive(buffer).outcome, Reading::Closed);
    client.Close();
    Received received = client.Receive(buffer);
    EXPECT_EQ(received.outcome, Reading::Failed);
    EXPECT_FALSE(received.error.message().empty());
}

TEST_F(SocketThreads, SendToSomebodyGoneFailsWithoutASignal) {
    peer.Close();
    // The first sends can succeed, as the system learns only from the answer that the other side
    // is gone. After that, writing would by default raise SIGPIPE and end the process.
    std::error_code error;
    while (!error) error = client.Send(Bytes(1000));
    EXPECT_FALSE(error.message().empty());
}

TEST_F(SocketThreads, CloseWakesTheReaderWhoNeverMeetsTheNextConnection) {
    // The launch has to be async. A deferred call would start reading only at get, find the new
    // connection and take its five bytes.
    auto received = std::async(std::launch::async, [&] { return ReadAll(client); });
    WaitForOthers();
    // Connecting the same socket again gives up the old connection, which must wake the reader
    // with nothing.
    EXPECT_EQ(Connect(client, server.Port()), std::error_code());
    EXPECT_FALSE(server.Accept().Send(Bytes(5)));
    EXPECT_EQ(received.get(), Bytes());
    Bytes buffer(10);
    EXPECT_EQ(client.Receive(buffer).count, 5u);
}

TEST_F(SocketThreads, ConnectIsRefused) {
    int port = server.Port();
    server.Close();
    EXPECT_EQ(Connect(client, port), std::errc::connection_refused);
    // Ports have 16 bits, so 65535 is the greatest; 70000 must be refused and not cut down to
    // 4464.
    EXPECT_EQ(Connect(client, 70000), std::errc::invalid_argument);
}

TEST_F(SocketThreads, CloseEndsAConnectThatNobodyAnswers) {
    // The system leaves those unanswered for whom this narrow door has no room.
    int door = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in own{};
    own.sin_family = AF_INET;
    own.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof own;
    ASSERT_EQ(bind(door, reinterpret_cast<sockaddr*>(&own), size) | listen(door, 0), 0);
    // The port was left zero for the system to choose, so it has to be asked for here.
    getsockname(door, reinterpret_cast<sockaddr*>(&own), &size);

    List<Socket> sockets(5);
    List<std::future<std::error_code>> ends;
    for (Socket& socket : sockets) ends.push_back(BeginToConnect(socket, ntohs(own.sin_port)));
    WaitForOthers();
    // Nobody accepts, so the first connects fill the queue and the later ones get no answer. Five
    // are begun so that the last is sure to be waiting.
    EXPECT_EQ(ends[4].wait_for(0s), std::future_status::timeout);
    sockets[4].Close();
    // Close must still call the callback, or this get would never return.
    EXPECT_EQ(ends[4].get(), std::errc::operation_canceled);
    close(door);
}

TEST_F(SocketThreads, UnknownHostIsAnErrorWithAText) {
    List<HostAddress> addresses;
    std::error_code error = LookUp("no such host", addresses);
    EXPECT_TRUE(error);
    EXPECT_FALSE(error.message().empty());
    EXPECT_TRUE(addresses.empty());
    EXPECT_EQ(Here().Text(), "127.0.0.1");
}

// One thread waits for ever in a socket, the other uses data that the program destroys.
TEST_F(SocketThreads, EndOfTheProgramWaitsForNobody) {
    ::testing::FLAGS_gtest_death_test_style = "threadsafe";
    // A death test in this style starts the program anew and runs the test in it, so the threads
    // and the exit belong to that child. During the exit the global string is destroyed while
    // "busy" may still append to it and "stuck" still waits. The child must nevertheless end with
    // code 7, without a crash or a hang.
    auto end = [&] {
        Threads::Run("stuck", [this] { ReadAll(client); });
        Threads::Run("busy", [] {
            for (;; Threads::Sleep(1ms)) usedToTheEnd += "and on ";
        });
        WaitForOthers();
        std::exit(7);
    };
    EXPECT_EXIT(end(), ::testing::ExitedWithCode(7), "");
}

TEST_F(GameTest, ThreadsPostCallsThatRunInOrderInTheNextFrame) {
    List<int> seen;
    std::thread([&] {
        // The list needs no lock: the thread only posts, and the calls that fill it run on the
        // main thread during Advance.
        for (int i = 0; i < 100; ++i) MainThread::Post([&seen, i] { seen.push_back(i); });
    }).join();
    // A call posted by a posted call waits for the frame after. Were it run in the same frame, a
    // call that keeps posting itself would never let the frame end.
    MainThread::Post([&] { MainThread::Post([&] { seen.push_back(-1); }); });
    EXPECT_TRUE(seen.empty());
    Advance();
    EXPECT_EQ(seen.size(), 100u);
    EXPECT_TRUE(std::is_sorted(seen.begin(), seen.end()));
    Advance();
    EXPECT_EQ(seen.back(), -1);
}
