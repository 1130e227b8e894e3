#pragma once

#include "engine/base/callback.h"
#include "engine/data/json.h"

namespace voyage {

/// The event in which the player fills a meter. There is none yet.
class DynamicMeter {
public:
    bool IsCurrentQuestInProgress() const { return false; }
    bool IsCurrentQuestValid() const { return false; }
    /// Whether the player has seen his progress.
    bool IsViewedStepUpToDate(bool /*i_IncludeCurrentProgress*/) const { return true; }
    void ShowDynamicMeter() {}
    /// False when no popup opened; the callback has been called then.
    bool AttemptToShowDynamicMeter(const Callback<bool>& i_Callback) {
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
