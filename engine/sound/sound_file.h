#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct sf_private_tag;

namespace voyage {

/// A sound of the content with its measures. A short one is decoded as a whole at the first use and kept; a long one is
/// decoded piece by piece, and takes no memory between its uses.
class SoundFile {
public:
    /// Null when it cannot be read.
    static std::shared_ptr<SoundFile> Open(std::string name, std::string path);

    const std::string& Name() const { return m_Name; }
    int SampleCount() const { return m_SampleCount; }  ///< of each channel
    int SampleRate() const { return m_SampleRate; }
    int Channels() const { return m_Channels; }

    /// Samples of all channels in turn, from that place on. Answers how many there were before the end.
    int Read(int place, std::int16_t* to, int count);
    void Close() { m_Stream.reset(); }

private:
    struct Stream;
    void OpenStream();

    std::string m_Name;
    std::string m_Path;
    int m_SampleCount = 0;
    int m_SampleRate = 0;
    int m_Channels = 0;
    std::vector<std::int16_t> m_Samples;
    std::shared_ptr<Stream> m_Stream;
};

}  // namespace voyage
