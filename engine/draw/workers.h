#pragma once

#include <condition_variable>
#include <functional>
#include <mutex>
#include <queue>
#include <thread>
#include <vector>

namespace voyage {

/// A few threads that take jobs in the order in which they were given. Unfinished ones are dropped at the end.
class Workers {
public:
    Workers();
    ~Workers();

    void Give(std::function<void()> job);

private:
    void Work(std::stop_token stop);

    std::mutex m_Mutex;
    std::condition_variable_any m_HasJobs;
    std::queue<std::function<void()>> m_Jobs;
    std::vector<std::jthread> m_Threads;
};

}  // namespace voyage
