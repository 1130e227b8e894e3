/*
 * Evaluates the curves of a clip's part at one moment, and keeps a clip's marks sorted as they are
 * added.
 */
#include "engine/animation/clip.h"

#include <algorithm>

namespace voyage {
// The second number is the value at rest: 0 for what is added, 1 for what is multiplied.
Motion ClipPart::At(float time) const {
    Motion motion;
    for (int axis = 0; axis < 3; ++axis) {
        motion.m_Move[axis] = m_Move[axis].Evaluate(time, 0);
        motion.m_Turn[axis] = m_Turn[axis].Evaluate(time, 0);
        motion.m_Scale[axis] = m_Scale[axis].Evaluate(time, 1);
    }
    motion.m_Opacity = m_Opacity.Evaluate(time, 1);
    motion.m_Fill = m_Fill.Evaluate(time, 1);
    return motion;
}

void Clip::AddMark(ClipMark mark) {
    m_Length = std::max(m_Length, mark.m_Time);
    // Marks at the same time stay in the order in which they were added.
    const auto place = std::upper_bound(m_Marks.begin(), m_Marks.end(), mark.m_Time,
                                        [](float time, const ClipMark& other) { return time < other.m_Time; });
    m_Marks.insert(place, std::move(mark));
}

}  // namespace voyage
