#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/base/callback.h"
#include "engine/data/json.h"
#include "game/quests/meter/dynamic_meter_quest.h"

namespace voyage {

class CollectQuest;

/// Runs the events in which tokens from the table fill a meter, one at a time. A new one begins at its start time when
/// the remote values name an id that has not been started before; until then the one before goes on. Belongs to the
/// quest manager, but has a switch of its own.
class DynamicMeter {
public:
    // All are false while the meter is switched off or nobody is logged in.
    bool IsCurrentQuestValid() const;
    bool IsCurrentQuestInProgress() const;
    bool IsCurrentQuestExpired() const;
    /// Whether a goal has been reached that the player has not seen.
    bool HasNews() const;

    /// Whether the remote values name another event than this, and its time has come.
    static bool HasBegunAnother(const std::string& trackingUID);
    /// When an event begins or ends next.
    DateTime NextChange() const;
    /// The one before goes on if its days are now: the clock has been set back, or right again after that.
    void ClearCurrentQuest();
    /// Answers the step that has counted the token, or null.
    const CollectQuest* Collect(const std::string& i_TokenId);

    /// Opens the popup when an event begins, when its last goal is reached, and when it has ended. The callback runs
    /// when the popup has gone; at once if none opens, and the answer is false then.
    bool AttemptToShowDynamicMeter(const Callback<bool>& i_Callback);
    void ShowDynamicMeter(const Callback<bool>& i_Callback = {});

    void ResetData();
    Json Serialize();
    /// Documents of that time had no meter.
    void DeserializeV1(const std::string&) {}
    void DeserializeV2(const Json& i_Json);

    std::optional<DynamicMeterQuest> m_CurrentDynamicMeterQuest;

private:
    static bool IsEnabled();
    bool HasValidQuest() const { return m_CurrentDynamicMeterQuest && m_CurrentDynamicMeterQuest->IsValid(); }
    bool HasBeenStarted(const std::string& trackingUID) const;
    void AddStartedQuestTrackingUID(const std::string& trackingUID);
    /// If one is due.
    void AssignNewDynamicMeterQuest();
    /// Begins an event if one is due.
    bool PrepareToShow();

    std::vector<std::string> m_StartedQuestsTrackingUID;
    Json m_EventBefore = Json::Object();  ///< as it is saved
};

}  // namespace voyage
