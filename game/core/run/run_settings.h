#pragma once

#include <string>

namespace voyage {

/// What this run of the game was told at its start, in place of the build's settings.
struct RunSettings {
    std::string m_ServerURL{};         ///< of the game server; empty for the build's
    std::string m_ClientSecret{};      ///< signs what goes to the server
    std::string m_BundleStoreURL{};    ///< for bundles that did not come with the game
    std::string m_SocialAppToken{};    ///< lets the game speak to the social network in its own name
    std::string m_AchievementPages{};  ///< the folder from which the own server takes them
    std::string m_IdentitySecret{};    ///< signs what goes to the identity service
    std::string m_StorePageURL{};
    std::string m_SupportEmail{};
    bool m_IsOwnServer = false;  ///< the server came with the program, and has another port at each start
    bool m_AsksConsent = false;
    std::string m_BotLevels{};   ///< the bot plays them once, and then the game ends
    bool m_IsDeveloper = false;  ///< cheats, editor, bot, and plain http to a developer's server
};
RunSettings& GetRunSettings();

}  // namespace voyage
