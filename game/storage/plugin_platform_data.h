#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace voyage {

/// The ids and keys by which outside services know this build, each under "namespace:name". They stand in
/// content/settings/plugin_data.json, unless the build brings them encrypted as
/// content/settings/PluginExportedPlatformData. Read when first asked for.
class PluginPlatformData {
public:
    static const PluginPlatformData& Instance();
    /// From Base64 of the encrypted list. What stands before a damage is kept.
    static PluginPlatformData FromEncrypted(std::string_view i_EncryptedString);

    /// Capitals count. Empty when there is no such entry.
    std::string GetData(std::string_view i_Namespace, std::string_view i_Name) const;
    bool HasData(std::string_view i_Namespace, std::string_view i_Name) const;
    /// Logs the names; the values may be secret.
    void PrintData() const;

private:
    struct Entry {
        std::string m_Name;
        std::string m_Value;
    };

    static PluginPlatformData Load();
    const Entry* Find(std::string_view space, std::string_view name) const;

    std::vector<Entry> m_Entries;
};

}  // namespace voyage
