#pragma once

#include <filesystem>
#include <string>

#include <unistd.h>

#include "engine/engine.h"

namespace voyage {

/// Small scenes that show one thing each. They live in samples/content, which borrows the game's art and templates.
class Sample {
public:
    explicit Sample(const std::string& scene, Engine::Display display = Engine::Display::NONE);
    Engine& GetEngine() { return m_Engine; }
    void Frames(int count);

private:
    /// What the engine stores, until it has ended.
    struct DataFolder {
        ~DataFolder() { std::filesystem::remove_all(m_Path); }
        const std::filesystem::path m_Path =
            std::filesystem::temp_directory_path() / ("voyage_sample_" + std::to_string(getpid()));
    };

    DataFolder m_Data;
    Engine m_Engine;
};

}  // namespace voyage
