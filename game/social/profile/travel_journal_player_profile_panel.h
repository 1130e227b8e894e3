#pragma once

#include "game/journal/travel_journal_base_panel.h"
#include "game/social/profile/player_panels.h"

namespace voyage {

class PlayerTravelBonusPanel;

/// The journal's page about the player himself. It only fills its panels, all from the game that is being played.
class TravelJournalPlayerProfilePanel : public TravelJournalBasePanel {
public:
    void Load() override;

    void Describe(Members& members) override;

private:
    Ref<PlayerStatsPanel> m_PlayerInfo;
    Ref<PlayerFriendsInfoPanel> m_PlayerFriendsInfo;
    Ref<PlayerQuestsStatsPanel> m_PlayerQuest;
    Ref<PlayerProgressPanel> m_PlayerProgress;
    Ref<PlayerAchievementPanel> m_PlayerAchievements;
    Ref<PlayerTravelBonusPanel> m_PlayerTravelBonus;
};

}  // namespace voyage
