#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// The running level. There is none yet.
class GameBoardManager : public Singleton<GameBoardManager> {
public:
    bool IsPlaying() const { return false; }
    bool IsInFTUELevel() const { return false; }
    void Pause(bool /*i_Pause*/) {}
};

}  // namespace voyage
