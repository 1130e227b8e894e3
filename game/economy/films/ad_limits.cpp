/*
 * Decides when AdRelayManager may show a film, counts the films shown, runs the waits between them
 * and saves the dates. The day's counts are kept in the player's attribute data, the dates in the
 * manager, and the limits and waits come from remote variables. The CanView methods are asked
 * before a film. The Increment methods come after it: they raise the counters, stamp the time and
 * start a cooldown routine, in that order, because the length of the wait depends on the count.
 */
#include <algorithm>

#include "game/analytics/metrics_manager.h"
#include "game/core/managers/message_manager.h"
#include "game/core/run/server_time.h"
#include "game/economy/films/ad_relay_manager.h"
#include "game/liveops/leanplum_manager.h"
#include "game/player/game_data_manager.h"
#include "game/player/level_manager.h"
#include "game/storage/save_game_manager.h"
#include "game/storage/tvk_serializer.h"

namespace voyage {
namespace {

UserAttributesData& Counters() {
    return SavedGame().m_UserAttributesData;
}

int ViewsToday(const AdSourceInfo& source) {
    return Counters().GetValue(source.m_DailyCounter);
}

/// A limit of 0 is none.
bool IsBelowLimit(const AdSourceInfo& source) {
    // With a limit of 3, two views leave room for one more and the third closes the source.
    const int limit = Remote<int>(source.m_LimitVariable);
    return limit == 0 || ViewsToday(source) < limit;
}

/// Answers the limit if it is reached now.
std::optional<int> CountView(const AdSourceInfo& source) {
    // The view is counted before the test, so with a limit of 5 the fifth view already answers 5.
    // Views counted beyond the limit answer it again.
    Counters().IncrementValue(source.m_DailyCounter, 1);
    return IsBelowLimit(source) ? std::nullopt : std::optional(Remote<int>(source.m_LimitVariable));
}

TimeSpan Duration(const char* key) {
    return TimeSpan::FromSeconds(RemoteSeconds(key));
}

TimeSpan VideoSpacing() {
    // Before the day's first counted video the warm-up time applies, after it the cool-down time.
    // A counter that returns to 0 therefore brings the warm-up back.
    return Duration(ViewsToday(ALL_VIDEOS) != 0 ? "Video Rewards.Cool Down Time" : "Video Rewards.Warm Up Time");
}

TimeSpan InterstitialSpacing() {
    return Duration(ViewsToday(ALL_INTERSTITIALS) != 0 ? "Ads.Cooldown" : "Ads.Initial Cooldown");
}

template <class T>
T Read(BinaryReader& reader) {
    T value{};
    return TvkSerializer<T>::Read(reader, value);
}

}  // namespace

bool AdRelayManager::CanViewRewardedAd(Source i_Source, bool i_OnlyCheckSource) const {
    // None is turned away first, because its row in the table names neither a counter nor a limit.
    return i_Source != Source::None && IsBelowLimit(InfoOf(i_Source)) && (i_OnlyCheckSource || CanViewRewardAd());
}

bool AdRelayManager::CanViewRewardAd() const {
    return ServerTime::UtcNow() - m_LastVideoRewardReceived >= VideoSpacing() && IsBelowLimit(ALL_VIDEOS);
}

bool AdRelayManager::CanViewInsterstitialAdInRegardsToSource(SourceInterstitial i_Source,
                                                             bool i_OnlyCheckSource) const {
    return i_Source == SourceInterstitial::Level && IsBelowLimit(InfoOf(i_Source)) &&
           (i_OnlyCheckSource || CanViewInterstitialAd());
}

bool AdRelayManager::CanViewInterstitialAd() const {
    // All five conditions must hold: the switch, the level reached, the number of level starts,
    // the time since the last interstitial and the day's total.
    return Remote<bool>("Ads.Enabled") &&
           LevelManager::Instance()->CurrentMaxProgressionCount() >= Remote<int>("Ads.Min Level") &&
           Counters().GetValue("LevelStartTotal") >= Remote<int>("Ads.Game Interval") &&
           ServerTime::UtcNow() - m_LastInterstitialAdReceived >= InterstitialSpacing() &&
           IsBelowLimit(ALL_INTERSTITIALS);
}

int AdRelayManager::GetCoinsReward() const {
    // The product is taken in 64 bits so that large remote values can't overflow. With a start of
    // 100, a change of 50 and three views today the sum is 250, which a cap of 200 cuts to 200.
    // The cap must not be negative, since std::clamp needs its upper bound at or above the lower
    // one.
    const std::int64_t rise = std::int64_t{Remote<int>("Video Rewards.Coin Change")} * ViewsToday(InfoOf(Source::Map));
    return static_cast<int>(std::clamp<std::int64_t>(Remote<int>("Video Rewards.Coin Start") + rise, 0,
                                                     Remote<int>("Video Rewards.Coin Cap")));
}

void AdRelayManager::IncrementVideoReward(Source i_Source, bool i_IsNoAdReward) {
    const auto metrics = MetricsManager::Instance();
    // A view without a source counts only towards the total. A reward given without a film uses up
    // the limits like a real one, but reaching a limit that way is not reported.
    if (i_Source != Source::None)
        if (const auto limit = CountView(InfoOf(i_Source)); limit && !i_IsNoAdReward)
            metrics->TrackVideoViewLimitReached(m_LastSource, GetLastAdNets(), *limit);
    if (const auto limit = CountView(ALL_VIDEOS); limit && !i_IsNoAdReward)
        metrics->TrackVideoViewGlobalLimitReached(m_LastSource, GetLastAdNets(), *limit);
    // StartCooldown reckons from this date, so it has to be set before the routine starts.
    m_LastVideoRewardReceived = ServerTime::UtcNow();
    GameDataManager::Instance()->PromiseSaveGame();
    StartRoutine(StartCooldown());
}

void AdRelayManager::IncrementInterstitialShowed(SourceInterstitial i_Source, bool i_IsNoInterstitial) {
    const auto metrics = MetricsManager::Instance();
    if (i_Source == SourceInterstitial::Level)
        if (const auto limit = CountView(InfoOf(i_Source)); limit && !i_IsNoInterstitial)
            metrics->TrackInterstitialViewLimitReached(m_LastSourceInterstitial, GetLastAdNets(), *limit);
    if (const auto limit = CountView(ALL_INTERSTITIALS))
        metrics->TrackInterstitialViewGlobalLimitReached(m_LastSourceInterstitial, GetLastAdNets(), *limit);
    m_LastInterstitialAdReceived = ServerTime::UtcNow();
    StartRoutine(StartInterstitialCooldown());
}

TimeSpan AdRelayManager::GetCooldownRemainingTime() const {
    return m_CooldownEnd - ServerTime::UtcNow();
}

TimeSpan AdRelayManager::GetInterstitialCooldownRemainingTime() const {
    return m_InterstitialCooldownEnd - ServerTime::UtcNow();
}

Routine AdRelayManager::StartCooldown() {
    // The end date serves the remaining time that is displayed. CanViewRewardAd doesn't read it
    // but reckons anew from the last view.
    m_CooldownEnd = m_LastVideoRewardReceived + VideoSpacing();
    MessageManager::Broadcast(COOLDOWN_MESSAGE);
    co_await Seconds(static_cast<float>(GetCooldownRemainingTime().TotalSeconds()));
    m_CooldownEnd = {};
    MessageManager::Broadcast(COOLDOWN_MESSAGE);
}

Routine AdRelayManager::StartInterstitialCooldown() {
    m_InterstitialCooldownEnd = m_LastInterstitialAdReceived + InterstitialSpacing();
    co_await Seconds(static_cast<float>(GetInterstitialCooldownRemainingTime().TotalSeconds()));
    m_InterstitialCooldownEnd = {};
}

// The two dates stand among places that are no longer used.
void AdRelayManager::LoadGame(BinaryReader& reader) {
    // Fields are read in the order and widths in which SaveGame writes them. A value that is
    // thrown away must still be read, or all that follow would be taken from the wrong place.
    // Files before version 3 end after the first date, and those before version 9 have no cooldown
    // end.
    const int version = SaveGameManager::Instance()->GetCurrentFileVersion();
    Read<std::int32_t>(reader);
    Read<std::int64_t>(reader);
    Read<std::int32_t>(reader);
    m_LastVideoRewardReceived = DateTime::Unpack(Read<std::int64_t>(reader));
    if (version >= 3) {
        Read<std::int64_t>(reader);
        Read<std::int32_t>(reader);
        Read<std::int64_t>(reader);
    }
    if (version >= 9)
        m_CooldownEnd = DateTime::Unpack(Read<std::int64_t>(reader));
    PullBackTimes();
}

void AdRelayManager::PullBackTimes() {
    // The end is corrected first, because it needs the date of the last view as it was before the
    // next line moves it.
    m_CooldownEnd = ServerTime::PullBackEnd(m_LastVideoRewardReceived, m_CooldownEnd);
    m_LastVideoRewardReceived = ServerTime::NoLaterThanNow(m_LastVideoRewardReceived);
}

void AdRelayManager::SaveGame(BinaryWriter& writer) {
    // The zeros hold the places that LoadGame reads and drops.
    TvkSerializer<std::int32_t>::Write(writer, 0);
    TvkSerializer<std::int64_t>::Write(writer, 0);
    TvkSerializer<std::int32_t>::Write(writer, 0);
    TvkSerializer<std::int64_t>::Write(writer, m_LastVideoRewardReceived.Pack());
    TvkSerializer<std::int64_t>::Write(writer, 0);
    TvkSerializer<std::int32_t>::Write(writer, 0);
    TvkSerializer<std::int64_t>::Write(writer, 0);
    TvkSerializer<std::int64_t>::Write(writer, m_CooldownEnd.Pack());
}

}  // namespace voyage
