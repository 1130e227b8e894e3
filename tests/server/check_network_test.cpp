/*
 * Checks which of its two callbacks the connectivity check calls, depending on whether the probe
 * page or the game's server can be reached. A local folder plays the part of an address that
 * answers, so no network is needed. Each case writes its settings, starts an engine on them and
 * steps it until an answer is due.
 */
#include "game/server/check_network.h"

#include "engine/data/files.h"
#include "engine/scene/scene_object.h"
#include "game/components.h"
#include "game/core/run/run_settings.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

TEST(CheckNetwork, LooksForTheServerOrElseTheInternet) {
    // The process number keeps runs at the same time out of each other's folder.
    const auto folder = std::filesystem::temp_directory_path() / ("voyage_probe_" + std::to_string(getpid()));
    const std::string there = "file://" + folder.string(), nowhere = "http://127.0.0.1:1";
    // In the last case the page fails but the server answers, which is enough for a yes.
    const struct {
        std::string m_Page, m_Server;
        const char* m_Answer;
    } cases[] = {{there, "", "yes"}, {nowhere, "", "no"}, {nowhere, there, "yes"}};
    Files::Write(folder / "check-availability", "available");
    for (const auto& [page, server, expected] : cases) {
        Files::Write(folder / "settings/servers.json", R"({"ProbePage": ")" + page + "/check-availability\"}");
        Engine engine({.m_Content = folder, .m_Data = folder, .m_IsStepped = true});
        GetRunSettings().m_ServerURL = server;
        RegisterGameComponents(engine.Types());
        SceneObject& owner = SceneObject::Make("owner");
        // Stays empty if neither callback comes within the ten frames, which fails the case as
        // well.
        std::string answer;
        CheckNetwork::CheckConnectivity({&owner, [&] { answer = "yes"; }},
                                        {&owner, [&](const std::string&) { answer = "no"; }});
        for (int i = 0; i < 10; ++i)
            engine.Frame();
        EXPECT_EQ(answer, expected) << page << ", " << server;
    }
    std::filesystem::remove_all(folder);
}

}  // namespace
}  // namespace voyage
