#pragma once

#include <stdexcept>
#include <string>

namespace voyage {

/// What went wrong with a save. The number is shown to the player and reported, so that support can tell the cases
/// apart.
enum class SaveGameError {
    None,
    SerializeGeneric,
    SerializePlayerData,
    SerializeBooster,
    SerializePowerUp,
    SerializeUnlocked,
    SerializeProgressionData,
    SerializeTutorial,
    SerializePrivate,
    SerializeUserAttribute,
    SerializeQuest,
    SerializeGift,
    SerializeDailyReward,
    SerializeAchievement,
    SerializeProgressionInfo,
    SerializeAnnuity,
    SaveGameEmpty,
    CantWriteSaveGame,
    NoData,
    HttpCode,
    SerializeTravelBonus,
    SerializeDynamicMeter,
    NewerVersion  ///< a later version of the game has written it
};

/// Raised when the saved game cannot be written or sent.
class SaveGameException : public std::runtime_error {
public:
    /// The reason is for the log.
    explicit SaveGameException(SaveGameError i_ID, const std::string& reason = "The game cannot be saved");
    /// The server refused the save with this status.
    static SaveGameException FromHttpCode(int i_HttpCode);

    /// The server did not look at the save: it was not sent, or without a valid login.
    bool IsNothingStored() const;
    /// "016", or "019-500" with the status of the server's answer.
    std::string GetErrorMessage() const;

    SaveGameError m_ID;
    int m_HttpCode = 0;
};

}  // namespace voyage
