#pragma once

#include <system_error>

// TCP connections: the game's lines to its servers, and the listening side for the practice server and the
// tests. Any thread may use a socket at any time. What fails says so in its error code, whose message is for
// the logs.

// Where a server can be reached.
class HostAddress {
public:
    std::string Text() const; // "127.0.0.1"

private:
    friend class Socket;
    friend std::error_code LookUp(std::string host, List<HostAddress>& addresses);

    std::string m_bytes; // as the system writes it
};

// Waits for the name server; gives all addresses of a host name or of an address text, the preferred one
// first.
std::error_code LookUp(std::string host, List<HostAddress>& addresses);

enum class Reading { Bytes, Closed, TryAgain, TimedOut, Failed };

struct Received {
    Reading outcome = Reading::Failed;
    std::size_t count = 0;
    std::error_code error;
};

// Copies are the same socket.
class Socket {
public:
    Socket() : m_shared(std::make_shared<Shared>()) {}
    Socket(const Socket&) = default; // and no moves: every socket stays usable
    Socket& operator=(const Socket&) = default;

    // Begins to connect, in place of the connection that it had. An error means that it couldn't begin.
    // Otherwise the end is told once, on another thread: no error when the connection stands.
    using Connected = std::function<void(std::error_code)>;
    std::error_code Connect(const HostAddress& address, int port, Connected then);

    // All of it, however long that takes, or an error.
    std::error_code Send(std::span<const std::uint8_t> bytes) const;
    // Waits for the next bytes, at most as many as the buffer holds.
    Received Receive(std::span<std::uint8_t> buffer) const;
    // How long one Receive waits; 0, the default: for ever.
    std::error_code SetTimeout(std::chrono::milliseconds time) const;

    // Waits for somebody on this machine to connect to the port; 0 takes any free one.
    std::error_code Listen(int port = 0);
    int Port() const;
    // Waits for the next one who connects. A socket without a connection: this one was closed.
    Socket Accept() const;

    // Ends the connection, and with it every wait in this socket.
    void Close();
    explicit operator bool() const { return Current() != nullptr; }

private:
    struct Connection;
    struct Shared {
        std::mutex lock;
        std::shared_ptr<Connection> connection; // closed when the last thread has left it
    };

    std::shared_ptr<Connection> Current() const;
    void Replace(std::shared_ptr<Connection> connection) const;

    std::shared_ptr<Shared> m_shared;
};
