#include "game/board/obstacles/fx_obstacle.h"

#include "engine/draw/world/world_renderer.h"
#include "engine/scene/scene_object.h"

namespace voyage {

void FXObstacle::InitSortingOrder(int i_Order, ObstacleKind i_Obstacle) {
    int order = i_Order + m_ObstacleFXOrderLayerOffset + (i_Obstacle == ObstacleKind::Vine ? 1 : 0);
    for (WorldRenderer* renderer : Object().GetAllBelow<WorldRenderer>(true))
        renderer->SetSortingOrder(order++);
}

void FXObstacle::GoOut() {
    Object().SetParent(nullptr, true);
    SetTrigger("OUT");
}

/// It may have left a card that was turning, or that stood in a spotlight.
void FXObstacle::PoolOnStart() {
    Object().SetScale(Vector3(1));
    for (WorldRenderer* renderer : Object().GetAllBelow<WorldRenderer>(true))
        renderer->SetSortingLayer(SortingLayer::CARD_LAYER);
}

void FXObstacle::Describe(Members& members) {
    members.Field("m_ObstacleFXOrderLayerOffset", m_ObstacleFXOrderLayerOffset);
    members.Method("PoolOnStart", &FXObstacle::PoolOnStart);
    members.ClipMethod("Unload", &FXObstacle::Unload);
}

}  // namespace voyage
