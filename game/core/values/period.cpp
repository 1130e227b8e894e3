/*
 * Tests the start first, so a period still ahead answers m_Start, not m_End.
 */
#include "game/core/values/period.h"

namespace voyage {

DateTime Period::NextChange(DateTime now) const {
    if (now < m_Start)
        return m_Start;
    return now < m_End ? m_End : DateTime::Largest();
}

}  // namespace voyage
