/*
 * Moves, ages and draws small pictures that live in world space. FrameStep passes the game's time
 * to Advance, which first moves and removes the old particles and then lets Throw add new ones.
 * Play and Stop only switch the throwing; particles already thrown go on until their life is over.
 * Draw changes nothing and derives size and color from each particle's age.
 */
#include "engine/draw/world/particle_system.h"

#include <cmath>
#include <utility>

#include <glm/trigonometric.hpp>

#include "engine/data/random.h"
#include "engine/draw/world/world_view.h"
#include "engine/scene/changes.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"

namespace voyage {
namespace {

float Between(Vector2 range) {
    return Random::Looks().Float(range.x, range.y);
}

}  // namespace

// Keeps the particles that are still in the air; Enabled clears them first. The burst is set as
// due, so it replaces any fraction left over from before.
void ParticleSystem::Play() {
    m_IsPlaying = true;
    m_Time = 0;
    m_Due = static_cast<float>(m_Burst);  // with the next step: who takes an object from a pool places it afterwards
}

void ParticleSystem::Stop() {
    m_IsPlaying = false;
}

void ParticleSystem::Enabled() {
    m_Particles.clear();
    Play();
}

void ParticleSystem::FrameStep() {
    Advance(Time::Delta());
}

void ParticleSystem::Advance(float seconds) {
    // Leaving before the mark means that a system at rest reports no change.
    if (seconds <= 0 || !IsAlive())
        return;
    Changes::Mark();
    for (Particle& particle : m_Particles) {
        particle.m_Age += seconds;
        // The speed changes before the place, so gravity already counts in this step: from rest,
        // -10 over 0.1 seconds gives a speed of -1 and a move of -0.1.
        particle.m_Speed += Vector3(m_Gravity * seconds, 0);
        particle.m_Place += particle.m_Speed * seconds;
        particle.m_Turn += particle.m_Spin * seconds;
    }
    // Comes before the throwing, so new particles are first seen at their start with age 0.
    std::erase_if(m_Particles, [](const Particle& particle) { return particle.m_Age >= particle.m_Life; });
    if (!m_IsPlaying)
        return;
    // The fraction is carried over, so slow rates work at short steps: a rate of 25 at 0.05
    // seconds owes 1.25, throws 1 and keeps 0.25, and the fourth step throws 2.
    m_Due += m_Rate * seconds;
    Throw(static_cast<int>(m_Due));
    m_Due -= std::floor(m_Due);
    m_Time += seconds;
    if (m_Time < m_Duration)
        return;
    m_IsPlaying = m_IsLooping;
    if (m_IsLooping) {
        // Keeps what the step went beyond the round: 1.1 seconds in a round of 1 start the next at
        // 0.1. Its burst is thrown at once, not left to the next step as in Play.
        m_Time = std::fmod(m_Time, m_Duration);
        Throw(m_Burst);
    }
}

void ParticleSystem::Throw(int count) {
    if (m_Sprites.empty())
        return;
    const glm::mat4& world = Object().WorldMatrix();
    for (int i = 0; i < count; ++i) {
        const Vector2 area = m_Area / 2.0f;
        const Vector3 start{Between({-area.x, area.x}), Between({-area.y, area.y}), 0};
        // The fan lies evenly about the direction: 90 with a spread of 360 gives angles from -90
        // to 270, all the way round.
        const float angle = glm::radians(m_Direction + Between({-m_Spread / 2, m_Spread / 2}));
        const Vector3 way = Vector3(std::cos(angle), std::sin(angle), 0) * Between(m_Speed);
        Particle particle;
        // With 1 as the fourth part the place takes on the object's position; with 0 the speed
        // takes only its rotation and scale. Both are then in world space, so later moves of the
        // object leave the particle alone. The particle's size does not follow the object's scale.
        particle.m_Place = world * glm::vec4(start, 1);
        particle.m_Speed = world * glm::vec4(way, 0);
        particle.m_Turn = 0;
        particle.m_Spin = Between(m_Spin);
        particle.m_Age = 0;
        particle.m_Life = Between(m_Life);
        particle.m_Size = Between(m_Size);
        particle.m_Sprite = Random::Looks().Int(0, static_cast<int>(m_Sprites.size()));
        m_Particles.push_back(particle);
    }
}

void ParticleSystem::Describe(Members& members) {
    WorldRenderer::Describe(members);
    members.Field("sprites", m_Sprites);
    members.Field("rate", m_Rate);
    members.Field("burst", m_Burst);
    members.Field("duration", m_Duration);
    members.Field("loop", m_IsLooping);
    members.Field("life", m_Life);
    members.Field("speed", m_Speed);
    members.Field("particleSize", m_Size);
    members.Field("spin", m_Spin);
    members.Field("direction", m_Direction);
    members.Field("spread", m_Spread);
    members.Field("area", m_Area);
    members.Field("gravity", m_Gravity);
    members.Field("sizeOverLife", m_SizeOverLife);
    members.Field("colorOverLife", m_ColorOverLife);
    members.Method("Play", &ParticleSystem::Play);
    members.Method("Stop", &ParticleSystem::Stop);
}

void ParticleSystem::Draw(const WorldView& view, float opacity) const {
    for (const Particle& particle : m_Particles) {
        // The particle holds an index, so m_Sprites must not shrink while any are in the air.
        const Sprite& sprite = m_Sprites[particle.m_Sprite];
        const float part = particle.m_Age / particle.m_Life;
        // Empty when the particle is too near to a perspective camera or behind it; it is then
        // left out for this frame but lives on.
        const auto at = view.Facing(particle.m_Place, particle.m_Turn, particle.m_Size * m_SizeOverLife.Evaluate(part));
        const Vector2 size = sprite.Size();
        const Color color = m_ColorOverLife.Keys().empty() ? Color() : m_ColorOverLife.Evaluate(part);
        if (at)
            view.GetCanvas().Draw(sprite, {-size.x / 2, -size.y / 2, size.x, size.y}, *at, {color * ColorAt(opacity)});
    }
}

}  // namespace voyage
