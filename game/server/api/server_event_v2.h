#pragma once

#include <string>
#include <vector>

#include "engine/data/date.h"
#include "engine/data/json.h"

namespace voyage {

class Reward;

/// Something that the game server keeps for the player until it is consumed: a friend's gift, a grant or correction of
/// customer support. Members are called as they are on the wire.
struct ServerEventV2 {
    enum class DataType { life_gift_ask, life_gift_send, thank_you_gift, gift, save_modification, none };
    enum class Status { emitted, seen, consumed, none };
    enum class UserType { facebook_friend, customer_support, none };

    std::string _id;
    std::string type;
    std::string target_user;
    std::string orig_user;
    std::string orig_user_type;
    std::string status;
    DateTime expireAt;
    Json data;  ///< its "type" says what kind of event it is

    static ServerEventV2 Read(const Json& json);

    DataType GetDataType() const;
    Status GetStatus() const;
    UserType GetUserType() const;
    /// Corrections have none: they are never shown.
    bool HasTimer() const;
    TimeSpan GetTimeRemaining() const;
    bool ShouldBeShownInInbox() const;

    /// Whether it is a gift or a correction of customer support.
    bool HasChanges() const;
    /// Writes all that a gift or correction names into the player's game, and asks for a save.
    void ApplyChanges() const;
    /// All that it names and that is worth showing.
    std::vector<Reward> GetRewards() const;

    // Lives that friends once sent each other
    bool IsLifeReceived() const { return GetDataType() == DataType::life_gift_send; }
    int AmountOfLifeReceived() const { return IsLifeReceived() || GetDataType() == DataType::thank_you_gift; }
    bool WillSendLifeOnConsume() const;

    void DebugPrint() const;

    friend bool operator==(const ServerEventV2&, const ServerEventV2&) = default;
};

}  // namespace voyage
