/*
 * Credits a single reward to the player and reports it. One switch on the type picks the part of
 * the saved game, or the travel bonus manager, that receives it; the tracking call follows once
 * the reward is booked. The source is turned into text once and goes along as the origin in
 * bookings and metrics.
 */
#include "game/analytics/metrics_manager.h"
#include "game/economy/rewards/reward.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {

void Reward::GiveReward(const Reward& i_Reward, GameLocation::ID i_Source, const std::string& i_MsgID,
                        const std::string& i_UID, bool i_Refresh, bool i_TrackMetrics) {
    GameInfos& save = SavedGame();
    const std::string source = GameLocation::ConvertToString(i_Source);
    const int amount = i_Reward.m_Ammount;
    switch (i_Reward.m_RewardType) {
        // Decks and frames are unlocked by index; their amount plays no part here.
        case REWARD_TYPE::deck:
            save.m_UnlockedData.UnlockDeck(i_Reward.m_Index);
            break;
        case REWARD_TYPE::frame:
            save.m_UnlockedData.UnlockFrame(i_Reward.m_Index);
            break;
        case REWARD_TYPE::joker:
        case REWARD_TYPE::thunderbolt:
        case REWARD_TYPE::flyby:
        case REWARD_TYPE::bankslot:
            save.m_PowerUpData.ChangePowerUpNumber(ConvertPowerupType(i_Reward.m_RewardType), amount, source, i_UID);
            break;
        case REWARD_TYPE::foretelling:
        case REWARD_TYPE::extratime:
        case REWARD_TYPE::scoremultiplier:
        case REWARD_TYPE::extracard:
            save.m_BoosterData.ChangeBoosterNumber(ConvertBoosterType(i_Reward.m_RewardType), amount, source, i_UID);
            break;
        case REWARD_TYPE::freegame:
            save.m_PlayerData.ChangeFreeGamesNumber(amount, source, i_UID);
            break;
        case REWARD_TYPE::freespin:
            save.m_PlayerData.ChangeFreeSpinsNumber(amount, source, i_UID);
            break;
        case REWARD_TYPE::travelBonusFull:
        case REWARD_TYPE::travelBonusDouble:
        case REWARD_TYPE::travelBonusTimeReduce:
            TravelBonusManager::Instance()->AddBooster(ConvertTravelBonusBooster(i_Reward.m_RewardType), i_Refresh);
            break;
        case REWARD_TYPE::coin:
            save.m_PlayerData.RefreshCoinsValue(amount, source, "Reward", 1, i_Refresh, i_UID);
            // Coins with no source or from a level are added without an entry in the list of coin
            // changes.
            if (i_Source != GameLocation::ID::None && i_Source != GameLocation::ID::Level)
                save.m_PlayerData.AddCoinsChangeInfo("REWARD " + source, amount);
            // The selected world may be null, and its name is needed for the event, so both
            // conditions must hold before logging.
            if (const WorldInfos* world = LevelManager::Instance()->GetSelectedWorld();
                world && i_Source == GameLocation::ID::Passport)
                MetricsManager::Instance()->LogGameAnalyticsCoinEvent(true, amount, source, world->m_Name);
            break;
        // `none`, `tickets`, `life` and `unlimitedlife` end here and credit nothing.
        default:
            break;
    }
    // Relies on the order of the enumeration: `none`, `deck` and `frame` stand before `tickets`
    // and are not tracked. Moving enumerators or inserting one before `tickets` changes what is
    // reported.
    if (i_TrackMetrics && i_Reward.m_RewardType >= REWARD_TYPE::tickets)
        MetricsManager::Instance()->TrackReward(source, i_MsgID, i_UID, i_Reward);
}

}  // namespace voyage
