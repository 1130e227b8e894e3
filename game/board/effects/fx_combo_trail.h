#pragma once

#include "engine/base/vector.h"
#include "engine/scene/component.h"

namespace voyage {

class Card;

/// Carries a timed marker from the combo meter to its card. The HUD sends it out and takes it back.
class FXComboTrail : public Component {
public:
    void Init(Card& i_Target);
    Ref<Card> Target() const { return m_Target; }
    /// Back to its pool.
    void Remove();

protected:
    void FrameStep() override;

private:
    Ref<Card> m_Target;
    Vector3 m_InitialPosition{0, 0, 0};
    Vector3 m_TargetPosition{0, 0, 0};
    float m_Lerp = 0;  ///< the part of the way that it has flown
};

}  // namespace voyage
