#pragma once

#include <vector>

#include "game/core/singleton.h"
#include "game/player/level_infos.h"
#include "game/player/world_infos.h"

namespace voyage {

/// The selected world and level. There are no worlds yet.
class LevelManager : public Singleton<LevelManager> {
public:
    int SelectedWorld() const { return 1; }
    void SetSelectedWorld(int) {}
    int SelectedLevel() const { return 1; }
    bool IsAirportMode() const { return false; }
    void SetIsPilotTalking(bool) {}
    WorldInfos* GetWorld(int /*i_Index*/) const { return nullptr; }
    WorldInfos* GetSelectedWorld() const { return nullptr; }
    LevelInfos* GetSelectedLevel() const { return nullptr; }
    std::vector<WorldInfos*> Worlds() const { return {}; }
};

}  // namespace voyage
