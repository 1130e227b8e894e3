#pragma once

#include "engine/data/json.h"
#include "game/core/singleton.h"

namespace voyage {

/// Gift boxes on the map and in the inbox. There are none yet.
class GiftManager : public Singleton<GiftManager> {
public:
    static constexpr int GIFT_BOX_COUNT = 25;

    bool IsEnabled() const { return false; }
    void CheckForNewGiftBox() {}
    void OnFinishLevel() {}

    // nothing to keep in the save document yet
    void ResetData() {}
    Json Serialize() const { return Json::Object(); }
    void DeserializeV1(const std::string&) {}
    void DeserializeV2(const Json&) {}
};

}  // namespace voyage
