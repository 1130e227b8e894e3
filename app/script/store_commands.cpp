/*
 * Lets a play script hand out rewards, disturb the local store and check what the player's account
 * there holds. The commands keep no state: faults are written straight into the store, and
 * expectations compare its present account with the first argument. The table at the end ties the
 * words of a script to these functions.
 */
#include "app/script/command.h"
#include "app/script/stage.h"
#include "game/economy/rewards/reward_manager.h"
#include "game/player/game_data_manager.h"
#include "platform/store/local_store.h"

namespace voyage {
namespace {

// The rewards are credited one by one and the save is promised before the manager gets the whole
// list.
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

// A reference, so that an assignment changes the store itself. Each fault has its own field: after
// "store slow" and "store busy" both are set.
LocalStore::Faults& Faults() {
    return LocalStore::Get().m_Faults;
}

void Fail(Stage&, const Arguments&) {
    Faults().m_Fails = true;
}

void Slow(Stage&, const Arguments& arguments) {
    Faults().m_DelaySeconds = arguments.Seconds(0);
}

void Busy(Stage&, const Arguments&) {
    Faults().m_IsBusy = true;
}

void Well(Stage&, const Arguments&) {
    // A fresh value clears all the faults together.
    Faults() = {};
}

void ExpectVouchers(Stage&, const Arguments& arguments) {
    arguments.Compare(0, "the number of vouchers", std::to_string(LocalStore::Get().Account().Vouchers()));
}

void ExpectUnfinished(Stage&, const Arguments& arguments) {
    arguments.Compare(0, "the number of unfinished purchases",
                      std::to_string(LocalStore::Get().Account().OpenTransactions().size()));
}

constexpr Command COMMANDS[] = {
    {"reward", GiveTogether},
    {"reward singly", GiveSingly},
    {"store fail", Fail},
    {"store slow", Slow},
    {"store busy", Busy},
    {"store well", Well},
    {"expect vouchers", ExpectVouchers},
    {"expect unfinished", ExpectUnfinished},
};

}  // namespace

std::span<const Command> StoreCommands() {
    return COMMANDS;
}

}  // namespace voyage
