#include "game/server/check_network.h"

#include "engine/data/files.h"
#include "engine/scene/scene_object.h"
#include "game/components.h"
#include "tests/engine/engine_fixture.h"

namespace voyage {
namespace {

TEST(CheckNetwork, TellsWhetherThereIsInternet) {
    const auto folder = std::filesystem::temp_directory_path() / ("voyage_probe_" + std::to_string(getpid()));
    const std::pair<std::string, const char*> pages[] = {
        {"file://" + (folder / "settings/servers.json").string(), "yes"}, {"http://127.0.0.1:1/", "no"}};
    for (const auto& [page, expected] : pages) {
        Files::Write(folder / "settings/servers.json", R"({"ProbePage": ")" + page + "\"}");
        Engine engine({.m_Content = folder, .m_Data = folder, .m_IsStepped = true});
        RegisterGameComponents(engine.Types());
        SceneObject& owner = SceneObject::Make("owner");
        std::string answer;
        CheckNetwork::CheckConnectivity({&owner, [&] { answer = "yes"; }},
                                        {&owner, [&](const std::string&) { answer = "no"; }});
        for (int i = 0; i < 10; ++i)
            engine.Frame();
        EXPECT_EQ(answer, expected) << page;
    }
    std::filesystem::remove_all(folder);
}

}  // namespace
}  // namespace voyage
