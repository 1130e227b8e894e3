/*
 * Brings messages, jumps to a place in the game and contact addresses into play from a script.
 * Messages are composed by the campaigns but handed over in written form to LeanplumManager, so
 * the game's own handling of an arrived message runs.
 */
#include "app/script/command.h"
#include "app/script/stage.h"
#include "game/core/run/run_settings.h"
#include "game/liveops/leanplum_manager.h"
#include "game/social/login_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

void Message(Stage& stage, const Arguments& arguments) {
    LiveOperations& service = LiveOperations::Get();
    const Json values = arguments.Count() > 1 ? arguments.Value(1) : Json::Object();
    if (!values.IsObject())
        throw ScriptError("the values of a message are a JSON object");
    const auto message = service.GetCampaigns().Compose(arguments.Text(0), values, service.GetFacts());
    if (!message)
        throw ScriptError("there is no message or template " + arguments.Text(0));
    LeanplumManager::Instance()->MessageArrived(message->Write());
    stage.Frame();
}

// A second word, whatever it says, turns the last flag of DoGameLocationAction on; fbconnect goes
// to the login instead and ignores it.
void Location(Stage& stage, const Arguments& arguments) {
    if (arguments.Text(0) == "fbconnect")
        LoginManager::Instance()->AttemptToLoginToFacebook(LoginManager::LoginEntryPoint::IAM, false);
    else
        LeanplumManager::Instance()->DoGameLocationAction(arguments.Text(0), "script", {}, arguments.Count() > 1);
    stage.Frame();
}

void Addresses(Stage& stage, const Arguments& arguments) {
    // Both texts are copied into the function, which may run at launches long after the arguments
    // are gone.
    stage.AtEveryLaunch([page = arguments.Text(0), mail = arguments.Text(1)] {
        GetRunSettings().m_StorePageURL = page;
        GetRunSettings().m_SupportEmail = mail;
    });
}

constexpr Command COMMANDS[] = {{"message", Message}, {"location", Location}, {"addresses", Addresses}};

}  // namespace

std::span<const Command> MessageCommands() {
    return COMMANDS;
}

}  // namespace voyage
