#pragma once

#include "engine/base/vector.h"
#include "engine/scene/component.h"

namespace voyage {

class ScrollView;

/// Steers a value towards another, by the error, by its sum over time and by its change.
struct PID : Record {
    float pFactor = 0.15f;
    float iFactor = 0;
    float dFactor = 0;
    float integral = 0;
    float lastError = 0;

    /// By how much to change the value in this frame.
    float Update(float setpoint, float actual, float timeFrame);
    void Describe(Members& members) override;
};

/// Centres an item of the scroll view on its object when the player has let go. The items are what the first object in
/// the content holds. A plainer relative of `ScrollRectHelper`: no pages, no dots, no events.
class ScrollRect_CenterItem : public Component {
public:
    /// The one that the view was last scrolled to.
    int GetCurrentItem() const;

    void Describe(Members& members) override;

protected:
    void Started() override;
    void FrameStep() override;

private:
    Routine WaitInitDone();
    void onValueChanged(Vector2 position);
    const SceneObject& Items() const;
    int Axis() const;
    void Steer();

    PID m_PID;
    Ref<ScrollView> m_ScrollRect;
    Vector2 m_LastPos{0, 0};  ///< normalized
    float m_FinalPos = 0;     ///< of the content along the axis
    bool m_BeingDrag = false;
    bool m_CenterItem = false;
};

}  // namespace voyage
