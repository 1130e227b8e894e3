#pragma once

#include "engine/data/promise.h"
#include "game/core/singleton.h"

namespace voyage {

/// The saved game. Nothing is saved yet.
class GameDataManager : public Singleton<GameDataManager> {
public:
    Promise<> PromiseSaveGame() { return {}; }
    bool FirstTimeShare() const { return false; }
    void SetFirstTimeShare(bool) {}
};

}  // namespace voyage
