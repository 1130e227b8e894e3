/*
 * Draws random vectors and applies them to an object's place, turn or scale. Begin notes where the
 * object stands, draws a target and applies it at once. After that FrameStep moves only the
 * looping manipulations, which ease towards the current target and draw another when its time is
 * up.
 */
#include "game/core/helpers/moving/object_manipulation.h"

#include <algorithm>

#include "engine/data/random.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/time.h"
#include "game/core/helpers/moving/rotations.h"

namespace voyage {
namespace {

/// The shorter way round.
glm::quat Approach(const glm::quat& from, const glm::quat& to, float part) {
    // A quaternion and its negative are the same rotation, so a negative dot product flips the
    // sign of to and keeps the blend on the short arc. The weighted sum can be shorter than 1 and
    // has to be normalised.
    return glm::normalize(from * (1 - part) + to * (glm::dot(from, to) < 0 ? -part : part));
}

}  // namespace

const std::vector<EnumerationWord>& WordsOf(const ObjectManipulation::Axis*) {
    using enum ObjectManipulation::Axis;
    static const std::vector<EnumerationWord> words{{"X_Axis", X_Axis},    {"Y_Axis", Y_Axis},   {"Z_Axis", Z_Axis},
                                                    {"XY_Axis", XY_Axis},  {"XZ_Axis", XZ_Axis}, {"YZ_Axis", YZ_Axis},
                                                    {"XYZ_Axis", XYZ_Axis}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const ObjectManipulation::Kind*) {
    using enum ObjectManipulation::Kind;
    static const std::vector<EnumerationWord> words{
        {"None", None}, {"Position", Position}, {"Rotation", Rotation}, {"Scale", Scale}};
    return words;
}

void ObjectManipulation::Describe(Members& members) {
    members.Field("m_Manipulations", m_Manipulations);
    members.Method("PoolOnStart", &ObjectManipulation::Begin);
}

void ObjectManipulation::Begin() {
    for (Manipulation& manipulation : m_Manipulations)
        manipulation.Begin(Object());
}

void ObjectManipulation::FrameStep() {
    for (Manipulation& manipulation : m_Manipulations)
        if (manipulation.m_Loop)
            manipulation.Step(Object());
}

void ObjectManipulation::Manipulation::Describe(Members& members) {
    members.Field("m_Axis", m_Axis);
    members.Field("m_Type", m_Type);
    members.Field("m_Loop", m_Loop);
    members.Field("m_Sway", m_Sway);
    members.Field("m_Range1", m_Range1);
    members.Field("m_Range2", m_Range2);
    members.Field("m_Time", m_Time);
    members.Field("m_Speed", m_Speed);
}

void ObjectManipulation::Manipulation::Begin(SceneObject& object) {
    // Read before the object is changed, since Step works out its targets from this place and
    // turn.
    m_InitialPosition = object.Position();
    m_InitialRotation = object.Turn();
    DrawTarget();
    if (m_Type == Kind::Position)
        object.SetPosition(m_RandomVector);
    else if (m_Type == Kind::Rotation)
        object.SetTurn(m_RandomVector);
    else if (m_Type == Kind::Scale)
        object.SetScale(m_RandomVector);
}

void ObjectManipulation::Manipulation::Step(SceneObject& object) {
    using namespace Rotations;
    // With m_Time at 0 a new target is drawn in each step.
    if (Time::Now() - m_Timer >= m_Time)
        DrawTarget();
    // A share of what is left, so the motion slows near the target: speed 2 and a frame of 0.02
    // seconds cover 4 percent. The clamp keeps a long frame from overshooting.
    const float part = std::clamp(m_Speed * Time::Delta(), 0.0f, 1.0f);
    if (m_Type == Kind::Position)
        object.SetPosition(glm::mix(object.Position(), m_InitialPosition + m_RandomVector, part));
    else if (m_Type == Kind::Rotation)
        object.SetTurn(
            ToTurn(Approach(OfTurn(object.Turn()), OfTurn(OfTurn(m_InitialRotation) * m_RandomVector), part)));
    else if (m_Type == Kind::Scale)
        object.SetScale(glm::mix(object.Scale(), m_RandomVector, part));
}

void ObjectManipulation::Manipulation::DrawTarget() {
    m_Timer = Time::Now();
    const Vector2 range = m_FirstRange ? m_Range1 : m_Range2;
    // The range is already chosen, so the flip counts for the next draw. Begin does not reset it,
    // and a pooled object carries on with the range whose turn it is.
    if (m_Sway)
        m_FirstRange = !m_FirstRange;
    const auto draw = [range] { return Random::Looks().Float(range.x, range.y); };
    const bool isEven = m_Type == Kind::Scale || m_Type == Kind::None;
    const float even = isEven ? draw() : 0;
    m_RandomVector = Vector3(isEven ? 1 : 0);
    // Each axis has its bit in m_Axis, and axes left out keep the value set above. XZ_Axis is 5,
    // binary 101, so a scale draw of 1.3 gives (1.3, 1, 1.3), whereas a position gets a separate
    // draw for x and for z.
    for (int axis = 0; axis < 3; ++axis)
        if (static_cast<int>(m_Axis) >> axis & 1)
            m_RandomVector[axis] = isEven ? even : draw();
}

}  // namespace voyage
