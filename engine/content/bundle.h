#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/bundle_manifest.h"

namespace voyage {

/// The files of one bundle, open for reading by their names, which are without folder and ending.
class Bundle {
public:
    /// One that came with the game; null when it didn't. `info` is from the manifest of that content.
    static std::shared_ptr<const Bundle> Installed(const ContentFolder& content, const BundleInfo& info);
    /// A bundle file from a store. Throws `DamagedData` when it is none.
    static std::shared_ptr<const Bundle> FromFile(std::string bytes);

    std::optional<std::string> Read(std::string_view name) const;
    /// The names of the scenes in it.
    std::vector<std::string> Scenes() const { return NamesIn("scenes/"); }
    std::vector<std::string> Objects() const { return NamesIn("objects/"); }
    /// Its files stay readable there when the bundle is gone.
    void AddTo(ContentFolder& content) const;

private:
    Bundle(const std::vector<std::string>& files, ContentFolder::ReadFile read);
    std::vector<std::string> NamesIn(std::string_view folder) const;

    std::multimap<std::string, std::string, std::less<>> m_Files;  ///< paths by name
    ContentFolder::ReadFile m_Read;
};

/// Packs files into the bytes of a bundle file. The same files always give the same bytes.
std::string PackBundle(const ContentFolder& content, const std::vector<std::string>& files);

}  // namespace voyage
