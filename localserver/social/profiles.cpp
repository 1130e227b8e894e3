/*
 * Keeps the profiles of the local social network, with their permissions, requests, notes and
 * posts, each in a table of its own. Constructing it makes the tables and brings an older profile
 * table into the present form. Profiles and requests get numbers that step forward at random, so
 * that files which have parted ways don't give the same ones. Methods that must have an existing
 * profile go through Get, which refuses an unknown id with 404.
 */
#include "localserver/social/profiles.h"

#include <algorithm>
#include <sstream>

#include "engine/data/markup.h"
#include "engine/data/names.h"
#include "engine/data/utf.h"
#include "localserver/bounds.h"
#include "localserver/database.h"
#include "localserver/message.h"

namespace voyage {
namespace {

/// New profiles count on from the last number up to `LAST_TO_COUNT_FROM`: so all that a server gives can come along to
/// other files, whatever numbers games have brought.
constexpr std::int64_t LAST_TO_COUNT_FROM = 1LL << 52, LARGEST_STEP = 1LL << 40;

// Each is made only if missing, so the list runs at every start. The rules against double
// permissions and posts are what INSERT OR IGNORE relies on in Grant and Publish.
constexpr const char* TABLES[] = {
    "CREATE TABLE IF NOT EXISTS social_profiles (id INTEGER PRIMARY KEY AUTOINCREMENT, first_name TEXT COLLATE NOCASE, "
    "last_name TEXT COLLATE NOCASE, portrait TEXT)",
    "CREATE TABLE IF NOT EXISTS social_permissions (profile TEXT, permission TEXT, PRIMARY KEY (profile, permission))",
    "CREATE TABLE IF NOT EXISTS social_requests (number INTEGER PRIMARY KEY AUTOINCREMENT, sender TEXT, profile TEXT, "
    "message TEXT)",
    "CREATE TABLE IF NOT EXISTS social_notes (number INTEGER PRIMARY KEY, profile TEXT, kind TEXT, text TEXT)",
    "CREATE TABLE IF NOT EXISTS social_posts (profile TEXT, kind TEXT, page TEXT, UNIQUE (profile, kind, page))"};

Json FirstColumn(const std::vector<Database::Row>& rows) {
    Json values = Json::List();
    for (const Database::Row& row : rows)
        values.Add(row[0]);
    return values;
}

/// A random step further than the last number of these rows. No other file takes the same one, not even one that began
/// as a copy of this: games remember numbers, and their server may go on with another file.
Json NewNumber(Database& database, const std::string& rows) {
    // The mask keeps the lowest 40 bits, so the random part is never negative. With a last number
    // of 100 the next lies between 101 and 100 + 2^40.
    const std::string next = "SELECT coalesce(max(rowid), 0) + 1 + (random() & ?) FROM " + rows;
    return database.Run(next.c_str(), {LARGEST_STEP - 1})[0][0];
}

}  // namespace

Profiles::Profiles(Database& database) : m_Database(database) {
    Database::Transaction tables(database);
    // In older files no two could have one name, not even when one of them came from another file.
    const bool isOld = !database.Run("SELECT 1 FROM pragma_index_list('social_profiles')").empty();
    // The old table has to make way first, or CREATE TABLE IF NOT EXISTS would leave it as it is.
    if (isOld)
        database.Run("ALTER TABLE social_profiles RENAME TO old_profiles");
    for (const char* table : TABLES)
        database.Run(table);
    if (isOld) {
        // Copies by position, so both tables must have their columns in the same order. The ids
        // stay, as other tables refer to them.
        database.Run("INSERT INTO social_profiles SELECT * FROM old_profiles");
        database.Run("DROP TABLE old_profiles");
    }
    tables.Keep();
}

// Adds a profile and returns its id. With a usable idElsewhere the profile keeps the number that
// it has in another file; otherwise it gets a new one. Refuses a bad name with 400, a taken name
// or id with 409 and an erased profile with 410.
std::string Profiles::Add(const std::string& name, const std::string& portraitSvg, std::int64_t idElsewhere) {
    std::string first, last;
    std::istringstream words(Markup::Strip(name));
    words >> first;
    // The last word becomes the last name and all before it the first: "Anna Maria Berg" gives
    // "Anna Maria" and "Berg". Each round appends the previous word, once a further one has shown
    // that it wasn't the last. A single word leaves the last name empty.
    for (std::string word; words >> word; last = word)
        first += last.empty() ? "" : " " + last;
    if (LookAlike(first, "") || Utf::Count(first + last) > Bounds::NAME_LETTERS)
        throw Refusal(400, "the name is empty or too long");
    // The upper limit is the largest number that NewNumber can give to a profile, 2^52 + 2^40, so
    // whatever one server gave fits here. A number outside the range is ignored, and the profile
    // is treated as new.
    const bool hasId = idElsewhere > 0 && idElsewhere <= LAST_TO_COUNT_FROM + LARGEST_STEP;
    // A profile that brings its id is compared by id alone, so it may share a name with another. A
    // new one must have a name that looks like no other.
    const auto isTaken = [&](const Profile& profile) {
        return hasId ? profile.m_Id == std::to_string(idElsewhere)
                     : LookAlike(profile.m_FirstName + " " + profile.m_LastName, first + " " + last);
    };
    if (std::ranges::any_of(All(), isTaken))
        throw Refusal(409, "somebody has this name or id already");
    if (!m_Database.Run("SELECT 1 FROM erased_profiles WHERE id = ?", {idElsewhere}).empty())
        throw Refusal(410, "the profile has been erased");
    // Ids above 2^52 are left out of the count, so a large one from elsewhere doesn't push new
    // numbers past the limit.
    const Json id = hasId ? Json(idElsewhere)
                          : NewNumber(m_Database, "social_profiles WHERE id <= " + std::to_string(LAST_TO_COUNT_FROM));
    m_Database.Run("INSERT INTO social_profiles VALUES (?, ?, ?, ?)", {id, first, last, portraitSvg});
    return id.AsText();
}

std::vector<Profiles::Profile> Profiles::All() const {
    std::vector<Profile> profiles;
    // The last column tells whether an account belongs to the profile. Accounts hold the social id
    // as text, hence the cast.
    for (const Database::Row& row :
         m_Database.Run("SELECT p.id, first_name, last_name, users.id IS NOT NULL FROM social_profiles p "
                        "LEFT JOIN users ON users.social_id = CAST(p.id AS TEXT) ORDER BY p.id"))
        profiles.push_back({row[0].AsText(), row[1].AsText(), row[2].AsText(), row[3].AsBool()});
    return profiles;
}

Profiles::Profile Profiles::Get(const std::string& id) const {
    // Searches the whole list and compares ids as text, so "07" doesn't find profile 7.
    const std::vector<Profile> profiles = All();
    const auto profile = std::ranges::find(profiles, id, &Profile::m_Id);
    if (profile == profiles.end())
        throw Refusal(404, "there is no such profile");
    return *profile;
}

std::string Profiles::Portrait(const std::string& id) const {
    // Get refuses an unknown id first, so the query has a row to take.
    return m_Database.Run("SELECT portrait FROM social_profiles WHERE id = ?", {Get(id).m_Id})[0][0].AsText();
}

void Profiles::Grant(const std::string& id, const std::string& permission) {
    m_Database.Run("INSERT OR IGNORE INTO social_permissions VALUES (?, ?)", {id, permission});
}

Json Profiles::Permissions(const std::string& id) const {
    return FirstColumn(m_Database.Run("SELECT permission FROM social_permissions WHERE profile = ?", {id}));
}

std::string Profiles::AddRequest(const std::string& sender, const std::string& receiver, const std::string& message) {
    const Json number = NewNumber(m_Database, "social_requests");
    // Get runs before the insert, so no request is stored for a receiver who doesn't exist.
    m_Database.Run("INSERT INTO social_requests VALUES (?, ?, ?, ?)", {number, sender, Get(receiver).m_Id, message});
    // The bound holds for each pair of sender and receiver, so one sender can't crowd out the
    // requests of others.
    m_Database.KeepNewest(Bounds::MESSAGES_FROM_ONE, "social_requests", "sender = ?1 AND profile = ?2",
                          {sender, receiver});
    return number.AsText();
}

// Newest first. The id that the game sees joins number and receiver: request 12 to profile 7 is
// "12_7". RemoveRequest wants the two apart.
Json Profiles::Requests(const std::string& receiver) const {
    Json requests = Json::List();
    for (const Database::Row& row : m_Database.Run(
             "SELECT number, sender, message FROM social_requests WHERE profile = ? ORDER BY number DESC", {receiver}))
        requests.Add(Json::Object(
            {{"id", row[0].AsText() + "_" + receiver}, {"from", Json::Object({{"id", row[1]}})}, {"message", row[2]}}));
    return requests;
}

void Profiles::RemoveRequest(const std::string& number, const std::string& receiver) {
    // The receiver must match too, so a number alone doesn't remove somebody else's request.
    m_Database.Run("DELETE FROM social_requests WHERE number = ? AND profile = ?", {number, receiver});
}

// A new note takes the place of the former one of its kind, so at most one waits for each profile
// and kind.
void Profiles::Leave(const std::string& id, const std::string& kind, const std::string& text) {
    const std::string receiver = Get(id).m_Id;
    Clear(receiver, kind);
    m_Database.Run("INSERT INTO social_notes (profile, kind, text) VALUES (?, ?, ?)", {receiver, kind, text});
}

// Reading leaves the note in place until Clear. An empty text means that none waits.
std::string Profiles::Waiting(const std::string& id, const std::string& kind) const {
    const auto rows = m_Database.Run(
        "SELECT text FROM social_notes WHERE profile = ? AND kind = ? ORDER BY number DESC LIMIT 1", {id, kind});
    return rows.empty() ? "" : rows[0][0].AsText();
}

void Profiles::Clear(const std::string& id, const std::string& kind) {
    m_Database.Run("DELETE FROM social_notes WHERE profile = ? AND kind = ?", {id, kind});
}

void Profiles::Publish(const std::string& id, const std::string& kind, const std::string& page) {
    // Publishing the same page again changes nothing, and the page keeps its place in the order of
    // Published.
    m_Database.Run("INSERT OR IGNORE INTO social_posts VALUES (?, ?, ?)", {id, kind, page});
    m_Database.KeepNewest(Bounds::POSTS, "social_posts", "profile = ?1 AND kind = ?2", {id, kind});
}

// Oldest first, as rows are numbered in the order of their insertion.
Json Profiles::Published(const std::string& id, const std::string& kind) const {
    return FirstColumn(
        m_Database.Run("SELECT page FROM social_posts WHERE profile = ? AND kind = ? ORDER BY rowid", {id, kind}));
}

}  // namespace voyage
