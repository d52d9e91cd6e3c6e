#pragma once

// A web server on this machine that answers as the test says, broken answers included.

class FileServer {
public:
    // Gets the path that is asked for and gives the whole answer, header included.
    using Answer = std::function<std::string(std::string_view path)>;

    explicit FileServer(Answer answer);
    ~FileServer();

    std::string Address() const { return m_address; } // with a slash at its end

    static std::string Found(std::string_view bytes);
    // At the end of an answer: the connection stays open and nothing more comes.
    static constexpr std::string_view Stall = "(stall)";

private:
    void Serve(const Answer& answer);

    int m_listening = -1;
    std::string m_address;
    std::thread m_thread;
};
