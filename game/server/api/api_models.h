#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "engine/data/json.h"
#include "engine/scene/members.h"

namespace voyage {

// The bodies of the game server's calls. Members are called as they are on the wire.

struct GuestCredentials : Record {
    std::string loginKey;
    std::string deviceIDFV;

    void Describe(Members& members) override;
};

struct FacebookCredentials : Record {
    std::string fbToken;
    std::string deviceIDFV;

    void Describe(Members& members) override;
};

struct FacebookCreationParams {
    std::string fbToken;
    std::string baseLoginKey;  ///< of the guest account that becomes a social one; may be empty
};

/// What the server made of them.
struct FacebookCreation {
    bool isNew = false;                 ///< nobody has saved a game under the profile yet
    std::optional<bool> hasGuestsGame;  ///< whether the guest's game is the profile's now; older servers don't say
    bool hasGuestGoneAlong = false;     ///< with another profile, before
};

/// What a login gives, and every later call proves itself with.
struct KestraToken : Record {
    std::string token;
    std::string userId;
    std::int64_t exp = 0;  ///< Unix seconds; 0 when the server did not say, which counts as expired
    std::string claimant;

    void Describe(Members& members) override;
};

struct HashCashPuzzle : Record {
    std::string puzzle;

    void Describe(Members& members) override;
};

struct ServerInfo : Record {
    std::string name;
    std::string semver;
    std::int64_t timeMs = 0;  ///< Unix milliseconds; 0 when the server did not say
    std::string timeIso;

    void Describe(Members& members) override;
};

struct RegisterToken : Record {
    std::string token;
    std::string platform;

    void Describe(Members& members) override;
};

/// A document that the game could not read.
struct CorruptSaveGame : Record {
    std::string message;
    std::string stacktrace;
    std::string deviceIDFV;

    void Describe(Members& members) override;
};

struct ThankYouGiftCreationParams {
    std::string recipient;
    Json content = Json::Object();
    std::int32_t expiresIn = 0;  ///< seconds
};

}  // namespace voyage
