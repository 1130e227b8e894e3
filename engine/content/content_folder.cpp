#include "engine/content/content_folder.h"

#include <algorithm>

#include <pugixml.hpp>

#include "engine/base/fatal_error.h"
#include "engine/data/files.h"
#include "engine/data/json.h"

namespace voyage {
namespace {

bool IsDispensable(const std::filesystem::path& file) {
    constexpr std::string_view PICTURES_AND_SOUNDS[] = {".svg", ".png", ".jpg", ".ogg"};
    return std::ranges::count(PICTURES_AND_SOUNDS, file.extension()) > 0;
}

std::string ReadNeeded(const std::filesystem::path& file) {
    try {
        return Files::Read(file).value_or("");
    } catch (const FatalError& error) {
        throw ContentError(error.m_Reason);
    }
}

bool IsSound(const std::filesystem::path& kind, const std::string& text) {
    if (kind == ".json")
        return Json::Parse(text).has_value();
    return kind == ".xml" ? static_cast<bool>(pugi::xml_document().load_string(text.c_str())) : !text.empty();
}

}  // namespace

std::filesystem::path ContentFolder::Locate(std::string_view path) const {
    const std::filesystem::path inside = std::filesystem::path(path).lexically_normal();
    if (inside.is_absolute() || inside.begin() == inside.end() || *inside.begin() == "..")
        return {};
    return m_Folder / inside;
}

bool ContentFolder::Has(std::string_view path) const {
    const auto file = Locate(path);
    std::error_code error;
    return m_Added.contains(path) || (!file.empty() && std::filesystem::is_regular_file(file, error));
}

std::optional<std::string> ContentFolder::Read(std::string_view path) const {
    if (const auto added = m_Added.find(path); added != m_Added.end())
        return added->second(added->first);
    if (!Has(path))
        return std::nullopt;
    return IsDispensable(path) ? Files::TryRead(Locate(path)) : ReadNeeded(Locate(path));
}

std::optional<std::string> ContentFolder::TryRead(std::string_view path) const {
    try {
        return Read(path);
    } catch (const FatalError&) {
        return std::nullopt;
    }
}

void ContentFolder::RequireWhole(const std::vector<std::string_view>& spared) const {
    constexpr std::string_view TEXTS[] = {".json", ".xml", ".txt"};
    for (auto entry = std::filesystem::recursive_directory_iterator(m_Folder); entry != end(entry); ++entry) {
        const std::filesystem::path& file = *entry;
        if (std::ranges::count(spared, file.filename()) > 0)
            entry.disable_recursion_pending();
        else if (std::ranges::count(TEXTS, file.extension()) > 0 && entry->is_regular_file() &&
                 !IsSound(file.extension(), ReadNeeded(file)))
            throw ContentError(file.string() + " is damaged");
    }
}

void ContentFolder::Add(const std::string& path, const ReadFile& read) {
    if (!Has(path))
        m_Added.emplace(path, read);
}

std::vector<std::string> ContentFolder::List(std::string_view path, Kind kind) const {
    std::vector<std::string> names;
    const auto folder = Locate(path);
    std::error_code error;
    if (!folder.empty())
        for (const auto& entry : std::filesystem::directory_iterator(folder, error))
            if (kind == Kind::ALL || entry.is_regular_file(error))
                names.push_back(entry.path().filename());
    std::ranges::sort(names);
    return names;
}

}  // namespace voyage
