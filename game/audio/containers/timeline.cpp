/*
 * Turns four flat arrays into tracks of items, with a cursor for each array that only moves
 * forward. The head is read first, then the clips, then the tracks, whose items name clips and
 * segments by index. Because the cursors are shared, each value must be taken or skipped in
 * exactly the stored order; one too many or too few shifts all that follows in that array. Counts
 * and indexes that do not fit end the reading with an exception.
 */
#include "game/audio/containers/timeline.h"

#include <stdexcept>

#include "game/audio/audio_event.h"

namespace voyage {
namespace {

/// Takes the values of one array in turn.
template <class T>
class Cursor {
public:
    // Keeps a reference to the array, which must therefore outlive the cursor.
    Cursor(const std::vector<T>& values, const char* name) : m_Values(values), m_Name(name) {}

    const T& Take() {
        // Moves and checks first, so the value is touched only when it exists.
        Skip(1);
        return m_Values[m_Place - 1];
    }
    void Skip(std::size_t count) {
        m_Place += count;
        // Standing right behind the last value is allowed: of three values, two taken and one
        // skipped is fine, a further one throws.
        if (m_Place > m_Values.size())
            throw std::runtime_error(std::string(m_Name) + " is too short for what is counted");
    }

private:
    const std::vector<T>& m_Values;
    const char* m_Name;
    std::size_t m_Place = 0;
};

class TimelineReader {
public:
    explicit TimelineReader(const StoredTimeline& stored)
        : m_Events(stored.m_BufferAudioEvent, "m_BufferAudioEvent"),
          m_Ints(stored.m_BufferInt, "m_BufferInt"),
          m_Floats(stored.m_BufferFloat, "m_BufferFloat"),
          m_Texts(stored.m_BufferString, "m_BufferString") {}

    Timeline Read() {
        Timeline timeline;
        // The head covers 13 ints: tracks at place 0, clips at 6, the number of errors at 11 and
        // their flag at 12.
        const int tracks = TakeCount();
        m_Ints.Skip(5);
        const int clips = TakeCount();
        m_Ints.Skip(4);
        const int errors = m_Ints.Take();
        if (m_Ints.Take() == 1)
            throw std::runtime_error("You must correct " + std::to_string(errors) + " Resize-Error.");
        m_Floats.Skip(1);
        timeline.m_TotalLenght = m_Floats.Take();
        m_Floats.Skip(5);
        for (int i = 0; i < clips; ++i)
            m_Clips.push_back(ReadClip());
        for (int i = 0; i < tracks; ++i)
            timeline.m_ListTrack.push_back(ReadTrack());
        return timeline;
    }

private:
    struct Segment {
        float m_StartAudioClip, m_EndAudioClip;
    };
    struct AudioBuffer {
        Ref<AudioEvent> m_AudioEvent;
        std::vector<Segment> m_ListSegment;
    };

    int TakeCount() {
        const int count = m_Ints.Take();
        // Callers turn counts into unsigned sizes, where a negative one would become huge.
        if (count < 0)
            throw std::runtime_error("m_BufferInt has a count of " + std::to_string(count));
        return count;
    }

    template <class T>
    const T& TakeOneOf(const std::vector<T>& all, const char* what) {
        const int index = m_Ints.Take();
        if (index < 0 || index >= std::ssize(all))
            throw std::runtime_error(std::string("there is no ") + what + " " + std::to_string(index));
        return all[index];
    }

    AudioBuffer ReadClip() {
        AudioBuffer clip{m_Events.Take(), {}};
        if (!clip.m_AudioEvent)
            throw std::runtime_error("The AudioEvent in AudioEventBuffer not find.");
        // A clip with two segments takes up 4 ints, 3 texts and 6 floats.
        const std::size_t segments = TakeCount();
        m_Ints.Skip(1 + segments);
        m_Texts.Skip(1 + segments);
        m_Floats.Skip(2);
        // The braces guarantee that the two values are taken from left to right, start before end;
        // arguments of a plain call would not.
        while (clip.m_ListSegment.size() < segments)
            clip.m_ListSegment.push_back({m_Floats.Take(), m_Floats.Take()});
        return clip;
    }

    Timeline::Track ReadTrack() {
        Timeline::Track track;
        const int items = TakeCount();
        m_Ints.Skip(2);
        for (int i = 0; i < items; ++i) {
            const AudioBuffer& clip = TakeOneOf(m_Clips, "clip");
            const auto [from, to] = TakeOneOf(clip.m_ListSegment, "segment");
            // The int is taken before the place is tested, so it is consumed for the last item as
            // well. That one is never linked, as nothing follows it.
            const bool isLinked = m_Ints.Take() == 1 && i + 1 < items;
            const float start = m_Floats.Take();
            m_Ints.Skip(1);
            m_Floats.Skip(1);
            // A segment from 2 to 5 that starts at 10 on the track ends at 10 + 5 - 2 = 13.
            track.m_Items.push_back({clip.m_AudioEvent, from, start, start + to - from, isLinked});
        }
        return track;
    }

    Cursor<Ref<AudioEvent>> m_Events;
    Cursor<int> m_Ints;
    Cursor<float> m_Floats;
    Cursor<std::string> m_Texts;
    std::vector<AudioBuffer> m_Clips;
};

}  // namespace

Timeline StoredTimeline::Read() const {
    return m_BufferInt.empty() ? Timeline() : TimelineReader(*this).Read();
}

}  // namespace voyage
