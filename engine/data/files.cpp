/*
 * Moves whole files through POSIX calls and sorts what can go wrong. A short-lived Descriptor
 * carries the bytes and throws std::system_error on failure. `Read` turns that into an empty
 * answer where there is no file and into a `FatalError` otherwise, while `Write` and `Append` let
 * it through. `ReadSound` builds on `Read` and has `SetAside` move a file away once its taker
 * finds it damaged.
 */
#include "engine/data/files.h"

#include <array>
#include <cerrno>
#include <cstdlib>
#include <stdexcept>
#include <system_error>

#include <fcntl.h>
#include <unistd.h>

#include "engine/base/damaged_data.h"
#include "engine/base/fatal_error.h"
#include "engine/base/log.h"

namespace voyage {
namespace {

/// An open file; closed when it goes.
class Descriptor {
public:
    // When this throws, the destructor doesn't run, so a failed open leaves nothing to close.
    // O_CLOEXEC keeps the file from programs that this one starts.
    Descriptor(const std::filesystem::path& path, int flags, mode_t mode = 0)
        : m_Path(path), m_Number(open(path.c_str(), flags | O_CLOEXEC, mode)) {
        if (m_Number < 0)
            Fail("cannot open ");
    }
    Descriptor(const Descriptor&) = delete;
    ~Descriptor() { close(m_Number); }

    void Write(std::string_view bytes) {
        // One call may take only a part: of 10 bytes with 4 written, the last 6 go round again. An
        // interrupted call (EINTR) counts as 0 bytes and is repeated.
        while (!bytes.empty()) {
            const ssize_t count = write(m_Number, bytes.data(), bytes.size());
            if (count < 0 && errno != EINTR)
                Fail("cannot write ");
            bytes.remove_prefix(count > 0 ? static_cast<std::size_t>(count) : 0);
        }
    }
    std::string Read() {
        std::string bytes;
        std::array<char, 64 << 10> piece;
        // 0 is the end of the file and ends the loop; -1 counts as true here, so errors are sorted
        // out inside.
        while (const ssize_t count = read(m_Number, piece.data(), piece.size())) {
            if (count < 0 && errno != EINTR)
                Fail("cannot read ");
            bytes.append(piece.data(), count > 0 ? static_cast<std::size_t>(count) : 0);
        }
        return bytes;
    }
    void Flush() {
        if (fsync(m_Number) != 0)
            Fail("cannot write ");
    }

private:
    [[noreturn]] void Fail(const char* what) const {
        throw std::system_error(errno, std::generic_category(), what + m_Path.string());
    }

    std::filesystem::path m_Path;
    int m_Number;
};

mode_t ModeFor(Files::Readers readers) {
    // Matters only when the file is made, and the umask may still take rights away; an existing
    // file keeps its own.
    return readers == Files::Readers::OWNER ? 0600 : 0644;
}

}  // namespace

std::filesystem::path Files::UserFolder() {
    // An empty variable counts as unset. Without HOME the answer lies below the current folder.
    if (const char* folder = std::getenv("XDG_DATA_HOME"); folder && *folder)
        return folder;
    const char* home = std::getenv("HOME");
    return std::filesystem::path(home ? home : ".") / ".local/share";
}

std::optional<std::string> Files::Read(const std::filesystem::path& path) {
    try {
        // A folder opens for reading without complaint and fails only in the read, so both steps
        // stand inside the try.
        return Descriptor(path, O_RDONLY).Read();
    } catch (const std::system_error& error) {
        for (const auto missing :
             {std::errc::no_such_file_or_directory, std::errc::not_a_directory, std::errc::is_a_directory})
            if (error.code() == missing)
                return {};
        throw FatalError{error.what()};
    }
}

std::optional<std::string> Files::TryRead(const std::filesystem::path& path) {
    try {
        return Read(path);
    } catch (const FatalError&) {
        return {};
    }
}

bool Files::ReadSound(const std::filesystem::path& path, const std::function<void(const std::string&)>& take) {
    // Outside the try, so that a `FatalError` of `Read` passes on unchanged.
    const auto bytes = Read(path);
    if (!bytes)
        return false;
    try {
        take(*bytes);
        return true;
    } catch (const DamagedData& damage) {
        Log::Warning(path.string() + " is damaged: " + damage.what());
        SetAside(path);
        return false;
    } catch (const std::exception& error) {
        throw FatalError{"cannot use " + path.string() + ": " + error.what()};
    }
}

void Files::Write(const std::filesystem::path& path, std::string_view bytes, Readers readers) {
    const auto folder = path.has_parent_path() ? path.parent_path() : std::filesystem::path(".");
    std::filesystem::create_directories(folder);
    std::filesystem::path beside = path;
    // Adds to the name, where / would add a folder: "save" becomes "save.new" in the same folder,
    // as a rename can't cross file systems.
    beside += ".new";
    std::filesystem::remove(beside);  // left by a crash, perhaps with other rights
    {
        Descriptor file(beside, O_WRONLY | O_CREAT | O_TRUNC, ModeFor(readers));
        file.Write(bytes);
        // The content has to be on the disk before the name changes, or a crash could leave the
        // final name on an incomplete file.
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
    try {
        if (!std::filesystem::exists(path))
            return;
        const auto aside = NameAside(path);
        std::filesystem::rename(path, aside);
        Log::Warning(path.string() + " cannot be used, and is kept as " + aside.filename().string());
    } catch (const std::filesystem::filesystem_error& error) {
        throw FatalError{error.what()};
    }
}

void Files::Append(const std::filesystem::path& path, std::string_view bytes, Readers readers) {
    if (path.has_parent_path())
        std::filesystem::create_directories(path.parent_path());
    Descriptor(path, O_WRONLY | O_CREAT | O_APPEND, ModeFor(readers)).Write(bytes);
}

}  // namespace voyage
