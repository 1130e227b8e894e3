#pragma once

#include <string>
#include <vector>

#include "engine/base/ref.h"

namespace voyage {

class AudioEvent;

/// What a tracker plays: rows of pieces that are cut from the clips of plain events.
struct Timeline {
    struct Item {
        Ref<AudioEvent> m_AudioEvent;
        float m_TimeClip = 0;  ///< where it begins in the clip
        float m_TimeTrack = 0, m_EndTimeTrack = 0;
        bool m_IsLinkRight = false;  ///< the next one takes over as soon as this one ends

        bool Has(float time) const { return m_TimeTrack <= time && time <= m_EndTimeTrack; }
    };
    struct Track {
        std::vector<Item> m_Items;  ///< in order of time
        std::size_t m_indexPlaying = 0;
        bool m_IsOver = false;  ///< the last item has ended
    };

    float m_TotalLenght = 0;
    std::vector<Track> m_ListTrack;
};

/// A timeline as its editor stores it. Positions marked - are the editor's own.
///
///              ints                               floats                  texts
///     head     tracks - - - - - clips - - - -     - length - - - - -
///              errors has-errors
///     clip     segments -                         - -                     path
///      segment -                                  start end               -
///     track    items - -
///      item    clip segment is-linked -           start -
struct StoredTimeline {
    std::vector<Ref<AudioEvent>> m_BufferAudioEvent;  ///< one a clip
    std::vector<int> m_BufferInt;
    std::vector<float> m_BufferFloat;
    std::vector<std::string> m_BufferString;

    /// Without ints it is empty. Throws std::runtime_error when counts or indexes do not fit the arrays.
    Timeline Read() const;
};

}  // namespace voyage
