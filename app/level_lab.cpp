#include "app/level_lab.h"

#include <cstdio>
#include <stdexcept>

#include "app/content_folder.h"
#include "engine/data/files.h"
#include "game/components.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

Engine::Options Quietly() {
    Engine::Options options;
    options.m_Content = FindContentFolder();
    options.m_Data = std::filesystem::temp_directory_path() / "voyage_level_lab";
    options.m_IsStepped = true;
    options.m_Seed = 1;
    return options;
}

}  // namespace

LevelLab::LevelLab() : m_Engine(Quietly()) {
    RegisterGameComponents(m_Engine.Types());
    const auto balance = LeanplumManager::Instance();
    do
        m_Engine.Frame();
    while (balance->IsDownloadInProgress());
}

LevelTrial LevelLab::Open(const std::filesystem::path& file) const {
    const std::string name = file.stem();
    int world = 0, level = 0;
    std::sscanf(name.c_str(), "World_%d_Level_%d", &world, &level);
    const bool isAirport = name.ends_with("_airport");
    if (name != LevelCardInfos::GetName(world, level, isAirport))
        throw std::runtime_error(file.string() + ": the name must be like World_1_Level_5.json");
    for (WorldInfos& city : LevelManager::Instance()->m_LevelData.m_WorldInfos)
        for (const LevelInfos& infos : city.GetLevelInfos(isAirport))
            if (city.m_Index == world && infos.m_Index == level && infos.IsChallengeLevel())
                return {world, infos};
    const auto text = Files::Read(file);
    if (!text)
        throw std::runtime_error(file.string() + " cannot be read");
    std::vector<std::string> problems;
    const LevelCardInfos layout = LevelCardInfos::Read(*text, problems);
    if (!problems.empty())
        throw std::runtime_error(file.string() + ": " + problems.front());
    return {world, level, isAirport, layout};
}

}  // namespace voyage
