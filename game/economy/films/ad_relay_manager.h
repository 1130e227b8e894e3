#pragma once

#include <string>

#include "engine/base/callback.h"
#include "engine/data/date.h"
#include "game/core/managers/singleton.h"
#include "game/economy/films/ad_sources.h"

namespace voyage {

class Reward;

/// Advertisements, which the game doesn't show yet: none is ever ready, and every request is answered at once with
/// "not watched, no video".
class AdRelayManager : public Singleton<AdRelayManager> {
public:
    std::string GetAdRelayVersion() const { return {}; }
    std::string GetLastAdNets() const { return {}; }
    using Source = VideoSource;
    using SourceInterstitial = InterstitialSource;
    using AdCallback = Callback<bool, bool>;

    Event<> m_OnReadyCallback;

    /// False while an advertisement plays.
    bool CanUseBackButton() const { return true; }
    /// The gift before a level needs no film.
    bool CanViewRewardedAd(Source i_Source, bool /*i_OnlyCheckSource*/ = false) const {
        return i_Source == Source::EarnBooster;
    }
    bool CanViewInsterstitialAdInRegardsToSource(SourceInterstitial, bool /*i_OnlyCheckSource*/) const { return false; }
    void RegisterAdDisplayTimeoutCallback(const AdCallback&) {}
    void ShowRewardAd(Source, const AdCallback& i_Callback) { i_Callback(false, true); }
    void ShowInterstitialAd(SourceInterstitial, const AdCallback& i_Callback) { i_Callback(false, true); }
    void IncrementVideoReward(Source, bool /*i_IsNoAdReward*/) {}
    void IncrementInterstitialShowed(SourceInterstitial, bool /*i_IsNoInterstitial*/) {}
    void TrackRewardReceived(const Reward&, bool /*i_NoVideo*/) {}
    TimeSpan GetCooldownRemainingTime() const { return {}; }

    bool m_ForceNoAd = false;
};

}  // namespace voyage
