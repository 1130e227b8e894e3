/*
 * Gathers the server addresses and the client secret in two layers: the settings file first, then
 * whatever this run was given at its start. The later layer wins, so the order of the steps in
 * `Load` has to stay.
 */
#include "game/server/game_servers.h"

#include "engine/content/content.h"
#include "engine/content/record_json.h"
#include "engine/data/json.h"
#include "game/core/run/run_settings.h"

namespace voyage {

GameServers GameServers::Load() {
    GameServers servers;
    // Without readable JSON the fields stay empty, and only the run's settings can fill some of
    // them.
    if (const auto json = Json::Parse(Content::Read("settings/servers.json").value_or("")))
        ReadRecord(*json, servers);
    const RunSettings& run = GetRunSettings();
    if (!run.m_ServerURL.empty()) {
        servers.m_Production = run.m_ServerURL;
        // The probe moves along with the server, to the route that `UtilityApi::CheckAvailability`
        // also asks. A "/" at the end of the given address would be doubled here.
        servers.m_ProbePage = run.m_ServerURL + "/check-availability";
    }
    if (!run.m_BundleStoreURL.empty())
        servers.m_BundleStore = run.m_BundleStoreURL;
    if (!run.m_ClientSecret.empty())
        servers.m_ClientSecret = run.m_ClientSecret;
    return servers;
}

void GameServers::Describe(Members& members) {
    members.Field("Production", m_Production);
    members.Field("Staging", m_Staging);
    members.Field("Edge", m_Edge);
    // The key differs from the member's name here, so renaming either needs care.
    members.Field("BackendWorkstation", m_BackendWorkstationPath);
    members.Field("ProductionAssets", m_ProductionAssets);
    members.Field("DevelopmentAssets", m_DevelopmentAssets);
    members.Field("BundleStore", m_BundleStore);
    members.Field("ProbePage", m_ProbePage);
    members.Field("ClientSecret", m_ClientSecret);
}

}  // namespace voyage
