#include "localserver/answered_calls.h"

#include "localserver/bounds.h"
#include "localserver/database.h"
#include "localserver/server_clock.h"

namespace voyage {
namespace {
constexpr std::int64_t LIFE = 24 * 3600 * 1000LL;
}  // namespace

std::optional<std::string> AnsweredCalls::Find(const std::string& user, const std::string& operation) const {
    const auto rows = m_Database.Run("SELECT answer FROM answers WHERE user = ? AND operation = ?", {user, operation});
    return rows.empty() ? std::nullopt : std::optional(rows[0][0].AsText());
}

void AnsweredCalls::Keep(const std::string& user, const std::string& operation, const std::string& answer) {
    if (!Bounds::WORDS.Holds(answer))
        return;  // only letters are answered at such length, and their calls may be repeated
    m_Database.Run("DELETE FROM answers WHERE time < ?", {m_Clock.Now() - LIFE});
    // The operation may have erased the player.
    m_Database.Run("INSERT INTO answers SELECT id, ?, ?, ? FROM users WHERE id = ?",
                   {operation, m_Clock.Now(), answer, user});
    m_Database.KeepNewest(Bounds::ANSWERS, "answers", "user = ?1", {user});
}

}  // namespace voyage
