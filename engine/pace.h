#pragma once

namespace voyage {

/// Tells when the frames may become few, because nothing is seen to move. A countdown, which moves once a second,
/// hardly disturbs the rest; what moves more often stays smooth.
class Pace {
public:
    /// After each frame, with the time in seconds.
    bool Rests(bool isMoving, double now) {
        if (isMoving) {
            m_RestsFrom = now + (now - m_LastMove < OFTEN ? OFTEN : BRIEFLY);
            m_LastMove = now;
        }
        return now >= m_RestsFrom;
    }

private:
    static constexpr double OFTEN = 0.8, BRIEFLY = 0.05;

    double m_LastMove = -OFTEN, m_RestsFrom = 0;
};

}  // namespace voyage
