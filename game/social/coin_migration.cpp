/*
 * Turns a save that still counts tickets into one that counts coins. Tickets are exchanged at a
 * remote rate, completed worlds bring a reward, airport levels are reset, and the stars last seen
 * are held back to the next souvenir. At the end the save is marked as migrated and a save is
 * promised.
 */
#include <algorithm>
#include <limits>

#include "game/liveops/leanplum_manager.h"
#include "game/player/clamped_sum.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/login_manager.h"

namespace voyage {
namespace {

// For each completed world, more for the later ones
constexpr int COINS_A_WORLD = 1000;
constexpr int MORE_COINS = 500;
constexpr int WORLDS_A_STEP = 3;

constexpr int LAST_SOUVENIR_STARS = 60;

std::vector<WorldInfos>& Worlds() {
    return LevelManager::Instance()->m_LevelData.m_WorldInfos;
}

/// The stars at which the next souvenir waits.
int NextSouvenirStars(const WorldInfos& world) {
    // Looks at no more than MAX_ITEMS souvenirs, even if the data lists more. The first one not
    // collected decides.
    const auto& souvenirs = world.m_CollectionItem.m_ItemsInfo;
    const int count = std::min(static_cast<int>(souvenirs.size()), CollectionItem::MAX_ITEMS);
    for (int i = 0; i < count; ++i)
        if (!world.IsSouvenirStateCollected(i))
            return souvenirs[static_cast<std::size_t>(i)].m_UnlockAt;
    return LAST_SOUVENIR_STARS;
}

}  // namespace

void LoginManager::MigrateFromTicketsToCoins() {
    // Comes first because it sets the balance outright, which would wipe out coins credited
    // earlier by ConvertProgression.
    ConvertTicketToCoins();
    ConvertProgression();
    ConvertSouvenirs();
    GameInfos& infos = SavedGame();
    infos.m_MigratedFromTicketToCoins = true;
    infos.m_ConvertedTicketsToCoinsShown = false;
    GameDataManager::Instance()->PromiseSaveGame();
}

void LoginManager::ConvertTicketToCoins() {
    PlayerData& player = Player();
    player.m_TicketsToCoinsConversionRate = Remote<int>("Economy.Tickets To Coins Conversion Rate");
    // Multiplied in 64 bits and then cut to the range of int: 3,000,000 tickets at a rate of 1,000
    // make 2,147,483,647 coins instead of overflowing.
    const std::int64_t coins = std::int64_t{player.m_Tickets} * player.m_TicketsToCoinsConversionRate;
    player.m_CoinsGivenForTicket = static_cast<int>(std::min<std::int64_t>(coins, std::numeric_limits<int>::max()));
    player.SetCoinsValue(ClampedSum(player.m_CoinsGivenForTicket, Remote<int>("Economy.Migrating Coins Bonus")));
}

void LoginManager::ConvertProgression() {
    int coins = 0;
    for (WorldInfos& world : Worlds()) {
        // The division drops the remainder, so worlds 1 to 3 bring 1000 coins, 4 to 6 bring 1500
        // and 7 to 9 bring 2000. Completion is checked before the airport levels below are reset,
        // so the reset can't cost the reward.
        if (world.IsWorldCompleted())
            coins += COINS_A_WORLD + (world.m_Index - 1) / WORLDS_A_STEP * MORE_COINS;
        for (LevelInfos& level : world.m_AirportLevelsInfos)
            level.Reset();
    }
    Player().RefreshCoinsValue(coins, "Migration Progression", "");
    Player().AddCoinsChangeInfo("MIGRATION PROGRESSION", coins);
}

void LoginManager::ConvertSouvenirs() {
    // With 45 stars and the next souvenir at 20, the amount becomes 20; with 12 stars it stays 12.
    for (WorldInfos& world : Worlds())
        world.m_LastSeenStarAmount = std::min(world.GetCurrentStarAmount(false), NextSouvenirStars(world));
}

}  // namespace voyage
