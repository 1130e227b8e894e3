/*
 * Keeps events as rows of one table, with expiry times in milliseconds of the server's clock. An
 * event waits until it expires or Consume marks it; the mark leaves the row in place, so its id
 * stays taken and adding it again does nothing. Rows go when newer ones push them out or Clear
 * deletes them.
 */
#include "localserver/mailbox.h"

#include <algorithm>

#include "engine/data/bytes.h"
#include "engine/data/date.h"
#include "localserver/bounds.h"
#include "localserver/database.h"
#include "localserver/server_clock.h"

namespace voyage {
namespace {

constexpr std::int64_t LONGEST_LIFE = 10 * 365 * 86400LL;
constexpr const char* SUPPORT = "customer_support";

// Relies on the order of columns in both queries below: id, user, sender, sender_kind, expires.
// The caller parses the sixth, the data.
Json AsEvent(const Database::Row& row, const Json& data) {
    return Json::Object({{"_id", row[0]},
                         {"type", data["type"]},
                         {"target_user", row[1]},
                         {"orig_user", row[2]},
                         {"orig_user_type", row[3]},
                         {"status", "emitted"},
                         {"expireAt", DateTime::FromUnixMilliseconds(row[4].AsLong()).IsoText()},
                         {"data", data}});
}

}  // namespace

void Mailbox::Add(Event event) {
    // Seconds become milliseconds here. A negative life counts as 0, and such an event does not
    // wait at all, since the queries ask for expires > now.
    const std::int64_t expires = m_Clock.Now() + std::clamp<std::int64_t>(event.m_Seconds, 0, LONGEST_LIFE) * 1000;
    m_Database.Run(
        "INSERT OR IGNORE INTO events (id, user, sender, sender_kind, expires, data) VALUES (?, ?, ?, ?, ?, ?)",
        {event.m_Id.empty() ? NewGuid() : event.m_Id, event.m_User, event.m_Sender, event.m_SenderKind, expires,
         event.m_Data.Write()});
    m_Database.KeepNewest(Bounds::GIFTS, "events", "user = ?1 AND sender_kind <> ?2", {event.m_User, SUPPORT});
}

void Mailbox::AddFromSupport(const std::string& user, Json data) {
    Add({user, "", SUPPORT, std::move(data), LONGEST_LIFE, ""});
}

int Mailbox::CountWaiting(const std::string& user, const std::string& sender) const {
    return m_Database
        .Run("SELECT count(*) FROM events WHERE user = ? AND sender = ? AND expires > ? AND is_consumed = 0",
             {user, sender, m_Clock.Now()})[0][0]
        .AsInt();
}

Json Mailbox::Waiting(const std::string& user) const {
    Json events = Json::List();
    // The comparison in ORDER BY is 0 for support and 1 for others, which puts support first;
    // number then keeps the order of arrival.
    for (const auto& row :
         m_Database.Run("SELECT id, user, sender, sender_kind, expires, data FROM events "
                        "WHERE user = ? AND expires > ? AND is_consumed = 0 ORDER BY sender_kind <> ?, number LIMIT ?",
                        {user, m_Clock.Now(), SUPPORT, Bounds::GIFTS}))
        if (const auto data = Json::Parse(row[5].AsText()); data && Bounds::CALL.Holds(*data))
            events.Add(AsEvent(row, *data));
    return events;
}

Json Mailbox::Consume(const std::string& user, const std::string& id) {
    // Also after it has expired: the game may have begun before.
    const auto rows = m_Database.Run(
        "UPDATE events SET is_consumed = 1 WHERE id = ? AND user = ? AND is_consumed = 0 "
        "RETURNING id, user, sender, sender_kind, expires, data",
        {id, user});
    return rows.empty() ? Json() : AsEvent(rows[0], Json::Parse(rows[0][5].AsText()).value_or(Json()));
}

void Mailbox::Clear(const std::string& user) {
    m_Database.Run("DELETE FROM events WHERE user = ?", {user});
}

}  // namespace voyage
