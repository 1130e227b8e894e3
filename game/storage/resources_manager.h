#pragma once

#include <map>
#include <string>

#include "engine/base/callback.h"
#include "game/core/managers/singleton.h"
#include "game/storage/tvk_serializer_class.h"

namespace voyage {

class Bundle;

/// Loads the templates of windows and pooled objects by category and name. A few may come in a bundle of their own;
/// which, is remembered on this device. Lives as long as the game.
class ResourcesManager : public Singleton<ResourcesManager, Lifetime::GAME> {
public:
    /// Hears the load id and the template, which is null when there is none.
    using ResourceCallback = Callback<std::string, SceneObject*>;

    /// The answer comes inside the call, unless the template is in a bundle. That stays open for a while, in case
    /// more is asked of it; with `forceClose` only for others who have asked.
    void GetResource(const std::string& category, const std::string& name, const ResourceCallback& callback,
                     const std::string& loadId, bool forceClose = false);
    /// Opens a bundle that will soon be asked for, and tells its name and whether that went well.
    void PreLoadBundle(const std::string& bundleName, const Callback<std::string, bool>& callback);
    /// From now on the template comes from that bundle. The key is the category and the name, with "_" between them.
    /// False when the same or a newer version is known.
    bool Add(const std::string& i_Key, const std::string& i_BundleName, int i_Version);

protected:
    void Started() override;

private:
    struct BundleInfos : ITvkSerializable {
        std::string m_BundleName;
        std::int32_t m_BundleVersion = 0;

        const char* TypeName() const override { return "ResourcesManager+BundleInfos"; }
        void ReadBinary(BinaryReader& aInput) override;
        void WriteBinary(BinaryWriter& aOutput) const override;
    };
    using Dictionary = std::map<std::string, BundleInfos>;

    /// `use` gets null when it cannot be opened.
    void OpenBundle(const std::string& bundleName, float seconds, const Callback<const Bundle*>& use);
    Routine CloseLater(std::string bundleName, float seconds);
    void LoadGame(BinaryReader& reader);
    void SaveGame(BinaryWriter& writer);
    void ResetData() { m_Dictionary.clear(); }

    Dictionary m_Dictionary;
};

}  // namespace voyage
