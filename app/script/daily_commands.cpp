/*
 * Script commands for the daily reward: one has the card variant set at launches, the other brings
 * up the summary of the wheel that is open.
 */
#include "app/script/command.h"
#include "app/script/stage.h"
#include "game/core/windows/window_manager.h"
#include "game/economy/daily/daily_reward_manager.h"
#include "game/economy/daily/wheel/daily_reward_wheel_popup.h"

namespace voyage {
namespace {

void UseCards(Stage& stage, const Arguments&) {
    // The function fetches the manager itself when it is run, so it holds no pointer to the
    // manager of an earlier launch.
    stage.AtEveryLaunch(
        [] { DailyRewardManager::Instance()->m_DailyRewardType = DailyRewardManager::DailyRewardType::Card; });
}

void ShowSummary(Stage&, const Arguments&) {
    auto* wheel = WindowManager::Instance()->GetWindow<DailyRewardWheelPopup>();
    // The summary belongs to the popup, so the wheel must have been opened by earlier lines.
    if (!wheel)
        throw ScriptError("the wheel is not open");
    wheel->DisplayWinningSummary();
}

constexpr Command COMMANDS[] = {{"daily cards", UseCards}, {"wheel summary", ShowSummary}};

}  // namespace

std::span<const Command> DailyCommands() {
    return COMMANDS;
}

}  // namespace voyage
