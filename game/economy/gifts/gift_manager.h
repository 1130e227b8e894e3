#pragma once

#include <vector>

#include "engine/data/json.h"
#include "game/core/managers/singleton.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

struct GiftBox {
    enum class GiftType { Inbox, FixedLevel, RelativeLevel, Count };

    int m_Level = 0;
    bool m_IsUnlocked = false;
};

/// A gift box as it stands on a map.
class GiftUI : public Component {
public:
    void Open(const Callback<>& i_Callback) { i_Callback(); }
};

/// Gift boxes on the map and in the inbox. There are none yet.
class GiftManager : public Singleton<GiftManager> {
public:
    static constexpr int GIFT_BOX_COUNT = 25;

    bool IsEnabled() const { return false; }
    void CheckForNewGiftBox() {}
    void OnFinishLevel() {}
    std::vector<GiftBox*> GetGiftBoxForCity(AssetBundleUtility::City /*i_City*/, bool /*i_Airport*/) { return {}; }
    std::vector<GiftBox*> GetAllInboxGiftOfType(GiftBox::GiftType /*i_Type*/) { return {}; }
    GiftUI* CreateGiftAtPosition(int /*i_LevelIndex*/, SceneObject& /*i_Node*/, GiftBox& /*i_Gift*/) { return nullptr; }

    // nothing to keep in the save document yet
    void ResetData() {}
    Json Serialize() const { return Json::Object(); }
    void DeserializeV1(const std::string&) {}
    void DeserializeV2(const Json&) {}
};

}  // namespace voyage
