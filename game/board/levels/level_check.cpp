#include "game/board/levels/level_check.h"

#include "engine/content/content_folder.h"
#include "game/board/levels/level_trial.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/level_manager.h"

namespace voyage {
namespace {

constexpr int GAMES = 100;

std::vector<std::string> CheckLevel(const ContentFolder& content, int world, int level, bool isAirport) {
    const std::string path = "levels/" + LevelCardInfos::GetName(world, level, isAirport) + ".json";
    const auto text = content.Read(path);
    if (!text)
        return {path + " is missing"};
    std::vector<std::string> problems;
    const LevelCardInfos layout = LevelCardInfos::Read(*text, problems);
    for (std::string& problem : problems)
        problem = path + ": " + problem;
    if (layout.m_BoardCardsInfo.empty())
        problems.push_back(path + ": no card lies on the board");
    else if (LevelTrial(world, level, isAirport, layout).GetClearRate(GAMES) == 0)
        problems.push_back(path + ": cleared in none of " + std::to_string(GAMES) + " games");
    return problems;
}

}  // namespace

std::vector<std::string> CheckLevels(const ContentFolder& content) {
    const bool hasLandmarks = LeanplumManager::Instance()->GetLeanplumCodeValue<bool>("Levels.Landmark Levels.Enabled");
    std::vector<std::string> problems;
    for (WorldInfos& world : LevelManager::Instance()->m_LevelData.m_WorldInfos) {
        world.UpdateLeanplumIsCommingSoon();
        if (world.m_IsComingSoon)
            continue;
        for (const bool isAirport : {false, true}) {
            if (isAirport && !(hasLandmarks && world.m_IsAirportActive))
                continue;
            for (const LevelInfos& level : world.GetLevelInfos(isAirport))
                if (!level.IsChallengeLevel())
                    for (std::string& problem : CheckLevel(content, world.m_Index, level.m_Index, isAirport))
                        problems.push_back(std::move(problem));
        }
    }
    return problems;
}

}  // namespace voyage
