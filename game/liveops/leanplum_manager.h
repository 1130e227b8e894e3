#pragma once

#include <cstdint>
#include <limits>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/callback.h"
#include "engine/data/date.h"
#include "game/core/managers/singleton.h"
#include "game/core/values/period.h"
#include "game/storage/asset_bundle_utility.h"

namespace voyage {

class BinaryReader;
class BinaryWriter;
class LiveOperations;
class OfferPackPopup;
class RemoteVariables;
class Sprite;
class TuningTables;
struct AirportChallenge;
struct RewardData;
struct TuningAirportRewards;
struct TuningCost;
struct TuningDailyReward;
struct TuningFile;
struct TuningGain;
struct TuningTravelBonus;

/// Gives the game what can be changed while it is out with its players: remote variables, and the tables of its
/// balance. New values are read at once; what follows from them waits until no level is played, and then comes with the
/// event `VARIABLES_CHANGED_MESSAGE` of the message bus. Lives as long as the game.
class LeanplumManager : public Singleton<LeanplumManager, Lifetime::GAME> {
public:
    static constexpr const char* VARIABLES_CHANGED_MESSAGE = "Leanplum_VariablesChanged";

    LeanplumManager();
    ~LeanplumManager() override;

    /// A remote variable as bool, int, float, std::string or DateTime. Numbers are never negative, dates are as they
    /// were written. A key that doesn't exist, or is of another kind, gives false, 0, an empty text or the first date.
    template <class T>
    T GetLeanplumCodeValue(std::string_view i_Key);
    /// The same for a value of an announcement: "event_01" and ".End Time".
    template <class T>
    T GetPromoValue(std::string_view i_Slot, std::string_view i_SubKey);

    // What the tables say of a level's tier, "2" or "2.1". See `TuningTables`.
    TuningCost GetTuningCost(const std::string& i_Tier) const;
    TuningGain GetTuningGain(const std::string& i_Tier) const;
    TuningDailyReward GetTuningDailyRewards(const std::string& i_Tier) const;
    TuningAirportRewards GetTuningAirportRewards(const std::string& i_Tier) const;
    TuningTravelBonus GetTuningTravelBonus(const std::string& i_Tier) const;
    /// Null when there is none of that name.
    const AirportChallenge* GetAirportChallenge(const std::string& i_Name) const;
    /// Players who have no more coins than this are short of them.
    int GetCalculatedBalanceThreasholdValue();

    // Names of the files in force, for analytics.
    std::string GetLevelVersion();
    std::string GetLatestLeanplumJsonNames();
    /// How blue cards bring more house cards, for analytics: "FIXED,2".
    std::string GetAdditionalCardSettings();

    bool PrizeWheelAvailable();

    /// What the announcement in a slot such as "event_01" gives. Nothing when there is no such slot.
    std::optional<std::vector<RewardData>> GetPromoReward(std::string_view i_Slot);
    /// The rewards in a variable, without those that the player can't use yet.
    std::vector<RewardData> GetRewardBundle(std::string_view i_Key);
    /// What a card of the daily reward may hold, with chances from 0 to 1.
    std::vector<RewardData> GetDailyRewardData(bool i_Extra);
    /// Whether any announcement is still open to the player.
    bool HasSpecialEvent();

    /// Opens the starter pack if it is to be had and, with a trigger, if that is its own and has cooled down. The
    /// callback runs only after true.
    bool CheckOfferPack(const std::string& i_Trigger, const Callback<>& i_EndCallback);
    bool OfferPackAvailable();
    /// It has been shown, and can still be bought.
    bool IsOfferPackRunning();
    Period GetOfferPackPeriod();
    void OfferPackPopupLodead(OfferPackPopup* i_Popup);
    /// What a product for a deck or frame unlocks, such as "DECK_1"; else "None".
    static std::string GetPurchaseID(const std::string& i_ProductID);

    /// Loads a delivered picture by the path that its variable holds. The sprite is empty when there is none.
    void DownloadImage(const std::string& i_Link, const Callback<Sprite>& i_Callback);

    /// Shows a message of the service: a JSON object with the values of a template, whose name is "BF_ActionName".
    void MessageArrived(const std::string& i_Json);
    /// Takes the player to a place by its name: "store", "rio", "riolandmark", "level_12". The callback gets that name
    /// in small letters, also when there is no such place; after "fbconnect" and "fbinvite" only when they have
    /// succeeded. With `i_AutoOpen` a city's map opens with the preview of its first level.
    void DoGameLocationAction(const std::string& i_Location, const std::string& i_Source,
                              const Callback<std::string>& i_Callback, bool i_AutoOpen);
    /// What the desktop has for the game's settings in the system.
    void OpenSettingMenu();
    /// The first city whose name stands in that variable, or `None`.
    AssetBundleUtility::City GetCityFromLeanplumCodeValue(std::string_view i_Key);

    bool IsLeanPlumConnected() const { return m_LeanPlumConnected; }
    /// Changes of the scene wait for the end.
    bool IsDownloadInProgress() const { return m_IsDownloadingLeanplumVariables; }
    /// Asks for news. Unless forced, it does so only once in the refresh delay.
    void AttemptToUpdateVar(bool i_Force);
    /// Asks for news that had to wait. Every map does so when it opens.
    void CheckContentUpdate();
    /// Loads the open map anew, as soon as that disturbs nobody.
    void AttemptToReloadScene();
    void ReloadScene();
    /// The map is old, and what would open on it comes on the next one.
    bool IsReloadDue() const { return m_ReloadRoutine.IsRunning(); }
    /// Takes the player back through the login, with the latest values.
    void ForceRestart();

    /// No: nothing is pushed to a desktop.
    bool ArePushNotifRegistered() const { return false; }

    void OnSpecialEventUpdated() { m_OnSpecialEventUpdated.Raise(); }
    Event<> m_OnSpecialEventUpdated;

    float m_FriendCardRate = 0;                   ///< chance from 0 to 1 that a card may show a friend
    std::vector<std::string> m_EngagementLayout;  ///< the announcements in the order in which they are shown

    void Describe(Members& members) override;

protected:
    void Created() override;
    void Started() override;
    void FrameStep() override;
    void ApplicationFocused(bool isFocused) override;

private:
    static constexpr const char* SAVE_ID = "LeanplumManager";
    static constexpr std::int64_t NEVER = std::numeric_limits<std::int64_t>::min();

    void LoadGame(BinaryReader& reader);
    void SaveGame(BinaryWriter& writer);
    void ResetData();

    static std::string PromoKey(std::string_view slot, std::string_view subKey);
    RemoteVariables& Variables();
    std::string NameOf(const TuningFile& file);
    void OnLeanplumStarted(bool success) { m_LeanPlumConnected = success; }
    void OnLeanplumVariablesChanged();
    void OnVariablesChangedAndNoDownloadsPending();
    void UpdateCodeVars();
    bool CanUpdateVar();
    bool IsOfferPackDue(const std::string& trigger);
    /// Negative when the clock has been set back since.
    static double SecondsSince(std::int64_t ticks);
    /// The offer pack and messages keep so much apart. How often each of them comes is its own matter.
    static bool IsLongAgo(std::int64_t ticks);

    void ListenForMessages();

    bool CanReloadScene() const;
    Routine ReloadSceneWhenPossible();
    Routine RestartAtEndOfFrame();
    Routine LoadImage(std::string link, Callback<Sprite> callback);

    std::unique_ptr<LiveOperations> m_Service;
    std::unique_ptr<RemoteVariables> m_Variables;  ///< made when first asked for, since the worlds have to be there
    std::unique_ptr<TuningTables> m_Tables;

    bool m_LeanPlumConnected = false;
    bool m_IsDownloadingLeanplumVariables = false;
    bool m_ForceContentUpdate = false;  ///< news had to wait for the next map
    double m_LastTimeVarUpdated = std::numeric_limits<double>::lowest();
    DateTime m_LastForceContentUpdate;
    DateTime m_FirstDay;  ///< from which the weeks of the values are counted that the game goes by

    float m_IdleSeconds = 0;

    bool m_IsFocused = true;
    DateTime m_FocusLossTimeStamp = DateTime::Largest();
    RoutineHandle m_ReloadRoutine;

    // when the offer pack was shown, in UTC ticks
    std::int64_t m_OfferPackStartTime = NEVER;  ///< for the first time
    std::int64_t m_OfferPackLastTime = NEVER;
    std::int64_t m_LastMessageTime = NEVER;  ///< when the last message was shown
};

template <>
bool LeanplumManager::GetLeanplumCodeValue<bool>(std::string_view i_Key);
template <>
int LeanplumManager::GetLeanplumCodeValue<int>(std::string_view i_Key);
template <>
float LeanplumManager::GetLeanplumCodeValue<float>(std::string_view i_Key);
template <>
std::string LeanplumManager::GetLeanplumCodeValue<std::string>(std::string_view i_Key);
template <>
DateTime LeanplumManager::GetLeanplumCodeValue<DateTime>(std::string_view i_Key);

/// The value of a remote variable.
template <class T>
T Remote(std::string_view key) {
    return LeanplumManager::Instance()->GetLeanplumCodeValue<T>(key);
}
/// Of a duration such as "7d,0h,0m".
int RemoteSeconds(std::string_view key);
/// A date that is written in Pacific time, in UTC.
DateTime RemoteMoment(std::string_view key);
/// For a duration from a date on; where the switch is on, from the installation.
Period RemotePeriod(std::string_view start, std::string_view fromInstallation, std::string_view duration);

template <class T>
T LeanplumManager::GetPromoValue(std::string_view i_Slot, std::string_view i_SubKey) {
    return GetLeanplumCodeValue<T>(PromoKey(i_Slot, i_SubKey));
}

}  // namespace voyage
