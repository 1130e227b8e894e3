#pragma once

#include <vector>

#include "engine/scene/component.h"

namespace voyage {

/// Gives its object a random place, turn or size: once, when it is made or taken from a pool, or drifting from one to
/// the next for as long as it is shown.
class ObjectManipulation : public Component {
public:
    /// A bit for each.
    enum class Axis { X_Axis = 1, Y_Axis, XY_Axis, Z_Axis, XZ_Axis, YZ_Axis, XYZ_Axis };
    enum class Kind { None = -1, Position, Rotation, Scale };

    void Describe(Members& members) override;

protected:
    void Created() override { Begin(); }
    void FrameStep() override;

private:
    struct Manipulation : Record {
        Axis m_Axis = Axis::XYZ_Axis;
        Kind m_Type = Kind::Position;
        bool m_Loop = false;
        bool m_Sway = false;                     ///< takes the two ranges in turn
        Vector2 m_Range1{0, 0}, m_Range2{0, 0};  ///< least and most
        float m_Time = 0;                        ///< seconds from one target to the next
        float m_Speed = 0;                       ///< the part of the remaining way, a second

        bool m_FirstRange = true;
        double m_Timer = 0;  ///< game time at which the target was drawn
        Vector3 m_RandomVector{0, 0, 0};
        Vector3 m_InitialPosition{0, 0, 0}, m_InitialRotation{0, 0, 0};

        void Begin(SceneObject& object);
        void Step(SceneObject& object);
        void DrawTarget();
        void Describe(Members& members) override;
    };

    void Begin();

    std::vector<Manipulation> m_Manipulations;
};

const std::vector<EnumerationWord>& WordsOf(const ObjectManipulation::Axis*);
const std::vector<EnumerationWord>& WordsOf(const ObjectManipulation::Kind*);

}  // namespace voyage
