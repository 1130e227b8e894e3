#pragma once

#include "engine/animation/curve.h"
#include "engine/base/callback.h"
#include "engine/scene/component.h"

namespace voyage {

/// Coins that fly in a curve to the counter that will hold them, which counts up when they arrive. From the pool
/// "fxTrail_Coins", to which they go back by themselves.
class FxTrailCoins : public Component {
public:
    /// From the pool, to that place among the windows.
    static FxTrailCoins& TakeAt(const Vector3& i_Position);
    /// From a place among the windows to the coins on the bar.
    static FxTrailCoins& FlyToCounter(const Vector3& i_Start, const Callback<>& i_DoneCallback);
    /// Takes off from where the object is. With the bonus shown, the window of an open landmark map hears of it.
    void Setup(const Vector3& i_TargetPosition, bool i_ShowTravelBonus, const Callback<>& i_DoneCallback);
    /// Seconds of the flight. They stay the same when the object is used again.
    void SetAnimTime(float i_Time) { m_AnimTime = i_Time; }

    void Describe(Members& members) override;

private:
    void PoolOnStart();
    Routine Fly(Vector3 start, Vector3 target, bool showsTravelBonus, Callback<> done);
    Vector3 GetBezierPosition(const Vector3& start, const Vector3& target, float part) const;

    float m_AnimTime = 2;
    Curve m_AnimSpeed;  ///< the part of the way over the part of the time
    float m_ControlPointX = 1;
    float m_ControlPointY = 1;
};

}  // namespace voyage
