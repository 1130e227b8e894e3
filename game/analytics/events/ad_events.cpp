/*
 * Reports what becomes of video and interstitial ads, from the request to the end, a failure or a
 * reached limit. The Track methods name the event and pass it through SendView, SendFailure or
 * SendLimit, or straight to SendAd, which drops it when the source is None. Events about views go
 * through WithViews, which adds the source with its counts and limits. Some methods also raise a
 * Reporting counter or log an event with FacebookManager, and those steps don't pass through
 * SendAd's check.
 */
#include "game/analytics/metrics_manager.h"
#include "game/analytics/reporting.h"
#include "game/core/values/enum_utils.h"
#include "game/economy/films/ad_sources.h"
#include "game/economy/rewards/reward.h"
#include "game/liveops/leanplum_manager.h"
#include "game/social/facebook_manager.h"

namespace voyage {
namespace {

/// The one that is being reported has not been counted yet.
int ViewsToday(const AdSourceInfo& source) {
    // A counter at 2 is reported as 3.
    return Reporting::Counter(source.m_DailyCounter) + 1;
}

int LimitOf(const AdSourceInfo& source) {
    return Remote<int>(source.m_LimitVariable);
}

template <class Source>
void AddSource(Json& parameters, Source source, const AdSourceInfo& counted) {
    parameters.Set("Source", InfoOf(source).m_Text);
    // None is still named, but goes without a count and a limit.
    if (source == Source::None)
        return;
    parameters.Set("Daily_Count", ViewsToday(counted));
    parameters.Set("Limit", LimitOf(counted));
}

// The type of the source picks the overload, which lets SendView serve both kinds of ads. The
// parameters are taken by value, so the caller's own stay as they are.
Json WithViews(Json parameters, VideoSource source) {
    MetricsManager::TrackVideo(parameters, source);
    return parameters;
}

Json WithViews(Json parameters, InterstitialSource source) {
    MetricsManager::TrackInterstitial(parameters, source);
    return parameters;
}

template <class Source>
void SendAd(MetricsManager& metrics, const char* event, Source source, const Json& parameters) {
    // The one check for None that the events sent through here share. Their parameters have been
    // built by then, so building them must work for None too.
    if (source != Source::None)
        metrics.Track(event, parameters, true, true, false, 0);
}

template <class Source>
void SendView(MetricsManager& metrics, const char* event, Source source, const std::string& networks) {
    SendAd(metrics, event, source, WithViews(Json::Object({{"Ad_Networks", networks}}), source));
}

template <class Source>
void SendFailure(MetricsManager& metrics, const char* event, Source source, const std::string& networks) {
    // Built without WithViews, so a failure carries the source but no counts or limits.
    SendAd(metrics, event, source,
           Json::Object(
               {{"Source", InfoOf(source).m_Text}, {"Ad_Networks", networks}, {"Ad_Call_ID", ""}, {"Result", ""}}));
}

template <class Source>
void SendLimit(MetricsManager& metrics, const char* event, Source source, const std::string& networks, int limit) {
    // The limit is the one the caller names; it is not looked up with LimitOf.
    SendAd(metrics, event, source,
           Json::Object({{"Source", InfoOf(source).m_Text}, {"Limit", limit}, {"Ad_Networks", networks}}));
}

}  // namespace

void MetricsManager::TrackVideo(Json& i_Data, VideoSource i_LastSource) {
    AddSource(i_Data, i_LastSource, InfoOf(i_LastSource));
    // The global numbers cover all videos together and are set even when the source is None.
    i_Data.Set("Global_Count", ViewsToday(ALL_VIDEOS));
    i_Data.Set("Global_Limit", LimitOf(ALL_VIDEOS));
}

void MetricsManager::TrackInterstitial(Json& i_Data, InterstitialSource i_LastSource) {
    // Daily_Count and Global_Count are read from the same counter here, so they are equal. With
    // None only the global one is set.
    AddSource(i_Data, i_LastSource, ALL_INTERSTITIALS);
    i_Data.Set("Global_Count", ViewsToday(ALL_INTERSTITIALS));
}

void MetricsManager::TrackVideoRequested(VideoSource i_LastSource) {
    // No networks are passed at this stage, so the event carries just what WithViews adds.
    SendAd(*this, "Video: Requested", i_LastSource, WithViews({}, i_LastSource));
}

void MetricsManager::TrackVideoStarted(VideoSource i_LastSource, const std::string& i_AdNetworks) {
    SendView(*this, "Video: Started", i_LastSource, i_AdNetworks);
}

void MetricsManager::TrackVideoNoAd(VideoSource i_LastSource, const std::string& i_AdNetworks) {
    SendFailure(*this, "Video: No Ad", i_LastSource, i_AdNetworks);
}

void MetricsManager::TrackVideoCompleted(VideoSource i_LastSource, const std::string& i_AdNetworks) {
    SendView(*this, "Video: Completed", i_LastSource, i_AdNetworks);
    // This event goes past SendAd and needs its own check for None.
    if (i_LastSource != VideoSource::None)
        FacebookManager::Instance()->LogCustomFBEvent("video_completed", {});
}

void MetricsManager::TrackVideoRewarded(VideoSource i_LastSource, const std::string& i_AdNetworks,
                                        const Reward& i_Reward, bool i_NoVideo) {
    // Counted only when a video was really behind the reward and the remote setting is on. The
    // event below is sent in either case, and the count does not depend on the source.
    if (!i_NoVideo && Remote<bool>("Quest.Settings.Skip By Video"))
        Reporting::Count("VideoRewardedTotal");
    const Json reward = Json::Object({{"Ad_Networks", i_AdNetworks},
                                      {"Ad_Call_ID", ""},
                                      {"Reward", EnumUtils::GetName(i_Reward.m_RewardType)},
                                      {"Quantity", i_Reward.m_Ammount}});
    // WithViews works on a copy of `reward` and adds the source, the counts and the limits to it.
    SendAd(*this, "Video: Rewarded", i_LastSource, WithViews(reward, i_LastSource));
}

void MetricsManager::TrackVideoFail(VideoSource i_LastSource, const std::string& i_AdNetworks) {
    SendFailure(*this, "Video: Failed", i_LastSource, i_AdNetworks);
}

void MetricsManager::TrackVideoViewLimitReached(VideoSource i_LastSource, const std::string& i_AdNetworks,
                                                int i_Limit) {
    // Reaching a source's limit and reaching the global one raise the same total, and they do so
    // even for None, for which no event follows.
    Reporting::Count("VideoViewLimitReachedTotal");
    SendLimit(*this, "Video: View Limit Reached", i_LastSource, i_AdNetworks, i_Limit);
}

void MetricsManager::TrackVideoViewGlobalLimitReached(VideoSource i_LastSource, const std::string& i_AdNetworks,
                                                      int i_Limit) {
    Reporting::Count("VideoViewLimitReachedTotal");
    SendLimit(*this, "Video: View Global Limit Reached", i_LastSource, i_AdNetworks, i_Limit);
}

void MetricsManager::TrackVideoBoostEarned(const Reward& i_Reward, const std::string& i_Rewards) {
    // There is no source to check or to count by, so this goes to Send and not through SendAd.
    Send("Video: Boost Earned",
         Json::Object({{"Reward", EnumUtils::GetName(i_Reward.m_RewardType)}, {"Reward_Chance", i_Rewards}}));
}

void MetricsManager::TrackInterstitialRequested(InterstitialSource i_LastSource) {
    SendAd(*this, "Interstitial: Requested", i_LastSource, WithViews({}, i_LastSource));
}

void MetricsManager::TrackIntestitialShowed(InterstitialSource i_LastSource, const std::string& i_AdNetworks) {
    SendView(*this, "Interstitial: Showed", i_LastSource, i_AdNetworks);
}

void MetricsManager::TrackInterstitialClicked(InterstitialSource i_LastSource, const std::string& i_AdNetworks) {
    // A click carries the same parameters as a view, and reporting it raises no counter here.
    SendView(*this, "Interstitial: Clicked", i_LastSource, i_AdNetworks);
}

void MetricsManager::TrackInterstitialClosed(InterstitialSource i_LastSource, const std::string& i_AdNetworks) {
    // Closing is reported under the name "Completed", as the end of a video is.
    SendView(*this, "Interstitial: Completed", i_LastSource, i_AdNetworks);
    if (i_LastSource != InterstitialSource::None)
        FacebookManager::Instance()->LogCustomFBEvent("interstitial_completed", {});
}

void MetricsManager::TrackInterstitialNoAd(InterstitialSource i_LastSource, const std::string& i_AdNetworks) {
    SendFailure(*this, "Interstitial: No Ad", i_LastSource, i_AdNetworks);
}

void MetricsManager::TrackInterstitialViewLimitReached(InterstitialSource i_LastSource, const std::string& i_AdNetworks,
                                                       int i_Limit) {
    // As with videos, both kinds of limit share one total, which is raised before the source is
    // checked.
    Reporting::Count("InterstitialViewLimitReachedTotal");
    SendLimit(*this, "Interstitial: View Limit Reached", i_LastSource, i_AdNetworks, i_Limit);
}

void MetricsManager::TrackInterstitialViewGlobalLimitReached(InterstitialSource i_LastSource,
                                                             const std::string& i_AdNetworks, int i_Limit) {
    Reporting::Count("InterstitialViewLimitReachedTotal");
    SendLimit(*this, "Interstitial: View Global Limit Reached", i_LastSource, i_AdNetworks, i_Limit);
}

}  // namespace voyage
