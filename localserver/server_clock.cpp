#include "localserver/server_clock.h"

#include <algorithm>
#include <chrono>
#include <ctime>

namespace voyage {
namespace {
// Such a client signs with its local wall clock, and time zones lie up to 14 hours from UTC.
constexpr std::int64_t TOLERANCE = 15 * 3600 * 1000LL;

/// Sleep counts, and nobody can set it.
std::int64_t SinceBoot() {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return now.tv_sec * 1000LL + now.tv_nsec / 1'000'000;
}

}  // namespace

ServerClock::ServerClock() : m_BootTime(Unmoved() - SinceBoot()) {}

std::int64_t ServerClock::Unmoved() const {
    const std::int64_t held = m_Held;
    const auto since1970 = std::chrono::system_clock::now().time_since_epoch();
    return held >= 0 ? held : std::chrono::duration_cast<std::chrono::milliseconds>(since1970).count();
}

std::int64_t ServerClock::Now() const {
    return Unmoved() + m_Moved;
}

void ServerClock::Move(TimeSpan span) {
    m_Moved += static_cast<std::int64_t>(span.TotalMilliseconds());
    m_SmallestMove = std::min<std::int64_t>(m_SmallestMove, m_Moved);
    m_LargestMove = std::max<std::int64_t>(m_LargestMove, m_Moved);
}

void ServerClock::Hold(DateTime utc) {
    m_Held = utc.UnixMilliseconds();
}

bool ServerClock::IsNear(std::int64_t time) const {
    const auto [earliest, latest] = std::minmax({Unmoved(), m_BootTime + SinceBoot()});
    return time > earliest + m_SmallestMove - TOLERANCE && time < latest + m_LargestMove + TOLERANCE;
}

}  // namespace voyage
