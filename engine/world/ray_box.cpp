/*
 * Tests a ray against a box or a round disc that moves with its object. Hit brings the ray into a
 * space where the shape is 1 wide and centred at 0, then narrows a Stretch of the ray by each pair
 * of sides or by the circle; what is left begins at the hit. Enabled boxes are listed in ms_All.
 */
#include "engine/world/ray_box.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include <glm/common.hpp>
#include <glm/mat4x4.hpp>
#include <glm/matrix.hpp>

#include "engine/scene/scene_object.h"

namespace voyage {
namespace {

/// Flat things can be hit too.
constexpr float THINNEST = 1e-4f;

/// The part of a ray that lies inside something.
struct Stretch {
    // Beginning at 0 leaves out what lies behind the start; a ray that starts inside hits at 0.
    float m_Begin = 0;
    float m_End = std::numeric_limits<float>::infinity();

    void Meet(float begin, float end) {
        m_Begin = std::max(m_Begin, begin);
        m_End = std::min(m_End, end);
    }
    // Begin is at least 0 and Meet can't raise the end, so the stretch stays empty.
    void MeetNothing() { m_End = -1; }
};

/// Between the two sides of a box, 0.5 before and behind its middle.
void MeetSides(Stretch& stretch, float from, float direction) {
    if (direction != 0) {
        // From -2 with direction 0.5 the sides are met at 3 and 5. A negative direction meets them
        // in the other order, hence the minmax.
        const auto [begin, end] = std::minmax({(-0.5f - from) / direction, (0.5f - from) / direction});
        stretch.Meet(begin, end);
    } else if (std::abs(from) > 0.5f)
        stretch.MeetNothing();
}

/// Inside a circle of width 1.
void MeetRound(Stretch& stretch, Vector2 from, Vector2 direction) {
    // The circle is met where a * t * t + 2 * b * t + c = 0. From (-2, 0) along (1, 0), a = 1, b =
    // -2 and c = 3.75, so half is 0.5 and the ray is inside from 1.5 to 2.5.
    const float a = direction.x * direction.x + direction.y * direction.y;
    const float b = from.x * direction.x + from.y * direction.y;
    const float c = from.x * from.x + from.y * from.y - 0.25f;
    // The ray runs along the axis, so it is inside all the way or not at all.
    if (a == 0) {
        if (c > 0)
            stretch.MeetNothing();
    } else if (b * b < a * c) {
        stretch.MeetNothing();
    } else {
        const float half = std::sqrt(b * b - a * c);
        stretch.Meet((-b - half) / a, (-b + half) / a);
    }
}

}  // namespace

PerRun<std::vector<RayBox*>> RayBox::ms_All;

void RayBox::Describe(Members& members) {
    members.Field("boxCenter", m_Center);
    members.Field("boxSize", m_Size);
    members.Field("boxIsRound", m_IsRound);
    members.Field("boxLayer", m_Layer);
}

float RayBox::Hit(const Vector3& from, const Vector3& direction) const {
    const glm::mat4& toWorld = Object().WorldMatrix();
    // An object scaled to nothing has no inverse matrix and can't be hit.
    if (glm::determinant(toWorld) == 0)
        return -1;
    const glm::mat4 toObject = glm::inverse(toWorld);
    const Vector3 size = glm::max(m_Size, Vector3(THINNEST));
    const Vector3 start = (Vector3(toObject * glm::vec4(from, 1)) - m_Center) / size;
    // The direction is not brought to length 1, so that distances found here hold for the ray in
    // the world as well.
    const Vector3 way = Vector3(toObject * glm::vec4(direction, 0)) / size;

    Stretch stretch;
    MeetSides(stretch, start.z, way.z);
    if (m_IsRound) {
        MeetRound(stretch, Vector2(start), Vector2(way));
    } else {
        MeetSides(stretch, start.x, way.x);
        MeetSides(stretch, start.y, way.y);
    }
    return stretch.m_Begin <= stretch.m_End ? stretch.m_Begin : -1;
}

void RayBox::Enabled() {
    ms_All->push_back(this);
}
void RayBox::Disabled() {
    std::erase(*ms_All, this);
}

}  // namespace voyage
