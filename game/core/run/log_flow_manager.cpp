/*
 * Keeps the latest 50 entries in order: the oldest leaves before a new one enters, so the 51st
 * pushes out the first.
 */
#include "game/core/run/log_flow_manager.h"

#include "game/core/values/utility.h"

namespace voyage {

constexpr std::size_t MaxListSize = 50;

void LogFlowManager::AddHistory(std::string i_Element) {
    if (m_History.size() == MaxListSize)
        m_History.pop_front();
    m_History.push_back(std::move(i_Element));
}

std::string LogFlowManager::GetHistoryToLog() const {
    return Utility::CreateSemiColonList({m_History.begin(), m_History.end()});
}

}  // namespace voyage
