#pragma once

#include "engine/scene/component.h"

namespace voyage {

/// What the player can take along into a level. There is nothing yet, so it is hidden.
class LevelPreviewBoosterPanel : public Component {
public:
    void CreateBoosterBtns() {}
    void RefreshButtons() {}
};

}  // namespace voyage
