/*
 * Works out, from the present size of the view, how wide the camera sees, how high it stands and
 * where the piles lie. `Frame` mixes the two framings by the view's height and turns distances
 * from the edges into places of the world. `Follow` reads the width and place that the main camera
 * then has, and cancels both for its own object.
 */
#include "game/board/table/table_camera.h"

#include <cmath>

#include "engine/draw/world/camera.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/scenes.h"

namespace voyage {
namespace {

constexpr float WIDE_HEIGHT = 576, TALL_HEIGHT = 768;  // of the view
constexpr float UNITS = 100;                           // of the view for one of the world, at full size

}  // namespace

void TableCamera::Framing::Describe(Members& members) {
    members.Field("m_Scale", m_Scale);
    members.Field("m_OriginFromTop", m_OriginFromTop);
    members.Field("m_PilesFromBottom", m_PilesFromBottom);
}

void TableCamera::Describe(Members& members) {
    members.Field("m_Wide", m_Wide);
    members.Field("m_Tall", m_Tall);
    members.Field("m_Piles", m_Piles);
}

void TableCamera::Frame() {
    const Vector2 view = Scenes::ViewSize();
    // The share of the tall framing is 0 at a height of 576, 0.5 at 672 and 1 at 768. It is not
    // clamped, so heights outside that range continue the line.
    const auto mixed = [&](float Framing::*value) {
        return std::lerp(m_Wide.*value, m_Tall.*value, (view.y - WIDE_HEIGHT) / (TALL_HEIGHT - WIDE_HEIGHT));
    };
    const float units = UNITS * mixed(&Framing::m_Scale);
    // With a height of 576, an origin 188 from the top and 100 units, this is (188 - 288) / 100 =
    // -1: the camera stands one below 0, 0, which thus appears 100 above the middle of the view.
    const float middle = (mixed(&Framing::m_OriginFromTop) - view.y / 2) / units;
    Object().Get<Camera>()->SetWidth(view.x / units);
    Object().SetPosition({0, middle, Object().Position().z});
    const float piles = middle + (mixed(&Framing::m_PilesFromBottom) - view.y / 2) / units;
    m_Piles->SetPosition({0, piles, m_Piles->Position().z});
}

void ViewSpace::Follow() {
    const Camera* camera = Camera::Main();
    if (!camera)
        return;
    // `Frame` sets the width to the view's divided by `units`, so this comes to 1 / `m_Scale`: at
    // 0.8 the scenery grows by 1.25 and looks as large as before.
    const float scale = camera->Width() * UNITS / Scenes::ViewSize().x;
    Object().SetWorldPosition({Vector2(camera->Object().WorldPosition()), Object().WorldPosition().z});
    Object().SetScale({scale, scale, 1});
}

}  // namespace voyage
