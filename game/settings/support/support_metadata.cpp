/*
 * Gathers facts about the player, the game and the device into one flat JSON object that travels
 * with a letter to support. Collect reads the saved game and the managers at the moment of the
 * call and stores nothing itself. Some values are composed texts, such as the version and the
 * session's duration, others are passed on as they come. GetHSTags adds a single text of tags that
 * sort the player by sessions, time since the install and spending.
 */
#include "game/settings/support/support_metadata.h"

#include "game/analytics/kochava_manager.h"
#include "game/core/run/application_settings.h"
#include "game/core/run/device_utils.h"
#include "game/core/values/enum_utils.h"
#include "game/core/values/long_date.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/settings/options_manager.h"
#include "game/social/login_manager.h"
#include "game/storage/localization_manager.h"
#include "platform/device/device.h"

namespace voyage {
namespace {

using Booster = BoosterData::BoosterType;
using PowerUp = PowerUpData::PowerUpType;

// RECENT_DAYS also feeds the field "IAP Revenue in Last 90 Days", whose name spells the number
// out; a change here has to change that name too.
constexpr int RECENT_DAYS = 90, NEW_DAYS = 7, MANY_SESSIONS = 1000;
constexpr float VIP_REVENUE = 1000, HIGH_REVENUE = 100;

std::string Word(bool isTrue) {
    return isTrue ? "True" : "False";
}

// The parts aren't padded, and no colon stands between minutes and seconds: 1 day, 2 hours, 3
// minutes and 4 seconds give "1d:2h:3m4s".
std::string DurationText(TimeSpan span) {
    return std::to_string(span.Days()) + "d:" + std::to_string(span.Hours()) + "h:" + std::to_string(span.Minutes()) +
           "m" + std::to_string(span.Seconds()) + "s";
}

}  // namespace

// Uses the managers without testing for them, so it may run only once they exist.
Json SupportMetadata::Collect() {
    const GameInfos& game = SavedGame();
    const PlayerData& player = game.m_PlayerData;
    const auto login = LoginManager::Instance();
    const auto levels = LevelManager::Instance();
    const auto options = OptionsManager::Instance();
    // The user id and the IDFV each appear under two names, so a change to one of them belongs in
    // both places. The city total is the world progression less one: a progression of 5 gives 4.
    return Json::Object({
        {"User ID", login->GetUserID()},
        {"Device ID", DeviceUtils::IDFV()},
        {"Version", "v." + ApplicationSettings::GetVersion() + "." + ApplicationSettings::GetSVNVersion()},
        {"IDFV", DeviceUtils::IDFV()},
        {"Notifications On", LeanplumManager::Instance()->ArePushNotifRegistered()},
        {"Player ID", login->GetUserID()},
        {"# of Sessions Played", player.m_SessionTotalPlayed},
        {"Install Date", LongDateText(KochavaManager::Instance()->InstallDate())},
        {"Current Session Duration", DurationText(ServerTime::UtcNow() - player.m_SessionStartTime)},
        {"hstags", GetHSTags()},
        {"Device Orientation", "LandscapeLeft"},
        {"Ad Relay Version", AdRelayManager::Instance()->GetAdRelayVersion()},
        {"Last 3 Ad Networks Displayed", AdRelayManager::Instance()->GetLastAdNets()},
        {"All Application Settings",
         "SFX: " + Word(options->IsSfxActive()) + " MUSIC: " + Word(options->IsMusicActive())},
        {"Last IAP Date", player.GetLastTransactionDate()},
        {"IAP Revenue in Last 90 Days", player.GetRevenues(RECENT_DAYS)},
        {"IAP Purchase Total", player.MyTransactions().m_TotalRevenue},
        {"IAP Purchase Count", player.MyTransactions().m_TotalTransaction},
        {"Currency Balance", player.Coins()},
        {"Current Session Starting Balance", player.m_StartingCoins},
        {"Previous Session Ending Balance", player.m_StartingCoins},
        {"Current Level", levels->CurrentProgressionCount()},
        {"Level City Complete Total", levels->m_LevelData.m_WorldProgression - 1},
        {"Max Level", levels->CurrentMaxProgressionCount()},
        {"Collect Souvenirs Total", levels->m_LevelData.GetTotalSouvenirAmount(-1)},
        {"Facebook", Word(login->IsLoggedInWithFacebook())},
        {"Balance Power Up Jokers", game.m_PowerUpData.GetPowerUpNumber(PowerUp::Joker)},
        {"Balance Power Up Diffusers", game.m_PowerUpData.GetPowerUpNumber(PowerUp::Defuse)},
        {"Balance Power Up Flybys", game.m_PowerUpData.GetPowerUpNumber(PowerUp::FlyBy)},
        {"Balance Booster Foretelling", game.m_BoosterData.GetBoosterNumber(Booster::Foretelling)},
        {"Balance Booster Time", game.m_BoosterData.GetBoosterNumber(Booster::ExtraTime)},
        {"Balance Booster Score", game.m_BoosterData.GetBoosterNumber(Booster::ScoreMultiplier)},
        {"Balance Booster Card", game.m_BoosterData.GetBoosterNumber(Booster::ExtraCard)},
    });
}

// Every tag ends with a comma, the last one included, so a tag can be appended whatever came
// before. With 1001 sessions, an install 3 days ago and a revenue of 150, all of it recent, the
// text ends in "high frequency user,new user,recent spender,high spender,".
std::string SupportMetadata::GetHSTags() {
    const PlayerData& player = Player();
    std::string tags = "Voyage Solitaire," + Device::OperatingSystem() + "," +
                       EnumUtils::GetName(LocalizationManager::Instance()->CurrentLang()) + ",android,";
    // Strictly more: exactly 1000 sessions don't earn the tag.
    if (player.m_SessionTotalPlayed > MANY_SESSIONS)
        tags += "high frequency user,";
    // The install date plus 7 days lies ahead of now only while fewer than 7 days have passed.
    if (KochavaManager::Instance()->InstallDate() + TimeSpan::FromDays(NEW_DAYS) > ServerTime::UtcNow())
        tags += "new user,";
    if (player.GetRevenues(RECENT_DAYS) > 0)
        tags += "recent spender,";
    // This is the whole total, while "recent spender" looks at 90 days; so a player can be "vip"
    // without being a recent spender.
    const float revenue = player.MyTransactions().m_TotalRevenue;
    // Tested from the highest limit down, so exactly one of these tags is added: 1000 gives "vip",
    // 999 and 100 give "high spender", 99 gives "low spender" and 0 gives "non-spender".
    return tags + (revenue >= VIP_REVENUE    ? "vip,"
                   : revenue >= HIGH_REVENUE ? "high spender,"
                   : revenue > 0             ? "low spender,"
                                             : "non-spender,");
}

}  // namespace voyage
