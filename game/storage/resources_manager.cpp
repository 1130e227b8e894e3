/*
 * Finds templates by category and name, either straight in the content or in a bundle that
 * m_Dictionary names for the key. Add fills that dictionary, and SaveGameManager keeps it between
 * runs through the callbacks registered in Started. Requests for bundled templates go through
 * OpenBundle, which hands the bundle to its caller and then starts CloseLater to give it back.
 */
#include "game/storage/resources_manager.h"

#include "engine/content/content.h"
#include "engine/scene/time.h"
#include "game/storage/asset_bundle_manager.h"
#include "game/storage/save_game_manager.h"

namespace voyage {
namespace {
constexpr float BaseOpenedBundleTime = 10;  // seconds after its last use
}

void ResourcesManager::BundleInfos::ReadBinary(BinaryReader& aInput) {
    // Name, then version, without any marks between them: WriteBinary must keep the same order, or
    // saved files no longer read.
    TvkSerializer<std::string>::Read(aInput, m_BundleName);
    TvkSerializer<std::int32_t>::Read(aInput, m_BundleVersion);
}
void ResourcesManager::BundleInfos::WriteBinary(BinaryWriter& aOutput) const {
    TvkSerializer<std::string>::Write(aOutput, m_BundleName);
    TvkSerializer<std::int32_t>::Write(aOutput, m_BundleVersion);
}

void ResourcesManager::Started() {
    // Register reads the save file at once, so m_Dictionary may be filled before this returns.
    SaveGameManager::Instance()->Register("ResourcesManager", {this, &ResourcesManager::LoadGame},
                                          {this, &ResourcesManager::SaveGame}, {this, &ResourcesManager::ResetData});
}

void ResourcesManager::LoadGame(BinaryReader& reader) {
    TvkSerializerClass<Dictionary, std::string, BundleInfos>::Read(reader, m_Dictionary);
}
void ResourcesManager::SaveGame(BinaryWriter& writer) {
    TvkSerializerClass<Dictionary, std::string, BundleInfos>::Write(writer, m_Dictionary);
}

bool ResourcesManager::Add(const std::string& i_Key, const std::string& i_BundleName, int i_Version) {
    const auto known = m_Dictionary.find(i_Key);
    // With version 3 known, adding 3 or 2 changes nothing, while 4 replaces both the bundle name
    // and the version.
    if (known != m_Dictionary.end() && known->second.m_BundleVersion >= i_Version)
        return false;
    BundleInfos& infos = m_Dictionary[i_Key];
    infos.m_BundleName = i_BundleName;
    infos.m_BundleVersion = i_Version;
    return true;
}

void ResourcesManager::GetResource(const std::string& category, const std::string& name,
                                   const ResourceCallback& callback, const std::string& loadId, bool forceClose) {
    const std::string key = category + "_" + name;
    const auto infos = m_Dictionary.find(key);
    if (infos == m_Dictionary.end()) {
        // The plain case looks up the bare name; the bundled one below uses the whole key,
        // category included.
        callback(loadId, Content::Template(name));
        return;
    }
    const auto answer = [=](const Bundle* bundle) {
        // The bundle has to take in the key before the template can be looked up. A bundle that
        // did not open, or that fails to read the key, gives null.
        callback(loadId, bundle && bundle->Read(key) ? Content::Template(key) : nullptr);
    };
    OpenBundle(infos->second.m_BundleName, forceClose ? 0 : BaseOpenedBundleTime, {this, answer});
}

void ResourcesManager::PreLoadBundle(const std::string& bundleName, const Callback<std::string, bool>& callback) {
    const auto answer = [=](const Bundle* bundle) { callback(bundleName, bundle != nullptr); };
    OpenBundle(bundleName, BaseOpenedBundleTime, {this, answer});
}

/// Only bundles of the manifest open, whatever a damaged save file may name.
void ResourcesManager::OpenBundle(const std::string& bundleName, float seconds, const Callback<const Bundle*>& use) {
    const auto opened = [=, this](std::string name, const Bundle* bundle, bool, std::string) {
        // The bundle is used before its closing is scheduled, since with zero seconds CloseLater
        // may unload it without waiting a frame. Each successful opening gets one unloading, and a
        // failed one gets none.
        use(bundle);
        if (bundle)
            StartRoutine(CloseLater(name, seconds));
    };
    AssetBundleManager::Instance()->LoadAssetBundle(bundleName, {this, opened});
}

// The name is taken by value because the routine goes on after the caller's string is gone.
Routine ResourcesManager::CloseLater(std::string bundleName, float seconds) {
    // Each use has its own waiting time: a bundle used at 0 and at 4 seconds gets its two
    // unloadings at about 10 and 14.
    for (const double end = Time::SinceStart() + seconds; Time::SinceStart() < end;)
        co_await NextFrame();
    AssetBundleManager::Instance()->UnLoadAssetBundle(bundleName);
}

}  // namespace voyage
