#pragma once

#include <filesystem>

namespace voyage {

/// While it lives, the log goes to a file, which it begins anew, and only warnings and errors also reach the terminal.
/// One at a time; the engine has one in its data folder.
class LogFile {
public:
    static constexpr const char* NAME = "log.txt";

    explicit LogFile(const std::filesystem::path& folder);
    LogFile(const LogFile&) = delete;
    ~LogFile();
};

}  // namespace voyage
