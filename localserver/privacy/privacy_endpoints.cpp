/*
 * Serves the privacy calls: tokens for applications, consent, a copy of a player's data, and
 * erasure. A caller first proves with a signature that it knows the identity secret and gets a
 * token that lasts ten minutes; the calls below /api name CheckApplicationToken in the table to
 * demand it. Those that act for a player also go through ReadPlayer, which ties the account to a
 * device. A copy takes two steps: MakeClaim hands out a code, and that code alone opens the page
 * for a week. The database holds digests of tokens, nonces and codes, so each lookup digests what
 * the caller sent.
 */
#include "engine/data/bytes.h"
#include "engine/data/utf.h"
#include "localserver/call.h"
#include "localserver/privacy/personal_data.h"

namespace voyage {
namespace {

// Ten minutes, 600,000 in the clock's milliseconds.
constexpr std::int64_t TOKEN_LIFE = 10 * 60 * 1000LL;
constexpr std::int64_t CLAIM_LIFE = 7 * 24 * 3600 * 1000LL;

/// Tokens and codes are stored like this, so that the file alone opens nothing.
std::string DigestOf(const std::string& secret) {
    return ToHex(Sha256(secret));
}

// The signature is checked before the nonce is noted, so that a call with a wrong signature can't
// use up a nonce. Both sides must build the signed text alike: the four fields joined by commas,
// as UTF-16 bytes, under the secret in lower case, and the result in Base64.
Json IssueApplicationToken(Call& call) {
    ServerState& server = call.m_Server;
    std::string secret = server.m_Settings.m_IdentitySecret;
    if (secret.empty())
        throw Refusal(503, "there is no identity service");
    for (char& letter : secret)
        letter = static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
    const std::string message = call.Text("applicationId") + "," + call.Text("semanticVersion") + "," +
                                call.Text("sharedKey") + "," + call.Text("nonce");
    const std::string signature = ToBase64(HmacSha256(Utf::ToUtf16Bytes(secret), Utf::ToUtf16Bytes(message)));
    if (!AreSecretsEqual(call.Text("signature"), signature))
        throw Refusal(403, "the signature is wrong");
    // The insert is also the test: a nonce that is already there is ignored and changes no row,
    // which the next line takes for a repetition. No separate query has to come first.
    server.m_Database.Run("INSERT OR IGNORE INTO nonces VALUES (?)", {DigestOf(call.Text("nonce"))});
    if (server.m_Database.ChangedRows() == 0)
        throw Refusal(403, "the nonce was used before");
    server.m_Database.KeepNewest(Bounds::APPLICATION_TOKENS, "nonces", "TRUE");

    // 32 random bytes make 64 hex digits. The plain token goes out with the answer, while the
    // table gets its digest.
    const std::string token = ToHex(SecureBytes(32));
    const std::int64_t now = server.m_Clock.Now();
    // Complements the test in CheckApplicationToken: a token whose time is exactly now no longer
    // counts there and is deleted here.
    server.m_Database.Run("DELETE FROM application_tokens WHERE expires <= ?", {now});
    server.m_Database.Run("INSERT INTO application_tokens VALUES (?, ?)", {DigestOf(token), now + TOKEN_LIFE});
    server.m_Database.KeepNewest(Bounds::APPLICATION_TOKENS, "application_tokens", "TRUE");
    return Json::Object({{"token", token}});
}

void CheckApplicationToken(const Call& call) {
    if (call.m_Server.m_Database
            .Run("SELECT 1 FROM application_tokens WHERE token = ? AND expires > ?",
                 {DigestOf(call.m_Request.Header("applicationtoken")), call.m_Server.m_Clock.Now()})
            .empty())
        throw Refusal(401, "the application token is unknown or has expired");
}

// The body carries a list of pairs of type and value. The first pair of the wanted type wins, and
// a missing one is refused with 400.
std::string Identifier(const Call& call, std::string_view type) {
    for (const Json& pair : call.m_Body["identifiers"].Items())
        if (pair["type"].AsText() == type)
            return pair["value"].AsText();
    throw Refusal(400, "the identifier " + std::string(type) + " is missing");
}

/// Friends can read a player's id, so a device on which he has logged in must come with it.
std::string ReadPlayer(Call& call) {
    const std::string user = Identifier(call, "AccountSystemId");
    if (call.m_Server.m_Database
            .Run("SELECT 1 FROM devices WHERE user = ? AND device = ?", {user, Identifier(call, "IDFV")})
            .empty())
        throw Refusal(403, "this account has not logged in on this device");
    return user;
}

/// Whose copy the code opens.
std::string ReadClaim(Call& call, const std::string& code) {
    // An unknown code and an expired one get the same answer.
    const auto rows = call.m_Server.m_Database.Run("SELECT user FROM claims WHERE code = ? AND expires > ?",
                                                   {DigestOf(code), call.m_Server.m_Clock.Now()});
    if (rows.empty())
        throw Refusal(404, "there is no such claim, or it has expired");
    return rows[0][0].AsText();
}

Json RecordConsent(Call& call) {
    // ReadPlayer refuses a stranger before anything is written. The whole list of identifiers is
    // kept as text beside the time.
    call.m_Server.m_Database.Run("INSERT OR IGNORE INTO consents VALUES (?, ?, ?)",
                                 {ReadPlayer(call), call.m_Server.m_Clock.Now(), call.m_Body["identifiers"].Write()});
    return Json::Object();
}

Json MakeClaim(Call& call) {
    const std::string code = ToHex(SecureBytes(16));
    // The values follow the columns that ReadClaim asks for: user, digest of the code, and the
    // time at which it expires.
    call.m_Server.m_Database.Run("INSERT OR REPLACE INTO claims VALUES (?, ?, ?)",
                                 {ReadPlayer(call), DigestOf(code), call.m_Server.m_Clock.Now() + CLAIM_LIFE});
    return Json::Object({{"claimCode", code}});
}

/// The page is made when it is asked for, so a claim is ready at once.
Json GetClaimStatus(Call& call) {
    // The code is what follows the last slash: /api/gdpr/ab12 gives ab12. ReadClaim is called for
    // its refusal alone, and whose claim it is stays unused.
    const std::string& path = call.m_Request.m_Path;
    ReadClaim(call, path.substr(path.rfind('/') + 1));
    return Json::Object({{"requestStatus", "Completed"}});
}

// Opened without an application token, so the code is the whole proof. The answer is a page and
// not JSON, hence the content type.
Json GetClaimPage(Call& call) {
    call.m_ContentType = "text/html; charset=utf-8";
    return PersonalData::Page(call.m_Server.m_Database, ReadClaim(call, call.Text("code")));
}

Json ErasePlayer(Call& call) {
    Database& database = call.m_Server.m_Database;
    // Whoever asks again because the answer was lost hears that it is done.
    if (!database.Run("SELECT 1 FROM users WHERE id = ?", {Identifier(call, "AccountSystemId")}).empty()) {
        // ReadPlayer and the note for open games must come before Erase, as they need what is
        // stored of the player. Once he is gone, ReadPlayer could no longer vouch for a repeated
        // call, which is why the users table is asked first.
        const std::string user = ReadPlayer(call);
        PersonalData::NoteForOpenGames(database, user, Identifier(call, "IDFV"));
        PersonalData::Erase(database, user);
        // Set only when this call has erased somebody, not when it merely repeats an earlier one.
        call.m_HasErased = true;
    }
    return Json::Object();
}

// The last member of a row is the check that the call must pass besides its own proof. The claim
// page has none.
constexpr Endpoint ENDPOINTS[] = {
    {"GET", "/ApplicationToken", Needs::OWN_PROOF, IssueApplicationToken},
    {"POST", "/api/consent", Needs::OWN_PROOF, RecordConsent, CheckApplicationToken},
    {"POST", "/api/portability", Needs::OWN_PROOF, MakeClaim, CheckApplicationToken},
    {"GET", "/api/gdpr/*", Needs::OWN_PROOF, GetClaimStatus, CheckApplicationToken},
    {"GET", "/claim", Needs::OWN_PROOF, GetClaimPage},
    {"POST", "/api/rtbf", Needs::OWN_PROOF, ErasePlayer, CheckApplicationToken},
};

}  // namespace

std::span<const Endpoint> PrivacyEndpoints() {
    return ENDPOINTS;
}

}  // namespace voyage
