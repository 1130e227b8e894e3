#pragma once

#include "engine/scene/component.h"
#include "game/board/card_infos.h"

namespace voyage {

/// What the player sees of an obstacle on its card. It is shown nowhere yet.
class FXObstacle : public Component {
public:
    void InitSortingOrder(int /*i_Order*/, CardInfos::Obstacle /*i_Obstacle*/) {}
    /// Back to its pool.
    void Unload() {}
};

}  // namespace voyage
