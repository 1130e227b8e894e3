#pragma once

#include <string>

#include "engine/base/callback.h"
#include "game/economy/boosters/booster_data.h"
#include "game/economy/boosters/power_up_data.h"
#include "game/journal/unlocked_data.h"
#include "game/player/player_data.h"
#include "game/player/private_data.h"
#include "game/player/user_attributes_data.h"

namespace voyage {

/// The player's save document. It holds the player's own records, and knows the order in which they and the managers
/// put their sections into the document and read them again.
class GameInfos : public Record {
public:
    static constexpr int SAVE_GAME_VERSION = 2;

    void Describe(Members& members) override;

    /// The state of a new player, here and in every manager that has a section. Listeners stay.
    void Reset();

    /// Throws SaveGameException, which names the section that failed.
    Json Serialize();
    /// Throws when the document has no version or is newer than this game.
    static int GetSaveVersion(const Json& i_Document);
    /// What the document doesn't have stays as it is. Throws when a section cannot be read.
    void Deserialize(const Json& i_Document);

    /// Counts the souvenirs that wait in the journal, and makes sure of the decks and frames that came with them.
    void UpdateRewardsAvailable(bool i_TrackMetrics);
    /// Whether the document was last written by this version of the game or a later one.
    bool AppVersionIsUpToDate(const std::string& i_Version) const;

    // New things in the journal
    int NbNotifDeck() const { return m_NbNotifDeck; }
    void SetNbNotifDeck(int i_Count);
    int NbNotifFrame() const { return m_NbNotifFrame; }
    void SetNbNotifFrame(int i_Count);
    int RewardsAvailable() const { return m_RewardsAvailable; }
    int GetTotalNotif() const;
    Event<> m_NotificationCallback;

    PlayerData m_PlayerData;
    BoosterData m_BoosterData;
    PowerUpData m_PowerUpData;
    UnlockedData m_UnlockedData;
    PrivateData m_PrivateData;
    UserAttributesData m_UserAttributesData;

    bool m_DailyShown = false;
    bool m_VideoForBoosterAvailable = true;
    bool m_MigratedFromTicketToCoins = false;
    bool m_ConvertedTicketsToCoinsShown = false;

private:
    void OnDeserializationFinished();

    int m_ServerVersion = 0;
    std::string m_BuildVersion;
    std::string m_PreviousAppVersion;
    int m_NbNotifDeck = 0;
    int m_NbNotifFrame = 0;
    int m_RewardsAvailable = 0;
};

}  // namespace voyage
