/*
 * Sends the events about the Facebook connection, friends and sharing. Apart from two, the methods
 * only wrap their arguments in one JSON object and pass it to Send. TrackFriendData lets its
 * caller choose the event name and the services through BaseTrack, and TrackShare also keeps a
 * running count.
 */
#include "game/analytics/metrics_manager.h"
#include "game/analytics/reporting.h"
#include "game/player/level_data.h"
#include "game/player/player_data.h"

namespace voyage {

void MetricsManager::TrackFacebookLogin(const std::string& i_EntryPoint, int i_FirstConnectReward) {
    Send("Facebook: Login", Json::Object({{"Source", i_EntryPoint}, {"First_Connect_Reward", i_FirstConnectReward}}));
}

void MetricsManager::TrackFacebookSync(const std::string& i_Result) {
    Send("Facebook: Sync", Json::Object({{"Result", i_Result}}));
}

void MetricsManager::TrackFacebookInviteFriends(int i_Sent, const std::string& i_Source) {
    Send("Facebook: Invite Friends", Json::Object({{"Number_Of_Friends_Sent", i_Sent}, {"Source", i_Source}}));
}

// Shares its event name with TrackFacebookInviteFriends. Only the key tells the two apart:
// Number_Of_Friends here, Number_Of_Friends_Sent there.
void MetricsManager::TrackFacebookFriend(int i_FriendAmount, const std::string& i_Source) {
    Send("Facebook: Invite Friends", Json::Object({{"Number_Of_Friends", i_FriendAmount}, {"Source", i_Source}}));
}

void MetricsManager::TrackFacebookInviteFriendPromptView(int i_FriendAmount) {
    // Show is a text and not a flag: 0 friends give "false", 3 give "true".
    Send("Facebook: Invite Friends Prompt View", Json::Object({{"Show", i_FriendAmount > 0 ? "true" : "false"}}));
}

// Either pointer may be null, and its keys are then left out; with both null the event goes out
// with an empty object.
void MetricsManager::TrackFriendData(const std::string& i_Event, const PlayerData* i_Player, const LevelData* i_Levels,
                                     bool i_Leanplum, bool i_Flurry) {
    Json parameters = Json::Object();
    if (i_Player)
        parameters.Set("Balance_Coins", i_Player->Coins());
    if (i_Levels) {
        parameters.Set("Current_Progression", i_Levels->CurrentProgressionCount());
        parameters.Set("Max_Progression", i_Levels->CurrentMaxProgressionCount());
    }
    BaseTrack(i_Event, parameters, i_Leanplum, i_Flurry, 0);
}

void MetricsManager::TrackShare(const std::string& i_EntryPoint, const std::string& i_Result,
                                const std::string& i_Channel) {
    // Counts each call, whatever the result says. The user attributes read this counter as
    // Native_Share_Game_Total, so both places must keep the same name.
    Reporting::Count("TokenNativeShareGameTotal");
    Send("Native Share Click", Json::Object({{"Source", i_EntryPoint}, {"Result", i_Result}, {"Channel", i_Channel}}));
}

}  // namespace voyage
