#pragma once

#include "game/core/singleton.h"

namespace voyage {

/// Card backs and frames to be unlocked. There is only the standard back yet, and no frame.
class UnlockableManager : public Singleton<UnlockableManager> {
public:
    static constexpr int SPECIAL_ITEM_OFFSET = 1000;

    void LoadAllData() {}
    int GetDeckAmount() const { return 0; }
    int GetFrameAmount() const { return 0; }
    int GetSpecialDeckAmount() const { return 0; }
    int GetSpecialFrameAmount() const { return 0; }
};

}  // namespace voyage
