#include "support/Twin.h"

#include "net/Overhear.h"
#include "tour/Playing.h"

#include <sys/wait.h>
#include <unistd.h>

// The copy ends with its first request, so that no server hears of it.
static void Tap(Vec2 place, int nPipe) {
    Net::m_Overhear = [=](const PACKET& request) {
        constexpr Message byItself[] = {MSGT_USER::_SERVER_TIME_REQ_C_TO_S, MSGT_CHATTING::_LIVE_REQ_C_TO_S};
        if (std::ranges::find(byItself, request.What()) != std::end(byItself)) return;
        std::string strText = fmt::format("{} {:02x}", NameOf(request.What()), fmt::join(request.byData, ""));
        _exit(write(nPipe, strText.data(), strText.size()) < 0);
    };
    Playing::Tap(place);
    Playing::AdvanceFor(0.1f);
}

std::string Twin::WhatATapSends(Vec2 place) {
    int ends[2];
    if (pipe(ends) != 0) return "";
    const pid_t twin = fork();
    if (twin == 0) {
        constexpr unsigned Longest = 2; // it has no other threads, and might wait for one
        alarm(Longest);
        Guard("twin", [&] { Tap(place, ends[1]); });
        _exit(0);
    }
    close(ends[1]);
    std::string strSent;
    char bytes[4096];
    for (ssize_t nRead; (nRead = read(ends[0], bytes, sizeof bytes)) > 0;)
        strSent.append(bytes, static_cast<std::size_t>(nRead));
    close(ends[0]);
    waitpid(twin, nullptr, 0);
    return strSent;
}
