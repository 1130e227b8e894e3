#pragma once

#include <filesystem>
#include <memory>

struct sf_private_tag;

namespace voyage {

/// Hears the game without a sound device: what its mixer puts out, frame by frame. Lives as long as the play script,
/// over restarts of the game.
class SoundRecorder {
public:
    /// With an empty path it only listens.
    explicit SoundRecorder(const std::filesystem::path& file);

    /// Once a game has started.
    void Connect();
    /// Once a frame.
    void Take();
    /// The loudest sample since the last call, in dB below full; -100 is silence.
    float TakePeak();

private:
    std::unique_ptr<sf_private_tag, int (*)(sf_private_tag*)> m_File;
    float m_Peak = 0;
};

}  // namespace voyage
