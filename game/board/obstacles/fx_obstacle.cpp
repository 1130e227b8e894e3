/*
 * Places an obstacle's effect on its card, orders its drawing and lets it go. The same object
 * serves one card after another, so PoolOnStart puts back the scale, which FitColumn may have made
 * small, and the sorting layer.
 */
#include "game/board/obstacles/fx_obstacle.h"

#include "engine/draw/world/world_renderer.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr float SMALL = 0.18f;
constexpr Vector3 BESIDE_RANK{0.25f, 0.39f, 0};

}  // namespace

void FXObstacle::InitSortingOrder(int i_Order, ObstacleKind i_Obstacle) {
    int order = i_Order + m_ObstacleFXOrderLayerOffset + (i_Obstacle == ObstacleKind::Vine ? 1 : 0);
    // Each renderer gets an order of its own, in the sequence found: from 100 with an offset of 2,
    // a vine's take 103, 104 and so on.
    for (WorldRenderer* renderer : Object().GetAllBelow<WorldRenderer>(true))
        renderer->SetSortingOrder(order++);
}

void FXObstacle::GoOut() {
    // Off the card first, so that the card no longer carries it along while the clip plays.
    Object().SetParent(nullptr, true);
    SetTrigger("OUT");
}

void FXObstacle::FitColumn(bool isSmall) {
    Object().SetPosition(isSmall ? BESIDE_RANK : Vector3(0, -m_AboveCard, 0));
    Object().SetScale(Vector3(isSmall ? SMALL : 1));
}

/// It may have left a card that was turning, or that stood in a spotlight.
void FXObstacle::PoolOnStart() {
    Object().SetScale(Vector3(1));
    for (WorldRenderer* renderer : Object().GetAllBelow<WorldRenderer>(true))
        renderer->SetSortingLayer(SortingLayer::CARD_LAYER);
}

void FXObstacle::Describe(Members& members) {
    members.Field("m_ObstacleFXOrderLayerOffset", m_ObstacleFXOrderLayerOffset);
    members.Field("m_AboveCard", m_AboveCard);
    members.Method("PoolOnStart", &FXObstacle::PoolOnStart);
    members.ClipMethod("Unload", &FXObstacle::Unload);
}

}  // namespace voyage
