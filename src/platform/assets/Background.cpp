/*
 * Runs jobs on one thread, in the order they were added; the first Run starts it. At the end of
 * the program the destructor waits for the job in progress.
 */
#include "platform/assets/Background.h"

#include <condition_variable>

namespace {

class Worker {
public:
    ~Worker() {
        {
            std::lock_guard held(m_lock);
            m_ending = true;
        }
        m_wake.notify_one();
        m_thread.join();
    }

    void Add(std::function<void()> job) {
        {
            std::lock_guard held(m_lock);
            m_jobs.push_back(std::move(job));
        }
        m_wake.notify_one();
    }

private:
    void RunJobs() {
        while (true) {
            std::function<void()> job;
            {
                std::unique_lock held(m_lock);
                m_wake.wait(held, [&] { return m_ending || !m_jobs.empty(); });
                // Looked at before the queue, which is why waiting jobs are dropped at the end.
                if (m_ending) return;
                job = std::move(m_jobs.front());
                m_jobs.pop_front();
            }
            // Runs without the lock, so Add needn't wait for a long job. An exception that left
            // the thread would end the program; Guard stops it.
            Guard("background job", job);
        }
    }

    std::mutex m_lock;
    std::condition_variable m_wake;
    std::deque<std::function<void()>> m_jobs;
    bool m_ending = false;
    // Declared last, because the thread uses the other members as soon as it starts.
    std::thread m_thread{[this] { RunJobs(); }};
};

}

void Background::Run(std::function<void()> job) {
    static Worker worker;
    worker.Add(std::move(job));
}
