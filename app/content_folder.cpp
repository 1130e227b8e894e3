#include "app/content_folder.h"

#include <stdexcept>

namespace voyage {

std::filesystem::path FindContentFolder() {
    const auto program = std::filesystem::canonical("/proc/self/exe");
    for (auto folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path())
        for (const char* place : {"content", "share/games/voyage-solitaire/content"})
            if (std::filesystem::exists(folder / place / "scenes"))
                return std::filesystem::canonical(folder / place);
    throw std::runtime_error("there is no folder content/ for " + program.string());
}

}  // namespace voyage
