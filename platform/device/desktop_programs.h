#pragma once

#include <chrono>
#include <functional>
#include <string>
#include <vector>

#include <sys/types.h>

namespace voyage {

/// Programs of the desktop that the game has started, such as a browser. They live on by themselves; the game goes on,
/// too, and hears of those that could do nothing.
class DesktopPrograms {
public:
    using FailureHandler = std::function<void()>;

    /// Each word is an argument of its own and never passes a shell. When there is no such program, the handler is
    /// called at once.
    void Start(std::vector<std::string> words, FailureHandler onFailure);
    /// Calls the handlers of those that have failed since.
    void HearOfFailures();

private:
    struct Program {
        pid_t m_Process;
        std::chrono::steady_clock::time_point m_Start;
        FailureHandler m_OnFailure;
    };
    std::vector<Program> m_Running;
};

}  // namespace voyage
