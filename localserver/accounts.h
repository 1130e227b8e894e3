#pragma once

#include <optional>
#include <string>

#include "engine/data/json.h"

namespace voyage {

class Database;
class ServerClock;
struct ServerSettings;

/// The players: their ids, what they log in with, and the tokens they got for it. Keys and tokens are stored as
/// digests, so that the file alone opens no account.
class Accounts {
public:
    Accounts(Database& database, const ServerClock& clock, const ServerSettings& settings);

    /// Makes a player and answers the key to log in with.
    std::string CreateGuest();
    std::optional<std::string> FindGuest(const std::string& key) const;

    /// The social id for which the social network gave this access token: "id.signature", signed with the social key.
    /// Refuses a token of anybody else.
    std::string ReadSocialToken(const std::string& token) const;
    std::string MakeSocialToken(const std::string& socialId) const;
    std::optional<std::string> FindSocial(const std::string& socialId) const;
    void CreateSocial(const std::string& socialId);
    /// Gives a guest's account a social id too; false when it has one already.
    bool ConnectSocial(const std::string& user, const std::string& socialId);
    /// Its key as a guest opens the account no more.
    void RetireGuestKey(const std::string& user);

    /// A new token. It revokes those of the player's other devices.
    Json LogIn(const std::string& user, const std::string& device, const std::string& claimant);
    /// The player behind an Authorization header; refuses what is no valid token.
    std::string ReadAuthorization(const std::string& header) const;

private:
    Database& m_Database;
    const ServerClock& m_Clock;
    const ServerSettings& m_Settings;
};

}  // namespace voyage
