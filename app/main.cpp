#include <exception>
#include <iostream>
#include <optional>

#include "app/command_line.h"
#include "app/own_server.h"
#include "app/play_script.h"

int main(int count, char** arguments) {
    int status = 0;
    const auto line = voyage::ReadCommandLine(count, arguments, status);
    if (!line)
        return status;
    try {
        if (!line->m_Script.empty())
            return voyage::PlayScript(line->m_Script, line->m_Options).Run() ? 0 : 1;
        std::optional<voyage::OwnServer> server;
        voyage::RunSettings settings{.m_ServerURL = line->m_ServerURL};
        if (line->m_ServerURL.empty())
            settings = server.emplace(line->m_Options.m_Data).Settings();
        voyage::GameSession(line->m_Options, settings, line->m_Link).GetEngine().Run();
    } catch (const std::exception& error) {
        std::cerr << "The game had to stop: " << error.what() << std::endl;
        return 1;
    }
    return 0;
}
