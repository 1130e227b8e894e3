#include <csignal>
#include <exception>
#include <iostream>
#include <optional>

#include "app/command_line.h"
#include "app/content_report.h"
#include "app/own_server.h"
#include "app/play_script.h"

namespace voyage {
namespace {

void PlayInWindow(const CommandLine& line) {
    std::optional<OwnServer> server;
    RunSettings settings{.m_ServerURL = line.m_ServerURL};
    if (line.m_ServerURL.empty())
        settings = server.emplace(line.m_Options.m_Data).Settings();
    GameSession(line.m_Options, settings, line.m_Link).GetEngine().Run();
}

/// Answers whether everything went well.
bool Run(const CommandLine& line) {
    try {
        if (line.m_IsCheck)
            return PrintContentReport(line.m_Options);
        if (!line.m_Script.empty())
            return PlayScript(line.m_Script, line.m_Options).Run();
        PlayInWindow(line);
        return true;
    } catch (const std::exception& error) {
        std::cerr << "The game had to stop: " << error.what() << std::endl;
        return false;
    }
}

}  // namespace
}  // namespace voyage

int main(int count, char** arguments) {
    int status = 0;
    const auto line = voyage::ReadCommandLine(count, arguments, status);
    if (!line)
        return status;
    std::signal(SIGHUP, [](int) { std::raise(SIGTERM); });  // a closed terminal ends the game as a closed window does
    const bool isWell = voyage::Run(*line);
    if (line->m_IsDataTemporary)
        std::filesystem::remove_all(line->m_Options.m_Data);
    return isWell ? 0 : 1;
}
