/*
 * Keeps the last 50 entries: when the list is full, the oldest goes before a new one comes in.
 */
#include "game/core/log_flow_manager.h"

namespace voyage {

constexpr std::size_t MAX_LIST_SIZE = 50;

void LogFlowManager::AddHistory(std::string i_Element) {
    if (m_History.size() == MAX_LIST_SIZE)
        m_History.pop_front();
    m_History.push_back(std::move(i_Element));
}

std::string LogFlowManager::GetHistoryToLog() const {
    std::string text;
    // Each entry is closed by a semicolon, the last one too: a and b give a;b; and an empty
    // history gives an empty text.
    for (const auto& element : m_History)
        text += element + ";";
    return text;
}

}  // namespace voyage
