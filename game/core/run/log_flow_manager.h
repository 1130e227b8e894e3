#pragma once

#include <deque>
#include <string>

#include "game/core/managers/singleton.h"

namespace voyage {

/// The last things that the player did with windows and buttons. They go to the server together with a save that it
/// refused, and are never stored.
class LogFlowManager : public Singleton<LogFlowManager> {
public:
    void AddHistory(std::string i_Element);
    void ClearHistory() { m_History.clear(); }
    /// Each entry with a ";" behind it, the oldest first.
    std::string GetHistoryToLog() const;

private:
    std::deque<std::string> m_History;
};

}  // namespace voyage
