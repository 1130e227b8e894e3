#pragma once

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "engine/ui/pointer_target.h"

namespace voyage {

/// Moves its first child, which the player drags, flings, or turns by the wheel, and shows it inside its rectangle.
/// Beyond its ends the content gives way like rubber and comes back. Runs on time that the pause does not stop.
class ScrollView : public Component, public PointerTarget {
public:
    /// What moves; null when there is nothing below.
    SceneObject* Content() const;
    bool IsVertical() const { return m_Vertical; }
    void SetDirections(bool horizontal, bool vertical);

    /// How far it is scrolled: 0, 0 shows the lower left corner of the content, 1, 1 the upper right one.
    Vector2 NormalizedPosition() const;
    void SetNormalizedPosition(Vector2 position);
    /// In units a second.
    Vector2 Velocity() const { return m_Velocity; }
    void SetVelocity(Vector2 velocity) { m_Velocity = velocity; }
    void StopMovement() { m_Velocity = {0, 0}; }

    /// The content has moved, by whomever; brings the normalized position.
    Event<Vector2> m_ValueChanged;

    void Describe(Members& members) override;
    bool DragBegan(PointerEvent& event) override;
    void Dragged(PointerEvent& event) override;
    void DragEnded(PointerEvent& event) override;
    bool WheelTurned(PointerEvent& event, float steps) override;

protected:
    void Created() override;
    void Enabled() override;
    void LateStep() override;

private:
    struct Span;
    Span SpanOf(int axis) const;
    Vector2 Place() const;
    void SetPlace(Vector2 place);
    void Glide(int axis, float seconds);

    bool m_Horizontal = false;
    bool m_Vertical = false;

    bool m_IsDragged = false;
    Vector2 m_DragOffset{0, 0};  ///< from the pointer to where the content would be without ends
    Vector2 m_Velocity{0, 0};
    Vector2 m_LastPlace{0, 0};
};

}  // namespace voyage
