#pragma once

namespace voyage {

/// Where the player asked for a rewarded video.
enum class VideoSource { Map, Quest, SkipLevel, EarnBooster, TravelBonus, None };
/// Where an advertisement came unasked.
enum class InterstitialSource { Level, None };

/// What a source is called in analytics, which of the player's counters has its views of the day, and which remote
/// variable limits them. All three are empty for `None`.
struct AdSourceInfo {
    const char* m_Text = "";
    const char* m_DailyCounter = "";
    const char* m_LimitVariable = "";
};

const AdSourceInfo& InfoOf(VideoSource source);
const AdSourceInfo& InfoOf(InterstitialSource source);

constexpr AdSourceInfo ALL_VIDEOS{"", "VideoTotalViewsPerDayCount", "Video Rewards.Total Views Per Day"};
constexpr AdSourceInfo ALL_INTERSTITIALS{"", "InterstitialTotalViewsPerDayCount", "Ads.Max Views Per Day"};

}  // namespace voyage
