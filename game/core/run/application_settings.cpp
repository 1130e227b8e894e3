/*
 * Loads the build's settings from a JSON file on first use and answers the getters from that one
 * copy. They go through Info(), which fills bundleInfo once; ReadSettings parses the file, and the
 * Describe methods tie JSON names to fields. For the store page and the support address
 * GetRunSettings() is asked first, so what the run was told wins over the file. A file that can't
 * be read costs a warning and leaves the defaults in place.
 */
#include "game/core/run/application_settings.h"

#include <optional>
#include <stdexcept>

#include "engine/base/log.h"
#include "engine/base/per_run.h"
#include "engine/content/content.h"
#include "engine/content/record_json.h"
#include "engine/data/json.h"
#include "game/core/run/run_settings.h"

namespace voyage {
namespace {

constexpr const char* FILE_NAME = "settings/application.json";

// The defaults here are what callers see when the file can't be read: empty texts, no bundles,
// Platform_Last, Type_Last and 60 frames.
struct BundleInfo : Record {
    std::string m_BundleName, m_BundleID, m_ProjectNumber, m_MarketID, m_Version, m_BuildVersion, m_SVNVersion,
        m_MainServerURL, m_CustomURL, m_StorePageURL, m_SupportEmail;
    Platform m_Platform = Platform::Platform_Last;
    PlatformType m_PlatformType = PlatformType::Type_Last;
    int m_TargetFrameRate = 60;
    std::vector<AssetBundleInfo> m_AssetBundleInfoList;

    // The quoted words are the names in the JSON, so changing one cuts the link with existing
    // files. m_SVNVersion isn't listed because ReadSettings sets it from a constant.
    void Describe(Members& members) override {
        members.Field("BundleName", m_BundleName);
        members.Field("BundleID", m_BundleID);
        members.Field("ProjectNumber", m_ProjectNumber);
        members.Field("Platform", m_Platform);
        members.Field("PlatformType", m_PlatformType);
        members.Field("MarketID", m_MarketID);
        members.Field("Version", m_Version);
        members.Field("BuildVersion", m_BuildVersion);
        members.Field("MainServerURL", m_MainServerURL);
        members.Field("TargetFrameRate", m_TargetFrameRate);
        members.Field("CustomURL", m_CustomURL);
        members.Field("StorePageURL", m_StorePageURL);
        members.Field("SupportEmail", m_SupportEmail);
        members.Field("ABInfo", m_AssetBundleInfoList);
    }
};

// Empty until Info() is first called, which is how Info() knows that the file has yet to be read.
PerRun<std::optional<BundleInfo>> bundleInfo;

// Throws when the file is missing or isn't valid JSON; Info() puts the message behind the file's
// name in its warning.
BundleInfo ReadSettings() {
    const auto file = Content::Read(FILE_NAME);
    if (!file)
        throw std::runtime_error("it is missing");
    JsonError error;
    const auto json = Json::Parse(*file, &error);
    if (!json)
        throw std::runtime_error(error.Text());
    BundleInfo info;
    ReadRecord(*json, info);
    info.m_SVNVersion = ApplicationSettings::BundleBuildNumber;
    return info;
}

const BundleInfo& Info() {
    if (!*bundleInfo) {
        // The defaults go in before the attempt. If reading fails they stay, and as the optional
        // is no longer empty, later calls neither try again nor repeat the warning.
        bundleInfo->emplace();
        try {
            // ReadSettings fills a BundleInfo of its own, so a throw halfway leaves the defaults
            // whole instead of partly overwritten.
            bundleInfo = ReadSettings();
        } catch (const std::exception& error) {
            Log::Warning(std::string(FILE_NAME) + ": " + error.what());
        }
    }
    return **bundleInfo;
}

}  // namespace

// The pointer only picks the overload by its type and is never followed.
const std::vector<EnumerationWord>& WordsOf(const Platform*) {
    using enum Platform;
    // Built on the first call and kept, so the returned reference stays valid. An enumerator
    // without a pair here is written as its number by EnumUtils::GetName.
    static const std::vector<EnumerationWord> words{
        {"Platform_Editor", Platform_Editor},   {"Platform_iOS", Platform_iOS},
        {"Platform_AppleTV", Platform_AppleTV}, {"Platform_Android", Platform_Android},
        {"Platform_Arcade", Platform_Arcade},   {"Platform_WebPlayer", Platform_WebPlayer},
        {"Platform_WebGL", Platform_WebGL},     {"Platform_Last", Platform_Last}};
    return words;
}

const std::vector<EnumerationWord>& WordsOf(const PlatformType*) {
    using enum PlatformType;
    static const std::vector<EnumerationWord> words{{"Type_None", Type_None},
                                                    {"Type_Android_Google", Type_Android_Google},
                                                    {"Type_Android_Amazon", Type_Android_Amazon},
                                                    {"Type_Android_Samsung", Type_Android_Samsung},
                                                    {"Type_Last", Type_Last}};
    return words;
}

void AssetBundleInfo::Describe(Members& members) {
    members.Field("Name", m_Name);
    members.Field("FileName", m_Filename);
    members.Field("Objects", m_ObjectFilenameList);
}

std::string ApplicationSettings::GetBundleName() {
    return Info().m_BundleName;
}
std::string ApplicationSettings::GetBundleID() {
    return Info().m_BundleID;
}
std::string ApplicationSettings::GetProjectNumber() {
    return Info().m_ProjectNumber;
}
std::string ApplicationSettings::GetMarketID() {
    return Info().m_MarketID;
}
std::string ApplicationSettings::GetVersion() {
    return Info().m_Version;
}
std::string ApplicationSettings::GetBuildVersion() {
    return Info().m_BuildVersion;
}
std::string ApplicationSettings::GetSVNVersion() {
    return Info().m_SVNVersion;
}
std::string ApplicationSettings::GetMainServerURL() {
    return Info().m_MainServerURL;
}
std::string ApplicationSettings::GetCustomURL() {
    return Info().m_CustomURL;
}
std::string ApplicationSettings::GetStorePageURL() {
    // An empty text in the run settings counts as not given.
    return GetRunSettings().m_StorePageURL.empty() ? Info().m_StorePageURL : GetRunSettings().m_StorePageURL;
}
std::string ApplicationSettings::GetSupportEmail() {
    return GetRunSettings().m_SupportEmail.empty() ? Info().m_SupportEmail : GetRunSettings().m_SupportEmail;
}
Platform ApplicationSettings::GetPlatform() {
    return Info().m_Platform;
}
PlatformType ApplicationSettings::GetPlatformType() {
    return Info().m_PlatformType;
}
int ApplicationSettings::GetTargetFrameRate() {
    return Info().m_TargetFrameRate;
}

std::string ApplicationSettings::GetGenericPlatformName() {
    switch (GetPlatform()) {
        case Platform::Platform_iOS:
            return "iOS";
        case Platform::Platform_AppleTV:
            return "AppleTV";
        case Platform::Platform_Android:
            return "Android";
        case Platform::Platform_WebGL:
            return "WebGL";
        // Platform_Editor ends up here, and so does Platform_Last, the default when the file
        // couldn't be read.
        default:
            return "Other";
    }
}

int ApplicationSettings::GetAssetBundleCount() {
    return static_cast<int>(Info().m_AssetBundleInfoList.size());
}

// With three bundles, 0 to 2 give an entry, while -1 and 3 give null. The sign is tested before
// the cast, which would turn -1 into a huge index. The pointer leads into the stored list, so the
// caller must not delete it.
const AssetBundleInfo* ApplicationSettings::GetAssetBundleInfo(int ai_Index) {
    return ai_Index >= 0 && ai_Index < GetAssetBundleCount()
               ? &Info().m_AssetBundleInfoList[static_cast<std::size_t>(ai_Index)]
               : nullptr;
}

}  // namespace voyage
