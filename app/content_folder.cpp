#include "app/content_folder.h"

#include "engine/base/fatal_error.h"
#include "engine/content/content_folder.h"
#include "game/core/values/enum_utils.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

std::filesystem::path FindContentFolder() {
    const auto program = std::filesystem::canonical("/proc/self/exe");
    for (auto folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path())
        for (const char* place : {"content", "share/games/voyage-solitaire/content"})
            if (std::filesystem::exists(folder / place / "scenes"))
                return std::filesystem::canonical(folder / place);
    throw ContentError("there is no folder content/ for " + program.string());
}

void RequireWholeContent(const std::filesystem::path& folder) {
    using AssetBundleUtility::City;
    const ContentFolder content(folder);
    // What an operator writes can't be damaged for long: the last that could be read stays in force.
    content.RequireWhole({"source", "liveops", "live_en.txt"});
    for (int city = 0; city < static_cast<int>(City::Count); ++city) {
        const std::string number = std::to_string(AssetBundleUtility::GetIndexFromCity(City(city)));
        const std::string levels = std::string("tuning/leveldata/") + (number.size() == 1 ? "0" : "") + number + "_" +
                                   EnumUtils::GetName(City(city)) + ".json";
        if (!content.Has(levels))
            throw ContentError((folder / levels).string() + " is missing");
    }
}

}  // namespace voyage
