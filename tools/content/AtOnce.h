#pragma once

#include <future>

// Does the same work for each item of a list, on all cores. When one fails, that is raised once all have
// ended.

template <class Item, class Work> void ForEachAtOnce(List<Item>& items, const Work& work) {
    std::atomic<std::size_t> next = 0;
    List<std::future<void>> workers(std::max(1u, std::thread::hardware_concurrency()));
    for (std::future<void>& worker : workers)
        worker = std::async(std::launch::async, [&] {
            for (std::size_t at; (at = next++) < items.size();) work(items[at]);
        });
    for (std::future<void>& worker : workers) worker.get();
}
