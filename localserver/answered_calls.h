#pragma once

#include <optional>
#include <string>

namespace voyage {

class Database;
class ServerClock;

/// Remembers for a day what each operation of a player was answered. A game that has missed an answer sends the
/// operation again, under the same id; it gets the first answer, and nothing is done twice.
class AnsweredCalls {
public:
    AnsweredCalls(Database& database, const ServerClock& clock) : m_Database(database), m_Clock(clock) {}

    std::optional<std::string> Find(const std::string& user, const std::string& operation) const;
    void Keep(const std::string& user, const std::string& operation, const std::string& answer);

private:
    Database& m_Database;
    const ServerClock& m_Clock;
};

}  // namespace voyage
