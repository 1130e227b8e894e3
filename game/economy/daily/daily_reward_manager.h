#pragma once

#include "engine/base/callback.h"
#include "engine/data/json.h"
#include "game/core/managers/singleton.h"

namespace voyage {

/// The reward for coming back each day. There is none yet, so whoever waits for it goes on at once.
class DailyRewardManager : public Singleton<DailyRewardManager> {
public:
    /// False when no popup opened; the callback has been called then.
    bool AttemptToShowDailyReward(const Callback<bool>& i_Callback) {
        i_Callback(true);
        return false;
    }

    // nothing to keep in the save document yet
    void ResetData() {}
    Json Serialize() const { return Json::Object(); }
    void DeserializeV1(const std::string&) {}
    void DeserializeV2(const Json&) {}
};

}  // namespace voyage
