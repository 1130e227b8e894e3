/*
 * Lets a script go through the consent question, type personal values, and then check where they
 * have been left. The expectations turn what they find, such as row counts, file names or notices,
 * into text and leave the verdict to Compare. The server's state is reached through Use, except
 * for the erasing, which works on the server's file by its path.
 */
#include <cstdlib>

#include "app/script/command.h"
#include "app/script/stage.h"
#include "engine/data/files.h"
#include "engine/input/input.h"
#include "game/settings/data_bag.h"
#include "game/social/login_manager.h"
#include "localserver/local_server.h"
#include "localserver/privacy/personal_data.h"
#include "localserver/server_state.h"

namespace voyage {
namespace {

// Set before the question is asked: "consent DE" makes the locale "en_DE", replacing an earlier
// value of LC_ALL.
void AskForConsent(Stage& stage, const Arguments& arguments) {
    setenv("LC_ALL", ("en_" + arguments.Text(0)).c_str(), 1);
    stage.AskForConsent();
}

// The script gives only the name of the value, and the text comes from the DataBag, where
// ExpectValue looks it up too. A frame follows the typing.
void TypeValue(Stage& stage, const Arguments& arguments) {
    Input::Get().Type(DataBag::Get(arguments.Text(0)).Text());
    stage.Frame();
}

void ExpectValue(Stage&, const Arguments& arguments) {
    arguments.Compare(1, arguments.Text(0), DataBag::Get(arguments.Text(0)).Text());
}

void ExpectRows(Stage& stage, const Arguments& arguments) {
    const std::string& table = arguments.Text(0);
    std::string count;
    stage.Server().Use([&](ServerState& state) {
        // A table name cannot be bound as a parameter and is joined into the count below, so it
        // must first be found in the schema. An unknown name ends here with a readable error.
        if (state.m_Database.Run("SELECT 1 FROM sqlite_master WHERE name = ?", {table}).empty())
            throw ScriptError("the server has no table " + table);
        // count(*) without grouping gives exactly one row with one column, even for an empty
        // table.
        count = state.m_Database.Run(("SELECT count(*) FROM " + table).c_str())[0][0].AsText();
    });
    arguments.Compare(1, "the number of rows", count);
}

void ExpectTraces(Stage& stage, const Arguments& arguments) {
    std::string names;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(stage.DataFolder())) {
        const std::string name = entry.path().lexically_relative(stage.DataFolder()).string();
        // The text is looked for in the file's relative path as well as in its content. A file
        // that cannot be read counts as empty, but its name is still searched.
        if (entry.is_regular_file() &&
            (name + Files::Read(entry.path()).value_or("")).find(arguments.Text(0)) != name.npos)
            names += (names.empty() ? "" : " ") + name;
    }
    arguments.Compare(1, "the files with that", names.empty() ? "none" : names);
}

void Answer(Stage& stage, const Arguments& arguments) {
    const std::string user = LoginManager::Instance()->GetUserID();
    stage.Server().Use([&](ServerState& state) { state.m_Conversations.Answer(user, arguments.Text(0)); });
}

// Erases only the logged-in player, whose ID is the single entry of the list.
void EraseAtServer(Stage& stage, const Arguments&) {
    PersonalData::EraseFrom(stage.ServerFile(), {LoginManager::Instance()->GetUserID()});
}

void ExpectNotices(Stage& stage, const Arguments& arguments) {
    arguments.Compare(0, "the number of notices", std::to_string(stage.Notices().size()));
}

// back() must not be called on an empty list, so a script writes "none" to expect that there was
// no notice.
void ExpectNotice(Stage& stage, const Arguments& arguments) {
    arguments.Compare(0, "the last notice", stage.Notices().empty() ? "none" : stage.Notices().back());
}

constexpr Command COMMANDS[] = {
    {"consent", AskForConsent},        {"type value", TypeValue},       {"expect value", ExpectValue},
    {"expect rows", ExpectRows},       {"expect traces", ExpectTraces}, {"support answer", Answer},
    {"expect notices", ExpectNotices}, {"expect notice", ExpectNotice}, {"support erase", EraseAtServer},
};

}  // namespace

std::span<const Command> PrivacyCommands() {
    return COMMANDS;
}

}  // namespace voyage
