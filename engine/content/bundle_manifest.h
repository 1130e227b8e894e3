#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/content_folder.h"

namespace voyage {

class Json;

/// A set of content files that is loaded and released as one.
struct BundleInfo {
    std::string m_Name;                ///< "paris/gameplay"
    std::vector<std::string> m_Needs;  ///< other bundles that have to be there first
    std::vector<std::string> m_Files;  ///< paths in the content folder
    std::string m_Hash;                ///< of a bundle file; another content has another one
    std::int64_t m_Size = 0;           ///< of a bundle file, in bytes
};

/// All bundles there are. The packer writes it beside the bundle files; a plain content folder has only
/// content/bundles.json, which says what belongs into each.
class BundleManifest {
public:
    /// The folder of a package that holds its bundle files, and the manifest under the same name.
    static constexpr const char* FOLDER = "android";

    explicit BundleManifest(std::vector<BundleInfo> bundles) : m_Bundles(std::move(bundles)) {}
    /// Of a package or a content folder. Throws `DamagedData` when it has none that can be read.
    static BundleManifest Of(const ContentFolder& content);
    static BundleManifest Read(const Json& json);
    Json Write() const;

    const std::vector<BundleInfo>& All() const { return m_Bundles; }
    /// Null when there is none of that name.
    const BundleInfo* Find(std::string_view name) const;

private:
    std::vector<BundleInfo> m_Bundles;
};

}  // namespace voyage
