#pragma once

#include <string>
#include <vector>

#include "engine/scene/members.h"

namespace voyage {

enum class Platform {
    Platform_Editor,
    Platform_iOS,
    Platform_AppleTV,
    Platform_Android,
    Platform_Arcade,
    Platform_WebPlayer,
    Platform_WebGL,
    Platform_Last
};
const std::vector<EnumerationWord>& WordsOf(const Platform*);

/// Which store a build is for.
enum class PlatformType { Type_None, Type_Android_Google, Type_Android_Amazon, Type_Android_Samsung, Type_Last };
const std::vector<EnumerationWord>& WordsOf(const PlatformType*);

struct AssetBundleInfo : Record {
    std::string m_Name;
    std::string m_Filename;
    std::vector<std::string> m_ObjectFilenameList;

    void Describe(Members& members) override;
};

/// What this build is called, where it is sold and which server it talks to, from content/settings/application.json.
/// Read when it is first asked for; without the file everything is empty and the frame rate 60.
namespace ApplicationSettings {
/// The version of the content, which bundles and saves are filed under.
constexpr const char* BundleBuildNumber = "26000";

std::string GetBundleName();
std::string GetBundleID();
std::string GetProjectNumber();
std::string GetMarketID();
std::string GetVersion();
std::string GetBuildVersion();
std::string GetSVNVersion();
std::string GetMainServerURL();
std::string GetCustomURL();     ///< the scheme of links that lead into the game
std::string GetStorePageURL();  ///< goes with everything that the player shares
std::string GetSupportEmail();
Platform GetPlatform();
PlatformType GetPlatformType();
std::string GetGenericPlatformName();
int GetTargetFrameRate();
int GetAssetBundleCount();
/// Null from the count on.
const AssetBundleInfo* GetAssetBundleInfo(int ai_Index);
}  // namespace ApplicationSettings

}  // namespace voyage
