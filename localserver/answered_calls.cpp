#include "localserver/answered_calls.h"

#include "localserver/database.h"
#include "localserver/server_clock.h"

namespace voyage {
namespace {
constexpr std::int64_t LIFE = 24 * 3600 * 1000LL;
constexpr int MOST_OF_A_PLAYER = 100;  // a game repeats one before it sends the next
}  // namespace

std::optional<std::string> AnsweredCalls::Find(const std::string& user, const std::string& operation) const {
    const auto rows = m_Database.Run("SELECT answer FROM answers WHERE user = ? AND operation = ?", {user, operation});
    return rows.empty() ? std::nullopt : std::optional(rows[0][0].AsText());
}

void AnsweredCalls::Keep(const std::string& user, const std::string& operation, const std::string& answer) {
    m_Database.Run("DELETE FROM answers WHERE time < ?", {m_Clock.Now() - LIFE});
    // The operation may have erased the player.
    m_Database.Run("INSERT INTO answers SELECT id, ?, ?, ? FROM users WHERE id = ?",
                   {operation, m_Clock.Now(), answer, user});
    m_Database.Run(
        "DELETE FROM answers WHERE user = ?1 AND operation NOT IN "
        "(SELECT operation FROM answers WHERE user = ?1 ORDER BY rowid DESC LIMIT ?2)",
        {user, MOST_OF_A_PLAYER});
}

}  // namespace voyage
