/*
 * Answers the requests about accounts: creating them, logging in, and the small inquiries that
 * need no account at all. A table ties each method and path to its handler and to what the request
 * has to bring. The handlers take their input from the call, leave the rules about keys and tokens
 * to `Accounts`, and end with a `Refusal` when a request can't be granted. An account has to exist
 * before a login, which gives the token that later requests show.
 */
#include "engine/data/date.h"
#include "localserver/call.h"
#include "localserver/database.h"
#include "localserver/privacy/personal_data.h"

namespace voyage {
namespace {

Json CheckAvailability(Call&) {
    return "available";
}

Json GenerateHashcashPuzzle(Call& call) {
    const std::int64_t zeroBits = call.Number("n");
    return Json::Object({{"puzzle", call.m_Server.m_Puzzles.Make(Json(zeroBits).AsInt())}});
}

Json GetServerInfo(Call& call) {
    const std::int64_t now = call.m_Server.m_Clock.Now();
    return Json::Object({{"name", "Voyage local server"},
                         {"semver", call.m_Server.m_Settings.m_Version},
                         {"timeMs", now},
                         {"timeIso", DateTime::FromUnixMilliseconds(now).IsoText()}});
}

// The answer is the one place where the key appears in clear, as `Accounts` stores its digest.
Json CreateGuestAccount(Call& call) {
    return Json::Object({{"loginKey", call.m_Server.m_Accounts.CreateGuest()}, {"deviceIDFV", ""}});
}

Json GuestLogin(Call& call) {
    Accounts& accounts = call.m_Server.m_Accounts;
    // A key also stops being found once a profile has saved the game, because `AllowSave` clears
    // it.
    const auto user = accounts.FindGuest(call.m_Body["loginKey"].AsText());
    if (!user)
        throw Refusal(422, "no account has this key");
    return accounts.LogIn(*user, call.Words("deviceIDFV"), Accounts::Claimant::GUEST);
}

/// For an account that a sign-in made which was cut off: there is no game yet, and the profile stays.
void GiveUp(const std::string& user, Database& database) {
    // The social id is released here so that `ConnectSocial` can give it to the guest's account
    // next.
    database.Run("UPDATE users SET social_id = NULL WHERE id = ?", {user});
    PersonalData::Erase(database, user);
}

/// Whoever still has a guest's key has not played under a profile yet. So his game goes along with the one that he
/// signs in with now, whatever came of an earlier try with another. A profile that has a game by now keeps it.
Json CreateFacebookAccount(Call& call) {
    Accounts& accounts = call.m_Server.m_Accounts;
    const std::string socialId = accounts.ReadSocialToken(call.m_Body["fbToken"].AsText());
    const auto known = accounts.FindSocial(socialId);
    // A game counts here only when the account has no guest key left.
    if (known && accounts.HasSocialGame(*known))
        throw Refusal(480, "the social account exists already");
    const auto guest = accounts.FindGuest(call.m_Body["baseLoginKey"].AsText());
    // The guest's game comes along in three cases: an earlier try has connected this very account,
    // the profile is new, or its account has no save yet. If the profile's other account has a
    // save, the guest's game stays behind and the answer is false.
    const bool comesAlong = guest && (known == guest || !known || !call.m_Server.m_Saves.Find(*known));
    if (comesAlong) {
        // When both are the same account, giving it up would erase the game that is to come along.
        if (known && known != guest)
            GiveUp(*known, call.m_Server.m_Database);
        accounts.ConnectSocial(*guest, socialId);
    } else if (!known)
        accounts.CreateSocial(socialId);
    return Json::Object({{"hasGuestsGame", comesAlong}});
}

Json FacebookLogin(Call& call) {
    Accounts& accounts = call.m_Server.m_Accounts;
    const auto user = accounts.FindSocial(accounts.ReadSocialToken(call.m_Body["fbToken"].AsText()));
    if (!user)
        throw Refusal(481, "the social account does not exist");
    return accounts.LogIn(*user, call.Words("deviceIDFV"), Accounts::Claimant::PROFILE);
}

Json RegisterNotifications(Call& call) {
    Database& database = call.m_Server.m_Database;
    database.Run("INSERT OR REPLACE INTO push_tokens (user, platform, token) VALUES (?, ?, ?)",
                 {call.m_User, call.Words("platform"), call.Words("token")});
    // Trimmed after the insert, so that the new token counts towards the limit.
    database.KeepNewest(Bounds::PUSH_TOKENS, "push_tokens", "user = ?1", {call.m_User});
    return Json::Object();
}

// Logins can't ask for a token, since they are what issues it; registering needs one because it
// stores under `m_User`.
constexpr Endpoint ENDPOINTS[] = {
    {"GET", "/check-availability", Needs::NOTHING, CheckAvailability},
    {"GET", "/generate-hashcash-puzzle", Needs::NOTHING, GenerateHashcashPuzzle},
    {"GET", "/get-server-info", Needs::NOTHING, GetServerInfo},
    {"POST", "/create-guest-account", Needs::STAMP, CreateGuestAccount},
    {"POST", "/guest-login", Needs::STAMP, GuestLogin},
    {"POST", "/create-facebook-account", Needs::STAMP, CreateFacebookAccount},
    {"POST", "/facebook-login", Needs::STAMP, FacebookLogin},
    {"POST", "/register-notifications", Needs::TOKEN, RegisterNotifications},
};

}  // namespace

std::span<const Endpoint> AccountEndpoints() {
    return ENDPOINTS;
}

}  // namespace voyage
