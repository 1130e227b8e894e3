/*
 * Refreshes the whole profile page in one pass: Load fetches the current data from the managers
 * and the saved game and hands each panel its part. It keeps no copy, so the page shows the state
 * at the last Load.
 */
#include "game/social/profile/travel_journal_player_profile_panel.h"

#include "game/journal/travel_bonus/player_travel_bonus_panel.h"
#include "game/journal/travel_bonus_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {

// The base class describes its own members first; each panel below must be set, as Load uses them
// unchecked.
void TravelJournalPlayerProfilePanel::Describe(Members& members) {
    TravelJournalBasePanel::Describe(members);
    members.Field("m_PlayerInfo", m_PlayerInfo);
    members.Field("m_PlayerFriendsInfo", m_PlayerFriendsInfo);
    members.Field("m_PlayerQuest", m_PlayerQuest);
    members.Field("m_PlayerProgress", m_PlayerProgress);
    members.Field("m_PlayerAchievements", m_PlayerAchievements);
    members.Field("m_PlayerTravelBonus", m_PlayerTravelBonus);
}

/// All of it each time, since the other tabs hand out rewards.
void TravelJournalPlayerProfilePanel::Load() {
    // A reference, not a copy, so the progress and achievement panels read the same data.
    const LevelData& levels = LevelManager::Instance()->m_LevelData;
    m_PlayerInfo->Setup();
    // Null when nobody is connected, which makes the panel offer its connect button.
    m_PlayerFriendsInfo->Setup(FacebookManager::Instance()->GetConnectedUser());
    m_PlayerProgress->PopulatePlayerProgress(levels);
    m_PlayerQuest->PopulateQuestStats(SavedGame().m_UnlockedData);
    m_PlayerAchievements->PopulatePlayerStats(levels);
    m_PlayerTravelBonus->Setup(TravelBonusManager::Instance()->GetTotalBonus());
}

}  // namespace voyage
