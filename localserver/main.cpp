/*
 * Runs the server from the command line, or does one job on its database and ends. Secrets come
 * from the environment, the rest from options, and both land in the same settings. After parsing,
 * a subcommand works on the database file directly, without starting a server; otherwise the
 * server starts and the main thread waits for SIGINT or SIGTERM. Whether the guarded work
 * succeeded becomes the exit code.
 */
#include <csignal>
#include <cstdlib>
#include <iostream>

#include <CLI/CLI.hpp>

#include "engine/base/log.h"
#include "engine/data/folder_secret.h"
#include "localserver/conversations.h"
#include "localserver/gifts.h"
#include "localserver/local_server.h"
#include "localserver/privacy/personal_data.h"
#include "localserver/server_state.h"

namespace {

/// What the server takes from its environment, and what it refuses without it.
struct Word {
    const char* m_Name;
    // Points to a member, so that one loop can fill the settings and another can check them.
    std::string voyage::ServerSettings::*m_Setting;
    // Ends the sentence "... is not set, so the server refuses", and has to read on from there.
    const char* m_Refused;
};
constexpr Word WORDS[] = {
    {"VOYAGE_CLIENT_SECRET", &voyage::ServerSettings::m_ClientSecret, "to start"},
    {"VOYAGE_SOCIAL_APP_TOKEN", &voyage::ServerSettings::m_SocialAppToken, "whoever taps \"Connect\""},
    {"VOYAGE_SOCIAL_KEY", &voyage::ServerSettings::m_SocialKey, "whoever taps \"Connect\""},
    {"VOYAGE_IDENTITY_SECRET", &voyage::ServerSettings::m_IdentitySecret, "whoever opens \"Your data\""}};

CLI::App* AddGiftCommand(CLI::App& command, voyage::GiftOrder& order) {
    CLI::App* gift = command.add_subcommand("gift", "sends a player something from support, and ends");
    gift->add_option("goods", order.m_Goods, "such as coins=500 deck=3; there are " + voyage::GetNamesOfGoods());
    gift->add_option("--player", order.m_Player, "the player's id; without it the only player, or a list of all");
    gift->add_flag("--set", order.m_Sets, "the amounts take the place of what the player has");
    // Takes exactly two numbers: "--progress 3 12" means the third city with 12 levels won. The
    // check refuses negative ones before the order is looked at.
    gift->add_option("--progress", order.m_Progress,
                     "a city, counted from 1, and how many of its levels are won; can't be taken back")
        ->expected(2)
        ->check(CLI::NonNegativeNumber);
    // Lets options that the subcommand doesn't know go up to the main command, so --database may
    // also stand after "gift". The same holds for the other two subcommands.
    return gift->fallthrough();
}

CLI::App* AddSupportCommand(CLI::App& command, std::string& player, std::string& answer) {
    CLI::App* support = command.add_subcommand("support", "prints what players have written to support, and ends");
    support->add_option("--player", player, "only the conversation with this id");
    support->add_option("--answer", answer, "answers it first; needs --player when several have written");
    return support->fallthrough();
}

CLI::App* AddEraseCommand(CLI::App& command, std::vector<std::string>& players) {
    CLI::App* erase = command.add_subcommand("erase", "erases all that the server keeps of players, and ends");
    erase->add_option("--player", players, "the player's id, or several; without it, all are listed");
    return erase->fallthrough();
}

}  // namespace

int main(int count, char** words) {
    using namespace voyage;
    ServerSettings settings;
    for (const Word& word : WORDS)
        settings.*word.m_Setting = EnvironmentSecret(word.m_Name);
    // Not among WORDS, so the server starts without a warning when it is missing.
    settings.m_DeletionToken = EnvironmentSecret("VOYAGE_DELETION_TOKEN");
    // Set before the options are declared, since capture_default_str takes the value of that
    // moment for the help text.
    settings.m_Port = 8080;
    settings.m_LogsCalls = true;

    CLI::App command(
        "A game server for this machine. Takes the secrets that it shares with the game from VOYAGE_CLIENT_SECRET, "
        "VOYAGE_SOCIAL_APP_TOKEN and VOYAGE_IDENTITY_SECRET, the key of the social network from VOYAGE_SOCIAL_KEY, and "
        "the word that deletes everything from "
        "VOYAGE_DELETION_TOKEN.");
    command.add_option("--database", settings.m_Database, "the file that keeps accounts and saves")->required();
    command.add_option("--port", settings.m_Port, "0 takes a free one")
        ->check(CLI::Range(0, 65535))
        ->capture_default_str();
    command.add_option("--bundles", settings.m_Bundles, "a folder to serve below /bundles");
    command.add_option("--achievements", settings.m_AchievementPages, "a folder to serve below /achievements");
    command.add_option("--version-number", settings.m_Version, "what the server calls itself")->capture_default_str();
    command.add_flag("--administration", settings.m_HasAdministration,
                     "switches on the calls of developers and customer support, faults, and moving the clock");
    // The options write into these variables while the command line is parsed, so they have to be
    // declared out here and not inside the functions that add them.
    GiftOrder order;
    const CLI::App* gift = AddGiftCommand(command, order);
    std::string player, answer;
    std::vector<std::string> erased;
    const CLI::App* support = AddSupportCommand(command, player, answer);
    const CLI::App* erase = AddEraseCommand(command, erased);
    // Returns from main by itself on a wrong command line or a call for help, so nothing below
    // sees settings that were read halfway.
    CLI11_PARSE(command, count, words);

    if (support->parsed()) {
        const auto attend = [&] { std::cout << AttendSupport(settings.m_Database, player, answer); };
        return Guarded("support", attend) ? EXIT_SUCCESS : EXIT_FAILURE;
    }
    if (erase->parsed()) {
        // EraseFrom throws when no player is named or one of them is unknown, before it erases
        // anybody. So the lines are printed only once all those named are gone.
        const auto forget = [&] {
            PersonalData::EraseFrom(settings.m_Database, erased);
            for (const std::string& one : erased)
                std::cout << "Erased " + one + "\n";
        };
        return Guarded("erase", forget) ? EXIT_SUCCESS : EXIT_FAILURE;
    }
    if (gift->parsed()) {
        const auto send = [&] { std::cout << "Sent to " + SendGifts(settings.m_Database, order) + "\n"; };
        return Guarded("gift", send) ? EXIT_SUCCESS : EXIT_FAILURE;
    }

    sigset_t ending;
    sigemptyset(&ending);
    sigaddset(&ending, SIGINT);
    sigaddset(&ending, SIGTERM);
    // A new thread inherits this mask. So the signals stay pending until sigwait takes them; in a
    // thread without the mask, the default action would end the process before the server could be
    // taken down in order.
    pthread_sigmask(SIG_BLOCK, &ending, nullptr);  // before the server starts its threads
    const bool ended = Guarded("local server", [&] {
        // Comes before the server is made, because its constructor throws without the client
        // secret, and the log should name the missing variable by then.
        for (const Word& word : WORDS)
            if ((settings.*word.m_Setting).empty())
                Log::Warning(std::string(word.m_Name) + " is not set, so the server refuses " + word.m_Refused);
        LocalServer server(settings);
        // Possible before Start, as the constructor has already set up what Use works on. One row
        // is enough to know that there are players.
        server.Use([&](ServerState& state) {
            if (state.m_Database.Run("SELECT 1 FROM users LIMIT 1").empty())
                Log::Info(settings.m_Database.string() +
                          " holds no players, so whoever plays now begins anew. "
                          "If it should hold some, stop this server first.");
        });
        // Throws when the port is taken, which ends the run. StartAnywhere would move to another
        // port, where a game set to this one would not find the server.
        server.Start();
        // The address comes from the server, which has its own copy of the settings: with --port
        // 0, the port here would still be 0.
        Log::Info("Listening on " + server.Address());
        int signal = 0;
        // Sleeps until one of the two signals comes. Then the function ends, and the server is
        // destroyed with it.
        sigwait(&ending, &signal);
    });
    return ended ? EXIT_SUCCESS : EXIT_FAILURE;
}
