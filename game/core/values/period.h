#pragma once

#include "engine/data/date.h"

namespace voyage {

/// From when until when something is on, in UTC; the end belongs to it no more. Nothing said means always.
struct Period {
    static Period Lasting(DateTime start, TimeSpan length) { return {start, start + length}; }

    bool HasEnd() const { return m_End != DateTime::Largest(); }
    bool IsOn(DateTime now) const { return m_Start <= now && now < m_End; }
    /// Until its end; nothing while it isn't on.
    TimeSpan Left(DateTime now) const { return IsOn(now) ? m_End - now : TimeSpan(); }
    /// When it begins or ends next. After its end comes nothing more, which is the last moment of all.
    DateTime NextChange(DateTime now) const;

    DateTime m_Start = {};
    DateTime m_End = DateTime::Largest();
};

}  // namespace voyage
