/*
 * Decodes a sound through libsndfile from bytes held in memory. Open starts a Stream: a short
 * sound is decoded whole into m_Samples and the stream closed, a longer one keeps its stream for
 * Read to go on from. Asking for the sample count, the rate or the channels opens the file once to
 * measure it. Places and counts are in frames, one sample for each channel.
 */
#include "engine/sound/sound_file.h"

#include <algorithm>
#include <limits>
#include <utility>

#include <sndfile.h>

#include "engine/base/log.h"
#include "engine/content/content.h"

namespace voyage {
namespace {

constexpr int LONGEST_KEPT = 1;  // seconds

/// The bytes of a file, as the decoder reads them.
struct Bytes {
    std::string m_Bytes;
    sf_count_t m_Place = 0;

    static Bytes& Of(void* bytes) { return *static_cast<Bytes*>(bytes); }
    static sf_count_t Length(void* bytes) { return static_cast<sf_count_t>(Of(bytes).m_Bytes.size()); }
    static sf_count_t Tell(void* bytes) { return Of(bytes).m_Place; }
    static sf_count_t Seek(sf_count_t offset, int whence, void* bytes) {
        const sf_count_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? Tell(bytes) : Length(bytes);
        // Kept between 0 and the length, as copy() in Read throws for a place beyond the end. Of
        // 100 bytes, -20 from the end leads to 80 and +20 to 100.
        return Of(bytes).m_Place = std::clamp<sf_count_t>(from + offset, 0, Length(bytes));
    }
    static sf_count_t Read(void* to, sf_count_t count, void* bytes) {
        // Near the end this copies fewer bytes than asked for, and 0 at the end, which tells the
        // decoder that the file is over.
        const auto done = static_cast<sf_count_t>(
            Of(bytes).m_Bytes.copy(static_cast<char*>(to), static_cast<std::size_t>(count), Of(bytes).m_Place));
        Of(bytes).m_Place += done;
        return done;
    }
    static sf_count_t Write(const void*, sf_count_t, void*) { return 0; }
};

}  // namespace

struct SoundFile::Stream {
    // The decoder holds the address of these bytes, so a Stream can't be copied, and the
    // destructor closes the decoder before they go.
    Bytes m_Bytes;
    SNDFILE* m_Decoder = nullptr;
    int m_Place = 0;

    Stream() = default;
    Stream(const Stream&) = delete;
    ~Stream() { sf_close(m_Decoder); }
};

int SoundFile::SampleCount() {
    Measure();
    return m_SampleCount;
}
int SoundFile::SampleRate() {
    Measure();
    return m_SampleRate;
}
int SoundFile::Channels() {
    Measure();
    return m_Channels;
}

void SoundFile::Measure() {
    // A count of 0 means not measured yet.
    if (m_SampleCount > 0)
        return;
    Open();
    Close();
}

std::shared_ptr<SoundFile::Stream> SoundFile::Decode() {
    auto stream = std::make_shared<Stream>();
    stream->m_Bytes.m_Bytes = Content::Read(m_Path).value_or("");
    SF_VIRTUAL_IO access{Bytes::Length, Bytes::Seek, Bytes::Read, Bytes::Write, Bytes::Tell};
    SF_INFO info{};
    stream->m_Decoder = sf_open_virtual(&access, SFM_READ, &info, &stream->m_Bytes);
    // A file that was cut off has no known length.
    if (!stream->m_Decoder || info.frames > std::numeric_limits<int>::max())
        return nullptr;
    const auto frames = static_cast<int>(info.frames);
    // Whoever plays it counts on what it was.
    if (m_SampleCount > 0 &&
        (frames != m_SampleCount || info.samplerate != m_SampleRate || info.channels != m_Channels))
        return nullptr;
    m_SampleCount = frames;
    m_SampleRate = info.samplerate;
    m_Channels = info.channels;
    return stream;
}

void SoundFile::Open() {
    // Decode also fills in the count, rate and channels that are read below.
    m_Stream = Decode();
    if (!m_Stream) {
        if (!std::exchange(m_IsReported, true))
            Log::Warning("the sound " + m_Path + " cannot be read, so it is not heard");
        return;
    }
    // At a rate of 44100, up to 44100 frames are kept decoded; one more and the sound is streamed.
    if (m_SampleCount > LONGEST_KEPT * m_SampleRate)
        return;
    m_Samples.resize(static_cast<std::size_t>(m_SampleCount) * m_Channels);
    sf_readf_short(m_Stream->m_Decoder, m_Samples.data(), m_SampleCount);
    Close();
}

int SoundFile::Read(int place, std::int16_t* to, int count) {
    // Cuts the request at the end: of 1000 frames, 256 from place 900 become 100. SampleCount()
    // also measures the file, so a short sound is in m_Samples by the next line. The target needs
    // room for count times m_Channels values.
    count = std::clamp(SampleCount() - place, 0, count);
    if (!m_Samples.empty()) {
        std::copy_n(m_Samples.begin() + static_cast<std::ptrdiff_t>(place) * m_Channels, count * m_Channels, to);
        return count;
    }
    if (!m_Stream)
        Open();
    if (!m_Stream)
        return 0;
    // Reading straight on needs no seek; just a jump, such as back to the start, does.
    if (place != m_Stream->m_Place)
        sf_seek(m_Stream->m_Decoder, place, SEEK_SET);
    const auto done = static_cast<int>(sf_readf_short(m_Stream->m_Decoder, to, count));
    // Counts what really came, so after a short read the place still agrees with the decoder.
    m_Stream->m_Place = place + done;
    return done;
}

}  // namespace voyage
