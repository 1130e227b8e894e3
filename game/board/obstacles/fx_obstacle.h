#pragma once

#include "game/board/effects/card_effect.h"
#include "game/board/rules/obstacles/obstacle_kind.h"

namespace voyage {

/// What the player sees of an obstacle on its card. It comes in with the trigger "IN". The clip that it plays at "OUT"
/// ends by taking it back to its pool.
class FXObstacle : public CardEffect {
public:
    /// `i_Order` is that of the card's face.
    void InitSortingOrder(int i_Order, ObstacleKind i_Obstacle);
    /// Leaves the card, and plays "OUT" where it is.
    void GoOut();
    /// In a column it reaches no higher than its card, where the next one behind has its rank. On a card of which only
    /// the edge shows it may leave that to the rank, and stand beside it in small.
    void FitColumn(bool isSmall);

    void Describe(Members& members) override;

private:
    void PoolOnStart();

    int m_ObstacleFXOrderLayerOffset = 0;
    float m_AboveCard = 0;  ///< so much of it is higher than its card
};

}  // namespace voyage
