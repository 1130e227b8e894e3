#pragma once

#include "game/core/windows/window.h"

namespace voyage {

/// Tells on the map that the last level has completed a quest. The journal follows.
class QuestCompletedPopup : public Window {
public:
    /// The callback runs when the player closes it. False while the game is shutting down.
    static bool LoadPopup(int i_Layer, const Callback<>& i_EndCallback);

    void OnClickClose() override;

protected:
    void Started() override;

private:
};

}  // namespace voyage
