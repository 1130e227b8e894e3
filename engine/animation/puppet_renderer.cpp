/*
 * Draws a puppet's joints from back to front, in the plan's drawing order. `Draw` takes the
 * current pose from the `Puppet` on the same object, lets the plan turn it into one place for each
 * joint, and puts each picture on the canvas right after its shadow. The shadows are blurred
 * copies, which `ShadowOf` makes on first use and keeps for the rest of the run.
 */
#include "engine/animation/puppet_renderer.h"

#include <map>
#include <memory>

#include "engine/animation/puppet.h"
#include "engine/base/per_run.h"
#include "engine/draw/picture.h"
#include "engine/draw/world/world_view.h"
#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

constexpr Color SHADOW{0, 0, 0, 0.27f};
/// Where the shadow of something one unit high falls.
constexpr Vector2 SHADOW_WAY{0.23f, -0.67f};
constexpr float SOFTNESS = 1.5f;  // units

// The key shares ownership of the picture, so its address can't pass to another picture while the
// entry stands.
PerRun<std::map<std::shared_ptr<const Picture>, Sprite>> ms_Shadows;

}  // namespace

Sprite PuppetRenderer::ShadowOf(const Sprite& look) {
    Sprite& shadow = (*ms_Shadows)[look.GetPicture()];
    if (!shadow)
        shadow = Blurred(look, SOFTNESS);
    return shadow;
}

void PuppetRenderer::Draw(const WorldView& view, float opacity) const {
    const auto* puppet = Object().Get<Puppet>();
    const auto toView = view.Flat(Object().WorldMatrix());
    if (!puppet || puppet->Pose().empty() || !toView)
        return;
    const PuppetPlan& plan = *puppet->Plan();
    const std::vector<Affine> places = plan.Places(puppet->Pose());
    for (const int i : plan.DrawingOrder()) {
        const Sprite& look = puppet->Pose()[i].m_Look;
        if (!look)
            continue;
        const PuppetJoint& joint = plan.Joints()[i];
        const Affine place = places[i] * Affine{joint.m_IsFlipped ? -1.0f : 1.0f};
        // Puts the anchor at the origin, so that the joint turns and flips about it.
        const Rect rect{-look.Anchor().x, -look.Anchor().y, look.Size().x, look.Size().y};
        if (joint.m_Shadow > 0) {
            // The shift is applied after the joint's place, so shadows fall the same way however
            // the joint is turned. A height of 3 moves one by (0.69, -2.01).
            const Vector2 way = SHADOW_WAY * joint.m_Shadow;
            view.GetCanvas().Draw(ShadowOf(look), rect, *toView * Affine{1, 0, 0, 1, way.x, way.y} * place,
                                  {SHADOW * Color{1, 1, 1, opacity}});
        }
        view.GetCanvas().Draw(look, rect, *toView * place, {ColorAt(opacity)});
    }
}

}  // namespace voyage
