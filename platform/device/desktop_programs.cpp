#include "platform/device/desktop_programs.h"

#include <optional>
#include <utility>

#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

namespace voyage {
namespace {

constexpr std::chrono::seconds TIME_TO_FAIL(60);  // whoever ends badly after that had something to do

/// Nothing when there is no such program.
std::optional<pid_t> Launch(std::vector<std::string>& words) {
    std::vector<char*> arguments;
    for (std::string& word : words)
        arguments.push_back(word.data());
    arguments.push_back(nullptr);
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1);  // the game's files and sockets stay here
    posix_spawnattr_t attributes;
    posix_spawnattr_init(&attributes);
    posix_spawnattr_setflags(&attributes, POSIX_SPAWN_SETSID);  // the program lives on by itself
    pid_t process = 0;
    const int failure = posix_spawnp(&process, arguments[0], &actions, &attributes, arguments.data(), environ);
    posix_spawnattr_destroy(&attributes);
    posix_spawn_file_actions_destroy(&actions);
    return failure == 0 ? std::optional(process) : std::nullopt;
}

}  // namespace

void DesktopPrograms::Start(std::vector<std::string> words, FailureHandler onFailure) {
    if (const auto process = Launch(words))
        m_Running.push_back({*process, std::chrono::steady_clock::now(), std::move(onFailure)});
    else
        onFailure();
}

void DesktopPrograms::HearOfFailures() {
    std::vector<FailureHandler> failures;  // each may start another program
    std::erase_if(m_Running, [&](Program& program) {
        int status = 0;
        const bool hasEnded = waitpid(program.m_Process, &status, WNOHANG) != 0;
        if (hasEnded && status != 0 && std::chrono::steady_clock::now() - program.m_Start < TIME_TO_FAIL)
            failures.push_back(std::move(program.m_OnFailure));
        return hasEnded;
    });
    for (const FailureHandler& onFailure : failures)
        onFailure();
}

}  // namespace voyage
