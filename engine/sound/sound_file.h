#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct sf_private_tag;

namespace voyage {

/// A sound of the content, opened when something about it is asked for. A short one is then decoded as a whole and
/// kept; a long one is decoded piece by piece, and takes no memory between its uses. One that cannot be read is silent,
/// and tried again when it is next needed: the files may be changing, as the installed game is updated.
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
    /// Null when it cannot be read.
    std::shared_ptr<Stream> Decode();
    void Open();
    void Measure();

    std::string m_Name;
    std::string m_Path;
    int m_SampleCount = 0;  ///< 0 until it has been read
    int m_SampleRate = 1;
    int m_Channels = 1;
    bool m_IsReported = false;
    std::vector<std::int16_t> m_Samples;
    std::shared_ptr<Stream> m_Stream;
};

}  // namespace voyage
