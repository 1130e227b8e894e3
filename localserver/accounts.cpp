/*
 * Decides who a player is and which device may go on with his game. A guest is found by a secret
 * key and a profile by a signed social id; `LogIn` turns either into a token, and
 * `ReadAuthorization` turns that back into user, device and claimant. Keys and tokens reach the
 * database only as digests. Devices are told apart by the last calls in memory, by the stored
 * playing device, and by the games known since the server started.
 */
#include "localserver/accounts.h"

#include "engine/data/bytes.h"
#include "localserver/bounds.h"
#include "localserver/database.h"
#include "localserver/message.h"
#include "localserver/server_settings.h"

namespace voyage {
namespace {

constexpr std::int64_t TOKEN_LIFE = 24 * 3600 * 1000LL;
// A call that comes up to ten seconds late still counts as an open game.
constexpr std::int64_t LONGEST_SILENCE = 40 * 1000LL;  ///< an open game calls every half minute

std::string NewSecret() {
    return ToHex(SecureBytes(32));
}
// The digest has no salt, so a row can be found by comparing digests; the secrets made here are 32
// random bytes and don't need one.
std::string DigestOf(const std::string& secret) {
    return ToHex(Sha256(secret));
}

std::optional<std::string> FirstText(const std::vector<Database::Row>& rows) {
    return rows.empty() ? std::nullopt : std::optional(rows[0][0].AsText());
}

}  // namespace

Accounts::Accounts(Database& database, const ServerClock& clock, const ServerSettings& settings)
    : m_Database(database), m_Clock(clock), m_Settings(settings) {
    // A temporary table ends with the server, but a change that isn't kept is taken back in it, too.
    m_Database.Run("CREATE TEMP TABLE known_games (user TEXT, device TEXT, PRIMARY KEY (user, device))");
}

std::string Accounts::CreateGuest() {
    const std::string key = NewSecret();
    m_Database.Run("INSERT INTO users (id, guest_key) VALUES (?, ?)", {NewGuid(), DigestOf(key)});
    return key;
}

std::optional<std::string> Accounts::FindGuest(const std::string& key) const {
    return FirstText(m_Database.Run("SELECT id FROM users WHERE guest_key = ?", {DigestOf(key)}));
}

// The token is the id, a dot and the HMAC of the id in hex. Without a key anyone could compute
// that HMAC, so none is made.
std::string Accounts::MakeSocialToken(const std::string& socialId) const {
    if (m_Settings.m_SocialKey.empty())
        throw Refusal(503, "there is no social network");
    return socialId + "." + ToHex(HmacSha256(m_Settings.m_SocialKey, socialId));
}

std::string Accounts::ReadSocialToken(const std::string& token) const {
    // The last dot is the divider, because hex digits contain none: an id "a.b" survives whole.
    // Without a dot the whole token is taken as the id, and the comparison below fails.
    const std::string id = token.substr(0, token.rfind('.'));
    if (!AreSecretsEqual(token, MakeSocialToken(id)) || id.empty())
        throw Refusal(403, "the social network did not issue this token");
    return id;
}

std::optional<std::string> Accounts::FindSocial(const std::string& socialId) const {
    return FirstText(m_Database.Run("SELECT id FROM users WHERE social_id = ?", {socialId}));
}

// A missing guest key shows that the profile has taken the account over; a save made while the key
// still works doesn't count.
bool Accounts::HasSocialGame(const std::string& user) const {
    return !m_Database
                .Run("SELECT 1 FROM users JOIN saves ON saves.user = users.id WHERE id = ? AND guest_key IS NULL",
                     {user})
                .empty();
}

void Accounts::CreateSocial(const std::string& socialId) {
    m_Database.Run("INSERT INTO users (id, social_id) VALUES (?, ?)", {NewGuid(), socialId});
}

void Accounts::ConnectSocial(const std::string& user, const std::string& socialId) {
    m_Database.Run("UPDATE users SET social_id = ? WHERE id = ?", {socialId, user});
}

Json Accounts::LogIn(const std::string& user, const std::string& device, Claimant claimant) {
    const std::string token = NewSecret();
    const std::int64_t expires = m_Clock.Now() + TOKEN_LIFE;
    const bool isProfile = claimant == Claimant::PROFILE;
    // Expired logins stay for another day, so that their tokens are answered as expired and not as
    // unknown. Rows without a user stay too, for the answer that the player was erased.
    m_Database.Run("DELETE FROM logins WHERE expires < ? AND user IS NOT NULL", {m_Clock.Now() - TOKEN_LIFE});
    m_Database.Run("INSERT INTO logins VALUES (?, ?, ?, ?, ?)", {DigestOf(token), user, device, expires, isProfile});
    // A login pushed out by this limit makes its token unknown, even before it expires.
    m_Database.KeepNewest(Bounds::LOGINS, "logins", "user = ?1", {user});
    m_Database.Run("INSERT OR REPLACE INTO devices VALUES (?, ?)", {user, device});
    m_Database.KeepNewest(Bounds::DEVICES, "devices", "user = ?1", {user});
    // Times are kept in milliseconds, but `exp` is given in whole seconds: 86400500 becomes 86400.
    return Json::Object(
        {{"token", token}, {"userId", user}, {"exp", expires / 1000}, {"claimant", isProfile ? "facebook" : "guest"}});
}

Accounts::Login Accounts::ReadAuthorization(const std::string& header) const {
    constexpr std::string_view KIND = "Bearer ";
    if (!header.starts_with(KIND))
        throw Refusal(401, "a token is missing");
    const auto rows = m_Database.Run("SELECT user, device, expires, is_profile FROM logins WHERE token = ?",
                                     {DigestOf(header.substr(KIND.size()))});
    if (rows.empty())
        throw Refusal(401, "the token is unknown");
    // Checked before the expiry, so an erased player hears this however old the token is.
    if (rows[0][0].IsNone())
        throw Refusal(401, "erased: the server keeps nothing of the player any more");
    if (rows[0][2].AsLong() <= m_Clock.Now())
        throw Refusal(401, "the token has expired");
    return {rows[0][0].AsText(), rows[0][1].AsText(), rows[0][3].AsBool() ? Claimant::PROFILE : Claimant::GUEST};
}

void Accounts::BeginToPlay(const Login& login) {
    m_Database.Run("INSERT OR REPLACE INTO playing_devices VALUES (?, ?)", {login.m_User, login.m_Device});
    m_Database.Run("INSERT OR REPLACE INTO known_games VALUES (?, ?)", {login.m_User, login.m_Device});
    m_Database.KeepNewest(Bounds::DEVICES, "known_games", "user = ?1", {login.m_User});
}

void Accounts::NoteClosed(const Login& login) {
    // Only the device that called last can close the game; a late goodbye from an earlier one
    // leaves the entry alone.
    if (const auto last = m_LastCalls.find(login.m_User);
        last != m_LastCalls.end() && last->second.m_Device == login.m_Device)
        m_LastCalls.erase(last);
}

void Accounts::RequireNotOpenElsewhere(const Login& login) const {
    const auto last = m_LastCalls.find(login.m_User);
    // With calls from another device, 39999 ms of silence still refuse and 40000 let the player
    // in.
    if (last != m_LastCalls.end() && last->second.m_Device != login.m_Device &&
        m_Clock.Now() - last->second.m_Time < LONGEST_SILENCE)
        throw Refusal(423, "the player has his game open on another device");
}

// Passes when there is no save at all, or when this device has begun to play since the server
// started.
void Accounts::RequireKnownGame(const Login& login) const {
    if (!m_Database
             .Run("SELECT 1 FROM saves WHERE user = ?1 AND NOT EXISTS "
                  "(SELECT 1 FROM known_games WHERE user = ?1 AND device = ?2)",
                  {login.m_User, login.m_Device})
             .empty())
        throw Refusal(400, "the server has started since it last knew this game, and needs all of it");
}

void Accounts::RequireNewestGame(const Login& login) const {
    // Without an entry any device passes, as nobody has played yet.
    const auto playing = FirstText(m_Database.Run("SELECT device FROM playing_devices WHERE user = ?", {login.m_User}));
    if (playing && *playing != login.m_Device)
        throw Refusal(401, "revoked: the player has gone on with his game on another device");
}

void Accounts::AllowSave(const Login& login) {
    // Has to come before `BeginToPlay`, which enters this device as the playing one and would make
    // the check pass for everyone.
    RequireNewestGame(login);
    BeginToPlay(login);  // a new game belongs to the first who saves it, though others have found none as well
    // From the profile's first save on, the guest key opens nothing, and `HasSocialGame` can count
    // the game as the profile's.
    if (login.m_Claimant == Claimant::PROFILE)
        m_Database.Run("UPDATE users SET guest_key = NULL WHERE id = ?", {login.m_User});
}

}  // namespace voyage
