#pragma once

#include <map>
#include <optional>
#include <string>

#include "engine/data/json.h"
#include "localserver/server_clock.h"

namespace voyage {

class Database;
struct ServerSettings;

/// The players: their ids, what they log in with, and the tokens they got for it. Keys and tokens are stored as
/// digests, so that the file alone opens no account.
class Accounts {
public:
    Accounts(Database& database, const ServerClock& clock, const ServerSettings& settings);

    /// Makes a player and answers the key to log in with.
    std::string CreateGuest();
    std::optional<std::string> FindGuest(const std::string& key) const;
    /// The player whom a guest with this key has become. His device may not have noted it.
    std::optional<std::string> FindFormerGuest(const std::string& key) const;

    /// The social id for which the social network gave this access token: "id.signature", signed with the social key.
    /// Refuses a token of anybody else.
    std::string ReadSocialToken(const std::string& token) const;
    std::string MakeSocialToken(const std::string& socialId) const;
    std::optional<std::string> FindSocial(const std::string& socialId) const;
    /// Whether a game has been saved under the social id. Until then whoever creates the account may not have heard
    /// of it, and creates it again.
    bool HasSocialGame(const std::string& user) const;
    void CreateSocial(const std::string& socialId);
    /// Gives a guest's account a social id too, in the place of any other.
    void ConnectSocial(const std::string& user, const std::string& socialId);

    enum class Claimant { GUEST, PROFILE };
    /// A new token.
    Json LogIn(const std::string& user, const std::string& device, Claimant claimant);
    /// What a token stands for.
    struct Login {
        std::string m_User;
        std::string m_Device;
        Claimant m_Claimant = Claimant::GUEST;
    };
    /// Refuses an Authorization header without a valid token.
    Login ReadAuthorization(const std::string& header) const;

    /// The device has loaded the player's game, and alone goes on with it.
    void BeginToPlay(const Login& login);
    /// The game is open there: it has just called.
    void NoteOpen(const Login& login) { m_LastCalls[login.m_User] = {login.m_Device, m_Clock.Now()}; }
    void NoteClosed(const Login& login);
    /// Refuses while the game is open on another device.
    void RequireNotOpenElsewhere(const Login& login) const;
    /// Refuses a device whose game the server has neither sent nor stored since it started, unless there is none. Its
    /// file may be another one now, so that the device is wrong about what is saved.
    void RequireKnownGame(const Login& login) const;
    /// Refuses a device whose game is not the newest one any more.
    void RequireNewestGame(const Login& login) const;
    /// Refuses such a device too. With the first save under a profile the key of the guest who has become that profile
    /// opens the game no more, else whoever goes on as a guest would play it.
    void AllowSave(const Login& login);

private:
    Database& m_Database;
    const ServerClock& m_Clock;
    const ServerSettings& m_Settings;
    struct LastCall {
        std::string m_Device;
        std::int64_t m_Time = 0;
    };
    std::map<std::string, LastCall> m_LastCalls;  ///< by player, of whoever has a game open
};

}  // namespace voyage
