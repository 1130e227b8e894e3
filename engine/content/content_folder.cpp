#include "engine/content/content_folder.h"

#include <algorithm>

#include "engine/data/files.h"

namespace voyage {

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
    return Has(path) ? Files::TryRead(Locate(path)) : std::nullopt;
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
