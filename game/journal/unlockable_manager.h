#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// Card backs and frames to be unlocked. There is only the standard back yet, and no frame.
class UnlockableManager : public Singleton<UnlockableManager> {
public:
    void LoadAllData() {}
};

}  // namespace voyage
