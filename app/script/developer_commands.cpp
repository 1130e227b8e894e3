/*
 * Script commands for developers: they change the player's save through the debug calls for
 * customer support, or let the bot play levels. The support commands hand their promise to Await,
 * which holds the script until the call is settled, so the next line does not run ahead of the
 * server.
 */
#include "app/script/command.h"
#include "app/script/stage.h"
#include "engine/base/log.h"
#include "game/core/values/enum_utils.h"
#include "game/devtools/bot_manager.h"
#include "game/server/api/customer_support_api.h"
#include "game/server/server_controller.h"

namespace voyage {
namespace {

constexpr float SECONDS_FOR_A_CALL = 30;

// The wait ends when the call is no longer pending, whether it succeeded or failed. A failure
// therefore does not throw here; it is passed to Errors::Report with its message.
void Await(Stage& stage, const Promise<>& call) {
    call.Catch(ServerController::Instance().Get(),
               [](const std::exception& failure) { Errors::Report(failure.what()); });
    stage.Wait("the server did not answer", SECONDS_FOR_A_CALL, [&] { return !call.IsPending(); });
}

SupportItem Item(const Arguments& arguments) {
    // The null pointer only carries the type, which tells WordsOf whose words are wanted. The
    // number found is turned back into the enum below.
    const auto item = EnumUtils::ParseLoosely(WordsOf(static_cast<SupportItem*>(nullptr)), arguments.Text(0));
    if (!item)
        throw ScriptError("support has no " + arguments.Text(0));
    return static_cast<SupportItem>(*item);
}

void Add(Stage& stage, const Arguments& arguments) {
    // Item and amount are read before the call is made, so a wrong word throws without anything
    // being sent.
    Await(stage, ServerController::Instance()->PromiseDebugCustomerSupportAdd(Item(arguments), arguments.Whole(1)));
}

void Set(Stage& stage, const Arguments& arguments) {
    Await(stage, ServerController::Instance()->PromiseDebugCustomerSupportSet(Item(arguments), arguments.Whole(1)));
}

void SetProgression(Stage& stage, const Arguments& arguments) {
    Await(stage, ServerController::Instance()->PromiseDebugCustomerSupportSetProgression(arguments.Whole(0)));
}

void CopySave(Stage& stage, const Arguments& arguments) {
    Await(stage, ServerController::Instance()->PromiseDebugCustomerSupportCopySave(arguments.Text(0)));
}

void Clear(Stage& stage, const Arguments&) {
    Await(stage, ServerController::Instance()->PromiseDebugClearNotifications());
}

void Bot(Stage& stage, const Arguments& arguments) {
    const auto bot = BotManager::Instance();
    bot->SelectLevels(arguments.Text(0));
    bot->StartBot();
    // Starting and winning are waited for separately, so the script tells a bot that never started
    // from one that did not win in time.
    stage.Wait("the bot did not start", SECONDS_FOR_A_CALL, [] { return *BotManager::IsRunning; });
    // The second word is the number of wins and the third the time, as in "5 60s". More wins than
    // asked for are accepted too.
    stage.Wait("the bot did not win them", arguments.Seconds(2),
               [&] { return bot->LevelsWon() >= arguments.Whole(1); });
}

constexpr Command COMMANDS[] = {
    {"support add", Add},       {"support set", Set},     {"support progression", SetProgression},
    {"support copy", CopySave}, {"support clear", Clear}, {"bot", Bot},
};

}  // namespace

std::span<const Command> DeveloperCommands() {
    return COMMANDS;
}

}  // namespace voyage
