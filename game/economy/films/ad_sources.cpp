/*
 * Holds what each film source is called, counted under and limited by. InfoOf uses the
 * enumeration's value as index without checking it, so EarnBooster, value 3, finds "Level Boost".
 * A new source needs its row at the matching position, and the empty row must stay last for None.
 */
#include "game/economy/films/ad_sources.h"

namespace voyage {
namespace {

// in the order of their enumerations
constexpr AdSourceInfo VIDEOS[] = {
    {"Map", "VideoTicketsPerDayCount", "Video Rewards.Max Coin Views Per Day"},
    {"Quest", "VideoSkipQuestPerDayCount", "Video Rewards.Quest Skip.Max Views Per Day"},
    {"Level Skip", "VideoLevelSkipViewsPerDayCount", "Video Rewards.Skip Level.Max Views Per Day"},
    {"Level Boost", "VideoBoostViewsPerDayCount", "Video Rewards.Level Boost.Max Boost Views Per Day"},
    {"Travel Bonus", "VideoTravelBonusViewsPerDayCount", "Video Rewards.Travel Bonus.Max Views Per Day"},
    {}};
constexpr AdSourceInfo INTERSTITIALS[] = {
    {"Level", "InterstitialLevelViewsPerDayCount", "Ads.Level End.Max Views Per Day"}, {}};

}  // namespace

const AdSourceInfo& InfoOf(VideoSource source) {
    return VIDEOS[static_cast<int>(source)];
}

const AdSourceInfo& InfoOf(InterstitialSource source) {
    return INTERSTITIALS[static_cast<int>(source)];
}

}  // namespace voyage
