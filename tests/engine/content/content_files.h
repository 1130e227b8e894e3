#pragma once

#include <filesystem>
#include <string_view>

#include <unistd.h>

#include "engine/data/files.h"
#include "engine/engine.h"

namespace voyage {

/// A content folder of its own for one test.
class ContentFiles {
public:
    ContentFiles() : m_Folder(std::filesystem::temp_directory_path() / ("voyage_content_" + std::to_string(getpid()))) {
        std::filesystem::remove_all(m_Folder);
    }
    ~ContentFiles() { std::filesystem::remove_all(m_Folder); }

    const std::filesystem::path& Folder() const { return m_Folder; }
    /// For an engine that reads this folder.
    Engine::Options EngineOptions() const {
        Engine::Options options;
        options.m_Content = m_Folder;
        return options;
    }
    void Write(const std::filesystem::path& path, std::string_view text) const { Files::Write(m_Folder / path, text); }

private:
    std::filesystem::path m_Folder;
};

}  // namespace voyage
