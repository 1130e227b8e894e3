#pragma once

#include <filesystem>
#include <string>

namespace voyage {

/// What a local server is started with. The secrets come from settings and appear nowhere else.
struct ServerSettings {
    std::filesystem::path m_Database;      ///< a file; made when missing
    std::filesystem::path m_DatabaseCopy;  ///< where a checked copy of it is kept; may be empty
    std::filesystem::path m_Bundles;       ///< a folder, served below /bundles; may be empty
    int m_Port = 0;                        ///< 0 takes a free one
    std::string m_Version = "1.0.0";
    std::string m_ClientSecret;  ///< signs the requests of the game
    /// Signs the access tokens of the social network. Without it there are no social accounts.
    std::string m_SocialKey;
    std::string m_SocialAppToken;              ///< lets the game speak to the social network in its own name
    std::filesystem::path m_AchievementPages;  ///< a folder, served below /achievements; may be empty
    std::string m_IdentitySecret;              ///< signs the game's requests to the identity service
    /// Switches on the administration, customer support and debugging calls.
    bool m_HasAdministration = false;
    std::string m_DeletionToken;  ///< deletes everything, with /debug.nuke-db; without it nothing does
    bool m_LogsCalls = false;
};

}  // namespace voyage
