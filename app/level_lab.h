#pragma once

#include <filesystem>

#include "engine/engine.h"
#include "game/board/levels/level_trial.h"

namespace voyage {

/// Tries out layout files with the balance of the content folder, without a screen.
class LevelLab {
public:
    LevelLab();

    /// The name of the file tells its level: "World_1_Level_5.json". Throws what is wrong with it. For a challenge
    /// level the name is enough.
    LevelTrial Open(const std::filesystem::path& file) const;

private:
    Engine m_Engine;
};

}  // namespace voyage
