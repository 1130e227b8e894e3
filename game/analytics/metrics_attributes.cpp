/*
 * Describes the player to the live operations service as a set of named attributes.
 * SetUserAttribute sends the full set: DescribePlayer collects it from the saved game and the
 * managers, ForgetOthersAnswers clears what a previous player left behind, and SendAttributes
 * hands it over. The other setters send only a few attributes, also through SendAttributes.
 * ReportedNames::Attributes lists the names without sending them, so an attribute added outside
 * DescribePlayer has to be added there too.
 */
#include <utility>

#include "game/analytics/metrics_manager.h"
#include "game/analytics/reported_names.h"
#include "game/analytics/reporting.h"
#include "game/core/run/application_settings.h"
#include "game/core/run/device_utils.h"
#include "game/core/values/utility.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/settings/notification_manager.h"
#include "game/social/facebook_manager.h"
#include "game/social/login_manager.h"
#include "platform/liveops/live_operations.h"

namespace voyage {
namespace {

using Reporting::Counter;
using Booster = BoosterData::BoosterType;
using PowerUp = PowerUpData::PowerUpType;

// The limit counts as reached only above this number: 4 questions still report false, 5 report
// true.
constexpr int MOST_PERMISSION_QUESTIONS = 4;
// Handed to AddToCommaList as the limit for the list of redeemed codes.
constexpr int MOST_REDEEMED_CODES = 100;

// These names are used in several functions, for setting, comparing and clearing. As constants
// they can't drift apart, which would leave an old answer standing under another spelling.
constexpr const char* PLAYER_ID = "PlayerID";
constexpr const char* START_VERSION = "Start App Version";
constexpr const char* RATING = "Rating";
constexpr const char* RATING_DATE = "Rating Date";
constexpr const char* RATING_ASK_AGAIN = "Rating Ask Again";

// On the left the field of the Facebook profile, on the right the attribute it becomes. The table
// serves for copying the profile, clearing it and listing its names, so a new row takes effect in
// all three.
constexpr std::pair<const char*, const char*> PROFILE_ATTRIBUTES[] = {{"id", "Facebook ID"},
                                                                      {"email", "Facebook Email"},
                                                                      {"first_name", "Facebook First Name"},
                                                                      {"last_name", "Facebook Last Name"},
                                                                      {"name", "Facebook Name"},
                                                                      {"gender", "Facebook Gender"},
                                                                      {"locale", "Facebook Locale"},
                                                                      {"timezone", "Facebook Timezone"},
                                                                      {"link", "Facebook URL"}};

/// Every set of attributes carries the number of the launch; behind the others, unless it has a place among them.
void SendAttributes(Json attributes, int randomNumber) {
    attributes.Set("Random Number App Start", randomNumber);
    // Without the service the attributes are dropped; nothing is kept here to be sent later.
    if (LiveOperations::Exists())
        LiveOperations::Get().SetUserAttributes(attributes);
}

/// What another player has told of himself, who played here before, isn't true of this one.
void ForgetOthersAnswers(Json& attributes) {
    if (!LiveOperations::Exists())
        return;
    // These are the attributes the service already holds. That is why this function has to run
    // before SendAttributes: it needs the earlier PlayerID to notice a change of player.
    const Json& before = LiveOperations::Get().UserAttributes();
    // Without an earlier id there is nobody to compare with, and an equal id means that the
    // answers are the player's own. In both cases they stay as they are.
    if (!before.Has(PLAYER_ID) || before[PLAYER_ID] == attributes[PLAYER_ID])
        return;
    // The old answers are overwritten with an empty value. Merely leaving the keys out would tell
    // the service nothing about them.
    for (const char* answer : {RATING, RATING_DATE, RATING_ASK_AGAIN})
        attributes.Set(answer, Json());
    // A player who is logged in to Facebook has a profile of his own, which
    // SetUserFacebookAttribute sends; only without a login must the previous one be cleared.
    if (!FacebookManager::Instance()->IsUserLoggedIn())
        for (const auto& [field, attribute] : PROFILE_ATTRIBUTES)
            attributes.Set(attribute, Json());
}

/// What `MetricsManager` draws and reads anew for each launch.
struct Launch {
    // Filled by position in SetUserAttribute, and all four are int, so a changed order would mix
    // up the values without an error. Empty braces, as in ReportedNames::Attributes, give zeros.
    int m_RandomNumber, m_DayOfWeek, m_DayOfMonth, m_Month;
};

// Only reads and returns; nothing is sent or changed here, which is why ReportedNames::Attributes
// can use it for the names alone. It relies on the managers and the saved game being there.
Json DescribePlayer(const Launch& launch) {
    const auto levels = LevelManager::Instance();
    const auto social = FacebookManager::Instance();
    // Stays null without a login, and also if the login has no user yet. Account Type and Name
    // both test this pointer, so they agree: "FB" with the user's name, or "None" with "Guest".
    const FacebookUser* user = social->IsUserLoggedIn() ? social->GetMyUser() : nullptr;
    // References into the saved game and not copies, so the set shows the values of this very
    // moment.
    const GameInfos& game = SavedGame();
    const PlayerData& player = game.m_PlayerData;
    const UserAttributesData& lists = game.m_UserAttributesData;
    // Summed over the worlds, as there is no ready total to read; without worlds it remains 0.
    int stars = 0;
    for (const WorldInfos& world : levels->m_LevelData.m_WorldInfos)
        stars += world.GetCurrentStarAmount(false);
    // The names of the counters are keys as well and often differ from the attribute beside them:
    // "Coin Packages Purchased Total" reads TicketPackagesPurchasedTotal. They must stay exactly
    // as they are where the counting is done. Some values are derived. The last purchase is the
    // average over the last one, and the completed cities are the world progression less 1, so a
    // player in world 3 has completed 2. The number of friends is cast to int from the size of the
    // list.
    return Json::Object({
        {PLAYER_ID, LoginManager::Instance()->GetUserID()},
        {"Random Number App Start", launch.m_RandomNumber},
        {"Day of Week", launch.m_DayOfWeek},
        {"Day of Month", launch.m_DayOfMonth},
        {"Month", launch.m_Month},
        {"Account Type", user ? "FB" : "None"},
        {"Balance Coins", player.Coins()},
        {"Balance Free Play", player.FreeGames()},
        {"Custom Frames", game.m_UnlockedData.GetSpecialUnlockedFrames()},
        {"Custom Decks", game.m_UnlockedData.GetSpecialUnlockedDecks()},
        {"Balance Power Up Jokers", game.m_PowerUpData.GetPowerUpNumber(PowerUp::Joker)},
        {"Balance Power Up Diffusers", game.m_PowerUpData.GetPowerUpNumber(PowerUp::Defuse)},
        {"Balance Power Up Flybys", game.m_PowerUpData.GetPowerUpNumber(PowerUp::FlyBy)},
        {"Balance Booster Foretelling", game.m_BoosterData.GetBoosterNumber(Booster::Foretelling)},
        {"Balance Booster Time", game.m_BoosterData.GetBoosterNumber(Booster::ExtraTime)},
        {"Balance Booster Card", game.m_BoosterData.GetBoosterNumber(Booster::ExtraCard)},
        {"Balance Booster Score", game.m_BoosterData.GetBoosterNumber(Booster::ScoreMultiplier)},
        {"Collect Souvenirs Total", levels->m_LevelData.GetTotalSouvenirAmount(-1)},
        {"Current App Version", ApplicationSettings::GetVersion()},
        {"Customer Support Email Total", Counter("CustomerSupportEmailTotal")},
        {"Daily Reward Collected Total", Counter("DailyRewardCollectedTotal")},
        {"Daily Calendar Streak", Counter("DailyCalendarStreak")},
        {"Daily Calendar Streak Max", Counter("DailyCalendarStreakMax")},
        {"Coins Purchased Days Since Last", lists.m_CoinsPurchasedDaysSinceLast},
        {"Average Purchase Last 5", player.GetAverageLastPurchases(5)},
        {"Last Purchase", player.GetAverageLastPurchases(1)},
        {"Highest Purchase", player.GetHighestPurchase()},
        {"FB Ask Publish Permission Limit Reached", Counter("FBAskPublishPermission") > MOST_PERMISSION_QUESTIONS},
        {"Facebook Invite Friends Total", Counter("FacebookInviteFriendsTotal")},
        {"Facebook Friends Playing Game Total", static_cast<int>(social->GetFriendList().size())},
        {"Coin Packages Purchased Total", Counter("TicketPackagesPurchasedTotal")},
        {"Coins Purchased Total", Counter("TicketsPurchasedTotal")},
        {"Coins Purchased TrackingUID List", lists.m_CoinsPurchasedTrackingUIDList},
        {"IDFA", ""},  // this and the next two: a desktop has none
        {"Android Advertising ID", ""},
        {"Android Device ID", ""},
        {"IDFV", DeviceUtils::IDFV()},
        {"Level Complete Total", Counter("LevelCompleteTotal")},
        {"Level Out of Moves Total", Counter("LevelOutOfMovesTotal")},
        {"Level Fail Total", Counter("LevelFailTotal")},
        {"Level City Complete Total", levels->m_LevelData.m_WorldProgression - 1},
        {"Level Quit Total", Counter("LevelQuitTotal")},
        {"Level Start Total", Counter("LevelStartTotal")},
        {"Level Friend Card Total", Counter("LevelFriendCardTotal")},
        {"Level Friend Card Thanks", Counter("LevelFriendCardThanks")},
        {"Max Level", levels->CurrentMaxProgressionCount()},
        {"Current Progression", levels->CurrentProgressionCount()},
        {"Current Level", levels->CurrentSelectedLevelCount()},
        {"Landmark Highest Row", levels->AllCurrentLandmarkHighestRow()},
        {"Landmark Highest Level Completed", levels->AllCurrentLandmarkHighestCompletedLevel()},
        {"Name", user ? user->m_FirstName + " " + user->m_LastName : "Guest"},
        {"Offer Packs Purchased List", lists.m_OfferPacksPurchasedList},
        {"Spend Extra Moves Total", Counter("SpendExtraMovesTotal")},
        {"Spend Booster Foretelling Total", Counter("SpendBoosterForetellingTotal")},
        {"Spend Booster Score Multiplier Total", Counter("SpendBoosteScoreMultiplierTotal")},
        {"Spend Booster Extra Time Total", Counter("SpendBoosterExtraTimeTotal")},
        {"Spend Booster Extra Card Total", Counter("SpendBoosterExtraCardTotal")},
        {"Spend Power Up Jokers Total", Counter("SpendPowerUpJokersTotal")},
        {"Spend Power Up Thunderbolts Total", Counter("SpendPowerUpThunderboltsTotal")},
        {"Spend Power Up Flybys Total", Counter("SpendPowerUpFlybysTotal")},
        {"Stars Total", stars},
        {"Tracking_UID List", lists.m_TrackingUIDList},
        {"Use Extra Moves Total", Counter("UseExtraMovesTotal")},
        {"Use Booster Foretelling Total", Counter("UseBoosterForetellingTotal")},
        {"Use Booster Score Multiplier Total", Counter("UseBoosterScoreMultiplierTotal")},
        {"Use Booster Extra Time Total", Counter("UseBoosterExtraTimeTotal")},
        {"Use Power Up Jokers Total", Counter("UsePowerUpJokersTotal")},
        {"Use Power Up Thunderbolts Total", Counter("UsePowerUpThunderboltsTotal")},
        {"Use Power Up Flybys Total", Counter("UsePowerUpFlybysTotal")},
        {"Notification Settings Enabled", NotificationManager::Instance()->IsNotificationSettingEnabled()},
        {"Quest_Started_Total", Counter("QuestStartedTotal")},
        {"Quest_Completed_Total", Counter("QuestCompletedTotal")},
        {"Quest_Skipped_Total", Counter("QuestSkippedTotal")},
        {"Quest_Failed_Total", Counter("QuestFailedTotal")},
        {"Notification Setting", LeanplumManager::Instance()->ArePushNotifRegistered()},
        {"Native_Share_Game_Total", Counter("TokenNativeShareGameTotal")},
        {"Video Rewarded Total", Counter("VideoRewardedTotal")},
        {"Video View Limit Reached Total", Counter("VideoViewLimitReachedTotal")},
        {"Interstitial View Limit Reached Total", Counter("InterstitialViewLimitReachedTotal")},
        {"Current Daily Streak", Counter("TokenDailyChallengeStreakCount")},
        {"Longest Daily Streak", Counter("TokenDailyChallengeStreakMaxCount")},
        {"UserID", ""},
    });
}

}  // namespace

// The values are only placeholders for the names: the launch is all zeros, and the attributes that
// other setters send are filled in below. It still reads the real saved game through
// DescribePlayer.
Json ReportedNames::Attributes() {
    Json attributes = DescribePlayer({});
    for (const char* answer : {START_VERSION, RATING, RATING_DATE})
        attributes.Set(answer, "");
    // A flag and not a text, because SetRatingAttribute sends a flag under this name too. The
    // placeholders keep the type of the real value.
    attributes.Set(RATING_ASK_AGAIN, false);
    for (const auto& [field, attribute] : PROFILE_ATTRIBUTES)
        attributes.Set(attribute, "");
    return attributes;
}

void MetricsManager::SetUserAttribute() {
    // In the designers' world no attributes are collected or sent.
    if (Reporting::IsInDesignerWorld())
        return;
    // The order must be that of the members of Launch.
    Json attributes = DescribePlayer({m_RandomNumber, m_DayOfWeek, m_DayOfMonth, m_CurrentMonth});
    // Has to stand between describing and sending: it needs the new PlayerID in the set and the
    // old one still in the service.
    ForgetOthersAnswers(attributes);
    SendAttributes(attributes, m_RandomNumber);
}

// The code is added to the list in the saved game first, and then the full set is sent. In the
// designers' world SetUserAttribute returns at once, but the code has been added all the same.
void MetricsManager::TrackRedeemedCode(const std::string& i_Code) {
    // A reference, so the assignment below changes the saved game itself.
    std::string& codes = SavedGame().m_UserAttributesData.m_RedeemedPromoCodeList;
    codes = Utility::AddToCommaList(i_Code, codes, MOST_REDEEMED_CODES);
    SetUserAttribute();
}

void MetricsManager::SetUserFacebookAttribute(const Json& i_FBInfos) {
    if (Reporting::IsInDesignerWorld())
        return;
    Json attributes;
    // Only fields that the profile contains are set, each as text. A missing email, for example,
    // leaves an attribute sent earlier untouched, and with no known field just the launch number
    // goes out.
    for (const auto& [field, attribute] : PROFILE_ATTRIBUTES)
        if (i_FBInfos.Has(field))
            attributes.Set(attribute, i_FBInfos[field].AsText());
    SendAttributes(attributes, m_RandomNumber);
}

// Each part is optional and is left out if not given, so one answer can be sent without disturbing
// the others. A low rating with i_AskAgain false and no date sends "LOW" and false, but no Rating
// Date.
void MetricsManager::SetRatingAttribute(Rating i_Rating, std::optional<bool> i_AskAgain,
                                        std::optional<DateTime> i_Date) {
    Json attributes;
    // None means that there is no rating to report, not that an earlier one should be cleared. Any
    // other value than HIGH becomes "LOW".
    if (i_Rating != Rating::None)
        attributes.Set(RATING, i_Rating == Rating::HIGH ? "HIGH" : "LOW");
    if (i_Date)
        attributes.Set(RATING_DATE, i_Date->Text("MM/dd/yy"));
    if (i_AskAgain)
        attributes.Set(RATING_ASK_AGAIN, *i_AskAgain);
    SendAttributes(attributes, m_RandomNumber);
}

// Reports the present version as the one the player started with, so a later call would replace it
// with a newer one. DescribePlayer leaves this attribute out, and the full set therefore never
// touches it.
void MetricsManager::SetUserAppAttribute() {
    SendAttributes(Json::Object({{START_VERSION, ApplicationSettings::GetVersion()}}), m_RandomNumber);
}

// Sends the same attribute that DescribePlayer includes, without collecting the whole set. The
// name is written out in both places and must stay the same.
void MetricsManager::SetUserCurrentAppVers() {
    SendAttributes(Json::Object({{"Current App Version", ApplicationSettings::GetVersion()}}), m_RandomNumber);
}

}  // namespace voyage
