/*
 * Throws pooled pieces upwards, lets them fall and spin, and pools them again below the table.
 * Drop fetches a piece and sets its sprite, PoolOnStart draws a new speed, and FrameStep moves the
 * piece until it is out of sight.
 */
#include "game/board/effects/fx_falling_piece.h"

#include "engine/data/random.h"
#include "engine/draw/world/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/core/pools/pool_manager.h"

namespace voyage {

constexpr float GRAVITY = 25;
// Negative because positive turns run counterclockwise: a side speed of 2 gives -600 degrees a
// second, clockwise while it moves right.
constexpr float DEGREES_PER_UNIT = -300;  // it rolls the way that it falls
constexpr float OUT_OF_SIGHT = -7;

void FXFallingPiece::Drop(const std::string& kind, const SceneObject& from, const Sprite& sprite) {
    if (const auto piece = PoolManager::Instance()->GetObjectForType(kind, from.WorldPosition(), {0, 0, 0}))
        piece->Get<FXFallingPiece>()->SetSprite(sprite);
}

void FXFallingPiece::SetSprite(const Sprite& i_Sprite) {
    m_SpriteRender->SetSprite(i_Sprite);
}

void FXFallingPiece::PoolOnStart() {
    m_Speed = {DrawSideSpeed(), Random::Looks().Float(2, 5)};
    // A reused piece would otherwise start at the angle where its last fall ended.
    m_SpriteRender->Object().SetTurn({0, 0, 0});
}

float FXFallingPiece::DrawSideSpeed() const {
    return Random::Looks().Float(-3, 3);
}
float FXColorDrop::DrawSideSpeed() const {
    // Size and side are drawn apart, so the speed is 3 to 5 either way and stays clear of 0.
    const float speed = Random::Looks().Float(3, 5);
    return Random::Looks().Int(0, 2) == 0 ? speed : -speed;
}

void FXFallingPiece::FrameStep() {
    const float seconds = Time::Delta();
    SceneObject& picture = m_SpriteRender->Object();
    picture.SetTurn(picture.Turn() + Vector3(0, 0, m_Speed.x * DEGREES_PER_UNIT * seconds));
    Object().SetPosition(Object().Position() + Vector3(m_Speed * seconds, 0));
    m_Speed.y -= GRAVITY * seconds;
    if (Object().WorldPosition().y < OUT_OF_SIGHT)
        PoolManager::Instance()->PoolObject(&Object());
}

void FXFallingPiece::Describe(Members& members) {
    members.Field("m_SpriteRender", m_SpriteRender);
    members.Method("PoolOnStart", &FXFallingPiece::PoolOnStart);
}

}  // namespace voyage
