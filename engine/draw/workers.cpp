/*
 * Runs jobs on one to eight threads that share a queue under a mutex; the lock is released before
 * a job runs, so others can take the next one meanwhile.
 */
#include "engine/draw/workers.h"

#include <algorithm>

namespace voyage {

Workers::Workers() {
    const unsigned count = std::clamp(std::thread::hardware_concurrency(), 1u, 8u);
    for (unsigned i = 0; i < count; ++i)
        m_Threads.emplace_back([this](std::stop_token stop) { Work(stop); });
}

Workers::~Workers() {
    // All are told to stop before the first is joined, so the wait is for running jobs together,
    // not one after another.
    for (std::jthread& thread : m_Threads)
        thread.request_stop();
}

void Workers::Give(std::function<void()> job) {
    {
        const std::lock_guard lock(m_Mutex);
        m_Jobs.push(std::move(job));
    }
    m_HasJobs.notify_one();
}

void Workers::Work(std::stop_token stop) {
    while (true) {
        std::unique_lock lock(m_Mutex);
        // Without the second check, a stop would still let waiting jobs run.
        if (!m_HasJobs.wait(lock, stop, [this] { return !m_Jobs.empty(); }) || stop.stop_requested())
            return;
        const auto job = std::move(m_Jobs.front());
        m_Jobs.pop();
        lock.unlock();
        job();
    }
}

}  // namespace voyage
