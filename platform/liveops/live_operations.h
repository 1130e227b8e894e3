#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/callback.h"
#include "engine/base/service.h"
#include "engine/content/content_folder.h"
#include "engine/data/date.h"
#include "engine/data/json.h"
#include "platform/liveops/campaigns.h"
#include "platform/liveops/delivered_files.h"

namespace voyage {

/// The service that changes the game while it is out with its players: values for its variables, and files. This one
/// needs no network, it finds them in the content: numbers and switches in liveops/variables.json, words in
/// texts/live_en.txt, what changes with the week in liveops/seasons.json, and a variable that stands for a file names
/// one below liveops/files. Whoever writes them can't take anything from the players by a mistake: a file that can't be
/// read, or a value that the game can't use, leaves the earlier one in force. Lives as long as the manager that listens
/// to it.
class LiveOperations : public Service<LiveOperations> {
public:
    explicit LiveOperations(const std::filesystem::path& content);

    Event<bool> m_Started;  ///< comes first; whether the service answered
    Event<> m_VariablesChanged;
    Event<> m_VariablesChangedAndNoDownloadsPending;  ///< the files behind the new values are there as well

    /// Why the game couldn't use a value for its variable, or nothing. It is asked from the first step on.
    using FindFault = std::function<std::string(const std::string& key, const Json& value)>;
    void JudgeValuesBy(FindFault findFault) { m_FindFault = std::move(findFault); }

    /// None as long as the service has none for this key.
    const Json& Value(std::string_view key) const;
    /// A delivered file, by the path that its variable holds. No path leads out of the folder of these files.
    std::optional<std::string> ReadFile(std::string_view path) const { return m_Files.TryRead(path); }

    /// Reads the files anew. The events come even if nothing has changed.
    void ForceContentUpdate();
    /// What an operator of the service does: from now on the key has this value.
    void Change(const std::string& key, Json value);

    /// The day from which the weeks are counted: the saved game's own, so that it has the same week on all devices of
    /// its player, or that of this device's first start.
    DateTime FirstDay() const;
    void CountWeeksFrom(std::optional<DateTime> firstDay);
    /// The values are those of a season that has ended since.
    bool IsSeasonOver() const { return DeviceClock::UtcNow() >= m_SeasonEnd; }
    /// Whoever begins anew after an erasure has all of his first week.
    static void ForgetFirstStart();

    /// Under this name the service knows the player from now on.
    void SetUserId(const std::string& id) { m_UserId = id; }
    const std::string& UserId() const { return m_UserId; }

    /// The messages, which stand in liveops/messages.json.
    Campaigns& GetCampaigns() { return m_Campaigns; }
    /// What they may depend on: the player's attributes and the season.
    Json GetFacts() const;

    // What the game tells the service. The events are raised inside these calls, for what waits for such a moment.
    void Track(const std::string& event, double value, const Json& parameters);
    /// Where in the game the player is from now on.
    void AdvanceTo(const std::string& state, const Json& parameters);
    void PauseState(bool isPaused);
    /// Those that are not named keep their values, also over restarts.
    void SetUserAttributes(const Json& attributes);
    const Json& UserAttributes() const { return m_UserAttributes; }
    Event<const std::string&, double, const Json&> m_Tracked;  ///< name, value and parameters
    Event<const std::string&, const Json&> m_StateEntered;
    /// The name, the value before or a none, and the new one; when all of the call have been set.
    Event<const std::string&, const Json&, const Json&> m_UserAttributeChanged;

    /// Raises the events that are due, once a frame.
    void Step();

private:
    using Values = std::map<std::string, Json, std::less<>>;

    static Json StoredAttributes();
    void ReadValues();
    void TakeAll(const Values& before);
    /// Those of the last run, and for the next one.
    Values KeptValues() const;
    void KeepValues() const;
    /// What of it can't be used stays as it was before.
    void Take(const Json& layer, const Values& before);

    DeliveredFiles m_Delivered;
    ContentFolder m_Files;
    Values m_Values;
    FindFault m_FindFault;
    Json m_Changes = Json::Object();       ///< of the operator; they win over the files
    Json m_Words, m_Variables, m_Seasons;  ///< as they were delivered last
    std::optional<DateTime> m_FirstDay;    ///< of the saved game
    DateTime m_SeasonEnd;
    Campaigns m_Campaigns;
    std::string m_UserId;
    Json m_UserAttributes = StoredAttributes();
    bool m_IsConnected = false;
    bool m_HasStarted = false;
    bool m_HasNews = true;
    bool m_IsDelivering = false;
};

}  // namespace voyage
