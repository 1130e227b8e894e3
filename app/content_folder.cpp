#include "app/content_folder.h"

#include <stdexcept>

namespace voyage {

std::filesystem::path FindContentFolder() {
    const auto program = std::filesystem::canonical("/proc/self/exe");
    for (auto folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path())
        if (std::filesystem::exists(folder / "content" / "scenes"))
            return folder / "content";
    throw std::runtime_error("there is no folder content/ beside " + program.string());
}

}  // namespace voyage
