/*
 * Finds, reads and checks files below one folder, along with files that were added with a reading
 * function of their own. `Locate` turns a path into a place inside the folder, or into an empty
 * path, which the other methods treat as nothing there. `Load` fetches the bytes; `Read` and
 * `TryRead` differ in what they make of a failure. Listing and `FindDamage` look at the disk only,
 * so added files don't appear there.
 */
#include "engine/content/content_folder.h"

#include <algorithm>

#include <pugixml.hpp>

#include "engine/base/fatal_error.h"
#include "engine/data/files.h"
#include "engine/data/json.h"

namespace voyage {
namespace {

// The ending is compared exactly, so ".PNG" is not among them.
bool IsDispensable(const std::filesystem::path& file) {
    constexpr std::string_view PICTURES_AND_SOUNDS[] = {".svg", ".png", ".jpg", ".ogg"};
    return std::ranges::count(PICTURES_AND_SOUNDS, file.extension()) > 0;
}

/// Why a text isn't what the name of its file says; empty when it is.
std::string FindFault(const std::filesystem::path& file, const std::string& text) {
    if (file.extension() == ".json") {
        JsonError error;
        // Passing either test is enough. `Parse` runs only when `IsSound` says no, and it supplies
        // the message.
        return Json::IsSound(text) || Json::Parse(text, &error) ? "" : error.Text();
    }
    if (file.extension() == ".xml") {
        const auto result = pugi::xml_document().load_buffer(text.data(), text.size());
        const auto line = 1 + std::count(text.begin(), text.begin() + result.offset, '\n');
        return result ? "" : "line " + std::to_string(line) + ": " + result.description();
    }
    return file.extension() == ".txt" && text.empty() ? "it is empty" : "";
}

template <class Condition>
std::vector<std::string> NamesIn(const std::filesystem::path& folder, Condition isWanted) {
    // An empty folder path and a folder that can't be opened both give an empty list. The order of
    // a directory is unspecified, hence the sorting.
    std::vector<std::string> names;
    std::error_code error;
    if (!folder.empty())
        for (const auto& entry : std::filesystem::directory_iterator(folder, error))
            if (const std::string name = entry.path().filename(); !name.starts_with('.') && isWanted(entry))
                names.push_back(name);
    std::ranges::sort(names);
    return names;
}

}  // namespace

std::filesystem::path ContentFolder::Locate(std::string_view path) const {
    // Normalizing comes first, so that ".." is left only at the front: "a/../b" becomes "b" and is
    // found, "a/../../b" becomes "../b" and is refused. An empty path is refused, too; the folder
    // itself is ".".
    const std::filesystem::path inside = std::filesystem::path(path).lexically_normal();
    if (inside.is_absolute() || inside.begin() == inside.end() || *inside.begin() == "..")
        return {};
    return m_Folder / inside;
}

bool ContentFolder::Has(std::string_view path) const {
    const auto file = Locate(path);
    std::error_code error;
    // Added files are looked up by the very text they were added with, without normalizing. A
    // folder doesn't count as a file.
    return m_Added.contains(path) || (!file.empty() && std::filesystem::is_regular_file(file, error));
}

std::optional<std::string> ContentFolder::Load(std::string_view path) const {
    if (const auto added = m_Added.find(path); added != m_Added.end())
        return added->second(added->first);
    return Has(path) ? Files::Read(Locate(path)) : std::nullopt;
}

std::optional<std::string> ContentFolder::Read(std::string_view path) const {
    // Pictures and sounds leave here: if they can't be read they are simply missing, and their
    // contents are not checked.
    if (IsDispensable(path))
        return TryRead(path);
    std::optional<std::string> text;
    try {
        text = Load(path);
    } catch (const FatalError& error) {
        // An unreadable file must not look like a missing one, so the failure goes on to the
        // caller as a `ContentError`.
        throw ContentError(error.m_Reason);
    }
    if (text && !FindFault(path, *text).empty())
        throw ContentError(Locate(path).string() + " is damaged");
    return text;
}

std::optional<std::string> ContentFolder::TryRead(std::string_view path) const {
    try {
        return Load(path);
    } catch (const FatalError&) {
        return std::nullopt;
    }
}

std::vector<std::string> ContentFolder::FindDamage(const std::vector<std::string_view>& spared) const {
    std::vector<std::string> faults;
    for (auto entry = std::filesystem::recursive_directory_iterator(m_Folder); entry != end(entry); ++entry) {
        const std::string path = entry->path().lexically_relative(m_Folder);
        // A spared name counts at any depth. For a folder, everything below it is skipped as well.
        if (std::ranges::count(spared, entry->path().filename()) > 0) {
            entry.disable_recursion_pending();
        } else if (entry->is_regular_file()) {
            const auto text = TryRead(path);
            const std::string fault = text ? FindFault(path, *text) : "it can't be read";
            if (!fault.empty())
                faults.push_back(path + ": " + fault);
        }
    }
    return faults;
}

void ContentFolder::Add(const std::string& path, const ReadFile& read) {
    // The first one wins: a file in the folder, or one added earlier under this path, is not
    // replaced.
    if (!Has(path))
        m_Added.emplace(path, read);
}

std::vector<std::string> ContentFolder::List(std::string_view path) const {
    return NamesIn(Locate(path), [](const auto&) { return true; });
}

std::vector<std::string> ContentFolder::ListFiles(std::string_view path, std::string_view ending) const {
    // An empty ending fits every name, which `FileSearch` uses to list whole folders. Subfolders
    // are left out and not entered.
    return NamesIn(Locate(path), [ending](const std::filesystem::directory_entry& entry) {
        std::error_code error;
        return entry.path().native().ends_with(ending) && entry.is_regular_file(error);
    });
}

}  // namespace voyage
