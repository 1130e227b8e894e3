#include <chrono>
#include <csignal>
#include <cstdlib>
#include <exception>
#include <iostream>
#include <optional>
#include <thread>

#include "app/command_line.h"
#include "app/content_folder.h"
#include "app/content_report.h"
#include "app/folder_lock.h"
#include "app/game_session.h"
#include "app/own_server.h"
#include "app/script/play_script.h"
#include "engine/base/fatal_error.h"
#include "engine/data/folder_secret.h"
#include "game/devtools/bot_manager.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {

RunSettings SettingsForServer(const std::string& address) {
    const RunSettings settings{.m_ServerURL = address,
                               .m_ClientSecret = EnvironmentSecret("VOYAGE_CLIENT_SECRET"),
                               .m_SocialAppToken = EnvironmentSecret("VOYAGE_SOCIAL_APP_TOKEN"),
                               .m_IdentitySecret = EnvironmentSecret("VOYAGE_IDENTITY_SECRET")};
    if (settings.m_ClientSecret.empty())
        throw std::runtime_error("--server needs that server's secret in VOYAGE_CLIENT_SECRET");
    return settings;
}

/// False when a bot was sent and has won nothing.
bool PlayInWindow(const CommandLine& line) {
    std::optional<OwnServer> server;  // outlives the session
    GameSession session(line.m_Options, line.m_Link);
    session.GetEngine().Frame();
    RequireContent(line.m_Options.m_Content);
    if (line.m_ServerURL.empty())
        server.emplace(line.m_Options.m_Data,
                       line.m_IsDeveloper ? OwnServer::Administration::ON : OwnServer::Administration::OFF);
    RunSettings settings = server ? server->Settings() : SettingsForServer(line.m_ServerURL);
    settings.m_IsDeveloper = line.m_IsDeveloper;
    settings.m_AsksConsent = line.m_AsksConsent;
    settings.m_BotLevels = line.m_BotLevels;
    session.Begin(settings);
    session.GetEngine().Run();
    return line.m_BotLevels.empty() || (BotManager::Exists() && BotManager::Instance()->LevelsWon() > 0);
}

bool IsForPlayer(const CommandLine& line) {
    return line.m_Options.m_Display == Engine::Display::WINDOW && line.m_Script.empty();
}

/// On the terminal, and in a message box for whoever plays: he may have no terminal.
void Tell(const CommandLine& line, const std::string& text) {
    std::cerr << text << std::endl;
    if (IsForPlayer(line))
        Device::ShowMessageBox(line.m_Options.m_Title, text);
}

/// Leaves the link for the game that runs on this folder. One that is just ending doesn't take it any more: then this
/// start has the folder after a moment, and goes on. Answers whether it does.
bool OutlivesOther(FolderLock& lock, const CommandLine& line) {
    constexpr std::chrono::milliseconds LOOK(20);
    constexpr int MOST_LOOKS = 250;
    const std::filesystem::path& data = line.m_Options.m_Data;
    Device::LeaveLink(data, line.m_Link);
    for (int i = 0; i < MOST_LOOKS && Device::IsLinkLeft(data) && !lock.Take(); ++i)
        std::this_thread::sleep_for(LOOK);
    return lock.IsHeld();
}

/// Answers whether everything went well.
bool Run(CommandLine& line) {
    try {
        line.m_Options.m_Content = FindContentFolder();
        const std::filesystem::path& data = line.m_Options.m_Data;
        FolderLock lock(data);
        if (!lock.IsHeld() && !OutlivesOther(lock, line)) {
            std::cerr << "The game is already running." << std::endl;
            return IsForPlayer(line);
        }
        const std::string leftLink = Device::TakeLeftLink(data).value_or("");
        if (line.m_Link.empty())
            line.m_Link = leftLink;
        // Without the right one every saved file would seem damaged.
        FolderSecret(data, [&](const std::string& secret) { return SaveGameManager::IsOpenedBy(secret, data); });
        if (line.m_IsCheck)
            return PrintContentReport(line.m_Options);
        if (!line.m_Script.empty())
            return RunPlayScript(line.m_Script, line.m_Options, line.m_IsDeveloper);
        return PlayInWindow(line);
    } catch (const FatalError& error) {
        Tell(line, "The game had to stop: " + error.m_Reason);
    } catch (const std::exception& error) {
        Tell(line, std::string("The game had to stop: ") + error.what());
    }
    return false;
}

}  // namespace
}  // namespace voyage

int main(int count, char** arguments) {
    int status = 0;
    auto line = voyage::ReadCommandLine(count, arguments, status);
    if (!line)
        return status;
    std::signal(SIGHUP, [](int) { std::raise(SIGTERM); });  // a closed terminal ends the game as a closed window does
    setenv("SDL_VIDEO_X11_WMCLASS", "voyage-solitaire", 0);  // desktops find the icon in the menu entry of that name
    const bool isWell = voyage::Run(*line);
    if (line->m_IsDataTemporary)
        std::filesystem::remove_all(line->m_Options.m_Data);
    return isWell ? 0 : 1;
}
