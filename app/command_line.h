#pragma once

#include <filesystem>
#include <optional>
#include <string>

#include "engine/engine.h"

namespace voyage {

/// What the player or a developer asks for when he starts the program.
struct CommandLine {
    Engine::Options m_Options;
    std::filesystem::path m_Script;
    std::string m_ServerURL;  ///< empty: the server that the program brings along
    std::string m_Link;
    std::string m_BotLevels;
    bool m_IsDeveloper = false;
    bool m_AsksConsent = false;
    bool m_IsHeadless = false;
    bool m_IsCheck = false;          ///< of the content, instead of a game
    bool m_IsDataTemporary = false;  ///< the data folder goes with this run
};

/// Nothing when the program has said all it had to say; the exit status then stands in `status`.
std::optional<CommandLine> ReadCommandLine(int count, char** arguments, int& status);

}  // namespace voyage
