/*
 * Reads the rewards that a server event names in its JSON and either writes them into the saved
 * game or lists them as Reward objects. ApplyChanges and GetRewards both start from RewardsOf.
 * ApplyChanges sets or adds the amounts depending on the event's data type, then unlocks
 * progression and gives stars. It refreshes the progression and asks for the save last, so that
 * both see the finished changes.
 */
#include <algorithm>
#include <limits>

#include "engine/base/log.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/return_extensions.h"
#include "game/core/values/string_extension.h"
#include "game/economy/rewards/reward.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/journal/unlockable_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/server/api/server_event_v2.h"

namespace voyage {
namespace {

using REWARD_TYPE = Reward::REWARD_TYPE;

// ApplyChanges skips a reward with this amount. That must happen before the amount is raised to at
// least 0, or a value without a number would set what the player owns to 0.
constexpr int NO_NUMBER = std::numeric_limits<int>::min();

struct NamedReward {
    REWARD_TYPE m_Type;
    Json m_Value;
};

/// In the order of the rewards' words. A kind's own name counts too, which differs from its word only by capitals.
std::vector<NamedReward> RewardsOf(const Json& data) {
    std::vector<NamedReward> rewards;
    for (const auto& [type, words] : Reward::Words()) {
        const std::string name = EnumUtils::GetName(type);
        // The words of a kind are looked up one by one, so data with two words for coins gives two
        // entries: adding sums them, while setting leaves the later amount.
        for (const std::string_view word : words)
            if (const Json* value = data.Find(word))
                rewards.push_back({type, *value});
            else if (word == StringExtension::ToLower(name) && data.Has(name))
                rewards.push_back({type, data[name]});
    }
    return rewards;
}

// The converters answer None for a kind that isn't theirs, so the chain moves on, and what none of
// them knows goes to GiveReward. The caller passes amounts above 0 only.
void AddValue(REWARD_TYPE type, int amount) {
    GameInfos& save = SavedGame();
    if (type == REWARD_TYPE::coin)
        save.m_PlayerData.AddCoinsValue(amount);
    else if (type == REWARD_TYPE::freegame)
        save.m_PlayerData.AddFreeGamesValue(amount);
    else if (const auto powerUp = Reward::ConvertPowerupType(type); powerUp != PowerUpData::PowerUpType::None)
        save.m_PowerUpData.AddPowerUpNumber(powerUp, amount);
    else if (const auto booster = Reward::ConvertBoosterType(type); booster != BoosterData::BoosterType::None)
        save.m_BoosterData.AddBoosterNumber(booster, amount);
    else
        Reward::GiveReward(Reward(type, amount), GameLocation::ID::None, {}, {}, true, false);
}

// Overwrites where AddValue adds. For decks and frames the number says which one to unlock, not
// how many. A kind that no branch knows is left as it is.
void SetValue(REWARD_TYPE type, int amount) {
    GameInfos& save = SavedGame();
    if (type == REWARD_TYPE::coin)
        save.m_PlayerData.SetCoinsValue(amount);
    else if (type == REWARD_TYPE::freegame)
        save.m_PlayerData.SetFreeGamesValue(amount);
    else if (type == REWARD_TYPE::deck)
        save.m_UnlockedData.UnlockDeck(amount);
    else if (type == REWARD_TYPE::frame)
        save.m_UnlockedData.UnlockFrame(amount);
    else if (const auto powerUp = Reward::ConvertPowerupType(type); powerUp != PowerUpData::PowerUpType::None)
        save.m_PowerUpData.SetPowerUpNumber(powerUp, amount);
    else if (const auto booster = Reward::ConvertBoosterType(type); booster != BoosterData::BoosterType::None)
        save.m_BoosterData.SetBoosterNumber(booster, amount);
    else if (const auto bonus = Reward::ConvertTravelBonusBooster(type); bonus != TravelBonusManager::Booster::None)
        TravelBonusManager::Instance()->AddBooster(bonus);
}

/// Support counts worlds and levels from 1. What is no such number gives -1.
int IndexOf(const Json& number) {
    // 3 gives 2, while 0 and -5 both give -1. A missing number gives 0, the first one. Raising to
    // 0 comes before the subtraction, so the smallest int can't overflow.
    return number.IsNone() ? 0 : std::max(number.AsInt(), 0) - 1;
}

void UnlockProgression(const Json& progression) {
    const auto levels = LevelManager::Instance();
    levels->UnlockWorld(IndexOf(progression["worldIndex"]), progression["levelIndex"].AsInt(),
                        progression["isAirport"].AsBool());
}

void GiveStars(const Json& score) {
    const Json& stars = score["stars"];
    // The flag with the speaking name wins, and the numbered one is its fallback: with "scoreStar"
    // false and "starTwo" true the star isn't given. The numbers don't follow the order of the
    // arguments below: two is the score and three the time.
    const auto star = [&](const char* name, const char* byNumber) {
        return stars[name].AsBool(stars[byNumber].AsBool());
    };
    const bool isAirport = score["isAirport"].AsBool();
    const auto levels = LevelManager::Instance();
    const auto give = [&](int world, int level) {
        levels->SetLevelInfo(world, level, isAirport, star("completionStar", "starOne"), star("timeStar", "starThree"),
                             star("scoreStar", "starTwo"));
    };
    const int lastWorld = IndexOf(score["worldIndex"]), lastLevel = IndexOf(score["levelIndex"]);
    if (!stars["setAllUpToSelectedLevel"].AsBool())
        return give(lastWorld, lastLevel);
    // World 2 and level 3 from support become 1 and 2 here: all levels of world 0 get the stars,
    // then levels 0 to 2 of world 1. GetWorld counts from 1, hence the + 1, while give counts from
    // 0. The loop ends at the first world that doesn't exist, and a last world of -1 gives
    // nothing.
    for (int world = 0; world <= lastWorld && levels->GetWorld(world + 1); ++world)
        for (int level = 0; level < levels->GetWorld(world + 1)->LevelCount(isAirport); ++level)
            if (world < lastWorld || level <= lastLevel)
                give(world, level);
}

}  // namespace

void ServerEventV2::ApplyChanges() const {
    if (!HasChanges())
        return;
    Log::Info("From support: " + data.Write());
    for (const NamedReward& reward : RewardsOf(data)) {
        const int amount = ReturnExtensions::ResultToInt(reward.m_Value);
        if (amount == NO_NUMBER)
            continue;
        // Guarded one by one, so a reward that throws doesn't keep the later ones, the progression
        // or the stars from being applied.
        Guarded("a change from support", [&] {
            // An amount of -3 sets 0 in a save modification and does nothing in another event; 5
            // sets 5 in the one and adds 5 in the other.
            if (GetDataType() == DataType::save_modification)
                SetValue(reward.m_Type, std::max(amount, 0));
            else if (amount > 0)
                AddValue(reward.m_Type, amount);
        });
    }
    if (data["progression"].IsObject())
        UnlockProgression(data["progression"]);
    if (data["score"].IsObject())
        GiveStars(data["score"]);
    // Comes after the unlocking and the stars, which change what it works from, and before the
    // save.
    LevelManager::Instance()->m_LevelData.RefreshProgression();
    GameDataManager::Instance()->PromiseSaveGame();
}

/// Card backs and frames that there are none of are left out: another player may have written the event.
std::vector<Reward> ServerEventV2::GetRewards() const {
    std::vector<Reward> rewards;
    for (const NamedReward& named : RewardsOf(data)) {
        const Reward reward(named.m_Type, ReturnExtensions::ResultToInt(named.m_Value));
        // Asking for more than 0 also drops NO_NUMBER, so it needs no check of its own here. The
        // catalogue is asked only about rewards whose amount is an index.
        if (reward.m_Ammount > 0 && (!reward.IsIndexReward() || UnlockableManager::IsInCatalogue(reward)))
            rewards.push_back(reward);
    }
    return rewards;
}

}  // namespace voyage
