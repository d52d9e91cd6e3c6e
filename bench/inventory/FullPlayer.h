#pragma once

#include "SampleLobby.h"
#include "player/Possessions.h"
#include "ui/CpUIList.h"

#include <ctime>

// At 60 frames a second a frame has 16.7 ms.

// The time that this thread has worked: what else the machine does isn't counted, nor is a slow display.
inline double WorkedMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return 1e3 * static_cast<double>(time.tv_sec) + 1e-6 * static_cast<double>(time.tv_nsec);
}

// A line every few frames, to the end and back. Says how far that was, and how long the slowest frame took.
inline void ScrollThrough(benchmark::State& state, const Ref<CpUIList>& list) {
    Ref<ScrollView> view = list->Owner().GetAbove<ScrollView>();
    for (int i = 0; i < 60; ++i) Frame::Advance(FrameLength); // until all is there
    int nFrame = 0, nFarthest = 0;
    double slowest = 0;
    for (auto _ : state) {
        double begin = WorkedMilliseconds();
        view->MoveBy({0, nFrame++ % 400 < 200 ? 40 : -40});
        Frame::Advance(FrameLength);
        slowest = std::max(slowest, WorkedMilliseconds() - begin);
        nFarthest = std::max(nFarthest, list->m_nStartLineIdx);
    }
    state.counters["lines"] = nFarthest;
    state.counters["slowest ms"] = slowest;
}

// Takes all empty places of a list, of which so many are paid for now.
template <class T> void FillPlaces(List<Shared<T>>& owned, U8& places, int count) {
    places = static_cast<std::uint8_t>(count);
    const List<Shared<T>> samples = [&] {
        List<Shared<T>> there;
        std::ranges::copy_if(owned, std::back_inserter(there), &T::IsValid, &Shared<T>::operator*);
        return there;
    }();
    for (int i = 0; i < count; ++i) {
        if (owned[i]->IsValid()) continue;
        *owned[i] = *samples[i % samples.size()];
        if constexpr (requires { owned[i]->data; })
            owned[i]->data.Serial = 1'000'000 + i;
        else
            owned[i]->m_Data.Serial = 1'000'000 + i;
    }
}
