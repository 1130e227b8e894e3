/*
 * Keeps the faults set for each path and hands them out call by call, under one mutex, so that two
 * threads can't both take the last of a count.
 */
#include "localserver/faults.h"

namespace voyage {

void Faults::Set(const std::string& path, Fault fault) {
    const std::lock_guard lock(m_Mutex);
    m_Faults[path] = fault;
}

void Faults::Clear() {
    const std::lock_guard lock(m_Mutex);
    m_Faults.clear();
}

std::optional<Fault> Faults::Take(const std::string& path) {
    const std::lock_guard lock(m_Mutex);
    auto found = m_Faults.find(path);
    if (found == m_Faults.end())
        found = m_Faults.find("*");
    if (found == m_Faults.end())
        return {};
    const Fault fault = found->second;
    // A count of 2 strikes twice: 2 becomes 1, then 0 and is erased. A count of 0 is left alone.
    if (fault.m_Count > 0 && --found->second.m_Count == 0)
        m_Faults.erase(found);
    return fault;
}

}  // namespace voyage
