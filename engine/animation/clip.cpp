#include "engine/animation/clip.h"

#include <algorithm>

namespace voyage {
namespace {

float ValueOr(const Curve& curve, float time, float atRest) {
    return curve.Keys().empty() ? atRest : curve.Evaluate(time);
}

Vector3 ValueOr(const Curve (&curves)[3], float time, float atRest) {
    return {ValueOr(curves[0], time, atRest), ValueOr(curves[1], time, atRest), ValueOr(curves[2], time, atRest)};
}

}  // namespace

Motion ClipPart::At(float time) const {
    Motion motion;
    motion.m_Move = ValueOr(m_Move, time, 0);
    motion.m_Turn = ValueOr(m_Turn, time, 0);
    motion.m_Scale = ValueOr(m_Scale, time, 1);
    motion.m_Opacity = ValueOr(m_Opacity, time, 1);
    motion.m_Fill = ValueOr(m_Fill, time, 1);
    return motion;
}

void Clip::AddMark(ClipMark mark) {
    m_Length = std::max(m_Length, mark.m_Time);
    const auto place = std::upper_bound(m_Marks.begin(), m_Marks.end(), mark.m_Time,
                                        [](float time, const ClipMark& other) { return time < other.m_Time; });
    m_Marks.insert(place, std::move(mark));
}

}  // namespace voyage
