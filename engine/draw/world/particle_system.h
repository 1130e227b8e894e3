#pragma once

#include <vector>

#include "engine/animation/curve.h"
#include "engine/draw/sprite.h"
#include "engine/draw/world/world_renderer.h"

namespace voyage {

/// Throws small pictures into the world: confetti, sparks, smoke. Plays whenever it becomes active, on game time. What
/// is in the air stays where it is when the object moves on.
class ParticleSystem : public WorldRenderer {
public:
    void Play();  ///< from the start
    void Stop();  ///< throws no more; what is in the air lives on
    /// Throwing, or something is still in the air.
    bool IsAlive() const { return m_IsPlaying || !m_Particles.empty(); }
    bool IsLooping() const { return m_IsLooping; }
    /// Seconds since the current round began.
    float RoundTime() const { return m_Time; }
    void SetRate(float perSecond) { m_Rate = perSecond; }
    /// Goes on by that many seconds, whatever the game's time does.
    void Advance(float seconds);

    void Describe(Members& members) override;
    void Draw(const WorldView& view, float opacity) const override;

protected:
    void Enabled() override;
    void FrameStep() override;

private:
    struct Particle {
        Vector3 m_Place, m_Speed;
        float m_Turn, m_Spin;
        float m_Age, m_Life;
        float m_Size;
        int m_Sprite;
    };
    void Throw(int count);

    std::vector<Sprite> m_Sprites;  ///< each particle takes one of them
    float m_Rate = 0;               ///< a second
    int m_Burst = 0;                ///< at the start of each round
    float m_Duration = 1;           ///< of a round
    bool m_IsLooping = false;

    // Pairs are the least and the most; lengths are in units of the world.
    Vector2 m_Life{1, 1};
    Vector2 m_Speed{1, 1};
    Vector2 m_Size{1, 1};                    ///< times the picture's own
    Vector2 m_Spin{0, 0};                    ///< degrees a second
    float m_Direction = 90, m_Spread = 360;  ///< degrees from the object's x axis; the width of the fan
    Vector2 m_Area{0, 0};                    ///< where they begin, about the object's place
    Vector2 m_Gravity{0, 0};
    Curve m_SizeOverLife{{{0, 1}}};
    Gradient m_ColorOverLife;

    std::vector<Particle> m_Particles;
    bool m_IsPlaying = false;
    float m_Time = 0;
    float m_Due = 0;  ///< particles that the rate owes, with their fraction
};

}  // namespace voyage
