#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// The score of the running level. There is none yet.
class ScoreManager : public Singleton<ScoreManager> {
public:
    int GetCurrentScore() const { return 0; }
};

}  // namespace voyage
