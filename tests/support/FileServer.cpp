/*
 * Answers HTTP requests on the loopback address from a thread of its own, one client after
 * another. The constructor listens before it starts the thread, so a client can connect as soon as
 * it returns. The thread reads a request up to the empty line after the header, passes its path to
 * the answer function and sends back what that gives.
 */
#include "support/FileServer.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

FileServer::FileServer(Answer answer) : m_listening(socket(AF_INET, SOCK_STREAM, 0)) {
    sockaddr_in address{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
    socklen_t size = sizeof address;
    auto* plain = reinterpret_cast<sockaddr*>(&address);
    // The port was left at 0, so the system picks a free one, and getsockname reads it back into
    // the address.
    if (bind(m_listening, plain, size) != 0 || listen(m_listening, 8) != 0 ||
        getsockname(m_listening, plain, &size) != 0)
        throw std::runtime_error("no local web server");
    m_address = fmt::format("http://127.0.0.1:{}/", ntohs(address.sin_port));
    m_thread = std::thread([this, answer = std::move(answer)] { Serve(answer); });
}

FileServer::~FileServer() {
    // This makes the waiting accept fail, which ends the loop in Serve; without it the join would
    // wait forever.
    shutdown(m_listening, SHUT_RDWR);
    m_thread.join();
    close(m_listening);
}

std::string FileServer::Found(std::string_view bytes) {
    return fmt::format("HTTP/1.1 200 OK\r\nContent-Length: {}\r\n\r\n{}", bytes.size(), bytes);
}

void FileServer::Serve(const Answer& answer) {
    List<int> stalled;
    for (int client; (client = accept(m_listening, nullptr, nullptr)) >= 0;) {
        std::string request;
        char part[1024];
        for (ssize_t size;
             request.find("\r\n\r\n") == request.npos && (size = read(client, part, sizeof part)) > 0;)
            request.append(part, static_cast<std::size_t>(size));
        // From "GET /a.txt HTTP/1.1" the path begins at 4 and goes up to the next space: "/a.txt".
        std::size_t path = request.find(' ') + 1;
        std::string reply = answer(std::string_view(request).substr(path, request.find(' ', path) - path));
        bool stalls = reply.ends_with(Stall);
        if (stalls) reply.resize(reply.size() - Stall.size());
        send(client, reply.data(), reply.size(), MSG_NOSIGNAL);
        // A stalled client is kept open until the server ends, for a close would tell it that the
        // answer is over.
        if (stalls)
            stalled.push_back(client);
        else
            close(client);
    }
    for (int client : stalled) close(client);
}
