#pragma once

#include <atomic>
#include <cstdint>

#include "engine/data/date.h"

namespace voyage {

/// The server's clock, in milliseconds since 1970. Tests move it, or hold it in step with a game whose time is stepped.
/// Used from several threads.
class ServerClock {
public:
    ServerClock();

    std::int64_t Now() const;
    void Move(TimeSpan span);
    void Hold(DateTime utc);

    /// Whether a client may take this for the present: within the hours by which a client errs that could never ask for
    /// the time, and also when it has not yet noticed that the clock was moved, or this machine's clock set.
    bool IsNear(std::int64_t time) const;

private:
    std::int64_t Unmoved() const;

    std::atomic<std::int64_t> m_Held{-1};
    std::atomic<std::int64_t> m_Moved{0};
    std::atomic<std::int64_t> m_SmallestMove{0};
    std::atomic<std::int64_t> m_LargestMove{0};
    const std::int64_t m_BootTime;  ///< as this machine's clock told it when the server started
};

}  // namespace voyage
