/*
 * Lets a script disturb the local server and act on it from outside the game: faults for chosen
 * requests, stopping and starting, exchanging its file, mail for the player, and play on a second
 * device. Faults are set on the server's fault list and last by their count or until they are
 * cleared. Commands about a player use the ID that is logged in at that moment and change the
 * server's state inside Use.
 */
#include "app/script/command.h"
#include "app/script/stage.h"
#include "game/social/login_manager.h"
#include "localserver/local_server.h"
#include "localserver/server_state.h"

namespace voyage {
namespace {

// Thirty days of 86,400 seconds, together 2,592,000, given to each event that PutIntoMailbox
// builds itself.
constexpr std::int64_t EVENT_SECONDS = 30 * 86400;

// The count is the optional last argument, so its place depends on how many come before it; left
// out, it is 1.
int ReadCount(const Arguments& arguments, std::size_t place) {
    return arguments.Count() > place ? arguments.Whole(place) : 1;
}

// A last argument of 2 after the status sets the fault's count to 2. The delay keeps its default,
// as the status does in Slow.
void Fail(Stage& stage, const Arguments& arguments) {
    stage.Server().GetFaults().Set(arguments.Text(0),
                                   {.m_Status = arguments.Whole(1), .m_Count = ReadCount(arguments, 2)});
}

void Slow(Stage& stage, const Arguments& arguments) {
    stage.Server().GetFaults().Set(arguments.Text(0),
                                   {.m_DelaySeconds = arguments.Seconds(1), .m_Count = ReadCount(arguments, 2)});
}

// No length is given here, so the count already stands at place 1 instead of 2.
void Silent(Stage& stage, const Arguments& arguments) {
    stage.Server().GetFaults().Set(arguments.Text(0),
                                   {.m_DelaySeconds = Fault::FOR_EVER, .m_Count = ReadCount(arguments, 1)});
}

void Well(Stage& stage, const Arguments&) {
    stage.Server().GetFaults().Clear();
}

void Off(Stage& stage, const Arguments&) {
    stage.Server().Stop();
}

void On(Stage& stage, const Arguments&) {
    stage.Server().Start();
}

// Without an argument an empty name is passed on, and SwapServerFile decides what that means.
void SwapFile(Stage& stage, const Arguments& arguments) {
    stage.SwapServerFile(arguments.Count() > 0 ? arguments.Text(0) : "");
}

void CopyFile(Stage& stage, const Arguments& arguments) {
    stage.CopyServerFile(arguments.Text(0));
}

// The first argument is the event's value. With a second one the event is built here and that text
// goes into it; with the first alone it goes in through AddFromSupport.
void PutIntoMailbox(Stage& stage, const Arguments& arguments) {
    const std::string user = LoginManager::Instance()->GetUserID();
    if (user.empty())
        throw ScriptError("nobody is logged in");
    stage.Server().Use([&](ServerState& state) {
        if (arguments.Count() > 1)
            state.m_Mailbox.Add({user, "", arguments.Text(1), arguments.Value(0), EVENT_SECONDS, ""});
        else
            state.m_Mailbox.AddFromSupport(user, arguments.Value(0));
    });
}

void ExpectMailbox(Stage& stage, const Arguments& arguments) {
    const std::string user = LoginManager::Instance()->GetUserID();
    std::size_t count = 0;
    stage.Server().Use([&](ServerState& state) { count = state.m_Mailbox.Waiting(user).Count(); });
    arguments.Compare(0, "the number of waiting events", std::to_string(count));
}

void PlayElsewhere(Stage& stage, const Arguments&) {
    const std::string user = LoginManager::Instance()->GetUserID();
    stage.Server().Use([&](ServerState& state) {
        if (!state.m_Saves.Find(user))  // he has no game yet that another device could open
            return;
        // Both calls name the same player and the same device, so that the play begun and the
        // opening noted belong together.
        state.m_Accounts.BeginToPlay({user, "another device"});
        state.m_Accounts.NoteOpen({user, "another device"});
    });
}

constexpr Command COMMANDS[] = {
    {"server fail", Fail},
    {"server slow", Slow},
    {"server silent", Silent},
    {"server well", Well},
    {"server off", Off},
    {"server on", On},
    {"server file", SwapFile},
    {"server copy", CopyFile},
    {"play elsewhere", PlayElsewhere},
    {"mailbox", PutIntoMailbox},
    {"expect mailbox", ExpectMailbox},
};

}  // namespace

std::span<const Command> ServerCommands() {
    return COMMANDS;
}

}  // namespace voyage
