/*
 * Opens the chat with a hundred lines in it and times 1,200 frames, once without new lines and
 * once with a thousand a minute. SayNext feeds Chatting as a received notice would, and
 * OwnMilliseconds gives the time from which the slowest frame is found.
 */
#include "SampleLobby.h"
#include "social/Chatting.h"

// The chat on a display while everybody talks at once. The slowest frame is in the main thread's own time,
// whatever else the machine does.

namespace {

constexpr std::string_view Talk[] = {
    "Hello! Good to see you.",
    "오늘 시련의 탑 40층까지 올라갔어요. 그런데 보스가 너무 강해서 동료가 두 명이나 쓰러졌네요.",
    "今天我們打贏了高塔的首領隊伍裡每個人都活下來了真是太好了大家辛苦了明天晚上八點再一起去好嗎記得帶湯",
    "Twice. Bring somebody who heals!",
};

void SayNext() {
    static int nLine = 0;
    // The running number makes every line different, though the four texts repeat.
    Chatting::RecvNoticeMsg({.byRank = U8(1 + nLine % 22),
                             .szSendId = Text<14>("Mirela"),
                             .szMsg = Text<65>(fmt::format("{} {}", nLine, Talk[nLine % std::size(Talk)]))});
    ++nLine;
}

double OwnMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

void EverybodyTalks(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    for (int i = 0; i < 100; ++i) SayNext();
    Chatting::Show(true);
    for (int i = 0; i < 60; ++i) Frame::Advance(FrameLength);
    double slowest = 0, due = 0;
    for (auto _ : state) {
        double begin = OwnMilliseconds();
        // The fraction is carried over: 1,000 a minute with frames of a sixtieth of a second make
        // 0.28 lines a frame, so one is said every third or fourth frame.
        for (due += static_cast<double>(state.range(0)) / 60 * FrameLength; due >= 1; --due) SayNext();
        Frame::Advance(FrameLength);
        slowest = std::max(slowest, OwnMilliseconds() - begin);
    }
    Chatting::Show(false);
    state.counters["slowest ms"] = slowest;
    state.counters["draw calls"] = Screen::DrawCalls();
}
BENCHMARK(EverybodyTalks)
    ->ArgName("lines a minute")
    ->Arg(0)
    ->Arg(1000)
    ->Iterations(1200)
    ->Unit(benchmark::kMillisecond);

}
