#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/base/ref.h"

namespace voyage {

class SoundFile;
class SoundSource;

/// One channel of the sound device, lent to a source for as long as that plays on without a jump. It keeps a few
/// seconds of sound ready, so that a long frame is not heard.
class Voice {
public:
    Voice();
    ~Voice();
    Voice(const Voice&) = delete;

    bool IsFree() const { return !m_File; }
    SoundSource* Source() const { return m_Source.Get(); }
    /// Whether the source still plays what the voice was lent for.
    bool IsWanted() const;
    int SamplesLeft() const;  ///< of those that are ready

    void Start(SoundSource& source);
    /// Answers whether that changes anything.
    bool SetLoudness(float gain, float pitch, float pan);
    /// Reads ahead. False when the device ran out of sound before the end.
    bool Continue();
    /// Once a frame until it is free: falls silent softly, while a sound that has nearly ended rings out.
    void Leave();

private:
    void Queue();
    void Recycle();
    void Clear();

    unsigned m_Channel;               ///< the device's name for it
    std::vector<unsigned> m_Buffers;  ///< that wait for samples
    int m_SamplesQueued = 0;
    std::array<float, 3> m_Loudness{};  ///< gain, pitch and pan

    Ref<SoundSource> m_Source;
    unsigned m_Jumps = 0;
    std::shared_ptr<SoundFile> m_File;
    std::int64_t m_Place = 0;  ///< the next sample to read; below 0 is the silence before a delayed start
    bool m_Loops = false;
    bool m_IsReadOut = false;
    int m_FramesToLeave = 0;
};

}  // namespace voyage
