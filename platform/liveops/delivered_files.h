#pragma once

#include <filesystem>
#include <map>
#include <string>

#include "engine/content/content_folder.h"
#include "engine/data/json.h"

namespace voyage {

/// What whoever runs the game may change while it is out with its players: remote values, messages, the store's shelf.
/// A typing error takes nothing away from them: as long as a file can't be read, it counts as it was before, also after
/// a restart. For that the data folder keeps a copy.
class DeliveredFiles {
public:
    DeliveredFiles(const std::filesystem::path& content, const std::filesystem::path& data);

    /// An object; a none when the file has never been readable.
    const Json& Read(const std::string& path);

    /// What the game remembers itself lies beside the copies.
    Json ReadKept(const std::string& path) const { return ReadCopy(path).m_Content; }
    void Keep(const std::string& path, const std::string& text) const;

private:
    struct File {
        Json m_Content;
        std::string m_Text;
    };

    File ReadCopy(const std::string& path) const;

    ContentFolder m_Content;
    std::filesystem::path m_Copies;
    std::map<std::string, File> m_Latest;
};

}  // namespace voyage
