#include "platform/net/Socket.h"

#include <fcntl.h>
#include <netdb.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include "platform/net/Threads.h"

namespace {

struct LookUpErrors : std::error_category {
    const char* name() const noexcept override { return "name lookup"; }
    std::string message(int code) const override { return gai_strerror(code); }
};

std::error_code SystemError(int code = errno) { return {code, std::system_category()}; }

Reading OutcomeOf(int error, bool hasTimeout) {
    switch (error) {
    case EAGAIN: return hasTimeout ? Reading::TimedOut : Reading::TryAgain;
    case EINTR:
    case EINPROGRESS:
    case ENOBUFS: return Reading::TryAgain;
    case ETIMEDOUT: return Reading::TimedOut;
    default: return Reading::Failed;
    }
}

}

struct Socket::Connection {
    const int handle;
    std::atomic<bool> closed = false;
    std::atomic<bool> hasTimeout = false;

    explicit Connection(int newHandle) : handle(newHandle) {
        // A packet goes out in two writes; the second must not wait until the server has confirmed the first.
        int on = 1;
        setsockopt(handle, IPPROTO_TCP, TCP_NODELAY, &on, sizeof on);
        // Whoever has slept or gone to another network isn't told that the connection is dead. It ends when
        // the other side hasn't confirmed what was sent for so long.
        unsigned longest = 20'000;
        setsockopt(handle, IPPROTO_TCP, TCP_USER_TIMEOUT, &longest, sizeof longest);
    }
    ~Connection() { close(handle); }

    void ShutDown() {
        closed = true;
        shutdown(handle, SHUT_RDWR);
    }

    std::error_code WaitUntilConnected() const {
        pollfd wait{handle, POLLOUT, 0};
        while (poll(&wait, 1, -1) < 0 && errno == EINTR) {}
        if (closed) return std::make_error_code(std::errc::operation_canceled);
        int error = 0;
        socklen_t size = sizeof error;
        getsockopt(handle, SOL_SOCKET, SO_ERROR, &error, &size);
        return SystemError(error);
    }
};

std::string HostAddress::Text() const {
    char text[NI_MAXHOST] = "";
    getnameinfo(reinterpret_cast<const sockaddr*>(m_bytes.data()), static_cast<socklen_t>(m_bytes.size()),
                text, sizeof text, nullptr, 0, NI_NUMERICHOST);
    return text;
}

std::error_code LookUp(std::string host, List<HostAddress>& addresses) {
    static const LookUpErrors errors;
    addresses.clear();
    addrinfo wanted{};
    wanted.ai_socktype = SOCK_STREAM;
    addrinfo* found = nullptr;
    int error = Threads::Wait([&] { return getaddrinfo(host.c_str(), nullptr, &wanted, &found); });
    if (error) return {error, errors};
    for (addrinfo* each = found; each; each = each->ai_next)
        addresses.emplace_back().m_bytes.assign(reinterpret_cast<const char*>(each->ai_addr),
                                                each->ai_addrlen);
    freeaddrinfo(found);
    return {};
}

std::shared_ptr<Socket::Connection> Socket::Current() const {
    std::lock_guard held(m_shared->lock);
    return m_shared->connection;
}

void Socket::Replace(std::shared_ptr<Connection> connection) const {
    {
        std::lock_guard held(m_shared->lock);
        m_shared->connection.swap(connection);
    }
    if (connection) connection->ShutDown();
}

void Socket::Close() { Replace(nullptr); }

std::error_code Socket::Connect(const HostAddress& address, int port, Connected then) {
    if (port <= 0 || port > 0xFFFF) return std::make_error_code(std::errc::invalid_argument);
    sockaddr_storage target{};
    std::memcpy(&target, address.m_bytes.data(), std::min(address.m_bytes.size(), sizeof target));
    if (target.ss_family == AF_INET6)
        reinterpret_cast<sockaddr_in6&>(target).sin6_port = htons(port);
    else
        reinterpret_cast<sockaddr_in&>(target).sin_port = htons(port);

    int handle = socket(target.ss_family, SOCK_STREAM | SOCK_CLOEXEC | SOCK_NONBLOCK, 0);
    if (handle < 0) return SystemError();
    auto connection = std::make_shared<Connection>(handle);
    Replace(connection);

    auto size = static_cast<socklen_t>(address.m_bytes.size());
    int error = connect(handle, reinterpret_cast<sockaddr*>(&target), size) == 0 ? 0 : errno;
    Threads::Run("connect", [=] {
        std::error_code result = SystemError(error);
        if (error == EINPROGRESS) result = Threads::Wait([&] { return connection->WaitUntilConnected(); });
        fcntl(handle, F_SETFL, fcntl(handle, F_GETFL) & ~O_NONBLOCK);
        then(result);
    });
    return {};
}

std::error_code Socket::Send(std::span<const std::uint8_t> bytes) const {
    auto connection = Current();
    if (!connection) return std::make_error_code(std::errc::not_connected);
    while (!bytes.empty()) {
        ssize_t sent =
            Threads::Wait([&] { return send(connection->handle, bytes.data(), bytes.size(), MSG_NOSIGNAL); });
        if (sent < 0 && errno != EINTR) return SystemError();
        if (sent > 0) bytes = bytes.subspan(static_cast<std::size_t>(sent));
    }
    return {};
}

Received Socket::Receive(std::span<std::uint8_t> buffer) const {
    auto connection = Current();
    if (!connection) return {.error = std::make_error_code(std::errc::not_connected)};
    if (buffer.empty()) return {Reading::Bytes};
    ssize_t count = Threads::Wait([&] { return recv(connection->handle, buffer.data(), buffer.size(), 0); });
    if (count > 0) return {Reading::Bytes, static_cast<std::size_t>(count)};
    if (count == 0) return {Reading::Closed};
    int error = errno;
    return {OutcomeOf(error, connection->hasTimeout), 0, SystemError(error)};
}

std::error_code Socket::SetTimeout(std::chrono::milliseconds time) const {
    auto connection = Current();
    if (!connection) return std::make_error_code(std::errc::not_connected);
    timeval wait{time.count() / 1000, time.count() % 1000 * 1000};
    if (setsockopt(connection->handle, SOL_SOCKET, SO_RCVTIMEO, &wait, sizeof wait) < 0) return SystemError();
    connection->hasTimeout = time.count() > 0;
    return {};
}

std::error_code Socket::Listen(int port) {
    int handle = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    if (handle < 0) return SystemError();
    auto connection = std::make_shared<Connection>(handle);
    int on = 1;
    setsockopt(handle, SOL_SOCKET, SO_REUSEADDR, &on, sizeof on);
    sockaddr_in own{};
    own.sin_family = AF_INET;
    own.sin_port = htons(port);
    own.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    if (bind(handle, reinterpret_cast<sockaddr*>(&own), sizeof own) < 0 || listen(handle, SOMAXCONN) < 0)
        return SystemError();
    Replace(connection);
    return {};
}

int Socket::Port() const {
    auto connection = Current();
    sockaddr_in own{};
    socklen_t size = sizeof own;
    if (connection) getsockname(connection->handle, reinterpret_cast<sockaddr*>(&own), &size);
    return ntohs(own.sin_port);
}

Socket Socket::Accept() const {
    Socket accepted;
    auto connection = Current();
    while (connection) {
        int handle =
            Threads::Wait([&] { return accept4(connection->handle, nullptr, nullptr, SOCK_CLOEXEC); });
        if (handle >= 0) {
            accepted.m_shared->connection = std::make_shared<Connection>(handle);
            break;
        }
        if (errno == EINVAL) break; // closed
        // Somebody gave up before he was let in, or the system is short of handles, which may pass.
        Threads::Sleep(std::chrono::milliseconds(10));
    }
    return accepted;
}
