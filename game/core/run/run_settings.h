#pragma once

#include <string>

namespace voyage {

/// What this run of the game was told at its start, in place of the build's settings.
struct RunSettings {
    std::string m_ServerURL{};       ///< of the game server; empty for the build's
    std::string m_ClientSecret{};    ///< signs what goes to the server
    std::string m_BundleStoreURL{};  ///< for bundles that did not come with the game
};
RunSettings& GetRunSettings();

}  // namespace voyage
