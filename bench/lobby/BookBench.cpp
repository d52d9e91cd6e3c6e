#include "SampleLobby.h"
#include "lobby/Book.h"
#include "lobby/CpUI_Book.h"

// The collection book on a display: how long the player waits for it, and whether its longest page scrolls
// smoothly. The processor's time counts all threads that draw.

namespace {

void OpenBook(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    for (auto _ : state) {
        UIMgr::Show(eUI::Book);
        Frame::Advance(FrameLength);
    }
}
BENCHMARK(OpenBook)->Iterations(1)->Unit(benchmark::kMillisecond);

// A line every six frames, to the end and back.
void ScrollBook(benchmark::State& state) {
    if (!GoToLobby(state)) return;
    UIMgr::Show(eUI::Book);
    Frame::Advance(FrameLength);
    const Ref<ScrollView>& page = CpUI_Book::m_This->m_aShelf[0].m_upPanel;
    int nFrame = 0;
    double slowest = 0;
    for (auto _ : state) {
        auto begin = std::chrono::steady_clock::now();
        page->MoveBy({0, nFrame++ % 100 < 50 ? 30 : -30});
        Frame::Advance(FrameLength);
        std::chrono::duration<double, std::milli> took = std::chrono::steady_clock::now() - begin;
        slowest = std::max(slowest, took.count());
    }
    state.counters["slowest ms"] = slowest;
    state.counters["draw calls"] = Screen::DrawCalls();
}
BENCHMARK(ScrollBook)->Iterations(600)->Unit(benchmark::kMillisecond);

}
