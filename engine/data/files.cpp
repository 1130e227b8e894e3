#include "engine/data/files.h"

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <fstream>
#include <stdexcept>

#include <fcntl.h>
#include <unistd.h>

#include "engine/base/log.h"

namespace voyage {
namespace {

/// An open file; closed when it goes.
class Descriptor {
public:
    Descriptor(const std::filesystem::path& path, int flags, mode_t mode = 0)
        : m_Path(path), m_Number(open(path.c_str(), flags | O_CLOEXEC, mode)) {
        if (m_Number < 0)
            Fail("cannot open ");
    }
    Descriptor(const Descriptor&) = delete;
    ~Descriptor() { close(m_Number); }

    void Write(std::string_view bytes) {
        while (!bytes.empty()) {
            const ssize_t count = write(m_Number, bytes.data(), bytes.size());
            if (count < 0 && errno != EINTR)
                Fail("cannot write ");
            bytes.remove_prefix(count > 0 ? static_cast<std::size_t>(count) : 0);
        }
    }
    void Flush() {
        if (fsync(m_Number) != 0)
            Fail("cannot write ");
    }

private:
    [[noreturn]] void Fail(const char* what) const {
        throw std::runtime_error(what + m_Path.string() + ": " + std::strerror(errno));
    }

    std::filesystem::path m_Path;
    int m_Number;
};

mode_t ModeFor(Files::Readers readers) {
    return readers == Files::Readers::OWNER ? 0600 : 0644;
}

}  // namespace

std::filesystem::path Files::UserFolder() {
    if (const char* folder = std::getenv("XDG_DATA_HOME"); folder && *folder)
        return folder;
    const char* home = std::getenv("HOME");
    return std::filesystem::path(home ? home : ".") / ".local/share";
}

std::optional<std::string> Files::Read(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary | std::ios::ate);
    if (!file || std::filesystem::is_directory(path))
        return {};
    std::string bytes(static_cast<std::size_t>(file.tellg()), '\0');
    file.seekg(0);
    if (!file.read(bytes.data(), static_cast<std::streamsize>(bytes.size())))
        return {};
    return bytes;
}

void Files::Write(const std::filesystem::path& path, std::string_view bytes, Readers readers) {
    const auto folder = path.has_parent_path() ? path.parent_path() : std::filesystem::path(".");
    std::filesystem::create_directories(folder);
    std::filesystem::path beside = path;
    beside += ".new";
    std::filesystem::remove(beside);  // left by a crash, perhaps with other rights
    {
        Descriptor file(beside, O_WRONLY | O_CREAT | O_TRUNC, ModeFor(readers));
        file.Write(bytes);
        file.Flush();
    }
    std::filesystem::rename(beside, path);
    Descriptor(folder, O_RDONLY | O_DIRECTORY).Flush();  // the new name, too
}

std::filesystem::path Files::NameAside(const std::filesystem::path& path) {
    for (int number = 1;; ++number)
        if (const std::string name = path.string() + ".aside-" + std::to_string(number); !std::filesystem::exists(name))
            return name;
}

void Files::SetAside(const std::filesystem::path& path) {
    if (!std::filesystem::exists(path))
        return;
    const auto aside = NameAside(path);
    std::filesystem::rename(path, aside);
    Log::Warning(path.string() + " cannot be used, and is kept as " + aside.filename().string());
}

void Files::Append(const std::filesystem::path& path, std::string_view bytes, Readers readers) {
    if (path.has_parent_path())
        std::filesystem::create_directories(path.parent_path());
    Descriptor(path, O_WRONLY | O_CREAT | O_APPEND, ModeFor(readers)).Write(bytes);
}

}  // namespace voyage
