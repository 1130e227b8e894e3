#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct sf_private_tag;

namespace voyage {

/// A sound of the content, opened when something about it is asked for. A short one is then decoded as a whole and
/// kept; a long one is decoded piece by piece, and takes no memory between its uses. One that cannot be read has no
/// samples.
class SoundFile {
public:
    SoundFile(std::string name, std::string path) : m_Name(std::move(name)), m_Path(std::move(path)) {}

    const std::string& Name() const { return m_Name; }
    int SampleCount();  ///< of each channel
    int SampleRate();
    int Channels();

    /// Samples of all channels in turn, from that place on. Answers how many there were before the end.
    int Read(int place, std::int16_t* to, int count);
    void Close() { m_Stream.reset(); }

private:
    struct Stream;
    void Open();
    void Measure();

    std::string m_Name;
    std::string m_Path;
    int m_SampleCount = -1;
    int m_SampleRate = 0;
    int m_Channels = 0;
    std::vector<std::int16_t> m_Samples;
    std::shared_ptr<Stream> m_Stream;
};

}  // namespace voyage
