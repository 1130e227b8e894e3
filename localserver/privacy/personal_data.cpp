/*
 * Shows or erases what the database holds about a player. Page and Erase walk the same list of
 * tables, so a table added there is both shown and erased. EraseFrom does the work for an operator
 * in one transaction: profiles without an account get one for the time being, the names are
 * checked, the chosen players are erased, and the accounts that were lent go again.
 */
#include "localserver/privacy/personal_data.h"

#include <algorithm>

#include "engine/data/date.h"
#include "engine/data/markup.h"
#include "localserver/operator.h"

namespace voyage {
namespace {

// Table, condition and columns are pasted into the SQL as they stand, so they have to be
// constants; the player's id is bound. Columns must be separated by exactly a comma and a blank,
// because Section cuts them apart there.
struct Holding {
    const char* m_Title;
    const char* m_Table;
    const char* m_Rows;  ///< ?1 is the player's id
    /// For the copy: without the digests of keys and codes.
    const char* m_Columns;
};

// NULL for a player without a profile, and a comparison with NULL holds for no row, so nothing is
// shown or deleted by mistake.
#define PROFILE "(SELECT social_id FROM users WHERE id = ?1)"
/// The account is the last: the rows of the profile are found through it.
constexpr Holding HOLDINGS[] = {
    {"Saved game", "saves", "user = ?1", "device, data, replaced"},
    {"Devices", "devices", "user = ?1", "device"},
    {"Playing on", "playing_devices", "user = ?1", "device"},
    {"Logins", "logins", "user = ?1", "device, expires, is_profile"},
    {"Answers of the last day", "answers", "user = ?1", "time, answer"},
    {"Gifts and requests", "events", "?1 IN (user, sender)", "user, sender, sender_kind, expires, data, is_consumed"},
    {"Reports of the game", "reports", "user = ?1", "time, kind, content"},
    {"Push tokens", "push_tokens", "user = ?1", "platform, token"},
    {"Conversation with support", "letters", "user = ?1", "time, is_answer, text"},
    {"What support was told", "support_metadata", "user = ?1", "data"},
    {"Consent", "consents", "user = ?1", "time, identifiers"},
    {"Request for this copy", "claims", "user = ?1", "expires"},
    {"Profile", "social_profiles", "id = " PROFILE, "id, first_name, last_name, portrait"},
    {"Permissions", "social_permissions", "profile = " PROFILE, "permission"},
    {"Invitations", "social_requests", PROFILE " IN (profile, sender)", "sender, profile, message"},
    {"Waiting notes", "social_notes", "profile = " PROFILE, "kind, text"},
    {"Published", "social_posts", "profile = " PROFILE, "kind, page"},
    {"Account", "users", "id = ?1", "id, social_id"},
};
/// A game that is still open must not bring the profile back.
constexpr const char* NOTE_NUMBER =
    "INSERT OR IGNORE INTO erased_profiles SELECT id FROM social_profiles WHERE id = " PROFILE;
#undef PROFILE

/// Profiles that have never played have no account, by which a player is found. So they get one while one is chosen.
constexpr const char* ADD_NEWCOMERS =
    "INSERT INTO users (id, social_id) SELECT id, id FROM social_profiles WHERE CAST(id AS TEXT) NOT IN "
    "(SELECT social_id FROM users WHERE social_id IS NOT NULL) ORDER BY id";
// Lent accounts are known by an id that equals their social id. Those of chosen players are erased
// by then, so this takes the rest.
constexpr const char* REMOVE_NEWCOMERS = "DELETE FROM users WHERE id = social_id";

constexpr const char* HEAD = R"(<!DOCTYPE html>
<html lang="en"><meta charset="utf-8"><title>Your data</title>
<style>
body { font-family: Cabin, sans-serif; color: #26335A; background: #FBEBD0; max-width: 50em; margin: 2em auto }
h1 { color: #E2533C }
dl { background: #FFFCF5; border-radius: 9px; padding: 1em }
dt { color: #7A5A3C }
dd { white-space: pre-wrap; overflow-wrap: anywhere; max-height: 24em; overflow: auto }
</style>
<h1>Your data</h1>
<p>This is all that the server of Voyage Solitaire keeps about you, except the keys with which you log in.</p>
)";

std::string Readable(const std::string& column, const Json& value) {
    if (column == "time" || column == "expires")
        return DateTime::FromUnixMilliseconds(value.AsLong()).Text("yyyy-MM-dd HH:mm:ss") + " UTC";
    // Documents are laid out for reading. Text that is no JSON, or has no entries, is shown as it
    // is stored.
    const auto document = Json::Parse(value.AsText());
    return document && document->Count() > 0 ? document->WriteForPeople() : value.AsText();
}

std::string Section(Database& database, const Holding& holding, const std::string& user) {
    const std::string columns = holding.m_Columns;
    const auto rows =
        database.Run(("SELECT " + columns + " FROM " + holding.m_Table + " WHERE " + holding.m_Rows).c_str(), {user});
    std::string html = std::string("<h2>") + holding.m_Title + "</h2>\n" + (rows.empty() ? "<p>Nothing.</p>\n" : "");
    for (const Database::Row& row : rows) {
        html += "<dl>";
        std::size_t start = 0;
        for (const Json& value : row) {
            // Walks the names in step with the values. In "device, data, replaced" they start at
            // 0, 8 and 14; the last finds no comma, and the huge count that follows takes all that
            // is left.
            const std::string column = columns.substr(start, columns.find(", ", start) - start);
            start += column.size() + 2;
            html += "<dt>" + column + "</dt><dd>" + Markup::EscapeHtml(Readable(column, value)) + "</dd>";
        }
        html += "</dl>\n";
    }
    return html;
}

}  // namespace

std::string PersonalData::Page(Database& database, const std::string& user) {
    std::string html = HEAD;
    for (const Holding& holding : HOLDINGS)
        html += Section(database, holding, user);
    return html + "</html>\n";
}

void PersonalData::Erase(Database& database, const std::string& user) {
    // Has to come before the loop, which empties both the profiles and the account through which
    // the number is found.
    database.Run(NOTE_NUMBER, {user});
    for (const Holding& holding : HOLDINGS)
        database.Run((std::string("DELETE FROM ") + holding.m_Table + " WHERE " + holding.m_Rows).c_str(), {user});
}

// Cuts the logins of other devices loose from the player but keeps the rows. Erase deletes logins
// by user and so no longer finds them; that is why this has to run first. The login of the asking
// device stays tied and goes with the rest. An empty askingDevice spares none that names a device.
void PersonalData::NoteForOpenGames(Database& database, const std::string& user, const std::string& askingDevice) {
    database.Run("UPDATE logins SET user = NULL, device = NULL WHERE user = ? AND device <> ?", {user, askingDevice});
}

void PersonalData::EraseFrom(const std::filesystem::path& file, const std::vector<std::string>& users) {
    Database database = OpenForOperator(file);
    {
        Database::Transaction all(database);
        database.Run(ADD_NEWCOMERS);
        const auto isPlayer = [&](const std::string& user) {
            return !database.Run("SELECT 1 FROM users WHERE id = ?", {user}).empty();
        };
        // Checked for all names before the first is erased, so one wrong id stops the whole
        // command. AskForPlayer throws, Keep is not reached, and its list includes the profiles
        // that have just been lent an account.
        if (users.empty() || !std::ranges::all_of(users, isPlayer))
            AskForPlayer(database);
        for (const std::string& user : users) {
            NoteForOpenGames(database, user, "");
            Erase(database, user);
        }
        database.Run(REMOVE_NEWCOMERS);
        all.Keep();
    }
    // Stands outside the block, so that the transaction is over before this begins.
    database.Scrub();
}

}  // namespace voyage
