#pragma once

#include "game/board/cards/card_infos.h"
#include "game/board/effects/card_effect.h"

namespace voyage {

/// What the player sees of an obstacle on its card. It comes in with the trigger "IN". The clip that it plays at "OUT"
/// ends by taking it back to its pool.
class FXObstacle : public CardEffect {
public:
    /// `i_Order` is that of the card's face.
    void InitSortingOrder(int i_Order, CardInfos::Obstacle i_Obstacle);
    /// Leaves the card, and plays "OUT" where it is.
    void GoOut();

    void Describe(Members& members) override;

private:
    void PoolOnStart();

    int m_ObstacleFXOrderLayerOffset = 0;
};

}  // namespace voyage
