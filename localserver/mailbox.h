#pragma once

#include <cstdint>
#include <string>

#include "engine/data/json.h"

namespace voyage {

class Database;
class ServerClock;

/// What waits for the players: life requests and gifts of friends, grants and corrections of customer support.
class Mailbox {
public:
    Mailbox(Database& database, const ServerClock& clock) : m_Database(database), m_Clock(clock) {}

    struct Event {
        std::string m_User;        ///< for whom
        std::string m_Sender;      ///< a user id, or empty
        std::string m_SenderKind;  ///< "facebook_friend" or "customer_support"
        Json m_Data;               ///< its "type" says what it is
        std::int64_t m_Seconds;    ///< until it expires
        std::string m_Id;          ///< empty makes a new one; an event whose id is there already is not added again
    };
    /// Of what other players have sent, the oldest makes room; support's waits in any case.
    void Add(Event event);
    /// A gift or a correction. It waits for the player, however long he is away.
    void AddFromSupport(const std::string& user, Json data);
    int CountWaiting(const std::string& user, const std::string& sender) const;
    /// Those that still wait, as the game reads them: support's first, and the oldest of each. Older servers have taken
    /// more than a game can read; that is left out.
    Json Waiting(const std::string& user) const;
    /// Takes an event out and answers it; a none when it does not wait for this player.
    Json Consume(const std::string& user, const std::string& id);
    void Clear(const std::string& user);

private:
    Database& m_Database;
    const ServerClock& m_Clock;
};

}  // namespace voyage
