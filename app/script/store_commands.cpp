#include "app/script/command.h"
#include "app/script/stage.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/player/game_data_manager.h"

namespace voyage {
namespace {

void Give(const Arguments& arguments, bool isTogether) {
    const auto rewards = Reward::ParseReward(arguments.Text(0), false);
    for (const Reward& reward : rewards)
        Reward::GiveReward(reward, GameLocation::ID::None, {}, {}, true, false);
    GameDataManager::Instance()->PromiseSaveGame();
    RewardManager::Instance()->GiveRewards(rewards, {}, isTogether);
}

void GiveTogether(Stage&, const Arguments& arguments) {
    Give(arguments, true);
}

void GiveSingly(Stage&, const Arguments& arguments) {
    Give(arguments, false);
}

constexpr Command COMMANDS[] = {{"reward", GiveTogether}, {"reward singly", GiveSingly}};

}  // namespace

std::span<const Command> StoreCommands() {
    return COMMANDS;
}

}  // namespace voyage
