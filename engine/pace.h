#pragma once

#include <algorithm>

namespace voyage {

/// Tells when the frames may become few: nothing has been seen to move for a while. A countdown, which moves once a
/// second, hardly disturbs the rest.
class Pace {
public:
    /// After each frame.
    bool Rests(bool isMoving) {
        m_Unrest = std::clamp(m_Unrest + (isMoving ? 3 : -1), 0, LONGEST_UNREST);
        return m_Unrest == 0;
    }

private:
    static constexpr int LONGEST_UNREST = 15;  ///< frames

    int m_Unrest = LONGEST_UNREST;
};

}  // namespace voyage
