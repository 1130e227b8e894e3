#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>

namespace voyage {

struct Picture;

/// Finds the content's pictures by name. Every folder of art has an index.json with the measures of its pictures; it is
/// read when the first picture of that folder is asked for. Lives as long as the engine.
class PictureCatalog {
public:
    /// "button_blue", "icons/tag", "paris/card"; null when there is none.
    std::shared_ptr<const Picture> Find(std::string_view name);

private:
    using Folder = std::map<std::string, std::shared_ptr<const Picture>, std::less<>>;
    const Folder& Open(std::string_view name);

    std::map<std::string, Folder, std::less<>> m_Folders;
};

}  // namespace voyage
