#pragma once

#include <limits>
#include <map>
#include <mutex>
#include <optional>
#include <string>

namespace voyage {

/// What goes wrong with one call.
struct Fault {
    static constexpr double FOR_EVER = std::numeric_limits<double>::infinity();

    int m_Status = 0;           ///< answered in place of the call; 0 serves it all the same
    double m_DelaySeconds = 0;  ///< before the answer; for ever means that none comes
    int m_Count = 1;            ///< how many calls it strikes; 0 is every one until the faults are cleared
};

/// Lets calls fail on purpose, for tests and play scripts. Used from several threads.
class Faults {
public:
    /// By path, "/me.store-save-game"; "*" stands for all that have none of their own.
    void Set(const std::string& path, Fault fault);
    void Clear();

    /// The fault of the call that comes in now.
    std::optional<Fault> Take(const std::string& path);

private:
    std::mutex m_Mutex;
    std::map<std::string, Fault> m_Faults;
};

}  // namespace voyage
