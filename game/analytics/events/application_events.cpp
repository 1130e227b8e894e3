/*
 * Turns app-wide happenings such as errors, updates, screen loads and the closing of the inbox
 * into named analytics events. The methods build a Json object of parameters and hand it on in the
 * same call. The three error methods go through Track, with its first flag on and the other two
 * off, while the rest use Send. Nothing is kept here between calls.
 */
#include "game/analytics/metrics_manager.h"
#include "game/analytics/reporting.h"
#include "game/analytics/smartlook_control.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"

namespace voyage {

// Reports one error to two places, Track and the Smartlook recording. Whether the player saw it,
// sent as the text True or False, and i_Value reach only Track.
void MetricsManager::TrackError(const std::string& i_Type, const std::string& i_Description, bool i_Displayed,
                                const std::string& i_Source, double i_Value) {
    const Json parameters = Json::Object({{"Type", i_Type},
                                          {"Error Description", i_Description},
                                          {"Displayed_To_Player", i_Displayed ? "True" : "False"},
                                          {"Source", i_Source}});
    Track("Error", parameters, true, false, false, i_Value);
    SmartlookControl::RecordError(i_Type, i_Description, i_Source);
}

void MetricsManager::TrackSaveError(const std::string& i_ExceptionID) {
    Track("SaveGame: Failed", Json::Object({{"Reason", i_ExceptionID}}), true, false, false, 0);
}

void MetricsManager::TrackBundleError(const std::string& i_Error, const std::string& i_Bundle) {
    Track("Bundle Error", Json::Object({{"Type", i_Error}, {"Path", i_Bundle}}), true, false, false, 0);
}

// Both members are read before Send runs, so they describe what was noted ahead of the exit event
// itself.
void MetricsManager::TrackAppQuit() {
    Send("BF: App Exit", Json::Object({{"Event", m_LastEvent}, {"Time", m_LastEventTime.Text()}}));
}

// Version 12 with build 345 goes out as "v.12" and "#345", so these values are text, not numbers.
void MetricsManager::TrackAppUpdated(int i_OldVersion, int i_NewVersion, const std::string& i_OldBuild,
                                     const std::string& i_NewBuild) {
    Send("App Updated", Json::Object({{"Old_Version", "v." + std::to_string(i_OldVersion)},
                                      {"New_Version", "v." + std::to_string(i_NewVersion)},
                                      {"Old_Version_Build", "#" + i_OldBuild},
                                      {"New_Version_Build", "#" + i_NewBuild}}));
}

void MetricsManager::TrackLoadScreen(const std::string& i_Screen, int i_DailyCount, int i_SessionCount) {
    Json parameters = Json::Object({{"Daily_Count", i_DailyCount}, {"Session_Count", i_SessionCount}});
    Reporting::Add(parameters, Reporting::LowBalance());
    Send("Load: " + i_Screen, parameters);
}

void MetricsManager::TrackSetting(const std::string& i_Setting, bool i_Active) {
    Send("Settings: " + i_Setting, Json::Object({{"Flag", i_Active ? 1 : 0}}));
}

// Sends nothing unless both managers exist, because the values are read live and not passed in.
void MetricsManager::TrackCloseInbox() {
    if (!LevelManager::Exists() || !GameDataManager::Exists())  // the inbox also goes when the game ends
        return;
    const auto levels = LevelManager::Instance();
    Send("Inbox: Close", Json::Object({{"Max_Progression", levels->CurrentMaxProgressionCount()},
                                       {"Balance_Coins", Player().Coins()},
                                       {"Current_Level", levels->CurrentLevelIndex()}}));
}

// The flag is turned round: true sends Having_Fun 0, false sends 1.
void MetricsManager::TrackSurveyClick(bool i_FreenBack) {
    Send("Survey Click", Json::Object({{"Having_Fun", i_FreenBack ? 0 : 1}}));
}

}  // namespace voyage
