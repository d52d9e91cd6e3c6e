/*
 * Sends packets over loopback TCP by bare sockets, from a Net line to a bare socket, and from a
 * bare socket to a Net line; a last benchmark leaves four lines idle. Listening is the server's
 * end, and ConnectLine joins a Net line to it and returns the bare socket facing that line. In the
 * timed loops a second thread does the bare reading or writing while the benchmark's own thread
 * does the other half. It is joined within the iteration, so the time covers the whole transfer.
 */
#include "net/Handler.h"
#include "net/Net.h"
#include "net/protocol/Note.h"

#include <benchmark/benchmark.h>

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <unistd.h>

// How fast packets go through a line, beside two bare sockets that do the same reads and writes: a header and
// a small record, a million times. Both ends are in this process.

namespace {

constexpr int Packets = 1'000'000;
const PACKET Sample(DELETE_NOTE_REQ_C_TO_S{});

class Listening {
public:
    // The port stays 0 in the zeroed address, so the system picks a free one. getsockname then
    // writes it into m_address, where Port and Connect find it.
    Listening() : m_handle(socket(AF_INET, SOCK_STREAM, 0)) {
        m_address.sin_family = AF_INET;
        m_address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        auto* plain = reinterpret_cast<sockaddr*>(&m_address);
        socklen_t size = sizeof m_address;
        if (bind(m_handle, plain, size) || listen(m_handle, 8) || getsockname(m_handle, plain, &size))
            throw std::system_error(errno, std::system_category());
    }
    ~Listening() { close(m_handle); }

    int Port() const { return ntohs(m_address.sin_port); }
    int Connect() const {
        int client = socket(AF_INET, SOCK_STREAM, 0);
        if (connect(client, reinterpret_cast<const sockaddr*>(&m_address), sizeof m_address))
            throw std::system_error(errno, std::system_category());
        return WithoutDelay(client);
    }
    int Accept() const { return WithoutDelay(accept(m_handle, nullptr, nullptr)); }

private:
    // Header and record go out as two small writes. With Nagle's algorithm on, the second could be
    // held back until the first is acknowledged.
    static int WithoutDelay(int handle) {
        int on = 1;
        setsockopt(handle, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
        return handle;
    }

    int m_handle;
    sockaddr_in m_address{};
};

void WriteAll(int handle) {
    for (int i = 0; i < Packets; ++i) {
        benchmark::DoNotOptimize(send(handle, &Sample.head, sizeof Sample.head, MSG_NOSIGNAL));
        benchmark::DoNotOptimize(send(handle, Sample.byData.data(), Sample.byData.size(), MSG_NOSIGNAL));
    }
}

void ReadExactly(int handle, void* bytes, std::size_t size) {
    // A stream keeps no packet borders, so recv may return less than was asked: of 8 bytes, 3 may
    // come first, and the next call asks for 5. Zero means that the peer has closed.
    for (std::size_t at = 0; at < size;) {
        ssize_t count = recv(handle, static_cast<char*>(bytes) + at, size - at, 0);
        if (count <= 0) throw std::runtime_error("the connection is lost");
        at += static_cast<std::size_t>(count);
    }
}

void ReadAll(int handle) {
    // The copy gives byData its size, which sets how much is read for a record; the header that
    // arrives is not consulted.
    PACKET packet = Sample;
    for (int i = 0; i < Packets; ++i) {
        ReadExactly(handle, &packet.head, sizeof packet.head);
        ReadExactly(handle, packet.byData.data(), packet.byData.size());
    }
}

// The bare socket at the other end of the line.
int ConnectLine(LINE line, const Listening& server) {
    Net::Connect(line, "", "127.0.0.1", server.Port(), [](bool, LINE, bool) {});
    // Accept blocks until the line's connection arrives, and no Update has run by then. The loop
    // after it calls Update until the line counts as connected.
    int handle = server.Accept();
    while (Net::eConnectState(line) != CONNECT_STATE::CONNECT) Net::Update();
    return handle;
}

void BareSockets(benchmark::State& state) {
    Listening server;
    // Connect must come first: the listening queue completes it without Accept, whereas Accept on
    // this thread would wait for ever.
    int client = server.Connect(), peer = server.Accept();
    for (auto _ : state) {
        // Reading has to run beside the writing, or WriteAll would block once the socket buffers
        // were full.
        std::thread reader(ReadAll, peer);
        WriteAll(client);
        reader.join();
    }
    close(client);
    close(peer);
    state.SetItemsProcessed(state.iterations() * Packets);
}
// Two threads share the work, so the rate is taken from elapsed time and not from this thread's
// processor time.
BENCHMARK(BareSockets)->Iterations(3)->UseRealTime()->Unit(benchmark::kMillisecond);

void LineSends(benchmark::State& state) {
    Listening server;
    int peer = ConnectLine(LINE::GAME, server);
    for (auto _ : state) {
        std::thread reader(ReadAll, peer);
        for (int i = 0; i < Packets; ++i) Net::Send(DELETE_NOTE_REQ_C_TO_S());
        reader.join();
    }
    Net::Disconnect(LINE::GAME);
    close(peer);
    state.SetItemsProcessed(state.iterations() * Packets);
}
BENCHMARK(LineSends)->Iterations(3)->UseRealTime()->Unit(benchmark::kMillisecond);

// A plain int without a lock: the handler has to run on the thread that calls Net::Update and
// reads the count.
int nReceived = 0;

void LineReceives(benchmark::State& state) {
    Listening server;
    Net::AddHandler(
        Net::On<DELETE_NOTE_REQ_C_TO_S>("count", [](const DELETE_NOTE_REQ_C_TO_S&) { ++nReceived; }));
    int peer = ConnectLine(LINE::GAME, server);
    for (auto _ : state) {
        // Reset before the writer starts, or the last iteration's count would end the loop at
        // once.
        nReceived = 0;
        std::thread writer(WriteAll, peer);
        for (; nReceived < Packets; std::this_thread::sleep_for(std::chrono::milliseconds(1))) Net::Update();
        writer.join();
    }
    Net::Disconnect(LINE::GAME);
    close(peer);
    state.SetItemsProcessed(state.iterations() * Packets);
}
BENCHMARK(LineReceives)->Iterations(3)->UseRealTime()->Unit(benchmark::kMillisecond);

// Processor time that all threads of four standing lines take while nobody says anything.
void IdleLines(benchmark::State& state) {
    Listening server;
    List<int> peers;
    for (LINE line : {LINE::LOGIN, LINE::GAME, LINE::CHAT, LINE::BATTLE})
        peers.push_back(ConnectLine(line, server));
    auto used = [] {
        rusage usage;
        getrusage(RUSAGE_SELF, &usage);
        return (usage.ru_utime.tv_sec + usage.ru_stime.tv_sec) * 1e6 + usage.ru_utime.tv_usec +
               usage.ru_stime.tv_usec;
    };
    double before = used();
    for (auto _ : state) std::this_thread::sleep_for(std::chrono::seconds(5));
    // One iteration sleeps 5 seconds, so 2,500 microseconds used give 500 per second. More
    // iterations would need another divisor.
    state.counters["us_per_second"] = (used() - before) / 5;
    for (int peer : peers) close(peer);
}
BENCHMARK(IdleLines)->Iterations(1)->UseRealTime()->Unit(benchmark::kMillisecond);

}
