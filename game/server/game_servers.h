#pragma once

#include <string>

#include "engine/scene/members.h"

namespace voyage {

/// Where the game's servers are and what they know it by: content/settings/servers.json, below what this run was told
/// at its start. Addresses have no "/" at their end.
struct GameServers : Record {
    std::string m_Production;
    std::string m_Staging;
    std::string m_Edge;
    std::string m_BackendWorkstationPath;
    std::string m_ProductionAssets;  ///< the pages of social achievements
    std::string m_DevelopmentAssets;
    std::string m_BundleStore;   ///< has the bundles that did not come with the game
    std::string m_ProbePage;     ///< answers while there is a network to play in
    std::string m_ClientSecret;  ///< signs requests; never sent, never logged

    static GameServers Load();

    void Describe(Members& members) override;
};

}  // namespace voyage
