#include "engine/sound/sound_file.h"

#include <algorithm>

#include <sndfile.h>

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
        return Of(bytes).m_Place = std::clamp<sf_count_t>(from + offset, 0, Length(bytes));
    }
    static sf_count_t Read(void* to, sf_count_t count, void* bytes) {
        const auto done = static_cast<sf_count_t>(
            Of(bytes).m_Bytes.copy(static_cast<char*>(to), static_cast<std::size_t>(count), Of(bytes).m_Place));
        Of(bytes).m_Place += done;
        return done;
    }
    static sf_count_t Write(const void*, sf_count_t, void*) { return 0; }
};

}  // namespace

struct SoundFile::Stream {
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
    if (m_SampleCount >= 0)
        return;
    Open();
    Close();
}

void SoundFile::Open() {
    m_Stream = std::make_shared<Stream>();
    m_Stream->m_Bytes.m_Bytes = Content::Read(m_Path).value_or("");
    SF_VIRTUAL_IO access{Bytes::Length, Bytes::Seek, Bytes::Read, Bytes::Write, Bytes::Tell};
    SF_INFO info{};
    m_Stream->m_Decoder = sf_open_virtual(&access, SFM_READ, &info, &m_Stream->m_Bytes);
    m_SampleCount = static_cast<int>(info.frames);
    m_SampleRate = info.samplerate;
    m_Channels = info.channels;
    if (m_SampleCount > LONGEST_KEPT * m_SampleRate)
        return;
    m_Samples.resize(static_cast<std::size_t>(m_SampleCount) * m_Channels);
    sf_readf_short(m_Stream->m_Decoder, m_Samples.data(), m_SampleCount);
    Close();
}

int SoundFile::Read(int place, std::int16_t* to, int count) {
    count = std::clamp(SampleCount() - place, 0, count);
    if (!m_Samples.empty()) {
        std::copy_n(m_Samples.begin() + static_cast<std::ptrdiff_t>(place) * m_Channels, count * m_Channels, to);
        return count;
    }
    if (!m_Stream)
        Open();
    if (place != m_Stream->m_Place)
        sf_seek(m_Stream->m_Decoder, place, SEEK_SET);
    m_Stream->m_Place = place + count;
    return static_cast<int>(sf_readf_short(m_Stream->m_Decoder, to, count));
}

}  // namespace voyage
