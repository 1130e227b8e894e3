#pragma once

#include <filesystem>
#include <string>

#include "engine/data/json.h"

namespace voyage {

class Database;
class ServerClock;

/// What each player and whoever runs the server have written to each other, and what the game has told of the player.
class Conversations {
public:
    Conversations(Database& database, const ServerClock& clock) : m_Database(database), m_Clock(clock) {}

    /// A letter whose id is there already is not added again. Both refuse a text that is empty or too long. Of those
    /// that nobody answers, the oldest make room.
    void Write(const std::string& user, const std::string& id, const std::string& text);
    void Answer(const std::string& user, const std::string& text);
    /// The oldest first, each with "text", "time" and "isAnswer".
    Json Letters(const std::string& user) const;

    int CountUnread(const std::string& user) const;
    void MarkRead(const std::string& user);

    void SetMetadata(const std::string& user, const Json& metadata);
    Json Metadata(const std::string& user) const;

private:
    void Add(const std::string& user, const std::string& id, const std::string& text, bool isAnswer);

    Database& m_Database;
    const ServerClock& m_Clock;
};

/// For the command line: the conversation of a player, or all without one, as a text to read. An answer is added first.
/// The server may be running. Throws std::runtime_error.
std::string AttendSupport(const std::filesystem::path& file, const std::string& player, const std::string& answer);

}  // namespace voyage
