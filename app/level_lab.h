#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>

#include "engine/engine.h"
#include "game/board/levels/level_trial.h"

namespace voyage {

/// Tries out levels with the balance of the content folder, without a screen.
class LevelLab {
public:
    LevelLab();

    /// The name of the file tells its level: "World_1_Level_5.json". Throws what is wrong with it. For a challenge
    /// level the name is enough.
    LevelTrial Open(const std::filesystem::path& file) const;
    /// Plays as a line asks: "WORLD LEVEL IS_LANDMARK PILE ATTEMPT SLIPS PURCHASES GAMES SEED". The answer is a JSON
    /// list of the games, or null for a level that has no layout yet.
    std::string Answer(const std::string& question);

private:
    /// Its own, because several labs work side by side. It outlasts the engine.
    struct DataFolder {
        DataFolder();
        ~DataFolder();
        std::filesystem::path m_Path;
    };

    std::optional<LevelTrial> OpenLevel(int world, int level, bool isAirport) const;

    DataFolder m_Data;
    Engine m_Engine;
    std::map<std::string, std::optional<LevelTrial>> m_Trials;  ///< by the name of the level
};

}  // namespace voyage
