#pragma once

#include <memory>
#include <string>

#include "engine/data/promise.h"

namespace voyage {

struct SocialProfile {
    std::string m_Id;
    std::string m_FirstName;
    std::string m_LastName;
    std::string m_PictureLink;
};

/// The network through which the player plays with friends, with one operation for each thing that the game asks of it.
/// The game's managers talk to it through `FacebookManager`, which owns it.
class SocialNetwork {
public:
    virtual ~SocialNetwork() = default;
    /// The one of this build.
    static std::unique_ptr<SocialNetwork> Open();

    virtual Promise<> Initialize() = 0;
    virtual bool IsLoggedIn() const = 0;
    /// Lets the player log in; fails when he doesn't.
    virtual Promise<> LogIn() = 0;
    virtual Promise<> LogOut() = 0;
    /// Proves to the game server who the player is; empty while nobody is logged in. Never logged.
    virtual std::string AccessToken() const = 0;
    virtual Promise<SocialProfile> FetchProfile() = 0;
};

}  // namespace voyage
