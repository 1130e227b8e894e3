#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace voyage {

/// Files by their path below one folder, written with "/". A path that would lead out of the folder finds nothing.
class ContentFolder {
public:
    using ReadFile = std::function<std::optional<std::string>(const std::string& path)>;

    explicit ContentFolder(std::filesystem::path folder) : m_Folder(std::move(folder)) {}

    const std::filesystem::path& Path() const { return m_Folder; }
    bool Has(std::string_view path) const;
    /// Pictures and sounds are all that the game can do without. Any other file that is there and can't be read, or is
    /// damaged, is a `ContentError`: whoever played on without it would save what the game then knows.
    std::optional<std::string> Read(std::string_view path) const;
    /// As it is, and nothing when it can't be read. For what an operator delivers: an earlier state of it stays in
    /// force.
    std::optional<std::string> TryRead(std::string_view path) const;
    /// Reads all but files and folders of these names, and tells what is wrong with those that are damaged.
    std::vector<std::string> FindDamage(const std::vector<std::string_view>& spared) const;
    /// Names of the files and folders in a folder, in alphabetical order. Hidden ones belong to whoever edits it.
    std::vector<std::string> List(std::string_view path) const;
    /// Of those the files that end like this: beside "Rio.json" an editor may keep "Rio.json~".
    std::vector<std::string> ListFiles(std::string_view path, std::string_view ending) const;
    /// From now on `Has` and `Read` find that file, too. One that lies in the folder comes first.
    void Add(const std::string& path, const ReadFile& read);

private:
    /// Empty when the path leads out.
    std::filesystem::path Locate(std::string_view path) const;
    /// Throws `FatalError` when it is there and can't be read.
    std::optional<std::string> Load(std::string_view path) const;

    std::filesystem::path m_Folder;
    std::map<std::string, ReadFile, std::less<>> m_Added;
};

}  // namespace voyage
