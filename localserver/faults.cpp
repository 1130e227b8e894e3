#include "localserver/faults.h"

#include <algorithm>
#include <chrono>

namespace voyage {

void Faults::Set(const std::string& path, Fault fault) {
    const std::lock_guard lock(m_Mutex);
    m_Faults[path] = fault;
}

void Faults::Clear() {
    const std::lock_guard lock(m_Mutex);
    m_Faults.clear();
    ++m_ClearedCount;
    m_Cleared.notify_all();
}

std::optional<Fault> Faults::Take(const std::string& path, bool clientCounts) {
    constexpr double LONGEST = 86400;  // "for ever", in a form that the clock can add
    std::unique_lock lock(m_Mutex);
    auto found = m_Faults.find(path);
    if (found == m_Faults.end())
        found = m_Faults.find("*");
    if (found == m_Faults.end())
        return {};
    const Fault fault = found->second;
    if (fault.m_Count > 0 && --found->second.m_Count == 0)
        m_Faults.erase(found);
    if (!clientCounts)
        m_Cleared.wait_for(lock, std::chrono::duration<double>(std::min(fault.m_DelaySeconds, LONGEST)),
                           [&, before = m_ClearedCount] { return m_ClearedCount != before; });
    return fault;
}

}  // namespace voyage
