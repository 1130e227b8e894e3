/*
 * Shared helpers for effects on cards: draw order, animation triggers and the return to the pool.
 */
#include "game/board/effects/card_effect.h"

#include "engine/animation/animator.h"
#include "engine/draw/world/world_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/core/pools/pool_manager.h"

namespace voyage {

// All renderers below get the same number, so only the hierarchy orders them among themselves.
void CardEffect::InitSortingOrder(int i_Order) {
    for (WorldRenderer* renderer : Object().GetAllBelow<WorldRenderer>(true))
        renderer->SetSortingOrder(i_Order);
}

void CardEffect::SetTrigger(std::string_view i_Trigger) {
    if (auto* animator = Object().Get<Animator>())
        animator->SetTrigger(i_Trigger);
}

void CardEffect::Unload() {
    PoolManager::Instance()->PoolObject(&Object());
}

}  // namespace voyage
