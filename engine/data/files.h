#pragma once

#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

namespace voyage {

/// Whole files as bytes.
namespace Files {
/// In which programs keep the user's data, a folder each.
std::filesystem::path UserFolder();

/// Nothing when there is no such file. One that is there and can't be read may be whole, as on a network disk that
/// hangs, and would be written over if it passed for missing or damaged: that is a `FatalError`.
std::optional<std::string> Read(const std::filesystem::path& path);
/// For what can be made again or done without: nothing also when it can't be read.
std::optional<std::string> TryRead(const std::filesystem::path& path);
/// Hands its bytes to `take`, which throws `DamagedData` when they are wrong: only then the file is set aside. Any other
/// error is a `FatalError`, like one of `Read`. Answers whether there was a sound file.
bool ReadSound(const std::filesystem::path& path, const std::function<void(const std::string& bytes)>& take);

enum class Readers { ALL, OWNER };
/// Writes beside the old file and then takes its place, so that after a crash either the old or the new content is
/// there. Makes the folder when it is missing. Throws std::runtime_error when the disk refuses.
void Write(const std::filesystem::path& path, std::string_view bytes, Readers readers = Readers::ALL);

/// A name beside the file that is still free: "x.aside-1", "x.aside-2".
std::filesystem::path NameAside(const std::filesystem::path& path);
/// Gives a damaged file such a name, so that nothing is written over it. Nothing happens without a file. When the disk
/// refuses, that is a `FatalError`.
void SetAside(const std::filesystem::path& path);

/// Adds to the end, and doesn't wait for the disk. Makes folder and file when they are missing; throws likewise.
void Append(const std::filesystem::path& path, std::string_view bytes, Readers readers = Readers::ALL);
}  // namespace Files

}  // namespace voyage
