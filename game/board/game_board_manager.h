#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// The running level. There is none yet.
class GameBoardManager : public Singleton<GameBoardManager> {
public:
    bool IsPlaying() const { return false; }
    bool IsInFTUELevel() const { return false; }
    void Pause(bool /*i_Pause*/) {}

    // what the player did in this level
    int CardMove = 0;
    int PwrUpUsed = 0;
    int ExtraTimeUsed = 0;
};

}  // namespace voyage
