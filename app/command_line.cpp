/*
 * Turns the program's arguments into a CommandLine, or into an exit status when parsing ends the
 * start. The options are first bound to fields of the result and then parsed, and what nobody
 * types is derived last: the display, the stepping and the data folder. That last part has an
 * order, because the data folder depends on the stepping, and the stepping on the headless, check
 * and script options.
 */
#include "app/command_line.h"

#include <cstdio>
#include <random>

#include <CLI/CLI.hpp>

#include "game/devtools/bot/bot_data.h"
#include "platform/device/device.h"

namespace voyage {

std::optional<CommandLine> ReadCommandLine(int count, char** arguments, int& status) {
    CommandLine line;
    Engine::Options& options = line.m_Options;
    options.m_Title = "Voyage Solitaire";
    options.m_Icon = "app_icon";
    options.m_Surround = "curtain_left";

    CLI::App program("Voyage Solitaire: a card game that travels");
    program.add_flag("--headless", line.m_IsHeadless, "no window, and time that runs as fast as it can");
    auto* script = program.add_option("--script", line.m_Script, "plays the game by the commands in this file");
    bool isCompared = false;
    program.add_flag(
        "--compare", isCompared,
        "with --headless: a script fails at the first frame that is not what drawing all of it anew gives");
    program.add_flag("--check", line.m_IsCheck, "lists everything that is wrong in content/, and ends");
    auto* data = program.add_option("--data", options.m_Data, "the folder for everything that the game stores");
    program.add_option("--seed", options.m_Seed, "deals the same cards each time");
    program.add_option("--size", "the window's width and height: 1280x720")
        ->type_name("SIZE")
        ->each([&](const std::string& size) {
            // Both numbers must be read: "1280" alone gives 1 and is refused.
            if (std::sscanf(size.c_str(), "%dx%d", &options.m_Width, &options.m_Height) != 2)
                throw CLI::ValidationError("write it as 1280x720");
            options.m_IsSizeExact = true;
        });
    // The transform cuts slashes from the end. For an address of nothing but slashes the search
    // gives npos, npos + 1 is 0, and all of it is erased.
    program
        .add_option("--server", line.m_ServerURL,
                    "another game server than the game's own; its secret stands in VOYAGE_CLIENT_SECRET, and the "
                    "data folder is for it alone")
        ->transform([](std::string address) { return address.erase(address.find_last_not_of('/') + 1); })
        ->needs(data)
        ->excludes(script);
    program.add_flag(
        "--consent", line.m_AsksConsent,
        "asks for consent and offers \"Your data\", where the locale's region wants it: LC_ALL=en_GB.UTF-8");
    auto* developer = program.add_flag("--developer", line.m_IsDeveloper,
                                       "cheats, level editor, bot, and the server's administration");
    program
        .add_option("--bot", line.m_BotLevels,
                    "the bot plays these once and writes its statistics: \"Paris Rio:1-5,L2\"")
        ->needs(developer)
        ->each([](const std::string& selection) {
            // Parsed here only as a test. A bad selection has to become a ValidationError, which
            // the handler around parse() catches; an invalid_argument would leave this function.
            try {
                if (BotData::Parse(selection).SelectNextLevel() == BotData::Step::NoLevel)
                    throw std::invalid_argument("\"" + selection + "\" names no level");
            } catch (const std::invalid_argument& fault) {
                throw CLI::ValidationError(fault.what());
            }
        });
    program.add_option("link", line.m_Link, "a link into the game");
    try {
        program.parse(count, arguments);
    } catch (const CLI::ParseError& error) {
        // A request for help comes this way too. It prints the text and gives 0, so nothing
        // returned doesn't mean that something failed.
        status = program.exit(error);
        return std::nullopt;
    }
    const bool isUnseen = line.m_IsHeadless || line.m_IsCheck;
    options.m_Display = isUnseen ? Engine::Display::OFFSCREEN : Engine::Display::WINDOW;
    // Later choices win: --headless --compare gives COMPARED, but with --bot as well it ends as
    // NONE. Without --headless, --compare changes nothing.
    if (line.m_IsHeadless && isCompared)
        options.m_Display = Engine::Display::COMPARED;
    options.m_IsStepped = isUnseen || !line.m_Script.empty();
    const bool isBot = !line.m_BotLevels.empty();
    if (isBot && line.m_IsHeadless)
        options.m_Display = Engine::Display::NONE;
    // Settled before m_Data is filled, since its being empty is what tells that no folder was
    // named. A script or check thus stays out of the player's own folder, while a bot without
    // --data works in it.
    line.m_IsDataTemporary = options.m_IsStepped && !isBot && options.m_Data.empty();
    if (line.m_IsDataTemporary)
        options.m_Data =
            std::filesystem::temp_directory_path() / ("voyage-solitaire-" + std::to_string(std::random_device()()));
    else if (options.m_Data.empty())
        options.m_Data = Device::GetApplicationPersistentDirectory();
    return line;
}

}  // namespace voyage
