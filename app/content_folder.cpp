/*
 * Finds the content folder by climbing up from the running executable, and checks that the files a
 * start depends on are in it. The list of those files is put together from fixed layouts, the
 * tuning tables and three tables for each city, so it grows with them.
 */
#include "app/content_folder.h"

#include "engine/base/fatal_error.h"
#include "engine/content/content_folder.h"
#include "game/core/values/enum_utils.h"
#include "game/liveops/tuning/tuning_file.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

std::filesystem::path FindContentFolder() {
    // A link of Linux to the running program. Resolved, so that a start through a symbolic link
    // searches from the real place.
    const auto program = std::filesystem::canonical("/proc/self/exe");
    // The nearest folder wins. A program in /usr/games finds
    // /usr/share/games/voyage-solitaire/content in the second round, at /usr. The root itself is
    // not tried.
    for (auto folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path())
        for (const char* place : {"content", "share/games/voyage-solitaire/content"})
            if (std::filesystem::exists(folder / place / "scenes"))
                return std::filesystem::canonical(folder / place);
    throw ContentError("there is no folder content/ for " + program.string());
}

void RequireContent(const std::filesystem::path& folder) {
    using AssetBundleUtility::City;
    const ContentFolder content(folder);
    std::vector<std::string> needed{"scenes/ApplicationLauncher/journal.xml", "templates/Windows.xml",
                                    "windows/SplashWindow.xml",               "windows/LoginWindow.xml",
                                    "windows/LoadingWindow.xml",              "windows/TransitionWindow.xml"};
    const auto addTable = [&](const std::string& name) { needed.push_back("tuning/" + name + ".json"); };
    for (const TuningFile& table : TuningFile::Global())
        addTable(table.m_Path);
    for (int city = 0; city < static_cast<int>(City::Count); ++city) {
        const std::string name = EnumUtils::GetName(City(city));
        const std::string number = std::to_string(AssetBundleUtility::GetIndexFromCity(City(city)));
        // One digit gets a leading zero: 7 becomes "07_" before the name, 12 stays "12_".
        addTable("leveldata/" + std::string(number.size() == 1 ? "0" : "") + number + "_" + name);
        for (const bool isLandmark : {false, true})
            addTable(TuningFile::LevelsOf(name, isLandmark).m_Path);
    }
    for (const std::string& file : needed)
        if (!content.Has(file))
            throw ContentError((folder / file).string() + " is missing");
}

}  // namespace voyage
