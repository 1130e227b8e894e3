#pragma once

#include <functional>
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
    std::vector<std::string> Scenes() const;

private:
    using ReadFile = std::function<std::optional<std::string>(const std::string& path)>;
    Bundle(const std::vector<std::string>& files, ReadFile read);

    std::map<std::string, std::string, std::less<>> m_Files;  ///< paths by name
    ReadFile m_Read;
};

/// Packs files into the bytes of a bundle file. The same files always give the same bytes.
std::string PackBundle(const ContentFolder& content, const std::vector<std::string>& files);

}  // namespace voyage
